/*
 * Drops a dish's beads in one at a time, as a routine the level starts, then reports the end
 * through a callback. A bead counts only when it enters the dish: the base class then calls
 * OnCountChanged, which passes the change to the level.
 */
namespace BeadSort;

/// <summary>A holder in play: it rains its share of the level's beads in, and tells the level of each bead that comes home or leaves.</summary>
sealed class BeadHolder(BeadHolderType type) : HolderBase(type)
{
    const float RainHeight = 12, RainScatter = .3f, RainGap = .1f;

    public required LevelManager levelManager;
    public IReadOnlyList<BeadSpawnDivision> spawnDivisions = [];

    /// <summary>The pool that it last drew from.</summary>
    public List<Bead> parentList = [];

    public int currentBeadCount => ownBeads.Count;

    public Node3 spawnPoint => Node3;

    static GameManager Game => GameManager.instance;

    public IEnumerable<Wait> SpawnBead(int beadIndex, Action callback)
    {
        // An index outside the pools keeps the earlier list, at first empty, from which
        // GetBeadToUse gives null and nothing falls.
        parentList = Game.Pools.ElementAtOrDefault(beadIndex) ?? parentList;
        foreach (var (colour, count) in spawnDivisions)
        {
            for (int i = 0; i < count; i++)
            {
                Game.GetBeadToUse(parentList)?.Rain(
                    colour,
                    (spawnPoint.WorldPosition.OnGround() + Utility.Scatter(RainScatter)).AtHeight(RainHeight),
                    Maths3.Euler(Chance.Range(0, 90), 0, Chance.Range(0, 90)),
                    BeadRules.DrawSize(Chance.Source, Game.currentLevelNumbr, maxBeadCount));
                yield return Wait.Seconds(RainGap);
                Game.PlayBeadDropClip();
            }
        }
        callback();
    }

    public void Reset()
    {
        // The dishes of a level share one pool, so the first reset already calls back the active
        // beads of the others.
        foreach (var bead in parentList.Where(bead => bead.Node.Active))
            bead.ReturnToPool();
    }

    public override void UpdateFillPercentage() => percenCanvas.SetPercentText(Math.Min(100, BeadRules.Percent(currentBeadCount, maxBeadCount)));

    protected override void OnCountChanged(int change)
    {
        base.OnCountChanged(change);
        // Only a rise cheers: with room for 10, going from 11 back to 10 stays quiet.
        if (change > 0 && currentBeadCount == maxBeadCount)
        {
            percenCanvas.Cheer();
            Game.PlayHolderFullClip();
        }
        levelManager.OnBeadCountUpdate(change);
    }
}
