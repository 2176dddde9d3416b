namespace TeenPattie;

/// <summary>
/// What a turn costs. The stake is the last bet as it was paid, so a seat converts it from the terms of the seat before:
/// a seen seat pays twice as much as a blind one.
/// </summary>
public readonly record struct Betting(int Stake, bool IsBlind, bool IsAfterBlind, bool IsPerson)
{
    public const int Boot = 50;
    public const int ChaalLimit = Boot << 8;
    public const int PotLimit = 51200;

    public int Chaal => Stake >= ChaalLimit
        ? (IsPerson && IsBlind ? ChaalLimit / 2 : ChaalLimit)
        : (IsBlind, IsAfterBlind) switch
        {
            (true, false) => Stake / 2,
            (false, true) => Math.Min(2 * Stake, ChaalLimit),
            _ => Stake,
        };

    public int Double => Stake >= ChaalLimit ? Chaal : Math.Min(2 * Chaal, ChaalLimit);

    /// <summary>At the limit a double would be a chaal like any other.</summary>
    public bool CanDouble => Double > Chaal;

    /// <summary>Of a side show or a show. Playing blind does not halve it.</summary>
    public int ShowPrice => IsBlind ? Math.Min(Stake, ChaalLimit) : Chaal;

    public bool AllowsSideShow => !IsBlind && !IsAfterBlind;

    public int Bet(bool doubles) => doubles ? Double : Chaal;

    /// <summary>The chip faces that make up a stake, by their index; none for an amount that no bet comes to.</summary>
    public static int[] ChipsFor(int amount) => amount switch
    {
        50 => [0],
        100 => [1],
        200 => [2],
        400 => [2, 2],
        800 => [3, 2, 1],
        1600 => [4, 3, 1],
        3200 => [5, 4, 2],
        6400 => [6, 4, 2, 2],
        12800 => [6, 6, 5, 3, 2, 1],
        _ => [],
    };
}
