namespace PokerCardGame;

/// <summary>The raise that the person is putting together, and where the slider stands for it.</summary>
public sealed class RaiseAmount(int largest)
{
    public const int Min = Betting.MinBet;

    const int Step = 50, PressesToMax = 10;

    /// <summary>Never below the smallest raise, which puts a person who cannot pay it all in.</summary>
    public int Max { get; } = Math.Max(Min, largest);

    public int Value { get; private set; } = Min;

    public float Slider { get; private set; }

    public void Slide(float share) => (Slider, Value) = (share, Fitted((int)(share * Max)));

    public void Set(int amount)
    {
        Value = Fitted(amount);
        Slider = amount < Min ? 0 : MathF.Round((float)Value / Max, 2);
    }

    /// <summary>A tenth of the largest raise up (1) or down (-1).</summary>
    public void Nudge(int direction)
    {
        var before = Value;
        var wanted = before + direction * (Max / PressesToMax);
        wanted = Fitted(direction > 0 ? wanted : wanted / Step * Step);
        Slide(Max == Min ? 0 : MathF.Round((float)(wanted - Min) / (Max - Min), 2));

        // The amount follows the slider, unless that would undo the press.
        if ((Value - before) * direction <= 0)
            Value = wanted;
    }

    int Fitted(int amount) => Math.Clamp(HelperMethods.RoundUp(amount, Step), Min, Max);
}
