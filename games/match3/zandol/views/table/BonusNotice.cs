/*
 * Builds a ribbon sized to its text and plays it once. ForLine and ForExtra choose wording, colour
 * and duration but add the notice to no parent, which is left to the caller. Float then fades it
 * in, lifts it, fades it out, destroys it and calls back, so each showing needs a new notice.
 */
using Tavo.Kit;

namespace ZandolMatch3;

public enum NotifyType { SIMPLE, SPECIAL }

/// <summary>The ribbon that names a scored line or an extra bonus, rises and fades.</summary>
public sealed class BonusNotice : Node
{
    /// <summary>One world unit.</summary>
    public const float Rise = 128;
    const float LetterSize = 68, FadeInSeconds = .2f, FadeOutSeconds = .4f;

    readonly float riseSeconds;

    BonusNotice(string text, Ramp ramp, float riseSeconds)
    {
        this.riseSeconds = riseSeconds;
        var style = TextStyle.Lettered(LetterSize, ramp);
        // The margin grows with the letters and the sum is rounded up: a text 300 wide gives 300 +
        // 88.4, so 389.
        Size = new(MathF.Ceiling(TextBlock.Measure(text, style) + LetterSize * 1.3f), LetterSize * 1.9f);

        // Not a label, whose pixels would go with the notice and be made again for the next of its kind.
        var words = new Drawing((painter, box) => painter.Text(text, box.Centre, style)) { Size = Size, Place = Place.Centre.Up(6) };
        Children = [new Ribbon("", ramp, Size.X, Size.Y), words];
    }

    public static BonusNotice ForLine(MatchBonus kind) => new(ZandolStrings.Notice(kind), RampOf(kind), riseSeconds: 1.4f);

    public static BonusNotice ForExtra(int bonus)
    {
        var notice = new BonusNotice($"BONUS +{bonus}", Ramp.Orange, riseSeconds: 1.9f);
        // Added after the ribbon, the rays would cover it, so they are sent to the back; the star
        // stays on top.
        notice.Add(new Rays(345) { Colour = Colour.Hex(0xFFE27A, .7f), Count = 14, DegreesPerSecond = 24 }).SendToBack();
        notice.Add(new Picture(Signs.GoldStar) { Size = new(96), Place = Place.Top.Up(22) });
        return notice;
    }

    public void Float(Vector2 from, Action? gone)
    {
        (Position, Opacity, Scale) = (from, 0, new(.7f));
        // Join runs the scaling along with the fade, and each Append waits for what came before: a
        // line takes .2 + 1.4 + .4 = 2 seconds, an extra bonus 2.5.
        this.Sequence()
            .Append(this.FadeTo(1, FadeInSeconds))
            .Join(this.ScaleTo(1, FadeInSeconds).SetEase(Ease.OutBack))
            .Append(this.MoveYTo(from.Y + Rise, riseSeconds))
            .Append(this.FadeTo(0, FadeOutSeconds))
            .OnComplete(() =>
            {
                Destroy();
                gone?.Invoke();
            });
    }

    /// <summary>
    /// A kind without a colour of its own falls back to slate; without that last arm the switch
    /// would throw.
    /// </summary>
    public static Ramp RampOf(MatchBonus kind) => kind switch
    {
        MatchBonus.PAIR => Ramp.Blue,
        MatchBonus.COLOR => Ramp.Teal,
        MatchBonus.RUN => Ramp.Purple,
        MatchBonus.PURE_RUN => Ramp.Pink,
        MatchBonus.TRIO => Ramp.Red,
        _ => Ramp.Slate,
    };
}
