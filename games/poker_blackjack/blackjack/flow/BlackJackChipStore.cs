/*
 * Keeps the balance in preferences under one key; the first read stores a full purse.
 */
namespace TAVO_BlackJack;

/// <summary>Keeps the person's balance between visits.</summary>
public sealed class BlackJackChipStore : Singleton<BlackJackChipStore>
{
    public const string bjChipsString = "bjchips";

    /// <summary>Leaves room for any win.</summary>
    const int MostChips = 400_000_000;

    public int GetPlayerChips()
    {
        if (!Preferences.HasKey(bjChipsString))
            SetPlayerChips(Stakes.FullPurse);
        // Bounds apply on reading only: a stored -5 is read as 0.
        return Math.Clamp(Preferences.GetInt(bjChipsString), 0, MostChips);
    }

    public void SetPlayerChips(int value) => Preferences.SetInt(bjChipsString, value);
}
