/*
 * Turns level data into nodes: LoadLevel sets up the camera, light and background, then makes one
 * node per entry of each list inside that list's container. The lists go through Fill, either
 * directly with their own set-up or by way of Lay when a pose is all they need. Nodes are added
 * and none replaced, so ResetLevel has to run first, or two levels would stand in one another.
 */
namespace ParkMaster;

/// <summary>Builds a level into the scene's containers, and clears them. Whatever is missing is skipped.</summary>
static class LevelEditor
{
    public static void LoadLevel(
        ParkMasterLevelData? _levelData, Node3? _levelContainer, LotCamera? _camera, LotLight? _directinalLight, Node3? _background,
        Node3? _baseContainer, Node3? _carContainer, Node3? _coinContainer, Node3? _wallContainer, Node3? _boxContainer,
        Node3? _blockerContainer, Func<Node3>? _BasePrefab, Func<Coin>? _CoinPrefab, Func<CarPack>? _CarPrefab, Func<Box>? _boxPrefab,
        Func<Node3>? _wallPrefab, Func<RoadBlockerTrigger>? _triggerPrefab, Func<Blocker>? _blockerPrefab)
    {
        if (_levelData is not { } level)
            return;

        _camera?.Take(level.cameraData);
        _directinalLight?.Take(level.directinalLightData);
        if (_background != null)
            level.backgroundTransform.ApplyTo(_background);
        Lay(level.allBases, _baseContainer, _BasePrefab);
        Lay(level.allCoins, _coinContainer, _CoinPrefab);
        // The poses go to the start and the slot, not to the pack; CarPack.Init later puts the car
        // on its start.
        Fill(level.allCars, _carContainer, _CarPrefab, (car, pack) =>
        {
            car.startTransform.ApplyTo(pack.start);
            car.destinationTransform.ApplyTo(pack.destination);
            (pack.CarType, pack.color, pack.CarSkin) = (car.CarType, car.carColor, car.CarSkin);
        });
        Lay(level.allBoxes, _boxContainer, _boxPrefab);
        Lay(level.allWalls, _wallContainer, _wallPrefab);
        // Without a blocker template no triggers are made either.
        if (_blockerPrefab == null)
            return;
        Fill(level.allBlockers, _blockerContainer, _triggerPrefab, (entry, trigger) =>
        {
            entry.triggerTransform.ApplyTo(trigger);
            trigger.SetCollider(entry.colliderCenter, entry.colliderSize);
            // The trigger itself is the container here, so its blockers become its children.
            Lay(entry.blockers, trigger, _blockerPrefab);
        });
    }

    public static void ResetLevel(
        Node3? _levelContainer, LotCamera? _camera, LotLight? _directinalLight, Node3? _baseContainer, Node3? _carContainer,
        Node3? _coinContainer, Node3? _wallContainer, Node3? _boxContainer, Node3? _blockerContainer, bool _destroyImmediate)
    {
        Node3?[] containers = [_baseContainer, _carContainer, _coinContainer, _wallContainer, _boxContainer, _blockerContainer];
        // Copied to a list first, as destroying a child may change the collection being walked.
        foreach (var child in containers.SelectMany(container => container?.Children ?? []).ToList())
        {
            if (_destroyImmediate)
                child.DestroyNow();
            else
                child.Destroy();
        }
    }

    static void Lay(List<TransformData> poses, Node3? container, Func<Node3>? template) =>
        Fill(poses, container, template, (pose, node) => pose.ApplyTo(node));

    static void Fill<TEntry, TNode>(List<TEntry> entries, Node3? container, Func<TNode>? template, Action<TEntry, TNode> setUp)
        where TNode : Node3
    {
        // The template is called once per entry, three times for three entries, and each node is
        // in the container before its set-up runs.
        if (container != null && template != null)
            entries.ForEach(entry => setUp(entry, container.Add(template())));
    }
}
