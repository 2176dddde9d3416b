using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.UI;

namespace TavoUI;

/// <summary>What every board game has round its table: menu, header, end panel, and the ways to restart or leave.</summary>
public sealed class BoardGameFrame : Component
{
    const string GameType = "broad";
    const float ArriveSeconds = .25f;

    public required BoardGameMenu Menu;
    public required BoardGameHeader Header;
    public required BoardGameGameOver EndPanel;

    /// <summary>The board and its signs: all that shows in place of the menu.</summary>
    public required Node Table;

    /// <summary>What the exit question calls this game, so that it offers only others.</summary>
    public required string ExitName;

    Action? restart;

    /// <summary>The buttons that lead on to a match, for a program that plays. None while the table is to be played.</summary>
    public IEnumerable<Node>? WaysToPlay => this switch
    {
        { EndPanel.Shown: not null } => EndPanel.FindAll<Button>().Where(button => !button.LeavesGame),
        { Menu: { Active: true, Question: { IsOpen: true } question } } => question.Answers,
        { Menu.Active: true } => [Menu.ComputerButton, Menu.TwoPlayersButton],
        _ => null,
    };

    /// <summary>Gives the buttons of menu, header, settings and end panel their actions, for as long as the scene lives.</summary>
    /// <param name="restart">For "Restart" in the settings.</param>
    /// <param name="backKey">The game's own answer to the back key, in place of <see cref="AskToExit"/>.</param>
    public void Connect(Action back, Action settings, Action restart, Action playAgain, Action? backKey = null)
    {
        Menu.OnBack = Header.OnBackButtonClicked = back;
        Menu.OnSettings = Header.OnSettingButtonClicked = settings;
        EndPanel.OnPlayAgainClicked = playAgain;
        SettingsPopup.Instance?.OnRestartGame += this.restart = restart;
        BackKey.Register(this, BackRank.Scene, backKey ?? AskToExit);
    }

    public void ShowMenu() => Show(table: false);

    public void ShowTable()
    {
        Show(table: true);
        Table.Pop(.02f);
        Table.Opacity = Header.Opacity = 0;
        this.Animate(ArriveSeconds, share => Table.Opacity = Header.Opacity = share);
    }

    /// <summary>For games whose table gives way to the end panel.</summary>
    public void ShowEnd(MatchOutcome outcome)
    {
        Header.ShowTurn(null);
        EndPanel.ShowMenu(outcome);
        Table.FadeTo(0, EndPanel.m_fadeTime).OnComplete(() => Table.Active = false);
    }

    public void ShowSettings() => SettingsPopup.Instance?.Show(Menu.Active ? SettingsGroupID.GAMELOBBY : SettingsGroupID.GAME_NO_RULE);

    /// <summary>"Yes" leads to the lobby. The back key asks this, unless the game answers it otherwise.</summary>
    public void AskToExit() => Ask(GameShell.CloseGame);

    /// <summary>"Yes" leads to the game's menu, or to the lobby in one-click play, which has no menu.</summary>
    public void AskToLeaveMatch(Action goToMenu)
    {
        if (!Ask(SystemAnalyticsHandler.OneClickGamePlayMode ? GameShell.CloseGame : goToMenu))
            goToMenu();
    }

    // The popup outlives the scene.
    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= restart;

    void Show(bool table)
    {
        Menu.Active = !table;
        Table.Active = table;
        Header.PartsSetActive(table);
    }

    bool Ask(Action yes)
    {
        if (ConfirmationPanel.instance is not { } dialog)
        {
            Log.Error("There is no dialog to ask before leaving");
            return false;
        }

        dialog.AskToExit(yes, GameType, ExitName);
        return true;
    }
}
