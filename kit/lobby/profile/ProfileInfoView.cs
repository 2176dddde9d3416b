/*
 * Shows either a signed-in player, through the three setters, or a guest, through ShowGuest. Both
 * ways write to the same labels and pictures, so each has to undo what the other left. The country
 * label moves as well, since only a player has a flag beside it.
 */
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>The head of the profile page: the player's picture, name and country.</summary>
public sealed class ProfileInfoView : Node
{
    const float TextLeft = 232, TextWidth = 298;

    readonly Portrait portrait = new(diameter: 174) { Place = Place.At(122, 252) };
    readonly Picture flag = new() { Box = new(TextLeft - 2, 259, 60, 42) };
    readonly Label nameLabel = new("", TextStyle.Plain(48, FontWeight.ExtraBold) with { Puff = .02f, LineHeight = 1.2f })
    {
        // Bottom alignment keeps a short name close above the country line, which starts at 259,
        // just below this box's end at 254.
        Box = new(TextLeft, 176, TextWidth, 78),
        VerticalAlign = VerticalAlign.Bottom,
        Wrap = true,
        Align = TextAlign.Left,
        SmallestShare = .5f,
    };
    readonly Label countryLabel = new("", TextStyle.Second(25)) { Align = TextAlign.Left };

    public ProfileInfoView()
    {
        FillsParent = true;
        Add(new Glow(360) { Place = Place.At(150, 250) });
        Add(new Glow(124, Colour.Hex(0x8DEBE6, .55f)) { Place = portrait.Place });
        Add(portrait);
        Add(nameLabel);
        Add(flag);
        Add(countryLabel);
    }

    public Sprite? profilePic { set => portrait.Sprite = value; }

    public string playerName { set => nameLabel.Text = value; }

    public string countryCode
    {
        // Case doesn't matter: "IN" and "in" both give India. A code not listed gives the
        // international flag, and null is not accepted.
        set
        {
            (countryLabel.Text, flag.Sprite) = value.ToLowerInvariant() switch
            {
                "in" => ("India", Flags.India),
                "bd" => ("Bangladesh", Flags.Bangladesh),
                "np" => ("Nepal", Flags.Nepal),
                "id" => ("Indonesia", Flags.Indonesia),
                "kw" => ("Kuwait", Flags.Kuwait),
                _ => ("Global", Flags.International),
            };
            // The flag covers 230 to 290, so the text starts at 300. It ends at 530, as the
            // guest's line does.
            countryLabel.Box = new(300, 260, 230, 40);
        }
    }

    public void ShowGuest()
    {
        (profilePic, playerName) = (null, "Guest");
        flag.Sprite = null;
        countryLabel.Text = "Log in to get ranked";
        countryLabel.Box = new(TextLeft, 260, TextWidth, 40);
    }
}
