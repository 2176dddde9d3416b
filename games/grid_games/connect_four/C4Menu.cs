/*
 * Leads from the start of the scene to a match. Init connects the buttons and then either starts
 * at once or shows the menu. A mode button comes back through C4GameManager to PlayGame, which
 * stores the mode and opens the colour panel; ChooseGamePiece then sets the sides and calls
 * InitializeGame, which reads both.
 */
using TavoKit.Analytics;
using TavoUI;

namespace Connect4;

/// <summary>The two steps before a match, mode and colour. A replay and one-click play skip both.</summary>
sealed class C4Menu(C4GameManager gameManager, BoardGameMenu menuTransform, C4ColourPanel choosePanelTrans)
{
    /// <summary>
    /// The manager's sides as they were before any choice. Red is swapped from this pair, not from
    /// the manager's current one, so a repeated choice can't swap them back.
    /// </summary>
    readonly C4Sides yellowSides = gameManager.sides;

    public bool yellowChoosed { get; private set; }

    public void Init()
    {
        TakeButtonRefs();
        // Asking also clears the command, so ask once. It goes before one-click play, so that a
        // replay keeps its own mode and colour.
        if (C4CommandExecuter.IsCommandExist(out var command))
            StartAtOnce(command.pvcom, command.isyellow);
        else if (SystemAnalyticsHandler.OneClickGamePlayMode)
            StartAtOnce(pvcom: true, yellow: false);
        else
            ShowMenu();
    }

    public void TakeButtonRefs()
    {
        menuTransform.OnTwoPlayers = gameManager.PvPPlay;
        menuTransform.OnComputer = gameManager.PvComPlay;
        choosePanelTrans.OnRed = gameManager.RedChoose;
        choosePanelTrans.OnYellow = gameManager.YellowChoose;
        choosePanelTrans.OnClose = ShowMenu;
    }

    public void PlayGame(bool pvcom)
    {
        Log.Info("PLAY GAME: ");
        gameManager.pvcom = pvcom;
        HideMenu();
        ShowChooseMenu();
    }

    public void ChooseGamePiece(bool yellowChoose)
    {
        Log.Info($"CHOOSE GAME PIECE GREEN: {yellowChoose}");
        yellowChoosed = yellowChoose;
        gameManager.sides = yellowChoose ? yellowSides : yellowSides.Swapped();
        choosePanelTrans.Hide();
        menuTransform.Active = false;
        gameManager.InitializeGame();
    }

    public void ShowMenu()
    {
        menuTransform.Active = true;
        gameManager.ShowMenuButtons();
        HideChooseMenu();
    }

    /// <summary>Title and toys stay.</summary>
    public void HideMenu() => gameManager.HideMenuButtons();

    public void ShowChooseMenu() => gameManager.ShowChoosePanel();

    public void HideChooseMenu() => gameManager.HideChoosePanel();

    void StartAtOnce(bool pvcom, bool yellow)
    {
        gameManager.pvcom = pvcom;
        ChooseGamePiece(yellow);
    }
}
