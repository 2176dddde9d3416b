using Tavo.Kit;

namespace SixteenBeads;

/// <summary>Marks a point to which the picked bead can go: a cream disc for a step, a gold flower for a capture.</summary>
public sealed class PointIndicatorScript : Pressable
{
    const float CatchRadius = 58;

    public byte beadIndex;

    readonly PlayGame board;
    readonly Picture picture = new();

    public PointIndicatorScript(PlayGame board)
    {
        this.board = board;
        Size = BoardLayout.TouchSize;
        Active = false;
        Silent = true;
        PressScale = .9f;
        Children = [picture];
        Clicked += OnClickIt;
    }

    public void Show(int point, bool captures)
    {
        beadIndex = (byte)point;
        Name = $"point{point}";
        Position = GameData.positions[point];
        Active = true;
        picture.Sprite = captures ? BeadArt.CaptureTarget : BeadMarks.Target;
        picture.KillTweens();
        picture.PopIn(.18f);
        if (captures)
            picture.PunchScale(.1f, .9f).SetLoops(Tween.Forever);
    }

    /// <summary>Whether a bead let go at this place is meant for it.</summary>
    public bool Catches(Vector2 place) => Active && Vector2.Distance(place, Position) < CatchRadius;

    public void OnClickIt() => board.Choose(beadIndex);

    protected override void OnFrame() => picture.Size = picture.Sprite!.Size * (1 + .2f * HoverShare);
}
