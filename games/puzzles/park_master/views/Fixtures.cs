using static ParkMaster.Tag;

namespace ParkMaster;

/// <summary>A fixed block whose scale gives its size. Its model is made to measure, so that edges and stripes don't stretch.</summary>
abstract class Fixture : Node3
{
    protected void Show(Solid[] model, float height = 0) =>
        Add(new Node3("Model") { Solids = model, Position = new(0, height, 0), Scale = Vector3.One / Scale });
}

sealed class Lot : Fixture
{
    Sprite? inlay;

    public Lot()
    {
        IsBackdrop = true;
        Components =
        [
            new ParkMasterTag(GROUND),
            new Body3(BodyKind.Fixed, Shape3.Box(1, 1, 1)),
            new TextureRandomizer { allTextures = LotModels.Inlays, material = texture => inlay = texture, Order = -1 },
        ];
    }

    protected override void OnStarted() => Show(LotModels.Lot(Scale.X, Scale.Z, inlay), height: .5f);
}

/// <summary>Counts among the moving things, since routes are painted over all still ones.</summary>
sealed class Wall : Fixture
{
    public Wall() =>
        Components = [new ParkMasterTag(WALL), new Body3(BodyKind.Fixed, Shape3.Box(1, .7f, LotModels.WallThickness).Moved(0, .35f, 0))];

    protected override void OnStarted() => Show(LotModels.Wall(Scale.X));
}
