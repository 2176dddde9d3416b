using System.Collections.Concurrent;

namespace TavoLobbyV2;

/// <summary>The server of the lobby's documents. Without one, the documents that ship are used and nothing is requested.</summary>
static class LobbyHost
{
    const float TimeOutSeconds = 3;

    /// <summary>How long the first lobby of a run waits, for all its documents together. Later ones don't wait at all.</summary>
    const float PatienceSeconds = .6f;

    static readonly PerRun<float> patienceEnds = new(() => Clock.RealTime + PatienceSeconds);
    static readonly PerRun<ConcurrentDictionary<string, string>> newestBodies = new(() => []);

    public static bool IsSet => Address != "";

    static string Address => AppSettings.Text("lobbyHost").TrimEnd('/');

    public static string Url(string path) => Address + path;

    /// <summary>Hands on the newest body that has come in this run, or none. A late one serves the next lobby.</summary>
    public static IEnumerable<Wait> Get(string url, Action<string?> done, params (string Name, string Value)[] headers)
    {
        var bodies = newestBodies.Value;
        var request = Fetch(url, headers, bodies);
        yield return Wait.Until(() => request.IsCompleted || Clock.RealTime >= patienceEnds.Value);
        done(bodies.GetValueOrDefault(url));
    }

    static async Task Fetch(string url, (string Name, string Value)[] headers, ConcurrentDictionary<string, string> bodies)
    {
        var reply = await Http.Get(url, new HttpOptions { TimeOut = TimeOutSeconds, Headers = headers }).ConfigureAwait(false);
        if (reply.IsSuccess)
            bodies[url] = reply.Text;
    }
}
