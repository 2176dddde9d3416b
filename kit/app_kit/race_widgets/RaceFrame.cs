using Tavo.Kit;
using TavoKit.UI;

namespace TavoUI;

/// <summary>The kind of match that a restart begins again.</summary>
/// <param name="Bead">The button that was pressed in the colour picker, if any.</param>
public sealed record RaceSetup(int GameType, int PlayerCount, int? Bead = null);

/// <summary>What a dice game for two to four has round its board: menu, seats, result, and the ways to restart or leave.</summary>
public sealed class RaceFrame : Component, IPlayable
{
    const float ArriveSeconds = .25f;

    static readonly PerRun<(Type? Scene, RaceSetup? Setup)> replay = new(() => default);

    public required RaceMenu Menu;
    public required RaceTable Table;
    public required RankedResult Result;
    public LudoBeadSelection? Picker;

    /// <summary>A panel of the game's own over the menu.</summary>
    public Stall? Extra;

    Action? restart;

    /// <summary>None until a match is chosen.</summary>
    public RaceSetup? Setup { get; set; }

    public int Progress => Table.Seats.Sum(seat => seat.Die.Rolls);

    public int RoundsFinished => Result.IsShown ? 1 : 0;

    static Type? ThisScene => SceneManager.ActiveScene?.GetType();

    /// <summary>What the scene before this one asked to be begun at once. It is given only once.</summary>
    public static RaceSetup? TakeReplay()
    {
        var (scene, setup) = replay.Value;
        replay.Forget();
        return scene == ThisScene ? setup : null;
    }

    /// <summary>Gives the buttons of menu, table, settings and result their actions, for as long as the scene lives.</summary>
    /// <param name="restart">For "Restart" in the settings and "Play again".</param>
    /// <param name="goToMenu">For "Menu" on the result.</param>
    public void Connect(Action leaveMenu, Action leaveMatch, Action settings, Action restart, Action goToMenu)
    {
        Menu.BackButton.Clicked += leaveMenu;
        Table.BackButton.Clicked += leaveMatch;
        Menu.SettingButton.Clicked += settings;
        Table.SettingButton.Clicked += settings;
        (Result.OnPlayAgain, Result.OnMenu) = (restart, goToMenu);
        SettingsPopup.Instance?.OnRestartGame += this.restart = restart;
    }

    /// <summary>"Yes" leads one step back: from a match to the game's menu, and from the menu to the lobby.</summary>
    /// <param name="timeWaits">False where the match goes on behind the question.</param>
    public void AskToExit(string gameType, string gameName, bool timeWaits = true) => ConfirmationPanel.instance?.AskToExit(
        Menu.Active ? GameShell.CloseGame : GameShell.ReloadScene, gameType, gameName, timeWaits: timeWaits);

    public void ShowMenu() => (Menu.Active, Table.Active) = (true, false);

    public void ShowTable()
    {
        if (Table.Active)
            return;

        (Menu.Active, Table.Active, Table.Opacity) = (false, true, 0);
        Table.FadeTo(1, ArriveSeconds);
        if (Setup != null)
            Result.Warm(Setup.PlayerCount);
    }

    /// <summary>Reloads the scene, which then begins the same kind of match; with none begun, it opens on the menu.</summary>
    public void Replay()
    {
        replay.Value = (ThisScene, Setup is null ? null : Setup with { Bead = Picker?.Chosen });
        GameShell.ReloadScene();
    }

    public IEnumerable<Gesture> SensibleMoves() => WaysToPlay().Select(Gesture.Tap);

    protected override void OnStarted() => Table.Warm();

    // The popup outlives the scene.
    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= restart;

    IEnumerable<Node> WaysToPlay() => this switch
    {
        { Result.IsShown: true } => Result.FindAll<Button>().Where(button => !button.LeavesGame),
        { Picker.IsOpen: true } => Picker.BeadButtonList,
        { Extra: { IsActiveInScene: true, CloseButton: { } close } } => [close],
        { Menu.Active: true } => Menu.CountButtons,
        _ => [.. Table.Seats.Select(seat => seat.RollButton).Where(button => button.Active), .. OfferedPawns()],
    };

    IEnumerable<Node> OfferedPawns() => Table.FindAll<BoardPawn>().Where(pawn => pawn.IsOffered);
}
