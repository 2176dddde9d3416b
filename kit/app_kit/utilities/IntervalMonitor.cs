/// <summary>The time that has passed, beside the interval that it is held against. Both in seconds.</summary>
public struct IntervalMonitor(float interval)
{
    public float timePassed;

    float timeInterval = interval;

    public readonly float GetInterval() => timeInterval;

    public void SetInterval(float newInterval) => timeInterval = newInterval;
}
