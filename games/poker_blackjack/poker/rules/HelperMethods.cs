namespace PokerCardGame;

public static class HelperMethods
{
    public const int SeatCount = 5;

    public static float Remap(float value, float from1, float to1, float from2, float to2) => value.Remap(from1, to1, from2, to2);

    public static float ReturnPercentage(float value, float lowestValue, float highestValue) =>
        value.Remap(lowestValue, highestValue, 0, 1);

    /// <summary>Brings a number that has run past the last seat round to the first.</summary>
    public static int GetNextIndex(int value) => value >= SeatCount ? value - SeatCount : value;

    public static int RoundUp(int amount, int step) => (amount + step - 1) / step * step;
}
