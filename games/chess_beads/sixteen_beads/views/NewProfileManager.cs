namespace SixteenBeads;

/// <summary>Dims the plate of the side that waits.</summary>
public sealed class NewProfileManager : Singleton<NewProfileManager>
{
    const float WaitingOpacity = .75f;

    public required Node m_PlayerCanvasGroup, m_OpponentCanvasGroup;

    public static NewProfileManager? Insance => Instance;

    protected override bool KeepsFirst => true;

    /// <summary>The plates colour their own borders, so <paramref name="color"/> changes nothing.</summary>
    public void ChangePlayerBorder(bool isTopPlayer, Colour color)
    {
        m_PlayerCanvasGroup.Opacity = isTopPlayer ? WaitingOpacity : 1;
        m_OpponentCanvasGroup.Opacity = isTopPlayer ? 1 : WaitingOpacity;
    }
}
