using Tavo.Kit;

namespace DropBalls;

/// <summary>What is flat round the vessel: the table, and the light on the full pot.</summary>
static class Room
{
    /// <summary>It reaches past the screen's edges, which a blast would shake into sight.</summary>
    public static Node Table() => new Drawing((painter, box) =>
    {
        var wood = Ramp.Wood;
        painter.Fill(box, wood.Deep);
        painter.Fill(new Rect(0, 4, box.Width, box.Height), wood.Shade);
        painter.Fill(new Rect(0, 4, box.Width, 72), Brush.Vertical(wood.Shade, wood.Base, wood.Light));
        painter.Ellipse(box.Width / 2 + 8, 46, 104, 22, wood.Deep.WithAlpha(.3f));
    }, "Table") { Box = new(-24, 1184, 768, 120), Cached = true, Bleed = 0 };

    /// <summary>On a win the veil thins out towards the pot, and a light comes up behind it.</summary>
    /// <returns>That light, to be hung behind the pot.</returns>
    public static Node LightThePot(LevelEndPanel end)
    {
        var halo = new Glow(270, Ramp.Gold.Light.WithAlpha(.55f)) { Core = .35f, Place = Place.At(360, 1080), Active = false, Opacity = 0 };
        end.Shown += result =>
        {
            halo.Active = result == GameResult.Win;
            halo.FadeTo(1, .4f);
        };

        var night = Palette.Shadow.WithAlpha(end.WonVeil.Darkness);
        var fading = Brush.Vertical((0, night), (.68f, night), (.77f, night.WithAlpha(0)), (1, night.WithAlpha(0)));
        end.WonVeil.Darkness = 0;
        end.WonVeil.Add(new Drawing((painter, box) => painter.Fill(box, fading)) { FillsParent = true });
        end.Spotlight.Add(new Twinkle(40) { Place = Place.At(200, 1000) });
        end.Spotlight.Add(new Twinkle(30) { Place = Place.At(514, 984) });
        return halo;
    }
}
