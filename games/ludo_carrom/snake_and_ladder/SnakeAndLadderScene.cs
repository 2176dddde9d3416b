/*
 * Assembles the snakes and ladders scene. The board, picker and frame are created first because
 * the node tree and the game manager must share the same instances; the manager then links their
 * callbacks when it starts.
 */
using Tavo.Kit;
using TavoUI;

namespace SnakeLudo;

public sealed class SnakeAndLadderScene : Scene
{
    protected override Node Build()
    {
        var board = new SnakeBoardView();
        var picker = new LudoBeadSelection { gameName = LudoBeadSelection.GameName.Snake };
        var frame = new RaceFrame
        {
            Menu = new(new SnakeMenuStage(), new ChoiceRow(Choice.Computer, Choice.PassAndPlay), opponent: PlayerColour.Blue),
            Table = new("Snakes and Ladders", board),
            Picker = picker,
            Result = new(),
        };
        return new Node("SnakeAndLadder")
        {
            Children = [new Background(360, 620, 620), frame.Table, frame.Menu, picker, frame.Result],
            Components = [frame, new SnakeLudoGameManager { frame = frame, GamePlay = board, LudoBeadSelection = picker }],
        };
    }
}
