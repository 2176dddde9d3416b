/*
 * Links a menu, a table, a bead picker and a result panel into one short round. Starting from the
 * menu calls Seat, which opens the table and switches seats on; a roll button then calls Roll, and
 * picking the pawn shows the result. Pawn, picker and result are fields because both Build and
 * Seat use them.
 */
using TavoUI;

namespace Tavo.Kit.Gallery;

/// <summary>A dice game without rules: each seat rolls once and finishes, and picking the pawn shows the result.</summary>
public sealed class RaceWidgetsScene : Scene
{
    readonly BoardPawn pawn = new(PlayerColour.Red, height: 120, square: 100) { IsOffered = true };
    readonly LudoBeadSelection picker = new() { gameName = LudoBeadSelection.GameName.Snake };
    readonly RankedResult result = new();

    protected override Node Build()
    {
        var board = new Picture(Grounds.Board(new(RaceTable.BoardSide))) { Children = [new PawnLayer { Children = [pawn] }] };
        var stage = new Node("Stage")
        {
            Children = [new FlowerStand(Ramp.Red) { Place = Place.At(360, 556) }, RaceArt.FloatingDie(5, 200, Place.At(360, 556), -8)],
        };
        var frame = new RaceFrame
        {
            Menu = new(stage, new ChoiceRow(Choice.Computer, Choice.PassAndPlay)),
            Table = new("Dice game", board),
            Result = result,
            Picker = picker,
        };
        frame.Menu.OnStart = count => Seat(frame, count);
        frame.Table.BackButton.Clicked += frame.ShowMenu;
        picker.OnBead = (seat, colour, _) => frame.Table.Seats[seat].Colour = colour;
        // Each seat's roll is fixed by its position: the first seat gets 1, the second 2, and the
        // same number later serves as its rank.
        foreach (var (index, seat) in frame.Table.Seats.Index())
            seat.RollButton.Clicked += () => Roll(frame.Table, seat, index + 1);
        return new Node("RaceWidgets") { Children = [new Background(), frame.Table, frame.Menu, picker, result], Components = [frame] };
    }

    /// <summary>
    /// Both delays count from the press: the die shows its number at .8, when the tumble ends, and
    /// the rank follows at 2.
    /// </summary>
    static void Roll(RaceTable table, SeatPlate seat, int number)
    {
        table.ShowTurn(seat);
        table.TellRoll(seat, number, "Pick the pawn to see the result");
        seat.Die.Tumble(.8f);
        seat.After(.8f, () => seat.Die.Show(number));
        seat.After(2, () => seat.ShowRank(number));
    }

    void Seat(RaceFrame frame, int count)
    {
        var table = frame.Table;
        frame.ShowTable();
        table.SetAvatar(isPvP: frame.Menu.Ways.Chosen == 1);
        table.Tell(null, "Tap a seat", "It rolls and finishes");
        // Sets both flags for all seats, so starting again with 2 after 4 switches the last two
        // off.
        foreach (var (index, seat) in table.Seats.Index())
            seat.Active = seat.TakesRoll = index < count;
        // Assigned, not added, so a new start replaces the old count. With 3 seats the standings
        // list the third seat first.
        pawn.OnPicked = () => result.Show([.. table.Seats.Take(count).Reverse().Select(seat => new Standing(seat))], table);
        picker.ActiveBeadSeletionMenu();
    }
}
