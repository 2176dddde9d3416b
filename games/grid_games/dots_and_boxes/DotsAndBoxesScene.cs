using TavoUI;

namespace BoxLine;

public sealed class DotsAndBoxesScene : Scene
{
    protected override Node Build()
    {
        var view = new BLBoardView { Place = Place.At(360, 590) };
        var turnSign = new BLTurnSign { Place = Place.At(360, 1122) };
        var thinking = new BLThinkingSign { Place = Place.At(360, 1206) };
        var match = new Node("Match") { FillsParent = true, Children = [view, turnSign, thinking] };

        var header = new BoardGameHeader();
        var menu = new BoardGameMenu("Dots and Boxes", Ramp.Green) { Toys = [new BLMenuToy { Place = Place.At(360, 556) }] };
        var sizes = new BLGridSelector();
        var endPanel = new BoardGameGameOver { Board = view };

        var computer = new BLAIManager(Chance.Source);
        var players = new BLPlayerManager();
        var board = new BLBoardManager
        {
            GridSystem = new(TargetRect: new(636, 820), MinimumHorizontalMargin: 76, MinimumVerticalMargin: 76),
            view = view,
            players = players,
        };
        var screens = new BLUIManager
        {
            computer = computer,
            players = players,
            board = board,
            HomeScreen = menu,
            GridSelector = sizes,
            header = header,
            endPanel = endPanel,
            m_GamePlay = match,
            turnSign = turnSign,
            ThinkingText = thinking,
        };

        return new Node("DotsAndBoxes")
        {
            Children = [new Background(360, 600), match, header, menu, sizes, endPanel],
            Components = [new BLAudioManager(), computer, players, board, screens, new BLPlayable(screens)],
        };
    }
}
