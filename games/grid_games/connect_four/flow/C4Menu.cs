/*
 * Leads from the menu to a running match. PlayGame stores the mode and opens the colour panel;
 * ChooseGamePiece then stores the sides and starts the game. Init hooks up the buttons first, then
 * shows the menu or, when C4CommandExecuter holds a command, takes mode and colour from it and
 * goes straight to ChooseGamePiece.
 */
using TavoUI;

namespace Connect4;

/// <summary>The two steps before a match, mode and colour. A replay skips both.</summary>
sealed class C4Menu(C4GameManager gameManager, BoardGameMenu menuTransform, C4ColourPanel choosePanelTrans)
{
    /// <summary>
    /// Taken once at construction, so that each choice starts from the same pair. Swapping
    /// gameManager.sides itself would bring yellow back when red is chosen twice in a row.
    /// </summary>
    readonly C4Sides yellowSides = gameManager.sides;

    public bool yellowChoosed { get; private set; }

    public void Init()
    {
        TakeButtonRefs();
        if (!C4CommandExecuter.IsCommandExist(out var command))
        {
            ShowMenu();
            return;
        }

        gameManager.pvcom = command.pvcom;
        ChooseGamePiece(command.isyellow);
    }

    public void TakeButtonRefs()
    {
        menuTransform.OnTwoPlayers = gameManager.PvPPlay;
        menuTransform.OnComputer = gameManager.PvComPlay;
        choosePanelTrans.OnRed = gameManager.RedChoose;
        choosePanelTrans.OnYellow = gameManager.YellowChoose;
        choosePanelTrans.OnDeclined = ShowMenu;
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
        gameManager.InitializeGame();
        HideChooseMenu();
    }

    public void ShowMenu()
    {
        gameManager.frame.ShowMenu();
        gameManager.ShowMenuButtons();
        HideChooseMenu();
    }

    /// <summary>Title and toys stay.</summary>
    public void HideMenu() => gameManager.HideMenuButtons();

    public void ShowChooseMenu() => gameManager.ShowChoosePanel();

    public void HideChooseMenu() => gameManager.HideChoosePanel();
}
