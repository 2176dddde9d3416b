/*
 * Builds the carrom scene and hands the same few nodes to each component that works with them. The
 * table with its meters, hint, board and notice starts inactive, and BoardManager turns it on
 * through m_GamePlay when a match begins. FrontUIManager gets the BoardManager so that the menu
 * can start that match. Pictures are warmed before any node is made.
 */
using TavoUI;

namespace CARROM;

public sealed class CarromScene : Scene
{
    protected override Node Build()
    {
        WarmPictures();

        var header = new BoardGameHeader { m_IndicatorActive = false };
        header.PlayerProfile.FadesAsOne = header.OpponentProfile.FadesAsOne = true;
        PuckBadge[] badges =
        [
            header.PlayerProfile.Add(new PuckBadge(PawnType.WHITE, isLeft: true)),
            header.OpponentProfile.Add(new PuckBadge(PawnType.BLACK, isLeft: false)),
        ];

        // The order matters, since meters are looked up by player id: the one at 1040 is for
        // player 0 and the one at 192 for player 1.
        StrikeMeter[] meters = [new() { Place = Place.At(360, 1040) }, new() { Place = Place.At(360, 192) }];
        var hint = new Bubble { Box = new(24, 1128, 672, 84) };
        var board = new BoardView { Place = Place.At(360, 600) };
        var notice = new Notify { Place = board.Place };
        var table = new Node("Table") { FillsParent = true, Active = false, Children = [.. meters, hint, board, notice] };
        var menu = new BoardGameMenu("Carrom", Ramp.Red) { Toys = [new CarromMenuToy()] };
        var endPanel = new BoardGameGameOver();
        var frame = new BoardGameFrame { ExitName = "carrom", Table = table, Header = header, Menu = menu, EndPanel = endPanel };

        var screens = new UIManager { frame = frame, m_BarSliders = meters, m_RedPucks = badges, m_NotifyPanel = notice, hint = hint };
        var game = new BoardManager { m_GameBoard = board, m_UIManager = screens, m_GamePlay = table };
        var front = new FrontUIManager { Order = 1, frame = frame, m_BoardManager = game };
        var profile = new CarromProfile(header.PlayerProfile);

        return new Node("Carrom")
        {
            Children = [new Background(360, 600, 620), header, table, menu, endPanel],
            Components = [new AudioManager(), profile, frame, screens, game, front, new CarromPlayable(game)],
        };
    }

    /// <summary>What shows only later is made while the menu is up.</summary>
    static void WarmPictures()
    {
        // The calls are split by the size the pictures are wanted in. CarromArt.Red is in two of
        // them, once at a pawn's width and once with no size given.
        Sprite.Warm([BoardArt.Board, StrikeMeter.Rail, StrikeMeter.Knob, CarromArt.Glow, CarromArt.NoRoom, CarromArt.DragRing]);
        Sprite.Warm([CarromArt.White, CarromArt.Black, CarromArt.Red, CarromArt.Shadow], new Vector2(Measures.PawnWidth));
        Sprite.Warm([CarromArt.StrikerOnBoard], new Vector2(Measures.StrikerWidth));
        Sprite.Warm([CarromArt.Striker, CarromArt.Red]);
    }
}
