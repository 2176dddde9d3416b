namespace VELTO_KIT;

/// <summary>
/// The few cards of a seat that plays for chips. A bot's lie small before it, and are spread upright and large to be
/// shown; the person's are large already and stay where they are.
/// </summary>
public class SeatCardPool(string? name = null) : CardPool(name)
{

    const float DiscardSeconds = .35f;

    static readonly Vector2 packScale = new(.4f);

    Place home;
    Place? shownPlace;
    float homeTurn, shownWidth;

    /// <summary>The share of a shown card that its neighbour leaves in sight.</summary>
    public float ShownStep { get; init; } = .48f;

    public bool IsSpread { get; private set; }

    /// <param name="shown">Where the cards are spread; none for a hand that never moves.</param>
    public void Seat(Place place, float turn, Place? shown, float shownCardWidth)
    {
        (home, homeTurn, shownPlace, shownWidth) = (place, turn, shown, shownCardWidth);
        (Place, Rotation) = (place, turn);
    }

    /// <summary>Lays the cards side by side, whichever way up they are.</summary>
    public void Spread(float seconds)
    {
        if (shownPlace is not { } place)
            return;

        IsSpread = true;
        Move(place, turn: 0, seconds);
        LaySpread(seconds);
    }

    /// <summary>Takes the cards back to the seat.</summary>
    public void Gather(float seconds)
    {
        if (!IsSpread)
            return;

        IsSpread = false;
        Move(home, homeTurn, seconds);
        UpdateRevealedCardPosition();
        RevealedCards.ForEach(face => face.Grow(CardScaling, seconds));
    }

    public override void UpdateRevealedCardPosition(bool makeSound = false, Action? callback = null)
    {
        if (IsSpread)
            LaySpread(m_UpdatePosMoveDuration);
        else
            base.UpdateRevealedCardPosition(makeSound, callback);
    }

    /// <summary>Queues the cards. Their faces stay out of sight until they are drawn.</summary>
    public void AddToPack(IEnumerable<ICard> cards)
    {
        foreach (var card in cards)
        {
            AddCardInPool(card, addInQueue: true);
            CardsInQueue[^1].Active = false;
        }
    }

    public void SetCardDisabled(int cardIndex) => RevealedCards[cardIndex].SetDisabled(true);

    /// <summary>Lays a queued face on the pack, face down and ready to be moved.</summary>
    protected CardVisual DrawFromPack(int index)
    {
        var face = CardsInQueue[index];
        face.Active = true;
        face.Grow(packScale, 0);
        return face;
    }

    /// <summary>Turns the cards face down, flies them to a node and empties the pool.</summary>
    protected void Discard(Node to)
    {
        if (RevealedCards.Count > 0)
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        foreach (var face in RevealedCards)
        {
            Turn(face, faceUp: false);
            face.SetDisabled(false);
            face.Slide(DesignToLocal(to.DesignPosition), DiscardSeconds);
            face.Tilt(to.Rotation - Rotation, DiscardSeconds);
            face.Grow(packScale, DiscardSeconds);
        }
        After(DiscardSeconds, DestroyFaces);
    }

    void Move(Place place, float turn, float seconds)
    {
        this.KillTweens();
        this.MoveAnchoredTo(place.Offset, seconds).SetEase(Ease.OutCubic);
        this.RotateTo(turn, seconds).SetEase(Ease.OutCubic);
    }

    void LaySpread(float seconds)
    {
        foreach (var (index, face) in RevealedCards.Index())
        {
            face.Slide(pivot.Position + new Vector2(shownWidth * ShownStep * (index - (RevealedCards.Count - 1) / 2f), 0), seconds);
            face.Tilt(0, seconds);
            face.Grow(CardVisual.ScaleFor(shownWidth), seconds);
        }
    }
}
