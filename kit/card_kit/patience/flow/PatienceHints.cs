namespace VELTO_KIT.Patience;

/// <summary>Shows one suggestion for each press, and points at the stock where the suggestions end.</summary>
public abstract class PatienceHints(PatienceGame game)
{
    /// <summary>What is being shown; the list's length stands for the stock.</summary>
    public int hintIndex { get; private set; }

    public bool playHint => hintActor.IsShowing;

    public GhostCards hintActor => game.Table.Ghosts;

    /// <summary>After so many presses the first suggestion comes again.</summary>
    protected virtual int Steps => GetHintListCount();

    public virtual void Init() => ResetHintAnimation();

    public abstract void GenerateHint(Action? finishCallback = null);

    public abstract int GetHintListCount();

    public void StartHintAnimation()
    {
        if (!game.inputManager.IsFree)
            return;

        hintIndex = playHint && hintIndex + 1 < Steps ? hintIndex + 1 : 0;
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
