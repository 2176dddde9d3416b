using static ChessGame.Data;

namespace ChessGame;

public enum FrameType { BORDER, FLAT }

/// <summary>A mark on a square, under the men: the last move, the chosen man, a check, or a target to touch.</summary>
public sealed class FrameScript : Pressable
{
    /// <summary>A mark that lies on another is set in by this much.</summary>
    const float Inset = 6, PopSeconds = .16f;

    /// <summary>The square that it marks, or -1.</summary>
    public int index = -1;
    public FrameType type = FrameType.FLAT;
    public bool isHighliter, isCheck;

    readonly Picture picture;

    /// <summary>The man on a target. He takes the pointer in its place.</summary>
    PieceScript? prey;

    public FrameScript(int number, Sprite look) : base($"frame {number}")
    {
        picture = Add(new Picture(look));
        Size = new(dxy);
        Silent = true;
        Park();
        Touch.Pressed += _ => SelectThis();
    }

    bool IsTarget => !isHighliter && !isCheck && type == FrameType.FLAT;

    public void SelectThis()
    {
        if (IsTarget && index >= 0)
            Methods.SelectedFrame(this);
    }

    public void Mark(int square, float delay = 0)
    {
        bool liesOnAnother = !isHighliter
            && new[] { highlite1, highlite2, frames[CheckFrame] }.Any(other => other != this && other?.index == square);
        index = square;
        Position = squarePositions[square];
        LetsTouchesThrough = !IsTarget;
        Active = true;

        prey = Methods.GetPieceScript(square, active: true);
        if (IsTarget)
            picture.Sprite = prey == null ? ChessArt.MayGo : ChessArt.MayTake;
        picture.Size = new(dxy - (liesOnAnother ? 2 * Inset : 0));
        picture.KillTweens();
        picture.PopIn(PopSeconds).SetDelay(delay);
    }

    public void Park()
    {
        index = -1;
        Position = frameZero;
        Active = false;
    }

    protected override void DrawOver(Painter painter)
    {
        float light = prey?.HoverShare ?? HoverShare;
        if (!IsTarget || light <= 0)
            return;

        painter.Fill(Area.Grown(-1.2f), dxy * .1f, Colour.White.WithAlpha(.25f * light));
        painter.Stroke(Area.Grown(-3.5f), dxy * .08f, Colour.White.WithAlpha(light), 5);
    }
}
