using NineCardGame;

namespace VELTO_KIT;

// The deal: the stack rises, its cards drop into a row one by one, spread to their slots and turn over.
public sealed partial class ArrangingHand
{
    const float DealPause = .5f, StackHeight = 160, FlipSeconds = .2f;

    // In seconds.
    public float cardGoesUpTime = .35f;
    public float singelCardMovingTime = .15f;
    public float WaitTimeReleasingNextCard = .08f;
    public float cardGoesItPlaceTime = .3f;
    public float cardFlidWaitTime = .05f;

    // In the units of the slots: where the top card of the stack lands, and how much further each next one.
    public float firstCardStartPosition = 240;
    public float cardSpreadPositionWhenFirstGiven = -40;

    /// <param name="dealt">Runs when the cards can be arranged.</param>
    public void RevealCards(IEnumerable<NineCard> cards, Action dealt)
    {
        IsLocked = false;
        foreach (var card in cards)
        {
            var face = faces[card] = LooseCard.Build(card.CardType, card.Value, rack.Cards);
            (face.Name, face.Scale) = ($"CARD_{card.ColorRank}", Vector2.Zero);
        }
        StartRoutine(Deal(Cards.ConvertAll(FaceOf), dealt));
    }

    IEnumerable<Wait> Deal(List<LooseCard> row, Action dealt)
    {
        yield return Wait.Seconds(DealPause);
        FitRack(cardGoesUpTime);
        foreach (var face in row)
        {
            face.GrowTo(CardWidth, cardGoesUpTime / 2);
            face.Slide(new(0, StackHeight * HolderScale), cardGoesUpTime);
        }
        yield return Wait.Seconds(cardGoesUpTime);

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEALONEBYONE);
        for (var slot = row.Count - 1; slot >= 0; slot--)
        {
            var x = firstCardStartPosition + (row.Count - 1 - slot) * cardSpreadPositionWhenFirstGiven;
            row[slot].Slide(slots.Positions[slot] with { X = x * HolderScale }, singelCardMovingTime);
            yield return Wait.Seconds(slot > 0 ? WaitTimeReleasingNextCard : singelCardMovingTime);
        }

        MoveToSlots(cardGoesItPlaceTime);
        yield return Wait.Seconds(cardGoesItPlaceTime);

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        foreach (var face in row)
        {
            face.ShowFace(true, FlipSeconds);
            yield return Wait.Seconds(cardFlidWaitTime);
        }

        IsArranging = true;
        AddTouchIdInPlayerCard();
        ShowComboHint();
        dealt();
    }
}
