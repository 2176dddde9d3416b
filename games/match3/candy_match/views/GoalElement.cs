/*
 * Draws one goal of a level on a flower of paper, with the count that is left or a verdict on top.
 * CountDownTo lowers the count and closes the goal as met when it reaches zero. The cross is set
 * from outside, by giving isDone the value false. Once isDone has a value, further counts are
 * ignored.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>One goal on paper: its picture, and what is left of it or a tick or a cross.</summary>
sealed class GoalElement : Node
{
    const float GlowSeconds = 2.7f;

    static readonly Rect Counter = new(54, 57, 54, 36);

    readonly Picture elementImage;
    readonly Rays glow = new(58) { Colour = Ramp.Gold.Base.WithAlpha(.8f), Count = 10, Opacity = 0 };
    string targetText = "";

    public GoalElement(LevelGoal goal)
    {
        (Size, Target) = (new(92), goal.target);
        Add(glow);
        elementImage = Add(new Picture(CandyArt.GetSprite(goal)) { Size = new(goal.tileType == TileType.NONE ? 74 : 60) });
    }

    /// <summary>
    /// The text is made when the number changes, so that DrawOver need not build a string each
    /// time.
    /// </summary>
    public int Target { get; private set => (field, targetText) = (value, $"{value}"); }

    /// <summary>None while the goal is open.</summary>
    public bool? isDone { get; set; }

    /// <summary>
    /// A static lambda cannot capture, so the verdict reaches it as an argument of Kept.
    /// </summary>
    public static void DrawVerdict(Painter painter, Vector2 centre, bool isMet) =>
        painter.Kept(Rect.Around(centre, new(40)), isMet, bleed: 2, static (painter, box, isMet) =>
        {
            var ramp = isMet ? Ramp.Green : Ramp.Red;
            painter.Circle(box.Centre, 20, Colour.White);
            painter.Circle(box.Centre, 17, Brush.Vertical(ramp.Light, ramp.Base, ramp.Shade));
            painter.Sign(isMet ? Signs.Tick : Signs.Close, box.Centre, 21, ramp.Deep);
        });

    public void CountDownTo(int target)
    {
        // An unchanged count must not set off the pop and the glow again.
        if (target == Target || isDone != null)
            return;

        (Target, isDone) = (target, target < 1 ? true : null);
        elementImage.Pop(.25f);
        // The last glow may still be fading, and would pull against the new one.
        glow.KillTweens();
        glow.Opacity = 1;
        // InQuad keeps the glow bright at first: halfway, after 1.35 seconds, it is still at .75.
        glow.FadeTo(0, GlowSeconds).SetEase(Ease.InQuad);
    }

    protected override void Draw(Painter painter) => painter.Kept(Area, Colour.Hex(0xF3D9AC), bleed: 2,
        static (painter, box, colour) => painter.Fill(Shape.Flower(box.Centre.X, box.Centre.Y, box.Width / 2, depth: .09f), colour));

    protected override void DrawOver(Painter painter)
    {
        // Matches true and false alike; just null, an open goal, goes on to the counter.
        if (isDone is { } isMet)
        {
            DrawVerdict(painter, new(78, 74), isMet);
            return;
        }

        painter.Kept(Counter, Colour.White, bleed: 3, static (painter, box, rim) =>
        {
            painter.Fill(box, 18, Brush.Vertical(Colour.Hex(0x1C7690), Colour.Hex(0x0E4663)));
            painter.Stroke(box, 18, rim, 3);
        });
        painter.Text(targetText, Counter.Centre, new TextStyle(25, Colour.White, FontWeight.ExtraBold));
    }
}
