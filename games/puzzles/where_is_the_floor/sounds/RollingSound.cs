namespace Where_is_the_floor;

/// <summary>Rumbles the louder and higher the faster the ball rolls, and not at all while it falls or time stands still.</summary>
sealed class RollingSound(Body3 ball, float topSpeed) : Component
{
    const float Quietest = .04f, FallingSpeed = 2, FadeSeconds = .15f;

    readonly SoundSource source = new() { Clip = FloorSounds.Roll, Loop = true, Volume = 0 };
    bool isOn;

    protected override void OnStarted() => Node.AddComponent(source);

    protected override void OnFrame()
    {
        bool rolls = Clock.Delta > 0 && ball.Enabled && ball.Speed.Y > -FallingSpeed;
        float pace = rolls ? Math.Min(1, ball.Speed.OnGround().Length() / topSpeed) : 0;
        float most = Clock.RealDelta / FadeSeconds;
        source.Volume += Math.Clamp(pace - source.Volume, -most, most);
        source.Pitch = .8f + .5f * source.Volume;
        if (isOn == source.Volume > Quietest)
            return;

        isOn = !isOn;
        if (isOn)
            source.Play();
        else
            source.Stop();
    }
}
