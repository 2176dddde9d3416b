/*
 * Puts the scene together: it warms the sprites, makes the views, and then joins the managers
 * through their required members. The views become children of the root node and the managers its
 * components, with the same objects handed to both. TBGameManager is made last of the managers
 * because it takes the board and the other three.
 */
using Tavo.Kit;
using TavoUI;

namespace ThreeBeads;

public sealed class ThreeBeadsScene : Scene
{
    protected override Node Build()
    {
        Sprite.Warm([TBArt.Board, TBArt.Flower, TBArt.Ring]);
        // These sizes repeat those TBBead gives its ball and glow, so change them together.
        Sprite.Warm([TBArt.Bead(TBPlayerType.Player), TBArt.Bead(TBPlayerType.Enemy)], new Vector2(TBArt.BeadSize));
        Sprite.Warm([BeadMarks.Target], new Vector2(TBArt.TargetSize));
        Sprite.Warm([BeadMarks.MayMove], BeadMarks.MayMove.Size * TBArt.MarkScale);

        var header = new BoardGameHeader { m_ScoreActive = false };
        // The Background below gets the same 360 and 606.
        var board = new TBBoardManager { Place = Place.At(360, 606) };
        var hint = new Bubble { Box = new(24, 1080, 672, 84) };
        var table = new Node("Table") { FillsParent = true, Children = [board, hint] };
        var menu = new BoardGameMenu("Three Beads", Ramp.Green) { Toys = [new TBMenuToy()] };
        var endPanel = new BoardGameGameOver();
        var frame = new BoardGameFrame { ExitName = "Three Beads", Table = table, Header = header, Menu = menu, EndPanel = endPanel };

        var computer = new TBAIManager();
        var screens = new TBUIManager { frame = frame, Coart = board, hint = hint };
        var input = new TBInputManager { board = board, screens = screens };
        var game = new TBGameManager { Order = 1, board = board, screens = screens, input = input, computer = computer };

        return new Node("ThreeBeads")
        {
            Children = [new Background(360, 606, 600), header, table, menu, endPanel],
            Components = [frame, computer, screens, input, game, new TBPlayable(game)],
        };
    }
}
