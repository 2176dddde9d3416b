using TavoKit.Utility;

namespace VELTO_KIT;

public enum PoolStyle { STRAIGHT = 0, ROUNDED = 1 }

/// <summary>
/// The place of one seat's cards. A face is made on the deck, waits in the queue, is revealed into the hand,
/// is played to the table and is taken away. The pool's own "up" points to the middle of the table.
/// </summary>
public partial class CardPool : Node
{
    const float AppearSeconds = .35f;
    const float FlipSeconds = .25f;
    const float RowSeconds = .5f;
    const float ResetSeconds = .25f;

    /// <summary>The share of the reveal time for which each card is in the air.</summary>
    const float FlightShare = .55f;

    /// <summary>The middle of the hand.</summary>
    public readonly Node pivot = new("Pivot");

    /// <summary>Where played cards go.</summary>
    public readonly Node target = new("Target");

    public PoolStyle poolStyle = PoolStyle.STRAIGHT;
    public CardStyle cardStyle = CardStyle.SIMPLE;
    public float CardSpacing = 100;
    public Vector2 CardScaling = Vector2.One;

    /// <summary>The size of hand at which the fan has its full spread.</summary>
    public int m_CardCapacity = 13;

    /// <summary>Half of the fan's full spread, in degrees.</summary>
    public float m_CurveAngleOffset = 9;

    /// <summary>The tilt of the fan's outermost cards, in degrees.</summary>
    public float m_LocalAngleOffset = 10;

    /// <summary>The fan's radius in units of <see cref="CardSpacing"/>.</summary>
    public float m_CurveRadiusMultiplier = 25;

    public float m_revealDuration = .35f;
    public float m_UpdatePosMoveDuration = .25f;
    public float m_UpdatePosRotateDuration = .25f;

    /// <summary>The hand as it is shown, from left to right.</summary>
    public readonly List<CardVisual> RevealedCards = [];

    protected readonly List<CardVisual> CardsInQueue = [];
    protected readonly Dictionary<ICard, CardVisual> instantiatedCards = [];

    public CardPool(string? name = null) : base(name)
    {
        Add(pivot);
        Add(target);
    }

    /// <summary>Every face of this pool, by its card.</summary>
    public IReadOnlyDictionary<ICard, CardVisual> InstantiatedCards => instantiatedCards;

    public float RevealDuration => m_revealDuration;

    public float UpdatePosMoveDuration => m_UpdatePosMoveDuration;

    public float UpdatePosRotateDuration => m_UpdatePosRotateDuration;

    public bool HasQueuedCards => CardsInQueue.Count > 0;

    bool IsFan => poolStyle == PoolStyle.ROUNDED && RevealedCards.Count >= 2;

    /// <summary>Makes the card's face where the builder sits: face down and a little askew, as on a loose pile.</summary>
    public void AddCardInPool(ICard card, bool addInQueue)
    {
        var builder = CardBuilder.instance ?? throw new InvalidOperationException("The table has no card builder");
        var face = builder.BuildCard(card);
        face.SetParent(this);
        face.WorldRotation = 5 * Chance.Range(-2, 3);
        face.Scale = new Vector2(.2f);
        face.Grow(Vector2.One, AppearSeconds);
        face.SetCardStyle(cardStyle);
        face.Flip(0);
        Register(card, face, addInQueue);
    }

    public void AddCardsInPool(IEnumerable<ICard> cards)
    {
        foreach (var card in cards)
            AddCardInPool(card, addInQueue: true);
    }

    /// <summary>Reveals the first faces of the queue, and forgets the rest of the queue.</summary>
    public void RevealCardsFromQueue(int count)
    {
        Reveal([.. CardsInQueue.Take(count)]);
        CardsInQueue.Clear();
    }

    public void RevealAllCardsFromQueue() => RevealCardsFromQueue(CardsInQueue.Count);

    /// <summary>Lays the hand out. A row calls back once for each of its faces, a fan never.</summary>
    public virtual void UpdateRevealedCardPosition(bool makeSound = false, Action? callback = null)
    {
        for (var index = 0; index < RevealedCards.Count; index++)
        {
            SendToPlace(index, IsFan ? m_UpdatePosMoveDuration : RowSeconds, m_revealDuration);
            if (!IsFan && callback != null)
                After(RowSeconds, callback);
        }

        if (makeSound)
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
    }

    /// <summary>Lays the hand out in the order of <paramref name="cards"/>.</summary>
    public void SyncRevealedCards(IReadOnlyList<ICard> cards)
    {
        OrderFaces(cards);
        UpdateRevealedCardPosition();
    }

    /// <summary>Turns a card of the hand face up.</summary>
    public void FlipCard(int index) => Turn(RevealedCards[index], faceUp: true);

    /// <summary>Turns a card of the hand face down.</summary>
    public void UnFlipCard(int index) => Turn(RevealedCards[index], faceUp: false);

