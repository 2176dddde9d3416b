/*
 * Adds a row of dots to a seat's plate and fills them as pawns come home, while the die's timing
 * is left to LudoDiceRoll and the rank to the plate.
 */
using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>A seat's plate in classic ludo: it counts the pawns that are home, and at last shows the rank.</summary>
sealed class LudoPlayerProfile
{
    const float DotStep = 21;

    readonly Picture[] dots;

    public LudoPlayerProfile(SeatPlate plate)
    {
        (Plate, m_DiceRoll) = (plate, new(plate.Die));
        var hollow = Sprite.Drawn(new Vector2(17), painter => painter.Circle(8.5f, 8.5f, 8.5f, Palette.Shadow.WithAlpha(.5f)));
        var row = plate.AddDetail(new Node("PawnsHome") { Size = new(LudoBoard.PawnsPerSeat * DotStep, 18) });
        dots = [.. Enumerable.Range(0, LudoBoard.PawnsPerSeat).Select(Dot)];

        // Answers the ball inside the hollow, not the hollow. Four dots stand at -31.5, -10.5,
        // 10.5 and 31.5, mirrored on a right-hand plate.
        Picture Dot(int index) => row
            .Add(new Picture(hollow) { Position = new((index - 1.5f) * DotStep * (plate.IsRight ? -1 : 1), 0) })
            .Add(new Picture(Pieces.Ball(Pieces.RampOf(plate.Colour))) { Size = new(18), Active = false });
    }

    public SeatPlate Plate { get; }

    public LudoDiceRoll m_DiceRoll { get; }

    public void ShowPawnsHome(int count)
    {
        // The count is a total, not an increase. Active dots are passed over, and a lower count
        // takes none away.
        foreach (var dot in dots.Take(count).Where(dot => !dot.Active))
            dot.PopIn();
    }

    public void SetPlayerPos(int posIndex) => Plate.ShowRank(posIndex);
}
