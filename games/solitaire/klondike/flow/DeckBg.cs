namespace ClassicSolitaire;

/// <summary>Answers a tap on the stock's place, which shows when the stock is empty or still flying back.</summary>
public sealed class DeckBg : Singleton<DeckBg>
{
    InputManager? inputManager;

    public static DeckBg? instance => Instance;

    public void DestroyDeckBg() => inputManager = null;

    protected override void OnStarted()
    {
        inputManager = InputManager.instance;
        Node.Touch.Clicked += _ => inputManager?.TapStock();
    }
}
