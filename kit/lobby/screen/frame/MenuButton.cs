namespace TavoLobbyV2;

/// <summary>Hands the clicks of the button that carries it to the lobby's controller.</summary>
public sealed class MenuButton(MenuButtonType m_MenuButtonType) : Component
{
    protected override void OnCreated() =>
        Node.Get<Pressable>()?.Clicked += () => LobbyController.Instance?.OnMenuButtonClicked(m_MenuButtonType);
}
