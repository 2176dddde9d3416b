/// <summary>The rate-us prompt of the card tables' final boards. It shows nothing: the lobby does the asking.</summary>
public sealed class RateUs : Singleton<RateUs>
{
    public static RateUs? instance => Instance;

    /// <summary>Goes on with the caller's next step at once.</summary>
    public void ShowRateUSPopup(Action? _callback = null) => _callback?.Invoke();

    public void OpenRateUSWindow() => Links.Open(GameConstants.GAME_URL_GPLAY);

    public void TestRateUsPanel()
    {
    }
}
