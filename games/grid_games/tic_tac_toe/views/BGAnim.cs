namespace TicTacToe;

/// <summary>A decorative picture that turns up again and again, each time somewhere else within its parent.</summary>
abstract class BGAnim : Picture
{
    public required IReadOnlyList<Sprite> sprites;
    public float duration = 1;

    protected override void OnStarted()
    {
        duration += Chance.Range(0, duration / 2);
        ReSpawn();
    }

    /// <summary>From scale 0 until it is gone again.</summary>
    protected abstract Tween Appear();

    void ReSpawn()
    {
        var room = Parent!.LocalBounds;
        Sprite = Chance.Pick(sprites);
        Scale = Vector2.Zero;
        Position = new(Chance.Range(room.X, room.Right), Chance.Range(room.Y, room.Bottom));
        Appear().OnComplete(ReSpawn);
    }
}

/// <summary>Grows, spins and shrinks.</summary>
sealed class BGAnim01 : BGAnim
{
    /// <summary>Degrees a second, in a direction left to chance.</summary>
    public float rotSpeed = 2;

    protected override void OnStarted()
    {
        rotSpeed *= Chance.Pick([1, -1]);
        base.OnStarted();
    }

    protected override void OnFrame() => Rotation += Clock.Delta * rotSpeed;

    protected override Tween Appear() => this.Sequence().Append(this.ScaleTo(1, duration)).Append(this.ScaleTo(0, duration));
}

/// <summary>Grows while it fades.</summary>
sealed class BGAnim02 : BGAnim
{
    protected override Tween Appear()
    {
        Opacity = .5f;
        this.FadeTo(0, duration);
        return this.ScaleTo(1, duration);
    }
}
