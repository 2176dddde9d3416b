using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The face of one card of a patience: rank and suit side by side, so that it reads when covered.</summary>
public sealed class PatienceFace : CardVisual
{
    public Func<bool> Answers = () => false;

    public PatienceCard Card { get; private set; } = null!;

    public override bool AnswersTaps => Answers();

    /// <summary>The pile that it was last sent to; none while it is in the hand.</summary>
    internal Pile? Home { get; set; }

    internal Spot Goal { get; set; }

    /// <summary>The next face of its pile.</summary>
    internal PatienceFace? Cover { get; set; }

    /// <summary>Face up, from the scene's builder, which must have this class as its template.</summary>
    public static PatienceFace Build(PatienceCard card, Node parent, Spot spot)
    {
        var face = (PatienceFace)CardBuilder.Instance!.BuildCard(card, parent);
        (face.Card, face.Goal, face.Position, face.Scale) = (card, spot, spot.Position, spot.Scale);
        return face;
    }

    protected override Sprite FrontImage(CardStyle style) => CardArt.PatienceFace((Suit)CardType, Value);

    // Under two others nothing of it shows, even when the top one lifts; its shadow would only add to theirs.
    protected override void Draw(Painter painter)
    {
        if (Cover?.Position != Position || Cover.Cover?.Position != Position)
            base.Draw(painter);
    }
}
