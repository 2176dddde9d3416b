namespace CandyMatch;

/// <summary>Draws one short effect round the origin, at a share of its life from 0 to 1.</summary>
delegate void FlashLook(Painter painter, in Flash flash, float share);

/// <param name="At">For a painter as large as the board.</param>
readonly record struct Flash(FlashLook Look, Vector2 At, float Seconds)
{
    public float Delay { get; init; }

    public float Degrees { get; init; }

    /// <summary>How far it reaches to the left and to the right.</summary>
    public (float Left, float Right) Reach { get; init; }

    public Sprite? Sprite { get; init; }

    public Colour Colour { get; init; }

    public string Text { get; init; } = "";
}

/// <summary>Plays any number of short effects without a node for each. They are drawn as if a cell were 80 wide.</summary>
sealed class FlashLayer : Node
{
    public const float DrawnCell = 80;

    readonly List<(Flash Flash, float Start)> playing = [];
    readonly BoardView view;

    public FlashLayer(BoardView view) => (this.view, FillsParent) = (view, true);

    public void Play(Flash flash) => playing.Add((flash, Clock.Time + flash.Delay));

    protected override void OnFrame() => playing.RemoveAll(static each => Clock.Time >= each.Start + each.Flash.Seconds);

    protected override void Draw(Painter painter)
    {
        foreach (var (flash, start) in playing)
        {
            if (Clock.Time < start)
                continue;

            using (painter.At(flash.At, view.Cell / DrawnCell, flash.Degrees))
                flash.Look(painter, flash, MathF.Min(1, (Clock.Time - start) / flash.Seconds));
        }
    }
}
