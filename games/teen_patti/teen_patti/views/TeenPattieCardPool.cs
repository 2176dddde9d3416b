using VELTO_KIT;

namespace TeenPattie;

/// <summary>A seat's three cards: they wait face down on the dealer's pack, and are dealt one at a time.</summary>
public sealed class TeenPattieCardPool : SeatCardPool
{
    const float MadeScale = .25f, PackScale = .2f, SettleSeconds = .35f, SweepSeconds = .25f, ShowSeconds = 1;

    public void AddTeenPattiCardsInPool(List<ICard> cards) => cards.ForEach(card => AddPlayerCardInPool(card, addInQueue: true));

    public void AddPlayerCardInPool(ICard card, bool addInQueue)
    {
        var face = CardBuilder.instance!.BuildCard(card);
        face.AddComponent(new TeenPattieCardVisual());
        face.SetParent(this);
        face.Rotation = Chance.Range(-2, 3) - Rotation;
        face.Scale = new(MadeScale);
        face.Grow(new(PackScale), SettleSeconds);
        face.SetCardStyle(CardStyle.SIMPLE);
        face.Flip(0);
        Register(card, face, addInQueue);
    }

    public void RevealSingleCardFromQueue(int index)
    {
        if (CardsInQueue.ElementAtOrDefault(index) is not { } face)
            return;

        (face.WorldRotation, face.Scale) = (0, new(PackScale));
        Reveal([face]);
    }

    /// <summary>A bot's cards move to where they are shown. The callback does not wait for them.</summary>
    public void ShowdownCards(int pIndex, Action? callback)
    {
        if (pIndex > 0)
            Spread(ShowSeconds);
        callback?.Invoke();
    }

    public void ResetCardPoolObject(int pIndex)
    {
        if (pIndex > 0)
            Gather(0);
    }

    public void ResetCardPool(Action? finishCallback) => StartRoutine(ResetCardAnimations(finishCallback));

    /// <summary>Stands the cards upright at the size at which they are shown.</summary>
    public void ChangeCardScale() => Spread(2 * ShowSeconds);

    /// <summary>The cards shrink on their way back to the dealer.</summary>
    IEnumerable<Wait> ResetCardAnimations(Action? finishCallback)
    {
        foreach (var face in instantiatedCards.Values)
        {
            face.Slide(DesignToLocal(CardBuilder.instance!.DesignPosition), SweepSeconds);
            face.Grow(Vector2.Zero, SweepSeconds, ease: Ease.InQuad);
        }
        yield return Wait.Seconds(SweepSeconds);

        DestroyFaces();
        finishCallback?.Invoke();
    }
}
