using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

/// <summary>Writes each game that is opened into the lobby's record. It outlives the lobby: games open other games too.</summary>
public sealed class RecentGamesRecorder : Component
{
    protected override void OnStarted() => GameManager.Instance?.OnGameStateChanged += Record;

    protected override void OnDestroyed() => GameManager.Instance?.OnGameStateChanged -= Record;

    static void Record(object? sender, GameLifeCycleEventArgs step)
    {
        if (step is not { StateChangeCommand: StateChangeCommand.GAME_OPENED, Game: { } game })
            return;

        if (LobbyController.Instance is { IsLoaded: true } lobby)
        {
            lobby.LobbyModel.AddRecentlyPlayedGame(game.Id);
        }
        else if (LobbyDataHandler.LoadLobbyData() is { } saved)
        {
            saved.NotePlayed(game.Id);
            Records.SaveBehind(LobbyDataHandler.SessionDataLocation, saved);
        }
    }
}
