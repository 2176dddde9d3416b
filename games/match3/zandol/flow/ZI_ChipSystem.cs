/*
 * Keeps the chip balance in the preferences, with the last value read in m_TotalChips. Changes go
 * through the Chips setter, which stops at zero and then tells the listeners; OnStarted adds 0
 * just to send them the first balance.
 */
namespace ZandolMatch3;

public sealed class ZI_ChipSystem : Singleton<ZI_ChipSystem>
{
    public const int EntryFee = 200, Pot = 2 * EntryFee;
    const string Key = "ZandolGold_Chips";
    const int FirstBalance = 3000;

    int m_TotalChips;

    /// <summary>The balance, after every write.</summary>
    public event Action<int>? OnSyncUI;

    public static ZI_ChipSystem? instance => Instance;

    /// <summary>Never negative.</summary>
    public int Chips
    {
        get => m_TotalChips = Math.Max(0, Preferences.GetInt(Key, FirstBalance));
        set
        {
            Preferences.SetInt(Key, Math.Max(0, value));
            Log.Contain(OnSyncUI, Chips);
        }
    }

    /// <summary>The balance as it was last read or written.</summary>
    public int GetChip() => m_TotalChips;

    /// <summary>
    /// Summed as a long, so a huge gain stops at int.MaxValue instead of wrapping round.
    /// </summary>
    public void Add(int amount) => Chips = int.CreateSaturating((long)Chips + amount);

    public void Init1K() => Chips = EntryFee;

    protected override void OnStarted() => Add(0);
}
