namespace VELTO_KIT.Patience;

/// <summary>Shows one suggestion for each press, then the first again. Where there is none it points at the stock.</summary>
public abstract class PatienceHints(PatienceGame game)
{
    /// <summary>The suggestion that is being shown.</summary>
    public int hintIndex { get; private set; }

    public bool playHint => hintActor.IsShowing;

    public GhostCards hintActor => game.Table.Ghosts;

    public virtual void Init() => ResetHintAnimation();

    public abstract void GenerateHint(Action? finishCallback = null);

    public abstract int GetHintListCount();

    public void StartHintAnimation()
    {
        if (!game.inputManager.IsFree)
            return;

        hintIndex = playHint && hintIndex + 1 < GetHintListCount() ? hintIndex + 1 : 0;
        if (hintIndex < GetHintListCount())
            UpdateHintAnimation();
        else
            UpdateArrow();
        OnAsked();
    }

    public void ResetHintAnimation()
    {
        hintIndex = 0;
        hintActor.Clear();
    }

    /// <summary>Plays the suggestion at <see cref="hintIndex"/>.</summary>
    public abstract void UpdateHintAnimation();

    /// <summary>Points at the stock, if that is of any use.</summary>
    public abstract void UpdateArrow();

    /// <summary>After each press that was accepted.</summary>
    protected virtual void OnAsked() { }
}
