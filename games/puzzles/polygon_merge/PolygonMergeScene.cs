/*
 * Builds the node tree of the game and wires its managers together. The board comes first, since
 * the view is made from its cells and the UI manager takes the first of them as the title's
 * resting height. The same view and card stand go to both PMGameManager and PMUIManager, so the
 * two act on the same nodes. PMInputManager and PMPlayable receive the game alone and reach the
 * rest through it.
 */
using Tavo.Kit;

namespace PolygonMarge;

public sealed class PolygonMergeScene : Scene
{
    protected override Node Build()
    {
        var board = new PMBoard();
        var view = new PMBoardView(board.AllCells) { Place = Place.At(360, 556) };

        // The score and the cards wait beyond the screen's edges.
        var header = new LevelHeader("Score") { Plate = { Box = new(200, -140, 320, 116) } };
        header.Title.Style = TextStyle.Second(22, FontWeight.Bold);
        header.Title.Place = Place.Top.Down(28);
        var score = header.Plate.Add(new Label("0", TextStyle.Number(54)) { Size = new(280, 74), Place = Place.Top.Down(75) });
        var cards = new PMCardStand { Place = Place.At(360, 1300) };

        // Inactive until the starting animation pops it in; the first merge dismisses it.
        var lesson = new LessonPill("Tap a cell or drag the card: three alike merge") { Place = Place.At(360, 194), Active = false };
        // The UI manager animates the outer node, so the artwork's own scale sits on an inner one.
        // When the outer scale comes to .7, the title shows at .7 * 1.4 = .98.
        var title = new Node("Title") { Opacity = 0, Children = [new PMTitle { Scale = new(1.4f) }] };
        var home = new Node("Home") { Children = [title] };
        var play = new Node("Play") { FillsParent = true, Children = [header, lesson] };
        var gameOver = GameOverText();
        var end = new PMEndScreen();
        var transition = new Background { Opacity = 0 };

        var screens = new PMUIManager
        {
            HomeScreen = home,
            GameTitle = title,
            GamePlayScreen = play,
            GameOverTextParent = gameOver,
            header = header,
            InGameScoreText = score,
            lesson = lesson,
            Board = view,
            CardParent = cards,
            GameEndScreen = end,
            TransitionImage = transition,
            firstCell = board.AllCells[0].Hollow,
        };
        var game = new PMGameManager { Board = board, view = view, CardParent = cards, screens = screens };

        // Later children lie over earlier ones. The transition must stay last, since it has to
        // hide the exchange of the play screen for the end screen.
        return new Node("PolygonMerge")
        {
            Children = [new Background(360, 560, 600), view, play, cards, home, gameOver, end, transition],
            Components = [screens, game, new PMInputManager { game = game }, new PMPlayable(game)],
        };
    }

    static Node GameOverText()
    {
        // Clear at both ends and dark between, so that the band has no hard edge above or below.
        var (clear, dark) = (Palette.Shadow.WithAlpha(0), Palette.Shadow.WithAlpha(.8f));
        return new Drawing((painter, box) => painter.Fill(box, Brush.Vertical(clear, dark, dark, clear)))
        {
            Box = new(0, 376, 720, 360),
            Opacity = 0,
            Active = false,
            Children = [new Lettering("Game Over", Ramp.Purple, 96) { DropsIn = true }],
        };
    }
}
