using Tavo.Kit;

namespace TavoUI;

/// <summary>Holds nothing but a board's pawns. It keeps the nearer ones in front, and marks those that may move.</summary>
public sealed class PawnLayer : Node
{
    /// <summary>How near to the middle of its figure a touch still picks a pawn.</summary>
    const float Reach = 44;

    const float FlowerSeconds = 4, FloorSquash = .56f;

    static readonly Sprite ringedDisc = Sprite.Drawn(new Vector2(80), painter =>
    {
        painter.Circle(40, 40, 39, Ramp.Gold.Deep);
        painter.Circle(40, 40, 36, Ramp.Gold.Light);
        painter.Circle(40, 40, 30, Ramp.Cream.Light);
    });

    static readonly Sprite flowerDisc = Sprite.Drawn(new Vector2(80), painter =>
    {
        painter.Fill(Shape.Flower(40, 40, 37, 12, .1f), Ramp.Gold.Light, Ramp.Gold.Deep, 4);
        painter.Circle(40, 40, 28, Ramp.Cream.Light);
    }, bleed: 2);

    /// <summary>Offered pawns stand on turning flowers instead of ringed discs.</summary>
    public bool HasFlowers { get; init; }

    /// <summary>How far the arrows are off their rest just now.</summary>
    internal static float Bob => 4 * MathF.Sin(Clock.Time * MathF.Tau / .8f);

    internal BoardPawn? OfferedAt(Vector2 point)
    {
        BoardPawn? nearest = null;
        for (int index = 0; index < Children.Count; index++)
        {
            if (Children[index] is BoardPawn { IsOffered: true } pawn && DistanceTo(pawn) < (nearest == null ? Reach : DistanceTo(nearest)))
                nearest = pawn;
        }
        return nearest;

        float DistanceTo(BoardPawn pawn) => Vector2.Distance(point, pawn.Position + pawn.Foot + new Vector2(0, pawn.Height * .36f));
    }

    // The order hardly changes from frame to frame, so sorting by insertion costs one pass.
    protected override void OnLateFrame()
    {
        for (int index = 1; index < Children.Count; index++)
        {
            int place = index;
            while (place > 0 && Depth(place - 1).CompareTo(Depth(index)) > 0)
                place--;
            if (place != index)
                Children[index].Index = place;
        }
    }

    protected override void Draw(Painter painter)
    {
        for (int index = 0; index < Children.Count; index++)
        {
            if (Children[index] is not BoardPawn { IsOffered: true } pawn)
                continue;

            using var onFloor = painter.At(PainterPoint(pawn.Position + pawn.Foot));
            painter.Scale(1, FloorSquash);
            painter.Rotate(HasFlowers ? Clock.Time / FlowerSeconds % 1 * 360 : 0);
            painter.Draw(HasFlowers ? flowerDisc : ringedDisc, Vector2.Zero, pawn.Height * 1.24f);
        }
    }

    protected override void DrawOver(Painter painter)
    {
        for (int index = 0; index < Children.Count; index++)
        {
            if (Children[index] is BoardPawn { IsOffered: true } pawn)
                painter.Draw(Signs.Pointer, PainterPoint(pawn.Position + pawn.Foot + new Vector2(0, pawn.Height * 1.32f + Bob)), 30);
        }
    }

    (int Layer, bool IsOffered, float Nearness) Depth(int index)
    {
        var pawn = (BoardPawn)Children[index];
        return (pawn.Layer, pawn.IsOffered, -pawn.Position.Y);
    }
}
