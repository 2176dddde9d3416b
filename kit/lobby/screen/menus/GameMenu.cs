namespace TavoLobbyV2;

/// <summary>A row or grid of game buttons.</summary>
public class GameMenu(MenuType menuType) : Node($"{menuType}")
{
    /// <summary>The room above a section's tiles, in which its heading stands.</summary>
    public const float HeadingRoom = 70;

    protected const float Width = 720;

    readonly List<GameButton> GameButtontList = [];

    public event Action<ButtonEffect>? OnButtonEffectAdd;

    /// <summary>The parent of the buttons.</summary>
    public TileGrid Content { get; } = new();

    public MenuType MenuType => menuType;

    public void AddGameButton(GameButton gameButton)
    {
        GameButtontList.Add(Content.Add(gameButton));
        if (gameButton.Get<ButtonEffect>() is { } effect)
            OnButtonEffectAdd?.Invoke(effect);
    }

    public GameButton? GetGameButton(int index) => GameButtontList.ElementAtOrDefault(index);

    public GameButton? GetGameButton(string id) => GameButtontList.Find(button => button.Id == id);

    public IReadOnlyList<GameButton> GetGameButtonList() => GameButtontList;

    public void SetActive(bool isActive) => Active = isActive;

    /// <summary>True lets the menu's buttons take taps.</summary>
    public void SetInputBlock(bool isBlock) => Content.Interactive = isBlock;

    /// <summary>Puts the content into a window as wide as the screen, which scrolls sideways.</summary>
    protected NestedScrollRect AddStrip() =>
        Add(new NestedScrollRect(ScrollAxes.Horizontal) { FillsParent = true, Content = Content });
}
