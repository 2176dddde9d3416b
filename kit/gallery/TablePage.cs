/*
 * Shows the widgets that sit round a card or board table: plates, turn rings, bars, badges,
 * banners, speech and ornaments. Build joins four sections of fixed content in two columns. Seat
 * turns a bare plate into a filled one for the first section, and Trophy makes the one ornament
 * with a click handler.
 */
namespace Tavo.Kit.Gallery;

static class TablePage
{
    public static Node Build() => new("Table")
    {
        FillsParent = true,
        Children = [Plates(), Signals(), Announcements(), Ornaments()],
    };

    /// <summary>
    /// The upper sections end at 108 + 350 = 458 and the lower ones start at 482, a gutter of 24.
    /// The left column ends at 788 and the right one starts at 812, the same gap.
    /// </summary>
    static Section Plates() => new("Plates and turn rings")
    {
        Box = new(24, 108, 764, 350),
        Children =
        [
            new Button(Signs.Back, Ramp.Blue) { Place = Place.At(64, 128) },
            Seat(new Plate { Gold = true, Place = Place.At(248, 128) }, "Mira", Portraits.Women[0], timeLeft: .8f),
            Seat(new Plate { Place = Place.At(516, 128) }, "Dev", Portraits.Men[0], timeLeft: null),
            new Button(Signs.Settings, Ramp.Blue) { Place = Place.At(700, 128) },
            Seat(new Plate { Bright = true, Place = Place.At(154, 264) }, "Anu", Portraits.Women[1], timeLeft: .4f),
            Seat(new Plate { Bright = true, Place = Place.At(422, 264) }, "Leo", Portraits.Men[1], timeLeft: .15f),
            new Button("40", Ramp.Green) { Caption = "Call", Box = new(574, 220, 160, 88) },
        ],
    };

    /// <summary>
    /// Fills the plate it is given and returns that same plate, so it can stand directly in a list
    /// of children. It reads plate.Gold to choose the text styles, so the caller must set Gold
    /// beforehand, as the initializers above do. Calling it twice on one plate would add the
    /// contents twice.
    /// </summary>
    static Plate Seat(Plate plate, string name, Sprite face, float? timeLeft)
    {
        var nameStyle = plate.Gold ? TextStyle.Outlined(24, Ramp.Gold) : TextStyle.Plain(24, FontWeight.ExtraBold);
        var scoreStyle = plate.Gold ? TextStyle.Outlined(30, Ramp.Gold) : TextStyle.Number(30);
        plate.Add(new Portrait(face, 70) { Place = Place.At(52, 48) });
        // Null means that it is not this seat's turn: the ring is inactive and its value 0. A
        // number, even 0, makes it active, so .15 shows a turn that is nearly over. The ring
        // shares its centre with the portrait, and the two places must change together.
        plate.Add(new TurnRing { Place = Place.At(52, 48), Value = timeLeft ?? 0, Active = timeLeft != null });
        // The pivot at the left edge makes name and score start at the same x of 108, whatever
        // their length.
        plate.Add(new Label(name, nameStyle) { Pivot = new(0, .5f), Place = Place.At(108, 31) });
        plate.Add(new Label("3", scoreStyle) { Pivot = new(0, .5f), Place = Place.At(108, 66) });
        return plate;
    }

    /// <summary>
    /// A bar's text is not derived from its value: "3 / 10" is written beside .3, and a change to
    /// one needs the other. The gold and dark pills are given sizes so that their row keeps its
    /// widths when the words change.
    /// </summary>
    static Section Signals() => new("Bars, badges and pills")
    {
        Box = new(812, 108, 764, 350),
        Children =
        [
            new Bar { Box = new(34, 84, 332, 30), Value = .64f },
            new Bar(Ramp.Gold) { Box = new(398, 84, 332, 30), Value = .3f, Text = "3 / 10" },
            new Bar(Ramp.Gold) { Box = new(34, 150, 696, 30), Value = .62f, HasMarigold = true },
            new Row
            {
                Gap = 22,
                Place = Place.Top.Down(234),
                Children =
                [
                    new Badge("3", radius: 19),
                    new Badge("12", Ramp.Blue, radius: 19),
                    new Medal("1"),
                    new Medal("2", Ramp.Slate),
                    new Medal("3", Ramp.Wood),
                    new Pill("NEW", Ramp.Red),
                    new Pill("2 / 4"),
                ],
            },
            new Row
            {
                Gap = 22,
                Place = Place.Top.Down(302),
                Children =
                [
                    new Pill("Your turn", Ramp.Gold) { Size = new(170, 42) },
                    new Pill(Numbers.Grouped(24350), Ramp.Peacock) { Size = new(170, 42), Icon = Signs.Coin },
                    new Pill("Packed", Ramp.Slate) { Size = new(140, 42) },
                ],
            },
        ],
    };

    /// <summary>
    /// The tails have opposite signs in x, so the left speech points outwards to the left and the
    /// right one to the right, as if two players faced each other.
    /// </summary>
    static Section Announcements() => new("Banner, hint and speech")
    {
        Box = new(24, 482, 764, 394),
        Children =
        [
            new Banner("Spades are trump", Ramp.Purple, "Follow the suit and win if you can")
            {
                Box = new(72, 78, 620, 108),
                Emblem = CardArt.Glyph(Suit.Spade),
            },
            new Bubble("Your move", "Drop a piece into a column") { Place = Place.Top.Down(262) },
            new Speech("I pass") { Place = Place.At(230, 350), Tail = new(-96, -8) },
            new Speech("I bid 18") { Place = Place.At(530, 350), Tail = new(108, -8), Gold = true },
        ],
    };

    /// <summary>
    /// Built in steps because the click handler needs the finished node: the petals burst from the
    /// trophy itself. The picture fills its parent, so the pressable's size of 112 sets both the
    /// drawn size and the area to press.
    /// </summary>
    static Pressable Trophy()
    {
        var trophy = new Pressable("Trophy") { Size = new(112), Place = Place.At(150, 256), PressScale = .9f };
        trophy.Add(new Picture(Pieces.Trophy) { FillsParent = true });
        trophy.Clicked += () => Petals.Burst(trophy, Vector2.Zero, count: 12, scale: 2);
        return trophy;
    }

    /// <summary>
    /// Rays, flower stand and trophy are centred on the same point, 150 by 256; the trophy's half
    /// is set in its own method, so move all three together. Rich makes the label read its colour
    /// and size tags as markup, and the last label is given a width of 240 to wrap within.
    /// </summary>
    static Section Ornaments() => new("Ornaments and type")
    {
        Box = new(812, 482, 764, 394),
        Children =
        [
            new Garland(700) { Place = Place.Top.Down(82) },
            new Rays(130) { Place = Place.At(150, 256) },
            new FlowerStand(Ramp.Purple, 100) { Place = Place.At(150, 256) },
            Trophy(),
            new Column
            {
                Gap = 4,
                Place = Place.At(510, 254),
                Children =
                [
                    new Lettering("Lettered", Ramp.Blue, 56),
                    new Label("Outlined", TextStyle.Outlined(34, Ramp.Green)),
                    new Label("Plain, <color=#FFD84A>coloured</color> and <size=34>large</size>") { Rich = true },
                    new Label("A line wraps when it runs out of room.", TextStyle.Second(20)) { Size = new(240, 0), Wrap = true },
                ],
            },
        ],
    };
}
