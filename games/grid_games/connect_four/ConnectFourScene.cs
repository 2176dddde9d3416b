/*
 * Builds the node tree of the scene and hands each part the others it needs. The order of creation
 * follows those needs: the end panel comes before the discs, which take its Spotlight, and the aim
 * before the turn sign and the input. The same Layout and Sides go to the visuals and the manager,
 * so board, touch columns and rules agree on the size. What is seen goes in as children, what runs
 * the game as components.
 */
using Tavo.Kit;
using TavoUI;

namespace Connect4;

public sealed class ConnectFourScene : Scene
{
    static readonly C4Layout Layout = new(rows: 6, columns: 7);
    /// <summary>
    /// Yellow must stay the player's colour here: C4Menu takes this pair as the yellow choice and
    /// swaps it for red.
    /// </summary>
    static readonly C4Sides Sides = new(playerColor: PlayerColour.Yellow, opponentColor: PlayerColour.Red);

    protected override Node Build()
    {
        WarmPictures();

        var endPanel = new BoardGameGameOver();

        // The board, from back to front.
        var tray = new C4Tray(Layout);
        var back = new Picture { FillsParent = true };
        var discs = new C4BoardVisual(Layout, Sides) { FillsParent = true, tray = tray, winMarkParent = endPanel.Spotlight };
        var face = new C4Foreground { FillsParent = true, layout = Layout, backgroundParent = back };
        var aim = new C4Aim(Layout);
        // Empty until C4InputManager.Init fills it with one button for each column, seven here, as
        // high as this box.
        var columns = new Node("Columns") { Box = Layout.TouchArea };
        var board = endPanel.Board = new Node("Board")
        {
            Place = Place.At(360, 654),
            Size = Layout.Size,
            Children = [tray, back, discs, face, aim, columns],
        };

        // What stands round it and before it.
        var thinking = new C4ThinkingText { Place = Place.At(360, 232) };
        var turnSign = new C4TurnSign(aim) { Place = Place.At(360, 1122), Active = false };
        var colours = new C4ColourPanel();
        var frame = new BoardGameFrame
        {
            ExitName = "Four In A Row",
            Table = new Node("Table") { FillsParent = true, Children = [board, thinking, turnSign] },
            Header = new() { m_ScoreActive = false },
            Menu = new("Connect Four", Ramp.Purple) { Toys = [new C4MenuToy { Place = Place.At(360, 556) }], Question = colours },
            EndPanel = endPanel,
        };

        // Shares aim with the turn sign and columns with the board, so presses act on the nodes
        // that are on show.
        var input = new C4InputManager { layout = Layout, buttonsParent = columns, gamePieceActorRT = aim };
        var manager = new C4GameManager
        {
            layout = Layout,
            sides = Sides,
            frame = frame,
            choosePanelTrans = colours,
            foreground = face,
            boardVisual = discs,
            inputManager = input,
            m_yourTurn = turnSign,
            thinkingGo = thinking,
        };

        // The menu and the end panel come after the table, so that they lie over it.
        return new Node("ConnectFour")
        {
            Children = [new Background(360, 660), frame.Table, frame.Header, frame.Menu, frame.EndPanel],
            Components =
            [
                new CommonCardGameAudioClipDB { MATCH_WIN = Sounds.MatchWon },
                new C4SoundFx(),
                frame,
                input,
                manager,
                new C4Playable(manager),
            ],
        };
    }

    /// <summary>What shows only later is made while the menu is up.</summary>
    static void WarmPictures()
    {
        Sprite.Warm([C4Art.Back(Layout), C4Art.Face(Layout), C4Art.ColumnLight(Layout), C4Art.WinMark, C4Art.WinGlow]);
        // Choosing red only exchanges the two colours, so these pictures serve either choice.
        Sprite.Warm([Sides.playerSymSprt, Sides.opponentSymSprt], new Vector2(C4Layout.DiscSize));
    }
}
