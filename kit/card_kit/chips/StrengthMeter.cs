/*
 * Builds a row of bars once, each a coloured drawing over a track that stays in sight, so unlit
 * places still show. Lighting only switches the coloured bars on or off, and their active state is
 * the sole record of the level.
 */
namespace VELTO_KIT;

/// <summary>How strong the person's hand is: rising bars from red to green on a night plate.</summary>
public sealed class StrengthMeter : Plate
{
    const float Height = 104, BarWidth = 15, BarStep = 22, LowestBar = 16, HighestBar = 55, Foot = 68;

    static readonly Ramp[] ramps = [Ramp.Red, Ramp.Orange, Ramp.Orange, Ramp.Gold, Ramp.Gold, Ramp.Green, Ramp.Green, Ramp.Green];

    public readonly Label Caption = new("Your hand", TextStyle.Second(20, FontWeight.Bold)) { Place = Place.Bottom.Up(19) };

    readonly Node[] bars;

    public StrengthMeter(int barCount)
    {
        (Bright, Radius) = (true, 22);
        Size = new(MathF.Max(176, barCount * BarStep + 37), Height);
        Add(Caption).Size = new(Size.X - 24, 28);
        bars = [.. Enumerable.Range(0, barCount).Select(bar => AddBar(bar, barCount))];
    }

    /// <summary>
    /// Bars still waiting for their turn to pop in are not counted.
    /// </summary>
    public int Lit => bars.Count(bar => bar.Active);

    /// <summary>Lights the lowest bars one after the other, and darkens the rest.</summary>
    public void Light(int count, float secondsApart = .1f)
    {
        // Drops bars still due from an earlier call, which could otherwise light up above the new
        // count.
        CancelCalls();
        // Taken before the loop changes any bar, so the first new one starts at once: from 2 lit
        // to 5, the delays are 0, .1 and .2 seconds.
        var dark = Lit;
        foreach (var (index, bar) in bars.Index())
        {
            if (index >= count)
                bar.Active = false;
            else if (!bar.Active)
                After((index - dark) * secondsApart, () => bar.PopIn(.18f));
        }
    }

    static void PaintBar(Painter painter, Rect box, Ramp ramp)
    {
        painter.Fill(box, 5, Brush.Vertical(ramp.Light, ramp.Base));
        painter.Stroke(box, 5, ramp.Deep, 2.4f);
        painter.Fill(new Rect(3.5f, 4, 3.4f, MathF.Max(5, box.Height * .3f)), 1.7f, Colour.White.WithAlpha(.75f));
    }

    Node AddBar(int index, int count)
    {
        var height = float.Lerp(LowestBar, HighestBar, index / (count - 1f));
        var box = new Rect((Size.X - BarWidth) / 2 + BarStep * (index - (count - 1) / 2f), Foot - height, BarWidth, height);
        // Spreads fewer bars over the whole range, the added 1 letting the last reach green: five
        // bars take ramps 0, 2, 4, 5 and 7.
        var ramp = ramps[index * ramps.Length / count + (index > 0 && count < ramps.Length ? 1 : 0)];
        Add(new Drawing((painter, area) => painter.Fill(area, 5, Palette.Track)) { Box = box });
        return Add(new Drawing((painter, area) => PaintBar(painter, area, ramp))
        {
            Cached = true,
            Pivot = new(.5f, 0),
            Box = box,
            Active = false,
        });
    }
}
