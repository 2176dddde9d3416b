namespace VELTO_KIT.Patience;

/// <summary>One press takes back the player's last move with all that followed from it.</summary>
public abstract class PatienceUndo(PatienceGame game)
{
    /// <summary>How many records there are to take back.</summary>
    public abstract int Steps { get; }

    /// <summary>Forgets all records.</summary>
    public abstract void CreateMan();

    public void ExecuteUndo()
    {
        if (Steps == 0 || !game.inputManager.IsFree)
            return;

        game.inputManager.ProhibitPlayable();
        game.hintManager.ResetHintAnimation();
        UndoNext();
    }

    /// <summary>Takes back the newest record, and then says whether the one below goes with it.</summary>
    private protected abstract void UndoNewest(Action<bool> then);

    /// <summary>What each record that is taken back costs.</summary>
    protected virtual void CountStep() => game.uiManager.IncMove();

    /// <summary>All that one press takes back is where it was.</summary>
    protected virtual void OnTakenBack() { }

    void UndoNext()
    {
        CountStep();
        UndoNewest(goesOn =>
        {
            if (goesOn && Steps > 0)
            {
                UndoNext();
            }
            else
            {
                OnTakenBack();
                game.Rest();
            }
        });
    }
}

/// <summary>The stack of a game's own records.</summary>
public abstract class PatienceUndo<TRecord>(PatienceGame game) : PatienceUndo(game)
{
    public readonly Stack<TRecord> undoStack = new();

    public override int Steps => undoStack.Count;

    public override void CreateMan() => undoStack.Clear();

    public virtual void PushPlayerEvent(TRecord playerEvent) => undoStack.Push(playerEvent);

    public TRecord PopPlayerEvent() => undoStack.Pop();

    /// <summary>Plays one record backwards, and calls back once, also when nothing moved.</summary>
    public abstract void StartUndo(TRecord playerEvent, Action? _finishCallback);

    /// <summary>It was no move of the player's, but followed from the record below it.</summary>
    protected abstract bool HappenedByItself(TRecord playerEvent);

    private protected override void UndoNewest(Action<bool> then)
    {
        var newest = PopPlayerEvent();
        StartUndo(newest, () => then(HappenedByItself(newest)));
    }
}
