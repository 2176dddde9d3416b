namespace TeenPattie;

/// <summary>A chip that goes back to the pool if it is still on the table when the pot has been swept.</summary>
public sealed class TeenPattieChip : Picture
{
    public void AutoDestroy() => BidCoinManager.Instance?.RemoveTempCoin(this);

    protected override void OnEnabled() => TeenPattieCardAnimate.OnChipDestroy += AutoDestroy;

    protected override void OnDisabled() => TeenPattieCardAnimate.OnChipDestroy -= AutoDestroy;
}
