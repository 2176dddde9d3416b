/*
 * Takes vibration requests in milliseconds and, on a desktop, only records them in Requests.
 */
namespace Tavo.Platform;

public interface IVibrator
{
    void Vibrate(int milliseconds);
}

/// <summary>A desktop cannot shake.</summary>
public sealed class StillVibrator : IVibrator
{
    public Recent<int> Requests { get; } = new();

    public void Vibrate(int milliseconds) => Requests.Add(milliseconds);
}
