namespace Connect4;

/// <summary>The board's face. The pieces fall between it and <see cref="backgroundParent"/>.</summary>
sealed class C4Foreground : Picture
{
    public required C4Layout layout;
    public required Picture backgroundParent;

    public void Init()
    {
        backgroundParent.Sprite = C4Art.Back(layout);
        Sprite = C4Art.Face(layout);
    }

    public void CleanUp() => Sprite = null;
}
