namespace BeadSort;

/// <summary>A holder that answers to no level, and may be fuller than full.</summary>
sealed class MyBeadHolder(BeadHolderType type) : HolderBase(type)
{
    public int CurrentBeadCount => ownBeads.Count;

    public override void UpdateFillPercentage() => percenCanvas.SetPercentText(BeadRules.Percent(CurrentBeadCount, maxBeadCount));
}

/// <summary>Follows any press, but stops sucking only after one that began on the head.</summary>
sealed class Draggable : HeadDrag
{
    protected override void OnFrame()
    {
        base.OnFrame();
        if (GameInput.WentDown)
            (touchStartPos, Sucker.SuckerActivated) = (Pointer.Position, true);
        if (GameInput.IsDown)
            Follow(Clock.Delta);
    }

    protected override void OnReleasedAfterPressOnHead() => Sucker.SuckerActivated = false;
}

sealed class MyLevelManager : Singleton<MyLevelManager>
{
    public required MyBeadHolder[] CircleHalfObjects;

    protected override void OnStarted()
    {
        CircleHalfObjects[0].SetBeadHolderProperties(BeadType.yellow, 100);
        CircleHalfObjects[1].SetBeadHolderProperties(BeadType.blue, 100);
    }
}

/// <summary>Its button loads the scene anew in place of all others, the shell's included.</summary>
sealed class MyRestartDummy : Component
{
    protected override void OnStarted() => ((Button)Node).Clicked += () => SceneManager.LoadAlone(SceneManager.ActiveScene!.Path);
}
