using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The face of one card of a patience: rank and suit side by side, so that it reads when covered.</summary>
public sealed class PatienceFace : CardVisual
{
    const float CornerAndShadow = 14;

    public Func<bool> Answers = () => false;
    public Func<bool> CanBeTaken = () => false;

    public PatienceCard Card { get; private set; } = null!;

    public override bool AnswersTaps => Answers();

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
