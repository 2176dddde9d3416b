namespace Tavo.Kit;

/// <summary>A wooden board on a table, turned and seen from the front and above: the ground of a menu's toys.</summary>
/// <param name="Squash">What is left of its depth.</param>
public readonly record struct LyingBoard(Vector2 Centre, float Degrees, float Squash)
{
    const int Thickness = 26;

    Matrix3x2 Pose => Matrix3x2.CreateRotation(float.DegreesToRadians(Degrees))
        * Matrix3x2.CreateScale(1, Squash)
        * Matrix3x2.CreateTranslation(Centre);

    /// <summary>Where a point appears that is counted from the middle of the top.</summary>
    public Vector2 PlaceOf(Vector2 point) => Vector2.Transform(point, Pose);

    /// <summary>A square with round corners, or a disc. <paramref name="paintTop"/> paints round the origin.</summary>
    public void Paint(Painter painter, float half, float radius, Action<Painter> paintTop)
    {
        var (pose, top) = (Pose, Rect.Around(Vector2.Zero, new Vector2(2 * half)));
        Slice(Thickness + 16, grown: 8, Palette.Shadow.WithAlpha(.35f));
        for (int drop = Thickness + 1; drop >= -1; drop -= 2)
            Slice(drop, grown: 5, Ramp.Wood.Deep);
        for (int drop = Thickness; drop > 0; drop -= 2)
            Slice(drop, grown: 0, Ramp.Wood.Shade);

        using var lying = painter.Save();
        painter.Transform(pose);
        paintTop(painter);

        void Slice(float drop, float grown, Colour colour)
        {
            using var lowered = painter.At(0, drop);
            painter.Transform(pose);
            painter.Fill(top.Grown(grown), radius + grown, colour);
        }
    }
}
