namespace ParkMaster;

/// <summary>Counts as soon as a car takes it, and is taken off the total again with the attempt.</summary>
sealed class Coin : Node3
{
    public const float Height = .5f;

    /// <summary>Its face looks at the camera, and its x axis up the screen.</summary>
    static readonly Quaternion Leaning = Maths3.Euler(-46, 0, 0) * Maths3.Euler(0, -90, 0);

    public readonly Node3 coinObject3d = new("Face") { Solids = LotModels.Coin };

    public int coinGiven;
    public bool visible = true;
    public Tween? coinTweener;

    public Coin()
    {
        var trigger = new Body3(BodyKind.Fixed, Shape3.Ball(.36f)) { IsVolume = true };
        trigger.Entered += visitor =>
        {
            if (visitor.IsCarInPlay())
                Pop();
        };
        Components = [new ParkMasterTag(ParkMaster.Tag.COIN), trigger];
        Add(coinObject3d);
    }

    public void Init()
    {
        (coinGiven, visible, coinObject3d.Active) = (0, true, true);

        // Out of step with its neighbours, a row of coins turns as a wave.
        coinObject3d.Rotation = Leaning * Maths3.Turn(Vector3.UnitX, 30 * (Position.X + Position.Z));
        coinTweener?.Kill();
        coinTweener = coinObject3d.RotateBy(Vector3.UnitX, 360, 1).SetEase(Ease.Linear).SetLoops(Tween.Forever);
    }

    public void Pop()
    {
        if (!visible || GameController.instance is not { } game)
            return;

        coinTweener?.Kill();
        visible = coinObject3d.Active = false;
        coinGiven++;
        game.Coin++;
        game.PlayCoinCollected();
        VFXSpawner.instance?.Spawn(VFXType.COIN_COLLECT_EFFECT, WorldPosition, Colour.Black);
    }

    public void Reset()
    {
        if (visible)
            return;
        GameController.instance?.Coin -= coinGiven;
        Init();
        coinObject3d.PunchScale(.3f, .25f);
    }

    protected override void OnStarted() => Init();
}
