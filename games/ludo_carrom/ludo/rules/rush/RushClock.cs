namespace Ludo;

/// <summary>The time that is left. It starts at the 59th second, and each minute that it shows lasts 59 seconds.</summary>
sealed class RushClock(int minutes)
{
    const float Minute = 59;

    public int min { get; private set; } = minutes;

    public float sce { get; private set; } = Minute;

    public bool HasRunOut { get; private set; }

    public int Seconds => (int)MathF.Round(sce);

    public string TimerText => $"{min}{(Seconds < 10 ? " :0" : " : ")}{Seconds}";

    public void Tick(float seconds)
    {
        sce -= seconds;
        if (sce >= 0)
            return;

        HasRunOut = min == 0;
        (min, sce) = HasRunOut ? (0, 0) : (min - 1, Minute);
    }
}
