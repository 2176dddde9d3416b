namespace Tavo.Kit;

/// <summary>Points just won. They pop up where they are put, rise, fade and clear up after themselves.</summary>
public sealed class RisingPoints(int points, Ramp ramp, float size) : Label($"+{Numbers.Grouped(points)}", TextStyle.Lettered(size, ramp))
{
    const float Seconds = .9f, Rise = 56;

    protected override void OnCreated()
    {
        this.PopIn();
        this.MoveBy(new(0, Rise), Seconds);
        this.FadeTo(0, Seconds).SetEase(Ease.InExpo).OnComplete(Destroy);
    }
}
