namespace IdentityAndSocial;

/// <summary>Keeps the social access token from one run to the next.</summary>
public sealed class AuthenticationDataManager
{
    const string authToken = "_authToken";

    public static AuthenticationDataManager? Instance { get; private set; }

    public bool IsLoggedIn => GetToken() != "";

    public static AuthenticationDataManager Get() => Instance ??= new AuthenticationDataManager();

    public string GetToken() => Secrets.Get(authToken) ?? "";

    /// <summary>The empty text removes the token.</summary>
    public void SetToken(string token)
    {
        if (token == "")
            Secrets.Delete(authToken);
        else
            Secrets.Set(authToken, token);
    }
}
