/*
 * Builds the scene's tree of nodes and components and wires them together by hand. The views come
 * first, then the managers that use them, and finally a root node that holds both. During play the
 * managers call one another through these references and through their static instances.
 */
using TavoUI;

namespace BoxLine;

public sealed class DotsAndBoxesScene : Scene
{
    protected override Node Build()
    {
        // The same view goes to the table, the end panel and the board manager, so all three work
        // on one picture of the grid.
        var view = new BLBoardView { Place = Place.At(360, 590) };
        var turnSign = new BLTurnSign { Place = Place.At(360, 1122) };
        var thinking = new BLThinkingSign { Place = Place.At(360, 1206) };
        var sizes = new BLGridSelector();
        var frame = new BoardGameFrame
        {
            ExitName = "dot and box",
            Table = new Node("Table") { FillsParent = true, Children = [view, turnSign, thinking] },
            Header = new(),
            Menu = new("Dots and Boxes", Ramp.Green) { Toys = [new BLMenuToy { Place = Place.At(360, 556) }], Question = sizes },
            EndPanel = new() { Board = view },
        };

        // Made before the other managers, since players, board and screens each require it; in the
        // other direction it reaches the board through BLBoardManager.instance.
        var computer = new BLAIManager(Chance.Source);
        var players = new BLPlayerManager { computer = computer };
        var board = new BLBoardManager
        {
            GridSystem = new(TargetRect: new(636, 820), MinimumHorizontalMargin: 76, MinimumVerticalMargin: 76),
            view = view,
            players = players,
            computer = computer,
        };
        var screens = new BLUIManager
        {
            computer = computer,
            players = players,
            board = board,
            frame = frame,
            GridSelector = sizes,
            turnSign = turnSign,
            ThinkingText = thinking,
        };

        return new Node("DotsAndBoxes")
        {
            Children = [new Background(360, 600), frame.Table, frame.Header, frame.Menu, frame.EndPanel],
            Components = [new BLAudioManager(), frame, computer, players, board, screens, new BLPlayable(screens)],
        };
    }
}
