/*
 * Holds the head's suction switch and its colour, and picks places above the dishes for spilt
 * beads.
 */
namespace BeadSort;

/// <summary>Whether the head sucks, and which colour.</summary>
sealed class MyGameManager : Singleton<MyGameManager>
{
    const float WithdrawHeight = 7, WithdrawScatter = 2.5f;

    public required BeadSucker head;
    public required LevelManager lvlManager;
    public BeadType SuckerBeadType;

    public bool SuckerActivated
    {
        get;
        set
        {
            // Only the change from off to on renews the mouth, which makes it notice beads already
            // below it; setting true again does nothing more.
            if (value && !field)
                head.TakeBreath();
            field = value;
        }
    }

    public Node3 SuckerCenterPoint => head.CenterPoint;

    public void SuckerHeadColorSelection() => head.Wear(Utility.GetColorFromBeadType(SuckerBeadType));

    /// <summary>A point from which a spilt bead falls back into the level.</summary>
    public Vector3 BeadWithdrow()
    {
        // Needs a loaded level, as it picks among that level's dish records.
        var holder = Chance.Pick(lvlManager.BeadHolderDataFOfTheRound).position.OnGround();
        return (holder + Utility.Scatter(WithdrawScatter)).AtHeight(WithdrawHeight);
    }

    protected override void OnStarted()
    {
        SuckerActivated = false;
        SuckerHeadColorSelection();
    }
}
