namespace VELTO_KIT.Patience;

/// <summary>The cards of a won game leave their piles one after the other, and circle the felt as a garland.</summary>
public sealed class CardParade : Node
{
    /// <summary>Until the last card has joined.</summary>
    public const float Seconds = LeavingSeconds + FlightSeconds;

    const float LeavingSeconds = 1.15f, FlightSeconds = .45f, UnitsPerSecond = 70, RoomToTheRim = 18;

    readonly (PatienceFace Face, Vector2 From)[] cards;
    readonly Vector2 middle;
    readonly float radius, straight, length;
    readonly bool isUpright;
    float time;
    int gone;

    /// <param name="faces">In the order in which they leave.</param>
    /// <param name="felt">In the faces' own units.</param>
    public CardParade(IEnumerable<PatienceFace> faces, Rect felt)
    {
        cards = [.. faces.Select(face => (face, face.Position))];
        var track = felt.Size - new Vector2(cards[0].Face.Goal.Size.Y + 2 * RoomToTheRim);
        (middle, isUpright) = (felt.Centre, track.Y > track.X);
        (radius, straight) = (MathF.Min(track.X, track.Y) / 2, MathF.Abs(track.X - track.Y));
        length = 2 * straight + MathF.Tau * radius;
    }

    protected override void OnFrame()
    {
        time += Clock.Delta;
        for (; gone < cards.Length && LeavesAt(gone) <= time; gone++)
            cards[gone].Face.Lift();

        for (var index = 0; index < gone; index++)
        {
            var (face, from) = cards[index];
            var (place, degrees) = PoseAt(index * length / cards.Length + time * UnitsPerSecond);
            var share = Ease.OutCubic.At(MathF.Min(1, (time - LeavesAt(index)) / FlightSeconds));
            (face.Position, face.Rotation) = (Vector2.Lerp(from, place, share), degrees * share);
        }
    }

    float LeavesAt(int index) => LeavingSeconds * index / cards.Length;

    /// <summary>Clockwise along two straights and two half circles, the card's head pointing outwards.</summary>
    (Vector2 Place, float Degrees) PoseAt(float distance)
    {
        var halves = MathF.Floor(distance / (length / 2));
        var along = distance - halves * length / 2;
        var bend = MathF.Max(0, along - straight) / radius;
        var place = new Vector2(MathF.Min(along, straight) - straight / 2, 0) + radius * new Vector2(MathF.Sin(bend), MathF.Cos(bend));
        var turn = (isUpright ? MathF.PI / 2 : 0) - halves * MathF.PI;
        return (middle + Vector2.Transform(place, Matrix3x2.CreateRotation(turn)), float.RadiansToDegrees(turn - bend));
    }
}
