/*
 * Joins one seat's card pool to the numbers beside it and to the marker of the hand in play. Hand
 * 0 is the whole row or the left half of a split, and hand 1 the right half. Places are computed
 * from the pool, so its split state must be up to date before a number is shown.
 */
namespace TAVO_BlackJack;

/// <summary>A seat's cards with what they count. After a split each hand has its own number, and a marker says which is played.</summary>
public sealed class BlackJackPlayerVisual : Node
{
    const float LabelGap = 72, SplitLabelGap = 62, SplitLabelRise = 14, MarkerRise = 62;

    public readonly BlackJackCardPool Cardpool;

    readonly Pill[] handValues = [ValueLabel(), ValueLabel()];
    readonly Pill SplitHandMarker = new("", Ramp.Gold) { Size = new(104, 44), Active = false };

    public BlackJackPlayerVisual(BlackJackCardPool pool) => Children = [Cardpool = pool, .. handValues, SplitHandMarker];

    /// <summary>
    /// One card of the person's is 156 wide, which puts the number at -150. Five cards reach the
    /// widest span of 380 and put it at -340.
    /// </summary>
    Vector2 BesideRow => new(-Cardpool.HalfWidth - LabelGap, 0);

    public void ShowHandValue(HandValue value, int hand = 0)
    {
        // The text is set first, so a hidden number appears with its new value and does not pop
        // for the change.
        SetHandValueText($"{value}", hand);
        ShowHideHandValue(true, hand);
    }

    public void SetHandValueText(string value, int hand = 0)
    {
        var label = handValues[hand];
        if (label.Active && label.Text != value)
            label.Pop(.18f);
        label.Text = value;
    }

    public void ShowHideHandValue(bool value, int hand = 0)
    {
        var label = handValues[hand];
        // Colour and place are set only when the number was hidden. One that is already showing
        // must be hidden first to lose its result colour or to move to its split place.
        if (value && !label.Active)
        {
            label.KillTweens();
            (label.Ramp, label.Position) = (Ramp.Navy, Cardpool.IsSplit ? BesideHand(hand) : BesideRow);
            label.PopIn();
        }
        label.Active = value;
    }

    /// <summary>Keeps the number beside a row that has grown.</summary>
    public void FollowCards()
    {
        // Takes as long as the cards take to slide, so both arrive together. Split numbers stand
        // left of the first card and need not move.
        if (!Cardpool.IsSplit)
            handValues[0].MoveTo(BesideRow, Cardpool.m_revealDuration);
    }

    public void ShowResult(Result result, int hand) => BlackJackUIManager.SetImageColor(result, handValues[hand]);

    public void HideHandValue() => handValues[0].Active = handValues[1].Active = false;

    public void ShowSplitmarker(string text, int hand)
    {
        (SplitHandMarker.Text, SplitHandMarker.Position) = (text, BesideHand(hand) + new Vector2(0, MarkerRise));
        SplitHandMarker.PopIn();
    }

    public void HideSplitmarker() => SplitHandMarker.Active = false;

    static Pill ValueLabel() => new("", Ramp.Navy) { Size = new(88, 64), Active = false };

    static Vector2 BesideHand(int hand) =>
        new(BlackJackCardPool.SplitAnchors[hand] - BlackJackCardPool.SplitCardWidth / 2 - SplitLabelGap, SplitLabelRise);
}
