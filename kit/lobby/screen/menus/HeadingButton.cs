/*
 * Draws a small capsule with a word and a sign, both set by its owner through Show. It starts
 * blank, so Show has to be called before it says anything. Text, sign and lit state together
 * identify the kept picture, so a change of any of them leads to a new one.
 */
namespace TavoLobbyV2;

/// <summary>The small capsule at the right end of a section's heading.</summary>
sealed class HeadingButton : Pressable, IWorded
{
    string text = "";
    Sprite? sign;
    bool isLit;

    public HeadingButton()
    {
        (Size, TouchMargin, PressScale) = (new(126, 38), 13, .94f);
        // Half the width, 63, is added to the margin because the place is that of the capsule's
        // middle.
        Place = Place.TopRight.Left(TileGrid.Margin + Size.X / 2).Down(SectionHeading.Middle);
    }

    protected override float FocusRadius => Size.Y / 2;

    /// <summary>A lit one is green: it stands for something that is open.</summary>
    public void Show(string words, Sprite beside, bool lit) => (Name, text, sign, isLit) = (words, words, beside, lit);

    bool IWorded.Reads(string words) => text == words;

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, (Text: text, Sign: sign, IsLit: isLit), bleed: 6, static (painter, box, look) =>
        {
            var (ramp, ink) = look.IsLit ? (Ramp.Green, Colour.White) : (Ramp.Cream, Palette.TextOnCream);
            float radius = box.Height / 2;
            painter.Fill(box.Moved(0, 4), radius, Palette.Shadow.WithAlpha(.34f));
            painter.Fill(box, radius, look.IsLit ? ramp.Shade : ramp.Light);
            painter.Stroke(box, radius, ramp.Deep, 2.5f);
            // Set 9 left of the middle, to leave the right end to the sign.
            painter.Text(look.Text, box.Centre.X - 9, radius, new TextStyle(18, ink));
            painter.Tint(ink);
            if (look.Sign != null)
                painter.Draw(look.Sign, new Vector2(box.Right - 20, radius), 17);
        });
        if (HoverShare > 0)
            painter.Fill(Area, Size.Y / 2, Colour.White.WithAlpha(.14f * HoverShare));
    }
}
