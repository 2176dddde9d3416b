namespace Tavo.Platform;

/// <summary>Round golden letters on a shallow arch, for titles and wins. Words wider than the node are made smaller.</summary>
public class Lettering : Node, IWorded
{
    const float LetterGap = .05f, FallSeconds = .32f, Wobble = .006f;

    static readonly TextLayers[] Layers = [TextLayers.Drop | TextLayers.Outline, TextLayers.Fill];

    readonly float textSize;
    Line? line;
    float dropSeconds = float.PositiveInfinity;
    Tween? dropping;

    /// <param name="ramp">Its deep tone is the contour.</param>
    public Lettering(string text, Ramp ramp, float size = 84)
    {
        (Text, Ramp, textSize) = (text, ramp, size);
        Size = new(660, size * 1.3f);
        Arch = size * .2f;
    }

    public string Text { get; set; }

    public Ramp Ramp { get; set; }

    /// <summary>How much lower the ends stand than the middle.</summary>
    public float Arch { get; set; }

    /// <summary>The letters drop in whenever it appears.</summary>
    public bool DropsIn { get; set; }

    /// <summary>Lets the letters fall into place one after the other, in real time.</summary>
    public Tween DropIn()
    {
        dropping?.Kill();
        dropSeconds = 0;
        Warm();
        float whole = FallSeconds + LetterGap * Text.Length;
        return dropping = this.Animate(whole, share => dropSeconds = share < 1 ? share * whole : float.PositiveInfinity)
            .SetEase(Ease.Linear)
            .InRealTime();
    }

    /// <summary>For words that first show in the middle of play: has their pixels made beforehand, at this scale.</summary>
    public void Warm(float scale = 1) => Sprite.Warm([Laid().AtRest], Size * scale);

    bool IWorded.Reads(string text) => Text == text;

    protected override void OnEnabled()
    {
        if (DropsIn)
            DropIn();
    }

    protected override void Draw(Painter painter)
    {
        if (float.IsFinite(dropSeconds))
            Laid().Draw(painter, dropSeconds);
        else
            painter.Draw(Laid().AtRest);
    }

    Line Laid()
    {
        if (line == null || line.Look != (Text, Ramp, Size, Arch))
            line = new Line((Text, Ramp, Size, Arch), textSize);
        return line;
    }

    /// <summary>The words as they were laid out once: the kept image may be painted long after it was asked for.</summary>
    sealed class Line
    {
        readonly (TextBlock Block, Vector2 Centre)[] letters;
        readonly Vector2 middle;
        readonly float halfWidth;

        public Line((string Text, Ramp Ramp, Vector2 Size, float Arch) look, float textSize)
        {
            Look = look;
            var style = TextStyle.Lettered(textSize, look.Ramp) with { Drop = .07f, Puff = .045f };
            var block = TextBlock.Fit(look.Text, style, new Vector2(look.Size.X - textSize * .25f, float.PositiveInfinity), smallest: .4f);
            (letters, middle) = ([.. block.Letters()], block.Size / 2);
            halfWidth = MathF.Max(1, block.Width / 2);
            AtRest = Sprite.Drawn(look.Size, painter => Draw(painter, float.PositiveInfinity), MathF.Abs(look.Arch) + textSize * .3f);
        }

        public (string Text, Ramp Ramp, Vector2 Size, float Arch) Look { get; }

        public Sprite AtRest { get; }

        /// <param name="seconds">Since the first letter began to drop in.</param>
        public void Draw(Painter painter, float seconds)
        {
            foreach (var layer in Layers)
            {
                for (int index = 0; index < letters.Length; index++)
                {
                    float fallen = Math.Clamp((seconds - index * LetterGap) / FallSeconds, 0, 1);
                    var (block, offset) = (letters[index].Block, letters[index].Centre - middle);
                    float size = block.Style.Size, along = offset.X / halfWidth, wobble = index % 2 == 0 ? -Wobble : Wobble;
                    float lower = Look.Arch * along * along + wobble * size - (1 - Ease.OutBack.At(fallen)) * size;
                    float turn = MathF.Atan(2 * Look.Arch * along / halfWidth) + wobble * 1.2f;

                    // Each letter stands on the arch with its foot.
                    var foot = new Vector2(0, TextStyle.CapitalsMiddle * size);
                    var place = Look.Size / 2 + offset + foot + new Vector2(0, lower);
                    using var placed = painter.At(place, degrees: float.RadiansToDegrees(turn));
                    painter.Fade(MathF.Min(1, fallen * 4));
                    painter.Draw(block, -block.Size / 2 - foot, layer);
                }
            }
        }
    }
}
