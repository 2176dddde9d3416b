namespace VELTO_KIT.Patience;

/// <summary>
/// Turns what the pointer does with the faces into taps and drops, and owns the lock. Each tap and each drop closes the
/// lock, and the game opens it when all that follows from them has ended.
/// </summary>
public abstract class PatienceInput(PatienceTable table)
{
    const float RefusalSeconds = .24f;

    public bool isPlayable { get; private set; }

    /// <summary>Nothing is under way, and no card is in the hand.</summary>
    public bool IsFree => isPlayable && !table.Hand.IsHolding;

    public void ProhibitPlayable() => isPlayable = false;

    public void GrantPlayable() => isPlayable = true;

    public void Listen(PatienceFace face)
    {
        face.Answers = () => IsWorthTapping(table.PileOf(face.Card), face.Card);
        face.OnPointerClickEvent = () => OnPointerClickEvent(face);
        face.OnBeginDragEvent = () => OnBeginDragEvent(face);
        face.OnDragEvent = () => OnDragEvent(face);
        face.OnEndDragEvent = () => OnEndDragEvent(face);
    }

    public void OnPointerClickEvent(PatienceFace face)
    {
        if (!IsFree)
            return;

        ProhibitPlayable();
        ResetHint();
        Tap(table.PileOf(face.Card), face.Card);
    }

    public void OnBeginDragEvent(PatienceFace face)
    {
        if (!IsFree)
            return;

        ResetHint();
        var (pile, index) = Whereabouts(face);
        if (MayPickUp(pile, index))
            table.Hand.Take(pile[index..].Select(table.FaceOf));
        else
            Log.Info("Card can't be moved!");
    }

    public void OnDragEvent(PatienceFace face)
    {
        if (table.Hand.Lead != face)
            return;

        face.FollowPointer();
        table.Await(TargetOf(face));
    }

    public void OnEndDragEvent(PatienceFace face)
    {
        if (table.Hand.Lead != face)
            return;

        var (pile, index) = Whereabouts(face);
        var target = TargetOf(face);
        ProhibitPlayable();
        table.Await(null);
        table.Hand.Release();
        Drop(pile, index, target);
    }

    protected abstract void ResetHint();

    /// <summary>Such a card stirs under the pointer.</summary>
    protected abstract bool IsWorthTapping(Pile pile, PatienceCard card);

    protected abstract void Tap(Pile pile, PatienceCard card);

    protected abstract bool MayPickUp(Pile pile, int index);

    /// <summary>The pile that would take the run from <paramref name="index"/> on, were its first card let go at this place.</summary>
    protected abstract Pile? DropTarget(Pile pile, int index, Vector2 place);

    /// <summary>The cards are still on their pile's list. Without a target they go back.</summary>
    protected abstract void Drop(Pile pile, int index, Pile? target);

    /// <summary>No pile takes the tapped card.</summary>
    protected void Refuse(PatienceCard card, Action then)
    {
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        table.FaceOf(card).Refuse();
        table.After(RefusalSeconds, then);
    }

    (Pile Pile, int Index) Whereabouts(PatienceFace face)
    {
        var pile = table.PileOf(face.Card);
        return (pile, pile.IndexOf(face.Card));
    }

    Pile? TargetOf(PatienceFace face)
    {
        var (pile, index) = Whereabouts(face);
        return DropTarget(pile, index, face.Position) is { } target && target != pile ? target : null;
    }
}
