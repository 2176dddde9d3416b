namespace Tavo.Kit;

/// <summary>One line that names a game's gesture, beside the pointing hand. It is as wide as its words.</summary>
public sealed class LessonPill : Node, IWorded
{
    const float Height = 68, TextLeft = 80, TextRight = 28;

    static readonly TextStyle Style = TextStyle.OnCream(24);

    bool isLeaving;

    public LessonPill(string text) => Text = text;

    public string Text
    {
        get;
        set => Size = new(MathF.Ceiling(TextLeft + TextBlock.Measure(field = value, Style) + TextRight), Height);
    }

    /// <summary>The lesson is learnt: it fades away for good.</summary>
    public void Dismiss()
    {
        if (isLeaving)
            return;

        isLeaving = true;
        this.FadeTo(0, .25f).OnComplete(() => Active = false);
    }

    bool IWorded.Reads(string text) => Text == text;

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, Height, Surfaces.SlabBleed, static (painter, box, _) => painter.Pill(box));
        painter.Draw(Signs.Hand, new Vector2(42, Height / 2), 48);
        painter.Text(Text, TextLeft, Height / 2, Style, TextAlign.Left);
    }
}
