namespace BubbleShooter;

/// <summary>Removes its node some seconds after it was switched on.</summary>
sealed class AutoDestroy(float sec = 1) : Component
{
    public void Hide() => Node.Active = false;

    protected override void OnEnabled() => After(sec, Node.Destroy);
}
