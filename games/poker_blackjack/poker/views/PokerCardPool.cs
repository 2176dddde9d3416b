/*
 * Takes cards from the pack to the table, for one seat's hole cards or, through ForBoard, for the
 * shared board. Cards must be added to the pack before they are drawn by index. On the board the
 * count of RevealedCards decides what is dealt next, and every move is timed in steps of
 * m_revealDuration.
 */
using VELTO_KIT;

namespace PokerCardGame;

/// <summary>A seat's two hole cards, or the five of the board. They wait in the pack until they are dealt.</summary>
public sealed class PokerCardPool : SeatCardPool
{
    public const float BoardCardWidth = 132;

    const int FlopSize = 3;

    /// <summary>From the upper left of the screen.</summary>
    public static readonly IReadOnlyList<Vector2> BoardPlaces =
        [.. Enumerable.Range(-2, 5).Select(step => new Vector2(800 + 140 * step, 352))];

    public PokerCardPool() => (cardStyle, ShownStep) = (CardStyle.DETAILED, .7f);

    public static PokerCardPool ForBoard() => new()
    {
        Name = "Board",
        Place = Place.At(BoardPlaces[2]),
        CardScaling = CardVisual.ScaleFor(BoardCardWidth),
    };

    public void ResetPokerCardPool()
    {
        DestroyFaces();
        Gather(0);
    }

    public void RevealCardFromQueue(int index) => Reveal([DrawFromPack(index)]);

    /// <summary>Lays the board ready in the pack.</summary>
    public void BringCardsToUI(IEnumerable<ICard> board) => AddToPack(board);

    /// <summary>The flop, or else the next card.</summary>
    public void GetCardsToTable()
    {
        // With no card out, 1 is raised to 3 and the flop is dealt; with 3 or 4 out, one more
        // follows; with 5 the limit stays 5 and the loop does nothing. The limit is fixed
        // beforehand because each pass adds to RevealedCards.
        var upTo = Math.Clamp(RevealedCards.Count + 1, FlopSize, BoardPlaces.Count);
        for (var index = RevealedCards.Count; index < upTo; index++)
            RevealAnimationMidPool(index);
    }

    public void ShowdownCards()
    {
        Spread(m_revealDuration);
        After(m_revealDuration, () => FlipAllCards());
    }

    public void DimAllExcept(ICollection<int> bright)
    {
        for (var index = 0; index < RevealedCards.Count; index++)
        {
            if (bright.Contains(index))
                SetCardEnabled(index);
            else
                SetCardDisabled(index);
        }
    }

    public void SetCardEnabled(int cardIndex) => RevealedCards[cardIndex].SetDisabled(false);

    public void TakeAwayPokerCards() => Discard(CardBuilder.instance!);

    void RevealAnimationMidPool(int index)
    {
        var face = DrawFromPack(index);
        // The flop cards set out at 0, 1 and 2 durations; the fourth and fifth card each wait one.
        var delay = m_revealDuration * (index < FlopSize ? index : 1);
        RevealedCards.Add(face);
        // The board pool stands on its middle place, so slides are offsets from there: -280 across
        // for the first card, 0 for the third.
        face.Slide(BoardPlaces[index] - BoardPlaces[2], m_revealDuration, delay);
        face.Grow(CardScaling, m_revealDuration, delay);
        face.Tilt(0, m_revealDuration);
        After(delay + m_revealDuration, () =>
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
            Turn(face, faceUp: true);
        });
    }
}
