/*
 * Shows one seat's die through a turn: Offer brings it in with a flower, Rattle shakes it, Tumble
 * plays the roll, Show settles on a number and Hide shrinks it away to bare the hollow. Offer,
 * Tumble and Show first go through Rest, which ends what the die was doing and sets number,
 * picture and isOut together. The caller picks the number and the order of calls; nothing here
 * checks either.
 */
using Tavo.Kit;

namespace TavoUI;

/// <summary>A seat's die in its hollow. It only shows numbers; it never chooses one.</summary>
public sealed class SeatDie : Node
{
    const float Side = 70, ThrowGrowth = .3f, PopSeconds = .18f;

    /// <summary>
    /// Starts at scale zero, so the hollow looks empty until Offer, Tumble or Show enlarges the
    /// die.
    /// </summary>
    readonly SpriteAnimation die = new([], Pieces.DieRollFramesPerSecond) { Size = new(Side), PlaysWhenShown = false, Scale = default };
    Tween? sizing, beckoning;
    bool isOut;

    public SeatDie()
    {
        Size = new(78);
        Add(die);
    }

    /// <summary>
    /// Read when Offer, Tumble or Show picks its pictures, so a new value leaves the picture on
    /// display as it is.
    /// </summary>
    public Ramp Pips { get; set; } = Ramp.Red;

    /// <summary>The number that it shows; 0 while it waits or tumbles.</summary>
    public int Face { get; private set; }

    public int Rolls { get; private set; }

    /// <summary>Breathes: this is the thing to touch.</summary>
    public bool Beckons
    {
        set
        {
            beckoning?.Kill();
            beckoning = value ? this.PunchScale(.09f, 1.2f).SetLoops(Tween.Forever) : null;
        }
    }

    /// <summary>With the flower that it shows until it is rolled.</summary>
    public void Offer()
    {
        Rest(0, Sprite.Drawn(Pips, new Vector2(120), PaintFlowerFace));
        Sprite.Warm([.. Pieces.DieRoll(Pips), .. Enumerable.Range(1, 6).Select(face => Pieces.Die(face, Pips))], die.Size);
        sizing = die.ScaleTo(1, PopSeconds).SetEase(Ease.OutBack);
    }

    public void Rattle(float reach, float seconds) => die.Shake(new(reach), seconds, shakesPerSecond: 20);

    public void Tumble(float seconds)
    {
        Rolls++;
        Rest(0, null);
        die.Scale = Vector2.One;
        die.Play(Pieces.DieRoll(Pips));
        die.PunchScale(ThrowGrowth, seconds);
    }

    public void Show(int face)
    {
        Rest(face, Pieces.Die(face, Pips));
        die.Scale = Vector2.One;
        die.Pop(.18f);
    }

    public void Hide(float seconds = .15f, float delay = 0)
    {
        // The hollow counts as empty at once, even while a delay holds back the shrinking. Face
        // keeps its last number.
        isOut = false;
        sizing?.Kill();
        sizing = die.ScaleTo(0, seconds).SetDelay(delay);
    }

    protected override void Draw(Painter painter) => painter.Kept(Area, isOut, bleed: 1, static (painter, box, isOut) =>
    {
        painter.Fill(box, 20, Palette.Shadow.WithAlpha(isOut ? .32f : .42f));
        if (isOut)
        {
            painter.Stroke(box.Grown(-1.5f), 18.5f, Colour.White.WithAlpha(.9f), 3);
            return;
        }

        var faint = Colour.Hex(0x4FA9BC, .35f);
        painter.Stroke(box.Grown(-16), 12, faint, 3);
        for (int pip = -1; pip <= 1; pip++)
            painter.Circle(box.Centre + new Vector2(11 * pip), 4.4f, faint);
    });

    static void PaintFlowerFace(Painter painter, Ramp ramp)
    {
        painter.Draw(Pieces.Die(1, ramp));
        painter.Fill(Shape.Flower(60, 55, 36, 8, .2f), Brush.Vertical(ramp.Light, ramp.Base));
        painter.Fill(Shape.Star(60, 56, 19, inner: .5f), Colour.White);
    }

    /// <summary>
    /// Ends a Hide still under way, which would otherwise go on shrinking the new picture. The
    /// scale stays where it was, so each caller brings it back to 1.
    /// </summary>
    void Rest(int face, Sprite? picture)
    {
        die.KillTweens();
        die.Stop();
        (Face, die.Sprite, isOut) = (face, picture, true);
    }
}
