namespace TavoLobbyV2;

/// <summary>The server of the lobby's documents. Without one, the documents that ship are used and nothing is requested.</summary>
static class LobbyHost
{
    const float TimeOutSeconds = 3;

    public static bool IsSet => Address != "";

    static string Address => AppSettings.Text("lobbyHost").TrimEnd('/');

    public static string Url(string path) => Address + path;

    /// <summary>Hands on the body, or none when the request fails.</summary>
    public static IEnumerable<Wait> Get(string url, Action<string?> done, params (string Name, string Value)[] headers)
    {
        var request = Http.Get(url, new HttpOptions { TimeOut = TimeOutSeconds, Headers = headers });
        yield return Wait.For(request);
        done(request.Result.IsSuccess ? request.Result.Text : null);
    }
}
