/*
 * Shows the trump on its stand. A new choice grows in mid-table, flies over and reports back once
 * it has landed, while a trump chosen earlier is put in place at once. The selector clears the
 * holder before either, which leaves just the unlit stand.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The chosen suit: it grows in the middle of the table and flies to its stand.</summary>
public sealed class ThreeTwoFiveTrumpHolder : Node
{
    const float GrowSeconds = .5f, FlySeconds = 1, LargestScale = 6;

    static readonly Place middle = Place.At(Grounds.TableCentre);
    static readonly Place trumpTarget = Place.At(1276, 177);

    readonly Picture trump = new() { Active = false };
    readonly Picture text = new(ThreeTwoFiveArt.Stand(lit: true)) { Place = trumpTarget, Active = false };

    public ThreeTwoFiveTrumpHolder()
    {
        FillsParent = true;
        // The unlit stand is never hidden; the lit one covers it, so clearing only has to hide the
        // lit one and the suit.
        Children = [new Picture(ThreeTwoFiveArt.Stand(lit: false)) { Place = trumpTarget }, text, trump];
    }

    /// <summary>The suit in sight, or none.</summary>
    public CardType Shown { get; private set; } = CardType.NONE;

    public void Clear() => (Shown, trump.Active, text.Active) = (CardType.NONE, false, false);

    public void Init(CardType suit, Action done)
    {
        SetTumpSprite(suit);
        (trump.Place, trump.Scale) = (middle, Vector2.Zero);
        CommonCardGameAudioClipDB.Play(clips => clips.TRUMP_BREAK);
        trump.ScaleTo(LargestScale, GrowSeconds).OnComplete(() =>
        {
            // Shrinking and flying share one duration and ease, so they end together and only the
            // flight needs to report.
            trump.ScaleTo(1, FlySeconds).SetEase(Ease.InOutQuad);
            trump.MoveAnchoredTo(trumpTarget.Offset, FlySeconds).SetEase(Ease.InOutQuad).OnComplete(Land);
        });

        void Land()
        {
            text.Active = true;
            text.Pop(.2f);
            Sounds.PieceDown.Play();
            done();
        }
    }

    public void DirectInit(CardType suit)
    {
        SetTumpSprite(suit);
        (trump.Place, trump.Scale, text.Active) = (trumpTarget, Vector2.One, true);
    }

    protected override void OnStarted()
    {
        var suits = Enum.GetValues<Suit>().Select(ThreeTwoFiveArt.Trump).ToList();
        // The suits are warmed at six times their size for mid-table, and below at their own size
        // for the stand.
        Sprite.Warm(suits, suits[0].Size * LargestScale);
        Sprite.Warm([.. suits, text.Sprite!]);
    }

    void SetTumpSprite(CardType suit)
    {
        // NONE is no suit to draw. It would come from a bot that chooses from no cards.
        if (suit == CardType.NONE)
            throw new ArgumentException("Selected trump is NULL");
        (Shown, trump.Sprite, trump.Active) = (suit, ThreeTwoFiveArt.Trump((Suit)suit), true);
    }
}