    public void FlipAllCards(IEnumerable<int>? except = null) => IndexesExcept(except).ForEach(FlipCard);

    public void UnFlipAllCards(IEnumerable<int>? except = null) => IndexesExcept(except).ForEach(UnFlipCard);

    /// <summary>Clears the pool: the hand sinks away and all else shrinks.</summary>
    public void ResetPool(Action? finishCallback = null) => StartRoutine(ResetAnimations(finishCallback));

    /// <summary>The steps of <see cref="ResetPool"/>, for a routine that waits for them.</summary>
    public IEnumerable<Wait> ResetAnimations(Action? finishCallback = null)
    {
        foreach (var face in RevealedCards)
            face.Slide(face.Position - new Vector2(0, 300), ResetSeconds);
        foreach (var face in CardsInQueue.Concat(playedCardVisual))
            face.Grow(Vector2.Zero, ResetSeconds);
        yield return Wait.Seconds(ResetSeconds);

        DestroyFaces();
        finishCallback?.Invoke();
    }

    public float Remap(float value, float from1, float to1, float from2, float to2) => value.Remap(from1, to1, from2, to2);

    /// <summary>Makes a face one of this pool's. A card that has one here already keeps it.</summary>
    protected void Register(ICard card, CardVisual face, bool addInQueue)
    {
        if (addInQueue)
            CardsInQueue.Add(face);
        if (instantiatedCards.TryAdd(card, face))
            return;

        Log.Error($"{Name} holds {card.CardType} {card.Value} already");
        foreach (var held in instantiatedCards.Keys)
            Log.Info($"\t{held.CardType} {held.Value}");
        Log.Info($"Tried to add : {card.CardType} {card.Value}");
    }

    /// <summary>Flies faces to the pivot, one after another, and into the hand. The queue is left as it is.</summary>
    protected void Reveal(List<CardVisual> faces)
    {
        var flight = faces.Count > 1 ? m_revealDuration * FlightShare : m_revealDuration;
        foreach (var (index, face) in faces.Index())
        {
            var delay = (m_revealDuration - flight) * index / Math.Max(1, faces.Count - 1);
            face.Slide(pivot.Position, flight, delay);
            face.Grow(CardScaling, flight, delay);
            RevealedCards.Add(face);
        }
    }

    /// <summary>Lays out one face of the hand.</summary>
    protected void SendToPlace(int index, float moveSeconds, float turnSeconds)
    {
        var face = RevealedCards[index];
        var (offset, tilt) = IsFan ? PlaceInFan(index) : PlaceInRow(index);
        face.Slide(pivot.Position + offset + new Vector2(0, face.IsOffered ? OfferedRise : 0), moveSeconds);
        face.Tilt(tilt, turnSeconds);
        face.Grow(CardScaling, turnSeconds);
    }

    /// <summary>Orders the hand, also in how its faces overlap. Nothing moves before the next layout.</summary>
    protected void OrderFaces(IReadOnlyList<ICard> cards)
    {
        var place = 0;
        foreach (var card in cards)
        {
            var found = RevealedCards.IndexOf(instantiatedCards[card], place);
            if (found < 0)
            {
                ToastNotification.Instance?.Show($"ICard-CardVisual mismatch\n{card.CardType} {card.Value}");
                Log.Error($"Could not find proper CardVisual for ICard {card.CardType} {card.Value} in the list of cardVisuals");
                continue;
            }

            (RevealedCards[place], RevealedCards[found]) = (RevealedCards[found], RevealedCards[place]);
            RevealedCards[place].Index = place;
            place++;
        }
    }

    protected void DestroyFaces()
    {
        foreach (var face in instantiatedCards.Values)
            face.Destroy();
        RevealedCards.Clear();
        CardsInQueue.Clear();
        instantiatedCards.Clear();
        playedCards.Clear();
        playedCardVisual.Clear();
    }

    protected static void Turn(CardVisual face, bool faceUp)
    {
        if (face.Flipped == faceUp)
            face.Flip(FlipSeconds);
    }

    /// <summary>The middle of the fan sits on the pivot, and its ends drop below it.</summary>
    (Vector2 Offset, float Tilt) PlaceInFan(int index)
    {
        var last = RevealedCards.Count - 1;
        var side = Remap(index, 0, last, -1, 1);
        var spread = m_CurveAngleOffset * last / (m_CardCapacity - 1);
        var radius = m_CurveRadiusMultiplier * CardSpacing;
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(spread * side));
        return (radius * new Vector2(sine, cosine - 1), -m_LocalAngleOffset * side);
    }

    (Vector2 Offset, float Tilt) PlaceInRow(int index) =>
        (new Vector2(CardSpacing * (index - (RevealedCards.Count - 1) / 2f), 0), 0);

    List<int> IndexesExcept(IEnumerable<int>? except) => [.. Enumerable.Range(0, RevealedCards.Count).Except(except ?? [])];
}
