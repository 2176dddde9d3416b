namespace BeadSort;

/// <summary>Makes a level's record from the holders that stand below its node. Play never uses it.</summary>
sealed class LevelCreator : Component
{
    public const string LEVELSAVEPATH = "Assets/BeadSort/AllLevelData/";

    public required Node deviderHolder;
    public Tray tray;

    public static string GetPath(string name) => $"{LEVELSAVEPATH}{name}.asset";

    public static string GetPath() => "";

    /// <summary>Records are stored by whoever makes levels, not by the app.</summary>
    public static void SaveToPath(LevelData level, string path) { }

    public LevelData SaveLevel() =>
        new(tray, [.. Node.FindAll<BeadHolder>().Select(RecordOf)], [.. deviderHolder.Children.OfType<Node3>().Select(PoseOf)]);

    static BeadHolderData RecordOf(BeadHolder holder) => new(
        holder.Node3.WorldPosition, holder.Node3.WorldRotation, PoseOf(holder.canvas), holder.beadHolderType, holder.beadType, holder.maxBeadCount)
    {
        allSpawnDivisions = holder.spawnDivisions,
    };

    static TransFormData PoseOf(Node3 node) => new(node.WorldPosition, node.WorldRotation, node.Scale);
}
