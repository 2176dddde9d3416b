namespace VELTO_KIT.Patience;

/// <summary>
/// Turns what the pointer does with the faces into taps and drops, and owns the lock. Each tap and each drop closes the
/// lock, and the game opens it when all that follows from them has ended.
/// </summary>
public abstract class PatienceInput(PatienceGame game)
{
    const float RefusalSeconds = .24f, SlipBackSeconds = .08f;

    /// <summary>Is being dragged, and comes into the hand as soon as the lock is open.</summary>
    PatienceFace? pulled;

    public bool isPlayable { get; private set; }

    /// <summary>Nothing is under way, and no card is in the hand.</summary>
    public bool IsFree => isPlayable && !dragParent.IsHolding;

    public CarriedRun dragParent => Table.Hand;

    /// <summary>The cards in the hand, the one that was grabbed first. They stay on their pile's list until they are dropped.</summary>
    public IEnumerable<PatienceCard> dragParentICardList => dragParent.Faces.Select(face => face.Card);

    protected PatienceTable Table => game.Table;

    /// <summary>Closes the lock, and lets go of what is in the hand.</summary>
    public virtual void Init()
    {
        ProhibitPlayable();
        EmptyHand();
    }

    public bool GetIsPlayable() => isPlayable;

    public void ProhibitPlayable() => isPlayable = false;

    public void GrantPlayable() => isPlayable = true;

    public void Listen(PatienceFace face)
    {
        face.Answers = () => IsWorthTapping(Table.PileOf(face.Card), face.Card);
        face.CanBeTaken = () => MayPickUp(face);
        face.OnPointerClickEvent = () => OnPointerClickEvent(face);
        face.OnBeginDragEvent = () => OnBeginDragEvent(face);
        face.OnDragEvent = () => OnDragEvent(face);
        face.OnEndDragEvent = () => OnEndDragEvent(face);
    }

    public void OnPointerClickEvent(PatienceFace face)
    {
        if (!IsFree)
            TapTooSoon();
        else if (BeginTap())
            UpdateAllCardClicks(face);
    }

    public void OnBeginDragEvent(PatienceFace face)
    {
        pulled = face;
        InitCardDrag(face);
    }

    public void OnDragEvent(PatienceFace face)
    {
        if (pulled == face)
            InitCardDrag(face);
        if (dragParent.Lead == face)
            UpdateCardDrag(face);
    }

    public void OnEndDragEvent(PatienceFace face)
    {
        pulled = null;
        if (dragParent.Lead != face)
            return;

        if (face.HasOnlySlipped || GameInput.WasInterrupted)
        {
            // Under a dialog time stands still, and the card must not hang in the air.
            EmptyHand();
            Table.Follow(GameInput.WasInterrupted ? 0 : SlipBackSeconds);
        }
        else
        {
            SnapCard(face);
        }
    }

    /// <summary>Closes the lock for a tap, unless it is closed already.</summary>
    public bool BeginTap()
    {
        if (!IsFree)
            return false;

        ProhibitPlayable();
        game.hintManager.ResetHintAnimation();
        return true;
    }

    /// <summary>No pile takes the tapped card.</summary>
    public void Refuse(PatienceFace face, Action? then)
    {
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        face.Refuse();
        face.After(RefusalSeconds, () => then?.Invoke());
    }

    /// <summary>Such a card stirs under the pointer.</summary>
    protected abstract bool IsWorthTapping(Pile pile, PatienceCard card);

    /// <summary>Answers a tap. The lock is closed, and must be opened again whatever comes of it.</summary>
    protected abstract void UpdateAllCardClicks(PatienceFace face);

    /// <summary>The lock was closed.</summary>
    protected virtual void TapTooSoon() { }

    protected abstract bool MayPickUp(Pile pile, int index);

    /// <summary>The pile that would take the run in the hand, were its first card let go where it is.</summary>
    protected abstract Pile? DropTarget(PatienceFace lead);

    /// <summary>The cards are still on their pile's list. Without a target they go back.</summary>
    protected abstract void SnapTo(Pile pile, int index, Pile? target);

    protected void InitCardDrag(PatienceFace face)
    {
        if (!IsFree)
            return;

        pulled = null;
        game.hintManager.ResetHintAnimation();
        if (MayPickUp(face))
        {
            ReconstructCardDrag(face);
            return;
        }

        Log.Info("Card can't be moved!");
        if (face.Card.FaceUp)
            face.Refuse();
    }

    protected void ReconstructCardDrag(PatienceFace face)
    {
        var (pile, index) = Table.Whereabouts(face);
        dragParent.Take(pile[index..].Select(Table.FaceOf));
    }

    protected void UpdateCardDrag(PatienceFace face)
    {
        face.FollowPointer();
        Table.Await(TargetOf(face));
    }

    protected void SnapCard(PatienceFace face)
    {
        var (pile, index) = Table.Whereabouts(face);
        var target = TargetOf(face);
        ProhibitPlayable();
        EmptyHand();
        SnapTo(pile, index, target);
    }

    bool MayPickUp(PatienceFace face)
    {
        var (pile, index) = Table.Whereabouts(face);
        return MayPickUp(pile, index);
    }

    Pile? TargetOf(PatienceFace face) => DropTarget(face) is { } target && target != Table.PileOf(face.Card) ? target : null;

    void EmptyHand()
    {
        pulled = null;
        Table.Await(null);
        dragParent.Release();
    }
}
