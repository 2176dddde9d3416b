/*
 * Passes the board's calls to the scene's ChessModule, with a fixed word as the answer where there
 * is none.
 */
namespace ChessGame;

/// <summary>The board's line to the computer player. Replies come back through <see cref="AICallback"/>.</summary>
public sealed class ConnectionToAI
{
    public static ChessModule? PluginClass => ChessModule.Instance;

    public string ConnectEngine(bool isHumanWhite, int thinkingTime, int elo)
    {
        Disconnect();
        return PluginClass?.startModule(new AICallback(), isHumanWhite, thinkingTime, elo) ?? "fainled";
    }

    public string SetFanBoard(string fan) => PluginClass?.setFANBoard(fan) ?? "none";

    public string HumanMove(int form, int to, int promote) => PluginClass?.humanMove(form, to, promote) ?? "none";

    /// <summary>
    /// Stop clears the module's callback before the queue is emptied, so no later reply can refill
    /// it.
    /// </summary>
    public void Disconnect()
    {
        PluginClass?.Stop();
        EngineHelper.Instance?.DropQueued();
    }
}
