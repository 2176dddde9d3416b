namespace ParkMaster;

static class Utility
{
    public const float RayLength = 1000;

    /// <summary>Of its own height, how far above the ground the middle of a thing stands.</summary>
    public const float StandingShare = 1 / 1.9f;

    public static bool Carries(this Node node, Tag tag) => node.Get<ParkMasterTag>()?.HasTag(tag) == true;

    /// <summary>Whether it is a car that is not sliding back to its start.</summary>
    public static bool IsCarInPlay(this Body3 body) => body.Node.Carries(Tag.CAR) && body.Node.Parent is CarPack { ingage: false };

    public static bool Raycast(Ray3 _ray, out Hit3 _raycastHit, float _distance, Tag _desiredTag, bool _debug = false)
    {
        var hits = GameController.instance?.space.RayAll(_ray, _distance) ?? [];
        for (int i = 0; _debug && i < hits.Count; i++)
            Log.Info($"Name: {i}, {hits[i].Body.Name}");
        for (int i = 0; i < hits.Count; i++)
        {
            _raycastHit = hits[i];
            if (_raycastHit.Body.Node.Carries(_desiredTag))
                return true;
        }
        _raycastHit = default;
        return false;
    }

    public static float? GroundBelow(Vector3 point) =>
        Raycast(new(point with { Y = 100 }, -Vector3.UnitY), out var hit, RayLength, Tag.GROUND) ? hit.Point.Y : null;

    public static void DropOntoGround(this Node3 node, float gap = 0)
    {
        if (GroundBelow(node.WorldPosition) is { } ground)
            node.WorldPosition = node.WorldPosition with { Y = ground + node.Scale.Y * StandingShare + gap };
    }

    public static void DoPathCorrectionV2(RouteLine _path, float _minAngleToCorrect, float _interpolationThreshold) =>
        _path.Blunt(_minAngleToCorrect, _interpolationThreshold);

    /// <summary>Averaging a corner with its neighbours three times leaves it a 27th of its way from their middle.</summary>
    public static void DoPathCorrection(RouteLine _path, float _minAngleToCorrect) => _path.Blunt(_minAngleToCorrect, 26f / 27);

    public static Vector3 AveragePos(IReadOnlyList<Vector3> _positions) => _positions.Aggregate(Vector3.Zero, Vector3.Add) / _positions.Count;
}
