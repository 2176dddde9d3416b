/*
 * Draws a level's stop on a map and keeps its look and its pressability in step with State. The
 * constructor adds one Drawing child that calls DrawStop, which picks size, ramp, sign or number
 * from State. Setting State also swaps the ornaments: the light and arrow are child nodes that
 * exist for the current level, while the stars of a won level are painted directly by DrawStop.
 */
namespace Tavo.Kit;

public enum MapStopState { Locked, Current, Won }

/// <summary>One level on a map: a rosette, unless a game draws its own. The level to play is gold, under a bobbing arrow.</summary>
public class MapStop : Pressable, IWorded
{
    /// <summary>How far the arrow reaches above the stop's middle.</summary>
    public const float HeadRoom = 130;

    const float ArrowHeight = 100, Bob = 8, BobSeconds = 1.2f;

    static readonly Sprite Arrow = Sprite.Drawn(new Vector2(60, 54), painter =>
    {
        var (arrow, gold) = (Shape.Parse("M15 0H45V22H60L30 54L0 22H15Z"), Ramp.Gold);
        var face = Brush.Vertical(gold.Glow, gold.Light, gold.Base);
        painter.Stroke(arrow.Moved(0, 3), gold.Deep, 12);
        painter.Stroke(arrow, gold.Deep, 12);
        painter.Fill(arrow, face, face, 4);
    }, bleed: 10);

    public MapStop(int number) : base($"Level {number}")
    {
        Text = $"{number}";
        (Size, PressScale) = (new(112), .92f);
        // State starts as Locked, the enum's first value, without its setter running, so the
        // matching Interactable is set by hand here.
        Interactable = false;
        Add(new Drawing((painter, area) => DrawStop(painter, area.Centre), "Face") { FillsParent = true });
    }

    public string Text { get; }

    /// <summary>Of a won level.</summary>
    public Ramp Ramp { get; set; } = Ramp.Pink;

    /// <summary>
    /// Read when the stop is Won; in the other states DrawStop returns before the stars.
    /// </summary>
    public int Stars { get; set; }

    public MapStopState State
    {
        get;
        set
        {
            (field, Interactable) = (value, value != MapStopState.Locked);
            // Clearing comes before adding, so setting Current twice leaves one arrow. The Drawing
            // is spared because it is the face itself, and ToList keeps the loop off the live
            // Children while they are destroyed.
            foreach (var ornament in Children.Where(child => child is not Drawing).ToList())
                ornament.Destroy();
            if (value == MapStopState.Current)
                AddLightAndArrow();
        }
    }

    protected override float FocusRadius => Size.X / 2;

    bool IWorded.Reads(string text) => Text == text;

    protected virtual void DrawStop(Painter painter, Vector2 centre)
    {
        var (radius, ramp) = State switch
        {
            MapStopState.Locked => (42, Ramp.Slate),
            MapStopState.Current => (62, Ramp.Gold),
            _ => (47, Ramp),
        };
        Rosette.DrawBody(painter, Rect.Around(centre, new(2 * radius)), ramp);
        if (State == MapStopState.Locked)
            painter.Sign(Signs.Lock, centre, 38, ramp.Shade, ramp.Glow);
        else
            painter.Text(Text, centre.X, centre.Y - 2, TextStyle.Outlined(radius * .77f, ramp), maxWidth: radius * 1.4f);
        if (State != MapStopState.Won)
            return;

        // The middle star comes last and so lies over its neighbours. Stars light from the left:
        // with Stars at 2, side -1 tests 2 > 0 and side 0 tests 2 > 1, both gold, while side 1
        // tests 2 > 2 and stays hollow.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1, 0])
            DrawStar(painter, centre + new Vector2(35 * side, side == 0 ? 52 : 45), side, Stars > side + 1);
    }

    /// <param name="lean">From -1 at the left to 1 at the right.</param>
    protected static void DrawStar(Painter painter, Vector2 centre, float lean, bool isWon = true)
    {
        using (painter.At(centre, degrees: -14 * lean))
            painter.Draw(isWon ? LevelStar.Gold : LevelStar.Hollow, Vector2.Zero, lean == 0 ? 42 : 38);
    }

    void AddLightAndArrow()
    {
        // The glow is sent to the back after the rays, so it ends up behind them, and both lie
        // behind the face.
        Add(new Rays(135) { Colour = Ramp.Gold.Glow.WithAlpha(.6f), Count = 14 }).SendToBack();
        Add(new Glow(135, Colour.Hex(0xFFF3B0, .7f))).SendToBack();
        Add(new Picture(Arrow) { Position = new(0, ArrowHeight) })
            .MoveYTo(ArrowHeight + Bob, BobSeconds / 2).Sway();
    }
}
