/*
 * Keeps a coin total in the preferences and on an optional label. Start loads the stored total;
 * each later gain or cost goes through ChangeTo, which sets, saves and shows it.
 */
namespace VELTO_KIT;

/// <summary>A purse that pays for games and never runs dry. It outlives its scene.</summary>
public sealed class CoinSystem : Singleton<CoinSystem>
{
    const string coinDataKey = "CoinData";
    const int LeastCoins = 500;

    public int TotalCoins = 1000;
    public int m_Cost = 200;
    public Label? m_CoinText;

    public static CoinSystem? instance => Instance;

    protected override bool KeepsFirst => true;

    public void AddCoins() => ChangeTo(TotalCoins + 2 * m_Cost);

    /// <summary>
    /// The floor applies after the cost: 600 - 200 = 400 becomes 500.
    /// </summary>
    public void DeductCoins() => ChangeTo(Math.Max(LeastCoins, TotalCoins - m_Cost));

    /// <summary>
    /// With nothing stored, the current total stands.
    /// </summary>
    public void LoadCoinData() => TotalCoins = Preferences.GetInt(coinDataKey, TotalCoins);

    public void SaveCoinData() => Preferences.SetInt(coinDataKey, TotalCoins);

    public void UpdateInUI() => m_CoinText?.Text = TotalCoins.ToString();

    protected override void OnStarted()
    {
        Node.KeepAcrossScenes();
        LoadCoinData();
        UpdateInUI();
    }

    void ChangeTo(int coins)
    {
        TotalCoins = coins;
        SaveCoinData();
        UpdateInUI();
    }
}
