namespace TicTacToe;

/// <summary>One stick of the grid. It grows from its middle and shrinks back into it.</summary>
sealed class TTTBoardLine : Node
{
    public float tweenTime = .3f;

    readonly Picture strikeImg = new(TTTArt.Stick);

    public TTTBoardLine()
    {
        Add(strikeImg);
        ResetScaleX();
    }

    public void Initiate(Vector2 position, float length, float rotZ)
    {
        Position = position;
        Rotation = rotZ;
        strikeImg.Size = TTTArt.Stick.Size * length / TTTArt.Stick.Size.X;
        ResetScaleX();
        strikeImg.ScaleXTo(1, tweenTime);
    }

    public void ResetScaleX()
    {
        strikeImg.KillTweens();
        strikeImg.Scale = new(0, 1);
    }

    public void Reverse() => strikeImg.ScaleXTo(0, tweenTime / 2);
}
