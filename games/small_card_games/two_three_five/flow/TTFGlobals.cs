namespace ThreeTwoFive;

public static class TTFGlobals
{
    /// <summary>The seconds in which the trump panel opens or closes.</summary>
    public const float TRUMP_SELECTOR_T_TIME = .2f;

    /// <summary>A pause that ends with the tweens of its owner; without an owner there is none.</summary>
    public static void LilDelay(Node? owner, float delay, Action done)
    {
        if (owner is { IsAlive: true })
            owner.Animate(delay, static _ => { }).OnComplete(done);
        else
            done();
    }
}
