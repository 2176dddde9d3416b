namespace Where_is_the_floor;

/// <summary>A pillar, or one of the two floors, with whatever stands on it.</summary>
sealed class floor_Piller : Node3
{
    const float DiamondHeight = .45f;

    /// <summary>Diamonds shine by themselves, so they shrink away where the dark takes their pillars.</summary>
    const float DiamondSeenWithin = 8.5f, DiamondFadeOver = 2;

    /// <summary>Seen straight from above, a diamond would not show its point.</summary>
    static readonly Quaternion LeaningBack = Maths3.Euler(42, 0, 0);

    public readonly CellType cellType;

    /// <summary>A whole cell wide, so that the ball meets no gaps.</summary>
    public readonly Body3 boxCollider;

    public bool hasLifted;

    public floor_Piller(CellType type)
    {
        cellType = type;
        var column = Shape3.Box(1, FloorArt.PillarDepth, 1).Moved(0, -FloorArt.PillarDepth / 2, 0);
        boxCollider = AddComponent(new Body3(isFloor ? BodyKind.Fixed : BodyKind.Moved, column) { Enabled = isFloor });
        Solids = type == CellType.Second_Floor ? FloorArt.Finish
            : isBorder ? FloorArt.BorderPillar
            : isDropable ? FloorArt.SinkingPillar
            : FloorArt.WayPillar;
        SetPillerColor(distance: 0);

        if (type.HasDiamond)
            Diamond = Add(Marker(floor_SphereMovement.ObjectiveName, Shape3.Ball(.25f), DiamondHeight));
        Diamond?.Add(new Node3("Gem") { Solids = FloorArt.Diamond });
        if (type == CellType.Second_Floor)
            AddFinish();
    }

    public bool isDropable => cellType.IsDropable;

    public bool isBorder => cellType.IsBorder;

    public bool isFloor => cellType.IsFloor;

    /// <summary>Only the finish has one.</summary>
    public Node3? Flag { get; private set; }

    /// <summary>None once it is taken.</summary>
    public Node3? Diamond
    {
        get => field is { IsAlive: true } ? field : null;
        private init;
    }

    /// <param name="distance">From the ball, whose light turns plain pillars golden.</param>
    public void SetPillerColor(float distance)
    {
        Ramp = cellType switch
        {
            CellType.First_Floor => FloorArt.StartingFloorMaterial,
            CellType.Second_Floor => FloorArt.FinishingFloorMaterial,
            _ when isDropable => FloorArt.DropablePillerMaterial,
            _ when isBorder => FloorArt.BorderPillerMaterial,
            _ => FloorArt.NonDropablePillerMaterial(isDark: (Position.X + Position.Z) % 2 == 0, warmth: 1.42f - distance * .4f),
        };
        if (Diamond?.Children[0] is not Node3 gem)
            return;
        gem.Scale = new(Math.Clamp((DiamondSeenWithin - distance) / DiamondFadeOver, 0, 1));
        gem.WorldRotation = LeaningBack * Diamond.Rotation;
    }

    static Node3 Marker(string name, Shape3 shape, float height) =>
        new(name) { Position = new(0, height, 0), Components = [new Body3(BodyKind.Fixed, shape) { IsVolume = true }] };

    void AddFinish()
    {
        Add(Marker(floor_SphereMovement.EndPointName, Shape3.Box(.4f, 1.4f, .4f), height: 1));
        Flag = Add(new Node3("Flag") { Position = new(0, 1.6f, .42f), Solids = FloorArt.Flag });
    }
}
