using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>A face that belongs to no pool: it wanders between piles, a rack and the seats, and may be wild.</summary>
public sealed class LooseCard : CardVisual
{
    /// <summary>Of the card's width, for the star of a wild card.</summary>
    public const float BadgeShare = .26f;

    /// <summary>Whether a touch would do anything now; only then does the card stir under the pointer.</summary>
    public Func<bool> Answers = () => false;

    /// <summary>Shows the star under the index.</summary>
    public bool IsWild { get; set; }

    /// <summary>From <see cref="FlyTo"/> until it has landed.</summary>
    public bool IsFlying { get; private set; }

    public override bool AnswersTaps => Answers();

    /// <summary>A new card, face down, from the scene's builder, which must have <see cref="LooseCard"/> as its template.</summary>
    /// <param name="rank">The ace may be given as 1.</param>
    public static LooseCard Build(CardType suit, int rank, Node parent)
    {
        var printed = new Printed { CardType = suit, Value = rank == 1 ? CardValue.Ace : rank };
        var face = (LooseCard)CardBuilder.Instance!.BuildCard(printed, parent);
        face.ShowFace(false);
        return face;
    }

    /// <summary>Turns the card only if the other side is up; the callback runs either way.</summary>
    public void ShowFace(bool up, float seconds = 0, Action? shown = null)
    {
        if (Flipped == up)
            Flip(seconds, shown);
        else
            shown?.Invoke();
    }

    public void GrowTo(float width, float seconds) => Grow(ScaleFor(width), seconds);

    /// <summary>Moves to a node's place by way of <paramref name="air"/>, which lies over all else.</summary>
    public void FlyTo(Node target, Node air, float width, float seconds, Action landed)
    {
        SetParent(air);
        (Active, IsFlying, IsOffered) = (true, true, false);
        Tilt(0, seconds);
        GrowTo(width, seconds);
        Slide(air.DesignToLocal(target.DesignPosition), seconds, arrived: () =>
        {
            IsFlying = false;
            landed();
        });
    }

    protected override void DrawOnFront(Painter painter, Rect card)
    {
        if (IsWild && Value != CardValue.Joker)
            painter.Draw(Signs.Wild, new(card.X + card.Width * .165f, card.Height * .075f), card.Width * BadgeShare);
    }

    sealed class Printed : Card;
}
