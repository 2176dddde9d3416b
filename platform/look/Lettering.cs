namespace Tavo.Platform;

/// <summary>Round golden letters on a shallow arch, for titles and wins. Words wider than the node are made smaller.</summary>
public class Lettering : Node, IWorded
{
    const float LetterGap = .05f, FallSeconds = .32f, Wobble = .006f;

    static readonly TextLayers[] Layers = [TextLayers.Drop | TextLayers.Outline, TextLayers.Fill];

    readonly float textSize;
    (string Text, Ramp Ramp, float Width)? laidFor;
    (TextBlock Block, Vector2 Centre)[] letters = [];
    Vector2 lettersMiddle;
    Sprite? resting;
    float halfWidth, restingArch;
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
    public void Warm(float scale = 1) => Sprite.Warm([AtRest()], Size * scale);

    bool IWorded.Reads(string text) => Text == text;

    protected override void OnEnabled()
    {
        if (DropsIn)
            DropIn();
    }

    protected override void Draw(Painter painter)
    {
        if (float.IsFinite(dropSeconds))
        {
            LayOut();
            DrawLetters(painter, Size / 2);
        }
        else
        {
            painter.Draw(AtRest());
        }
    }

    Sprite AtRest()
    {
        LayOut();
        if (restingArch != Arch || resting?.Size != Size)
            (resting, restingArch) = (Sprite.Drawn(Size, kept => DrawLetters(kept, Size / 2), MathF.Abs(Arch) + textSize * .3f), Arch);
        return resting!;
    }

    void LayOut()
    {
        if (laidFor == (Text, Ramp, Size.X))
            return;

        var style = TextStyle.Lettered(textSize, Ramp) with { Drop = .07f, Puff = .045f };
        var block = TextBlock.Fit(Text, style, new Vector2(Size.X - textSize * .25f, float.PositiveInfinity), smallest: .4f);
        (letters, lettersMiddle) = ([.. block.Letters()], block.Size / 2);
        halfWidth = MathF.Max(1, block.Width / 2);
        laidFor = (Text, Ramp, Size.X);
        resting = null;
    }

    void DrawLetters(Painter painter, Vector2 middle)
    {
        foreach (var layer in Layers)
        {
            for (int index = 0; index < letters.Length; index++)
            {
                float fallen = Math.Clamp((dropSeconds - index * LetterGap) / FallSeconds, 0, 1);
                var (block, offset) = (letters[index].Block, letters[index].Centre - lettersMiddle);
                float size = block.Style.Size, along = offset.X / halfWidth, wobble = index % 2 == 0 ? -Wobble : Wobble;
                float lower = Arch * along * along + wobble * size - (1 - Ease.OutBack.At(fallen)) * size;
                float turn = MathF.Atan(2 * Arch * along / halfWidth) + wobble * 1.2f;

                // Each letter stands on the arch with its foot.
                var foot = new Vector2(0, TextStyle.CapitalsMiddle * size);
                using var placed = painter.At(middle + offset + foot + new Vector2(0, lower), degrees: float.RadiansToDegrees(turn));
                painter.Fade(MathF.Min(1, fallen * 4));
                painter.Draw(block, -block.Size / 2 - foot, layer);
            }
        }
    }
}
