namespace BeadSort;

/// <summary>Fills the five pools, once, while the scene loads.</summary>
sealed class BeadCreator(GameManager gameManager) : Node3("Pools")
{
    static readonly string[] ShapeNames = ["Sphere", "Capsule", "Square", "Coin", "Torus"];

    /// <summary>So low that only a bead whose middle is in the floor counts as sunk.</summary>
    public static readonly Vector3 PoolPlace = new(0, HolderForms.FloorTop - .52f, 0);

    /// <summary>One more than the largest level needs: a pool never hands out its last bead.</summary>
    public int spawnNumber = 121;

    public void SpawnBeads()
    {
        foreach (var (shape, pool) in gameManager.Pools.Index())
        {
            for (int i = 0; i < spawnNumber; i++)
            {
                pool.Add(new Bead(shape));
                pool[^1].JoinPool(Children[shape], $"{ShapeNames[shape]} Bead");
            }
        }
    }

    public void DeleteAllBeads()
    {
        foreach (var (shape, pool) in gameManager.Pools.Index())
        {
            Utility.ClearChildren(Children[shape]);
            pool.Clear();
        }
    }

    protected override void OnCreated()
    {
        foreach (string name in ShapeNames)
            Add(new Node3($"{name}Holder") { Position = PoolPlace });
        SpawnBeads();
    }
}
