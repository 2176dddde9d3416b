namespace VELTO_KIT;

// The seat's cards on the table.
public partial class CardPool
{
    const float PopGrowth = 1.2f;
    const float LookSeconds = .5f;
    const float SweepSeconds = .5f;
    const float VanishSeconds = .35f;

    public Vector2 CardPlayedScaling = Vector2.One;

    /// <summary>How a played card lies on the screen, in degrees.</summary>
    public float CardPlayedTilt;

    protected readonly List<ICard> playedCards = [];
    protected readonly List<CardVisual> playedCardVisual = [];

    /// <summary>Behind the hand, in world units: where the rounds that this seat wins are swept to.</summary>
    public Vector2 TakeAwayPoint => LocalToDesign(pivot.Position - new Vector2(0, 200)) / Screen.UnitsPerWorld;

    /// <summary>The played faces that pop when this seat wins a round.</summary>
    protected virtual IEnumerable<CardVisual> WinningFaces => playedCardVisual;

    /// <summary>Where played cards go, in the pool's own space.</summary>
    public Vector2 getTargetPosition() => target.Position;

    /// <summary>Moves cards from the hand to the table, face up. Cards without a face here are skipped.</summary>
    public virtual void PlayCards(List<ICard> cards, Action? finishCallback)
    {
        foreach (var held in instantiatedCards.Keys)
            Log.Info($"{held.CardType}\t{held.Value}");

        foreach (var card in cards)
        {
            Log.Info($"Card To Play\n{card.CardType}\t{card.Value}");
            if (!instantiatedCards.TryGetValue(card, out var face))
                continue;
            playedCards.Add(card);
            playedCardVisual.Add(face);
            RevealedCards.Remove(face);
            face.BringToFront();
        }

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        foreach (var face in playedCardVisual)
        {
            face.Slide(getTargetPosition(), m_UpdatePosMoveDuration);
            face.Grow(CardPlayedScaling, m_UpdatePosMoveDuration);
            face.Tilt(CardPlayedTilt - WorldRotation, m_UpdatePosMoveDuration);
            Turn(face, faceUp: true);
        }

        UpdateRevealedCardPosition();
        if (finishCallback != null)
            After(m_UpdatePosMoveDuration, finishCallback);
    }

    /// <summary>Lays cards on the table that were played before the match was left.</summary>
    public virtual void SimulatePlayedCards(List<ICard> cards)
    {
        foreach (var card in cards)
            AddCardInPool(card, addInQueue: false);
        PlayCards(cards, null);
    }

    /// <summary>Marks this seat's played cards as the winning ones.</summary>
    public void PopPlayedCard(Action? callback, float duration, float delay)
    {
        var pop = this.Sequence();
        foreach (var face in WinningFaces)
        {
            face.BringToFront();
            pop.Insert(delay, face.ScaleTo(face.Scale * PopGrowth, duration / 2));
            pop.Insert(delay + duration / 2, face.ScaleTo(face.Scale, duration / 2));
        }
        pop.OnComplete(callback);
    }

    /// <summary>Leaves the played cards in sight for a moment, sweeps them to a point in the world and removes them.</summary>
    public void TakeAwayPlayedCards(Vector2 position, Action? finishCallback) => StartRoutine(TakeAway(position, finishCallback));

    IEnumerable<Wait> TakeAway(Vector2 position, Action? finishCallback)
    {
        yield return Wait.Seconds(LookSeconds);

        // All seats sweep together; the one that the cards go to makes the sound.
        if (position == TakeAwayPoint)
            CommonCardGameAudioClipDB.Play(clips => clips.TRICK_SWEEP);
        foreach (var face in playedCardVisual)
        {
            face.Slide(face.Parent!.DesignToLocal(position * Screen.UnitsPerWorld), SweepSeconds);

            // Slowly at first, so that the eye can follow the cards to the seat.
            face.Grow(Vector2.Zero, VanishSeconds, ease: Ease.InCubic);
        }
        yield return Wait.Seconds(SweepSeconds);

        playedCardVisual.ForEach(face => face.Destroy());
        playedCards.ForEach(card => instantiatedCards.Remove(card));
        playedCardVisual.Clear();
        playedCards.Clear();
        finishCallback?.Invoke();
    }
}
