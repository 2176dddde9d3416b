namespace TavoLobbyV2;

/// <summary>The server of the lobby's documents. Without one, the documents that ship are used and nothing is requested.</summary>
static class LobbyHost
{
    const float TimeOutSeconds = 3;

    /// <summary>How long the first lobby of a run waits, for all its documents together. Later ones don't wait at all.</summary>
    const float PatienceSeconds = .6f;

    static readonly PerRun<float> patienceEnds = new(() => Clock.RealTime + PatienceSeconds);

    /// <summary>By address, the newest body that has come in this run. None stands for a first answer that is still due.</summary>
    static readonly PerRun<Dictionary<string, string?>> newestBodies = new(() => []);

    public static bool IsSet => Address != "";

    static string Address => AppSettings.Text("lobbyHost").TrimEnd('/');

    public static string Url(string path) => Address + path;

    /// <summary>Whether the document has been asked for, and neither a body nor a failure has come yet.</summary>
    public static bool IsDue(string url) => newestBodies.Value.TryGetValue(url, out var body) && body == null;

    /// <summary>Hands on the newest body that has come in this run, or none.</summary>
    /// <param name="late">Gets a body that comes after that, also when the lobby is gone.</param>
    public static IEnumerable<Wait> Get(
        string url, Action<string?> done, Action<string>? late = null, params (string Name, string Value)[] headers)
    {
        var bodies = newestBodies.Value;
        bodies.TryAdd(url, null);
        bool isLate = false;
        var request = Fetch();
        yield return Wait.Until(() => request.IsCompleted || Clock.RealTime >= patienceEnds.Value);
        isLate = true;
        done(bodies.GetValueOrDefault(url));

        async Task Fetch()
        {
            var reply = await Http.Get(url, new HttpOptions { TimeOut = TimeOutSeconds, Headers = headers });
            if (reply.IsSuccess)
                bodies[url] = reply.Text;
            else if (IsDue(url))
                bodies.Remove(url);
            if (isLate && reply.IsSuccess)
                Log.Contain(late, reply.Text);
        }
    }
}
