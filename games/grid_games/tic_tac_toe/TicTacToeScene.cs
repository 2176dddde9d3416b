/*
 * Builds the node tree of the game and wires its components. Build warms the pictures, makes the
 * board from its layers outwards, then the panels, and last the input, screens, reports and game
 * manager. Each gets the nodes or components that it works with, so what is handed over has to be
 * made first. From then on they work through events, which the game manager connects when it
 * starts.
 */
using Tavo.Kit;
using TavoUI;

namespace TicTacToe;

public sealed class TicTacToeScene : Scene
{
    /// <summary>The playing area on the screen, and in the units in which lines and pieces are measured.</summary>
    const float BoardOnScreen = 624, BoardUnits = 750;

    protected override Node Build()
    {
        WarmPictures();

        var light = new Node("WinnerLight")
        {
            Active = false,
            Children = [new Glow(330, Ramp.Gold.Light.WithAlpha(.7f)), new Rays(520) { Colour = Ramp.Gold.Base.WithAlpha(.5f) }],
        };
        // Each kind has a layer of its own, so the order of the floor's Children, not the moment
        // at which a piece is made, settles what lies over what.
        var lines = new Node("Lines") { FillsParent = true };
        var cells = new Node("Cells") { FillsParent = true };
        var pieces = new Node("Pieces") { FillsParent = true };
        var strikes = new Node("Strikes") { FillsParent = true };
        // Everything inside is measured in 750 units and shrunk by 624 / 750 = .832: a third of
        // the board, 250 units, shows as 208.
        var floor = new Node("Floor")
        {
            Size = new(BoardUnits),
            Scale = new(BoardOnScreen / BoardUnits),
            ClipsChildren = true,
            ClipRadius = 14,
            Children = [light, lines, cells, pieces, strikes],
        };
        var board = new Picture(Grounds.Board(new(BoardOnScreen)), "Board") { Place = Place.At(360, 596), Children = [floor] };

        var seriesPlate = new TTTSeriesPlate { Place = Place.At(360, 191) };
        var result = new TTTResultSign { Place = Place.At(360, 820), Size = new(440, 104) };
        var thinking = new ThinkingDots { Place = Place.At(360, 1000), Active = false };
        var turnSign = new TTTTurnSign { Place = Place.At(360, 1122), Active = false };
        var next = new Button("Next match", Ramp.Green, Signs.Play) { Box = new(120, 1034, 480, 112), Active = false };
        var play = new Node("Play") { FillsParent = true, Children = [seriesPlate, board, result, thinking, turnSign, next] };

        var header = new BoardGameHeader();
        // One pill in two roles: it sits among the menu's toys and is handed to the screens as
        // seriesText.
        var series = new Pill { Place = Place.At(360, 850), Size = new(270, 54) };
        var menu = new BoardGameMenu("Tic Tac Toe", Ramp.Red) { Toys = [new TTTMenuToy { Place = Place.At(360, 556) }, series] };
        var chooser = new TTTSymbolChooser { Active = false };
        var notifier = new TTTFinishWindow();
        var gameOver = new BoardGameGameOver();
        var frame = new BoardGameFrame { ExitName = "tic tac toe", Table = play, Header = header, Menu = menu, EndPanel = gameOver };

        var input = new TTTInputManager(cells);
        var screens = new TTTUIManager
        {
            frame = frame,
            seriesText = series,
            newToggleChooseParent = chooser,
            seriesPlate = seriesPlate,
            turnIndicator = turnSign,
            aiThinkingParent = thinking,
            inputManager = input,
            boardBgParent = board,
            winMarkParent = strikes,
            boardBgVisuals = new(lines, () => new TTTBoardLine()),
            gamePieceVisuals = new(pieces, () => new TTTGamePiece()),
            winMarkVisuals = new(strikes, () => new TTTSkrikePiece()),
            winnerLight = light,
            messengerText = result,
            gamePlayUiBtnNext = next,
            gameNotifier = notifier,
        };
        var analytics = new TTTAnalytics();
        // The manager's start clears its observers before it connects screens and reports.
        // TTTPlayable subscribes in its own start, hence Order 2 there against 1 here.
        var game = new TTTGameManager { Order = 1, uiManager = screens, analytics = analytics };

        // The components listed here must be the very objects wired above: the manager calls the
        // screens and reports that it holds, and a second instance would hear nothing from it.
        return new Node("TicTacToe")
        {
            Children = [new Background(360, 610), DriftingSigns(), play, header, menu, chooser, notifier, gameOver],
            Components =
            [
                new CommonCardGameAudioClipDB(),
                new TTTSoundFx(),
                frame,
                input,
                screens,
                analytics,
                game,
                new TTTPlayable(game) { Order = 2 },
            ],
        };
    }

    static Node DriftingSigns()
    {
        Sprite[] signs = [TTTArt.OutlineOf(SYMBOLS.CROSS), TTTArt.OutlineOf(SYMBOLS.CIRCLE)];
        var night = new Node("DriftingSigns") { FillsParent = true, Opacity = .14f };
        // Four passes give eight drifting signs, four of each kind, and all of them share the same
        // two outlines.
        for (int index = 0; index < 4; index++)
        {
            night.Add(new BGAnim01 { sprites = signs, Size = new(64), duration = 3, rotSpeed = 12 });
            night.Add(new BGAnim02 { sprites = signs, Size = new(120), duration = 4 });
        }
        return night;
    }

    /// <summary>What shows only later is made while the menu is up.</summary>
    static void WarmPictures()
    {
        // The size of a lifted piece on the screen: its size in units, times its lift, times .832.
        // It is built from the constants of TTTUIManager, so it follows when they change.
        const float Lifted = TTTUIManager.LiftedSize * TTTUIManager.LiftedScale * BoardOnScreen / BoardUnits;
        // The board is asked for at the same size as in Build; a change to one has to be made to
        // the other.
        Sprite.Warm([Grounds.Board(new(BoardOnScreen)), TTTArt.Stick]);
        Sprite.Warm([TTTArt.Cross, TTTArt.Circle], new Vector2(Lifted * .6f));
        Sprite.Warm([TTTArt.Cross, TTTArt.Circle], new Vector2(Lifted));
    }
}
