namespace VELTO_KIT.Patience;

/// <summary>
/// A pile whose cards cover each other downwards. One that grows too long closes up, but never over an index:
/// where that is not enough, its cards become smaller.
/// </summary>
/// <param name="bottom">No card reaches below this, from the top of the screen.</param>
public sealed class ColumnView(Pile pile, float x, float top, float width, float bottom) : PileView(pile, x, top, width)
{
    // In card heights, from a card to the one that covers it.
    const float OpenUp = .36f, OpenDown = .15f, ClosedUp = .27f, ClosedDown = .05f;

    readonly float room = bottom - top;

    public override Spot NextSpot => Pile.IsEmpty ? Base : Lowered(SpotOf(Pile.TopIndex));

    public override Spot SpotOf(int index)
    {
        var open = 1 + Depth(Pile.TopIndex, OpenUp, OpenDown);
        var closed = 1 + Depth(Pile.TopIndex, ClosedUp, ClosedDown);
        var height = MathF.Min(Size.Y, room / closed);
        var closing = open * height > room ? (open - room / height) / (open - closed) : 0;
        var depth = Depth(index, float.Lerp(OpenUp, ClosedUp, closing), float.Lerp(OpenDown, ClosedDown, closing));
        return new Spot(Position, height / Spot.HeightPerWidth).Moved(0, (Size.Y - height) / 2 - depth * height);
    }

    // The hollow would show on both sides of cards that have become smaller.
    protected override void Draw(Painter painter)
    {
        if (Pile.IsEmpty || SpotOf(0).Width > Size.X - 1)
            base.Draw(painter);
    }

    float Depth(int index, float upStep, float downStep)
    {
        var depth = 0f;
        for (var under = 0; under < index; under++)
            depth += Pile[under].FaceUp ? upStep : downStep;
        return depth;
    }

    Spot Lowered(Spot last)
    {
        var roomLeft = last.Position.Y - last.Size.Y / 2 - (Position.Y + Size.Y / 2 - room);
        return last.Moved(0, -Math.Clamp(roomLeft, 0, OpenUp * last.Size.Y));
    }
}
