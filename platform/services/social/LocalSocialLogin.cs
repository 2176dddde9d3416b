/*
 * Plays a social network for one local player, whose id comes from the device and whose name and
 * picture come from the app's settings. LogIn writes a token to Secrets under SessionKey;
 * IsLoggedIn, CurrentToken and Get depend on that stored token, and LogOut deletes it. Callbacks
 * are posted to the main thread.
 */
using System.Security.Cryptography;

namespace Tavo.Platform;

/// <summary>Signs in the one person of this data folder without asking anybody. The session outlives the run.</summary>
public sealed class LocalSocialLogin : ISocialLogin
{
    public const string NameSetting = "playerName";
    public const string PictureSetting = "playerPictureUrl";

    const string SessionKey = "social_session";
    const int PictureSize = 256;

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => CurrentToken != null;

    /// <summary>
    /// Read and parsed anew at each access, so it follows the store at once; text that does not
    /// parse counts as logged out.
    /// </summary>
    public SocialToken? CurrentToken => Records.TryFromJson<SocialToken>(Secrets.Get(SessionKey), out var token) ? token : null;

    public Recent<(string Message, string Title)> GameRequests { get; } = new();

    static string UserId => "local-" + Device.UniqueId;

    public void Initialize(Action? done = null, Action<bool>? appVisibilityChanged = null) => MainThread.Post(() =>
    {
        IsInitialized = true;
        done?.Invoke();
    });

    public void ActivateApp()
    {
    }

    public void LogIn(IReadOnlyList<string> readPermissions, Action<SocialResult> done) => MainThread.Post(() =>
    {
        var now = Clock.UtcNow;
        var text = RandomNumberGenerator.GetHexString(32);
        var token = new SocialToken(text, UserId, [.. readPermissions], "local", now.AddYears(10), now);
        // The token is stored before done is called, so after a success the callback already finds
        // the session in place. A failed write is reported as an error.
        done(Secrets.Set(SessionKey, Records.ToJson(token))
            ? new SocialResult(LoginData(token))
            : new SocialResult(Error: "The session cannot be stored"));
    });

    public void LogOut() => Secrets.Delete(SessionKey);

    /// <summary>
    /// Only the part before the question mark is looked at: "me?fields=id" gives the whole profile.
    /// </summary>
    public void Get(string path, Action<SocialResult> done) => MainThread.Post(() =>
    {
        if (!IsLoggedIn)
            done(new SocialResult(Error: "Nobody is logged in"));
        else
            done(path.Split('?')[0].Trim('/') == "me" ? new SocialResult(Profile()) : new SocialResult(Error: "Unknown path"));
    });

    /// <summary>
    /// The description becomes the subject and the link the text; pictureLink is not used.
    /// </summary>
    public void ShareLink(string link, string title, string description, string pictureLink) =>
        Services.Sharing.Share(title, description, link);

    public void SendGameRequest(string message, string title) => GameRequests.Add((message, title));

    static string LoginData(SocialToken token) => Records.ToJson(new
    {
        access_token = token.Text,
        user_id = token.UserId,
        permissions = string.Join(',', token.Permissions),
        granted_permissions = token.Permissions,
        graph_domain = token.GraphDomain,
        expiration_timestamp = new DateTimeOffset(token.Expires).ToUnixTimeSeconds().ToString(),
        last_refresh = token.LastRefresh,
    });

    static string Profile()
    {
        var name = AppSettings.Text(NameSetting).Trim() is { Length: > 0 } chosen ? chosen : "Player";
        // Splits at the first space only: "A B C" gives the first name "A" and the last name "B
        // C", and a single word leaves the last name empty.
        var words = name.Split(' ', 2);
        var url = AppSettings.Text(PictureSetting);
        return Records.ToJson(new
        {
            id = UserId,
            name,
            first_name = words[0],
            last_name = words.ElementAtOrDefault(1) ?? "",
            email = "",
            picture = new { data = new { url, width = PictureSize, height = PictureSize, is_silhouette = url == "" } },
        });
    }
}
