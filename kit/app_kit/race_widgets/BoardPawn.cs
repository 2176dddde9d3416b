using Tavo.Kit;

namespace TavoUI;

/// <summary>A pawn in a <see cref="PawnLayer"/>. Its position is the middle of its square; its foot stands a little lower.</summary>
public sealed class BoardPawn : Node
{
    /// <summary>In front of all that rest.</summary>
    public const int MovingLayer = 20;

    const float OfferedScale = 1.14f, HoveredScale = 1.26f, GrowSeconds = .1f, Squash = .08f;

    readonly Picture figure;
    Tween? settling, sizing, figureSizing;

    public BoardPawn(PlayerColour colour, float height, float square)
    {
        Foot = new(0, height * .09f - square * .34f);
        figure = Add(new Picture { Size = Pieces.PawnSize * height / 100, Pivot = Pieces.PawnPivot, Position = Foot });
        (Colour, Height, Size) = (colour, height, new(square));
    }

    public PlayerColour Colour
    {
        get;
        set => figure.Sprite = Pieces.Pawn(field = value);
    }

    public float Height { get; }

    public Vector2 FigureSize => figure.Size;

    /// <summary>The middle of its base, from its position.</summary>
    public Vector2 Foot { get; }

    /// <summary>Higher layers are drawn in front.</summary>
    public int Layer { get; set; }

    /// <summary>Runs as the pointer goes down on it while it is offered.</summary>
    public Action? OnPicked { get; set; }

    /// <summary>It may be picked: it is marked, and larger.</summary>
    public bool IsOffered
    {
        get;
        set
        {
            if (field != value)
                SizeFigure(value ? OfferedScale : 1);
            field = value;
        }
    }

    protected override Gestures TakenGestures => IsOffered ? Gestures.Press | Gestures.Click : Gestures.None;

    /// <summary>Takes its place on a square. Nobody waits for this, so any later motion ends it.</summary>
    public void Settle(Vector2 position, float scale, float seconds)
    {
        settling?.Kill();
        settling = this.MoveTo(position, seconds);
        Resize(scale, seconds);
    }

    public void Resize(float scale, float seconds)
    {
        sizing?.Kill();
        sizing = this.ScaleTo(scale, seconds);
    }

    /// <summary>Grows at once and sinks back to its full size.</summary>
    public void Swell(float scale, float upSeconds, float downSeconds, float holdSeconds = 0)
    {
        sizing?.Kill();
        sizing = this.Sequence().Append(this.ScaleTo(scale, upSeconds)).AppendPause(holdSeconds).Append(this.ScaleTo(1, downSeconds));
    }

    public void Hop(Vector2 position, float height, float seconds, Action arrived)
    {
        settling?.Kill();
        this.JumpTo(position, height, seconds).OnComplete(arrived);
    }

    /// <summary>The squash at the end of a move.</summary>
    public void Land()
    {
        figureSizing?.Kill();
        figure.Scale = new(1 + Squash, 1 - Squash);
        figureSizing = figure.ScaleTo(1, .16f).SetEase(Ease.OutBack);
    }

    public void JumpForJoy() => figure.Punch(new Vector2(0, Height * .6f), .5f, swings: 1);

    // Pawns are taller than their squares and overlap, so the nearest offered one gets the touch.
    protected override bool IsHitAt(Vector2 point) =>
        IsOffered && Parent is PawnLayer layer && layer.OfferedAt(Vector2.Transform(point, LocalMatrix)) == this;

    protected override void OnPress(PointerEvent pointer)
    {
        if (IsOffered)
            OnPicked?.Invoke();
    }

    protected override void OnPointerEnter(PointerEvent pointer) => SizeFigure(IsOffered ? HoveredScale : 1);

    protected override void OnPointerExit(PointerEvent pointer) => SizeFigure(IsOffered ? OfferedScale : 1);

    void SizeFigure(float scale)
    {
        figureSizing?.Kill();
        figureSizing = figure.ScaleTo(scale, GrowSeconds);
    }
}
