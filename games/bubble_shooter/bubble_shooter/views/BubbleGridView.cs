/*
 * Paints the occupied cells of the field and gives single cells two brief motions, a shake and a
 * swell. Wobble and Swell only note in stirs when a motion ends; DrawCell works out offset and
 * size from the time left, so no tween has to be kept or cleared. The notes belong to a row and
 * column, not to a bubble.
 */
namespace BubbleShooter;

/// <summary>Draws the occupied cells of a field. It belongs in the middle of a <see cref="World"/>.</summary>
sealed class BubbleGridView : Node
{
    const float _shakeDuration = .4f, _shakeStrength = .05f, Swings = 4, SwellSeconds = .25f, SwellShare = .2f;

    readonly Stir[,] stirs = new Stir[BubbleField.MostRows, BubbleField.numberofColoumn];

    public BubbleField? Field { get; set; }

    public void Wobble(BubbleCell cell, Vector2 awayFrom)
    {
        ref var stir = ref stirs[cell.Row, cell.Column];
        // Equal points have no direction: normalising a zero vector gives NaN, which would spoil
        // the drawn place.
        if (cell.Position != awayFrom)
            (stir.WobbleEnds, stir.Way) = (Clock.Time + _shakeDuration, Vector2.Normalize(cell.Position - awayFrom));
    }

    /// <summary>Its bubble has changed.</summary>
    public void Swell(BubbleCell cell) => stirs[cell.Row, cell.Column].SwellEnds = Clock.Time + SwellSeconds;

    protected override void Draw(Painter painter)
    {
        // Without a field the comparison with null is false, so nothing is drawn.
        for (int row = 0; row < Field?.numberofRow; row++)
        {
            if (MathF.Abs(Field[row, 0].Position.Y) > CameraAdjust.Design.HalfHeight + BubbleArt.Size)
                continue;

            for (int column = 0; column < BubbleField.numberofColoumn; column++)
            {
                if (Field[row, column] is { IsOccupied: true } cell)
                    DrawCell(painter, cell, stirs[row, column]);
            }
        }
    }

    void DrawCell(Painter painter, BubbleCell cell, Stir stir)
    {
        // Falls from 1 to 0, damping the swings. After .05 s it is .875, the sine is at its first
        // peak, and the offset is .05 * .875, about .044.
        float wobble = MathF.Max(0, stir.WobbleEnds - Clock.Time) / _shakeDuration;
        float swell = MathF.Max(0, stir.SwellEnds - Clock.Time) / SwellSeconds;
        var place = cell.Position + stir.Way * (_shakeStrength * wobble * float.SinPi(Swings * (1 - wobble)));
        BubbleArt.Draw(painter, cell.Bubble.Look, PainterPoint(place), BubbleArt.Size * (1 + SwellShare * float.SinPi(swell)));
    }

    record struct Stir(float WobbleEnds, Vector2 Way, float SwellEnds);
}
