namespace DropBalls;

/// <summary>A rod that holds up what lies on it until it is pulled out along its own x.</summary>
sealed class DB_Pin : Node3
{
    /// <summary>It is gripped over the whole width of its ring.</summary>
    public const float HalfLengthY = .21f;

    const float WayOut = 10;

    readonly DB_GameManager game;

    public DB_Pin(float length, DB_GameManager game) : base("Pin")
    {
        (LengthX, this.game) = (-length, game);
        Solids = Models.Pin(length);
        Ramp = Ramp.Gold;
        AddComponent(Bodies.Pin(length));
    }

    public float LengthX { get; }

    public bool isUnpinned { get; private set; }

    public bool IsLit
    {
        set => Ramp = value ? Models.LitGold : Ramp.Gold;
    }

    public Vector2 GetLocalPos(Vector3 point) => ToLocal(point).AsVector2();

    public bool Contains(Vector3 point) => !isUnpinned && PinRules.Grips(GetLocalPos(point), LengthX, HalfLengthY);

    public void Unpin(float speed)
    {
        if (isUnpinned)
            return;

        isUnpinned = true;
        game.PlayPinPullingSfx();
        this.MoveBy(Right * WayOut, WayOut / speed);
    }
}
