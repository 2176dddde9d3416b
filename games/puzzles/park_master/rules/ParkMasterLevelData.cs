/*
 * Describes a level as plain data, apart from the nodes that show it. The lists and settings are
 * filled either by LotText from text or by SetData from a scene, and TransformData carries poses
 * between nodes and data in both directions.
 */
namespace ParkMaster;

/// <summary>Position and rotation are the world's.</summary>
readonly record struct TransformData(Vector3 position, Vector3 localScale, Quaternion rotation)
{
    /// <summary>
    /// The scale is the node's own, so a scaled parent does not show in it.
    /// </summary>
    public static TransformData Of(Node3 node) => new(node.WorldPosition, node.Scale, node.WorldRotation);

    public void ApplyTo(Node3 node) => (node.WorldPosition, node.WorldRotation, node.Scale) = (position, rotation, localScale);
}

/// <summary>
/// Solution stays empty unless the maker sets it, as LotText does and SetData does not.
/// </summary>
sealed record CarData(TransformData startTransform, TransformData destinationTransform, CarType CarType, Colour carColor, CarSkin CarSkin)
{
    /// <summary>A way over the ground that wins together with those of the other cars.</summary>
    public IReadOnlyList<Vector2> Solution { get; init; } = [];
}

/// <summary>
/// The blockers' poses are the world's, although the blockers become children of the trigger; the
/// collider's centre and size are those that SetCollider takes.
/// </summary>
sealed record BlockerTriggerData(TransformData triggerTransform, Vector3 colliderCenter, Vector3 colliderSize, List<TransformData> blockers);

/// <summary>
/// The far plane comes before the near one. Both are floats, so swapped arguments would still
/// compile.
/// </summary>
readonly record struct CameraData(TransformData startTransform, bool orthographic, float fieldOfView, float farClipPlane, float nearClipPlane);

enum LightType { Spot, Directional, Point, Area, Disc }

readonly record struct DirectinalLightData(
    TransformData startTransform, LightType type, float shadowStrength, float lightIntensity, Colour lightColor);

/// <summary>Where everything of one level stands.</summary>
sealed class ParkMasterLevelData
{
    public readonly List<TransformData> allBases = [], allCoins = [], allBoxes = [], allWalls = [];
    public readonly List<CarData> allCars = [];
    public readonly List<BlockerTriggerData> allBlockers = [];

    public CameraData cameraData;
    public DirectinalLightData directinalLightData;
    public TransformData backgroundTransform;

    /// <summary>Captures a scene that was laid out by hand. It adds to the lists without emptying them.</summary>
    public void SetData(
        Node3? _levelContainer, LotCamera _camera, LotLight _light, Node3 _gameBackground, Node3 _baseContainer, Node3 _carContainer,
        Node3 _coinContainer, Node3 _wallContainer, Node3 _boxContainer, Node3 _blockerContainer)
    {
        cameraData = new(TransformData.Of(_camera), _camera.IsOrthographic, _camera.FieldOfView, _camera.Far, _camera.Near);
        directinalLightData = new(TransformData.Of(_light), _light.type, _light.shadowStrength, _light.intensity, _light.color);
        backgroundTransform = TransformData.Of(_gameBackground);
        allBases.AddRange(PosesIn(_baseContainer));
        allCoins.AddRange(PosesIn(_coinContainer));
        // Children that are not a CarPack are passed over. Start and destination are separate
        // nodes of the pack, each with its own pose.
        allCars.AddRange(_carContainer.Children.OfType<CarPack>().Select(pack =>
            new CarData(TransformData.Of(pack.start), TransformData.Of(pack.destination), pack.CarType, pack.color, pack.CarSkin)));
        allBoxes.AddRange(PosesIn(_boxContainer));
        allWalls.AddRange(PosesIn(_wallContainer));
        // PosesIn takes every Node3 child of the trigger as a blocker, so the trigger should hold
        // no other kind.
        allBlockers.AddRange(_blockerContainer.Children.OfType<RoadBlockerTrigger>().Select(trigger =>
            new BlockerTriggerData(TransformData.Of(trigger), trigger.ColliderCentre, trigger.ColliderSize, [.. PosesIn(trigger)])));
    }

    /// <summary>
    /// Looks at direct children and keeps their order; what hangs deeper is not captured.
    /// </summary>
    static IEnumerable<TransformData> PosesIn(Node3 container) => container.Children.OfType<Node3>().Select(TransformData.Of);
}
