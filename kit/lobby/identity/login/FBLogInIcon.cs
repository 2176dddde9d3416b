namespace IdentityAndSocial;

/// <summary>Lets a strip rise, and start again from below.</summary>
public sealed class FBLogInIcon : Component
{
    /// <summary>Units a second.</summary>
    public float m_MoveSpeed = 80;

    public float m_TopPosLimit = 860;
    public float m_DownPosLimit = -1545;

    protected override void OnFrame()
    {
        float height = Node.Position.Y;
        Node.Position = Node.Position with { Y = height < m_TopPosLimit ? height + m_MoveSpeed * Clock.Delta : m_DownPosLimit };
    }
}
