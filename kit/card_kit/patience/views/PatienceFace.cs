using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The face of one card of a patience: rank and suit side by side, so that it reads when covered.</summary>
public sealed class PatienceFace : CardVisual
{
    const float CornerAndShadow = 14;

    /// <summary>A hurried click moves the mouse: a drag that stays within this distance and time was meant as one.</summary>
    const float SlipDistance = 28, SlipSeconds = .25f;

    public Func<bool> Answers = () => false;
    public Func<bool> CanBeTaken = () => false;

    float pressedAt;
    float farthest;

    public PatienceCard Card { get; private set; } = null!;

    public override bool AnswersTaps => Answers();

    public bool HasOnlySlipped => farthest < SlipDistance && Clock.RealTime - pressedAt < SlipSeconds;

    /// <summary>The pile that it was last sent to; none while it is in the hand.</summary>
    internal Pile? Home { get; set; }

    internal Spot Goal { get; set; }

    /// <summary>The next face of its pile.</summary>
    internal PatienceFace? Cover { get; set; }

    protected override PointerCursor Cursor => CanBeTaken() ? PointerCursor.Hand : base.Cursor;

    /// <summary>Face up, from the scene's builder, which must have this class as its template.</summary>
    public static PatienceFace Build(PatienceCard card, Node parent, Spot spot)
    {
        var face = (PatienceFace)CardBuilder.Instance!.BuildCard(card, parent);
        (face.Card, face.Goal, face.Position, face.Scale) = (card, spot, spot.Position, spot.Scale);
        return face;
    }

    /// <summary>Takes it off its pile and above all others, to be moved by hand until the table sends it home again.</summary>
    internal void Lift()
    {
        (Home, Cover) = (null, null);
        BringToFront();
        Slide(Position, 0);
    }

    protected override void OnPress(PointerEvent pointer) => (pressedAt, farthest) = (Clock.RealTime, 0);

    protected override void OnDrag(PointerEvent pointer)
    {
        farthest = MathF.Max(farthest, Vector2.Distance(pointer.Position, pointer.PressPosition));
        base.OnDrag(pointer);
    }

    protected override Sprite FrontImage(CardStyle style) => CardArt.PatienceFace((Suit)CardType, Value);

    // Only a top card lifts or turns, so a card under two others shows no more than its strip, and only that is drawn.
    protected override void Draw(Painter painter)
    {
        if (Cover is { Cover: not null, Home: not null } cover && MathF.Abs(cover.Position.X - Position.X) < .01f && cover.Scale == Scale)
        {
            var strip = (Position.Y - cover.Position.Y) / Scale.Y;
            if (strip == 0)
                return;
            if (strip > 0 && strip < Size.Y / 2)
                painter.Clip(new Rect(0, 0, Size.X, strip).Grown(CornerAndShadow));
        }
        base.Draw(painter);
    }
}
