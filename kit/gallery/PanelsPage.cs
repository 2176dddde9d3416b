/*
 * Lays out sample panels side by side and one real dialog above them. Build makes the question
 * once and uses it twice: Settings captures it to open it, and the dialog canvas holds it as a
 * child. In the bid panel the slider holds the value, and the medal and the two round buttons work
 * through it. Loss and Win show fixed results, the rows of Win coming from Standing.
 */
namespace Tavo.Kit.Gallery;

static class PanelsPage
{
    public static Node Build()
    {
        // Made before the tree because Settings and the canvas must get the same panel; a second
        // call to Question would make Settings open one that is not on the page.
        var question = Question();
        return new Node("Panels")
        {
            FillsParent = true,
            Children = [Settings(question), Bid(), Loss(), Win(), new Canvas(Layer.Dialog) { Children = [question] }],
        };
    }

    /// <summary>
    /// Its close button does not close this stall: it opens the question, just as Main menu does.
    /// </summary>
    static Stall Settings(Panel question) => new("Settings", Ramp.Blue)
    {
        Box = new(44, 136, 460, 720),
        OnClose = () => question.Open(),
        Children =
        [
            new Column
            {
                Gap = 20,
                Place = Place.Centre.Down(42),
                Children =
                [
                    Setting("Sound", Signs.Sound, isOn: true),
                    Setting("Vibration", Signs.Vibration, isOn: false),
                    new Button("Restart", Ramp.Green, Signs.Restart) { Size = new(388, 80) },
                    new Button("Main menu", Ramp.Purple, Signs.Home) { Size = new(388, 80), OnClick = () => question.Open() },
                    new Button("Rules", Ramp.Blue, Signs.Rules) { Size = new(388, 80) },
                    new Label("Main menu opens a question", TextStyle.Caption(20)),
                ],
            },
        ],
    };

    /// <summary>
    /// The label's pivot is at its left edge, so names of different lengths all begin 78 from the
    /// row's left side. The isOn argument gives the switch its first state.
    /// </summary>
    static PaperRow Setting(string name, Sprite sign, bool isOn) => new()
    {
        Size = new(388, 82),
        Children =
        [
            new Picture(sign) { Size = new(38), Place = Place.LeftEdge.Right(42), Tint = Ramp.Blue.Shade },
            new Label(name, TextStyle.OnCream(26)) { Pivot = new(0, .5f), Place = Place.LeftEdge.Right(78) },
            new Switch(name) { Place = Place.RightEdge.Left(70), IsOn = isOn },
        ],
    };

    /// <summary>
    /// Builds the dialog without opening it. No and Yes both just close it, so the answer has no
    /// further effect here. The buttons fill the stall's width of 600 evenly: 40 to 290, a gap of
    /// 20, then 310 to 560, which leaves 40 again.
    /// </summary>
    static Panel Question()
    {
        var panel = new Panel();
        panel.Body.Add(new Stall("Confirm", Ramp.Red)
        {
            Size = new(600, 350),
            Children =
            [
                new Label("Are you sure you want to exit?", TextStyle.OnCream(26)) { Place = Place.Top.Down(162) },
                new Button("No", Ramp.Blue) { Box = new(40, 208, 250, 88), OnClick = () => panel.Close() },
                new Button("Yes", Ramp.Red) { Box = new(310, 208, 250, 88), OnClick = () => panel.Close() },
            ],
        });
        // Gives the back key the same result as pressing No.
        BackKey.Register(panel, BackRank.Dialog, () => panel.Close());
        return panel;
    }

    static Stall Bid()
    {
        // Comes before the slider because OnChange captures it. The text is written by hand to
        // match the slider's first value of 3: OnChange is assigned after Value in the
        // initializer, so it is not yet attached when that value is set.
        var medal = new Medal("3", radius: 58) { Place = Place.Top.Down(186) };
        var slider = new Slider
        {
            Box = new(42, 250, 376, 64),
            Min = 1,
            Max = 8,
            WholeSteps = true,
            Value = 3,
            ShowsTicks = true,
            ShowsNumbers = true,
            OnChange = bid => medal.Text = $"{bid}",
        };
        // Minus and Plus step slider.Value and leave the medal alone; its text is written by
        // OnChange, so there is one place that turns a bid into text. The limits 1 and 8 are
        // likewise given to the slider and not repeated in the buttons.
        return new Stall("Your bid", Ramp.Green)
        {
            Box = new(570, 136, 460, 384),
            Children =
            [
                new Button(Signs.Minus, Ramp.Blue, 76) { Place = Place.At(96, 186), OnClick = () => slider.Value-- },
                medal,
                new Button(Signs.Plus, Ramp.Blue, 76) { Place = Place.At(364, 186), OnClick = () => slider.Value++ },
                slider,
            ],
        };
    }

    static Stall Loss() => new("So close!", Ramp.Purple)
    {
        Box = new(570, 556, 460, 300),
        Children =
        [
            new Picture(Emotions.Sad) { Size = new(112), Place = Place.At(96, 196) },
            new Label("Dev wins this game", TextStyle.OnCream(25, FontWeight.ExtraBold)) { Place = Place.At(294, 180) },
            new Label("You needed 3 points more", TextStyle.SecondOnCream(20)) { Place = Place.At(294, 216) },
        ],
    };

    /// <summary>
    /// Light, wreath and portrait share the centre line at 256 and have to be moved together, with
    /// the crown 90 above them.
    /// </summary>
    static Node Win() => new("Win")
    {
        Box = new(1090, 108, 476, 748),
        Children =
        [
            new WinnerLight(270) { Place = Place.Top.Down(256) },
            new Paper
            {
                Box = new(0, 310, 476, 438),
                Children =
                [
                    new Garland(476, swags: 4) { Place = Place.Top.Down(8) },
                    Standing(0, "Mira", "18.2", Ramp.Gold),
                    Standing(1, "Dev", "14.6", Ramp.Slate),
                    Standing(2, "Anu", "9.1", Ramp.Wood),
                    new Button("Play again", Ramp.Green, Signs.Restart) { Box = new(36, 322, 254, 76) },
                    new Button("Menu", Ramp.Blue) { Box = new(304, 322, 136, 76) },
                ],
            },
            new Wreath(98) { Place = Place.Top.Down(256) },
            new Portrait(Portraits.Women[0], 156) { Place = Place.Top.Down(256) },
            new Picture(Signs.Crown) { Size = new(104), Place = Place.Top.Down(166) },
            new Lettering("You win!", Ramp.Red) { Place = Place.Top.Down(62), DropsIn = true },
            new Confetti(),
        ],
    };

    /// <summary>
    /// Builds one row of the result from a zero-based index, which sets the place number, the gold
    /// look of the first row and the height. Tops are 74, 154 and 234, and rows of 72 leave gaps of
    /// 8. The third row ends at 306, just above the buttons at 322, so a fourth would run into
    /// them. The points have their pivot at the right edge, which keeps their ends in line.
    /// </summary>
    static PaperRow Standing(int index, string name, string points, Ramp medal)
    {
        var style = index == 0 ? TextStyle.OnGold(26) : TextStyle.OnCream(26);
        return new PaperRow
        {
            Box = new(36, 74 + 80 * index, 404, 72),
            Gold = index == 0,
            Children =
            [
                new Medal($"{index + 1}", medal) { Place = Place.LeftEdge.Right(40) },
                new Label(name, style) { Pivot = new(0, .5f), Place = Place.LeftEdge.Right(82) },
                new Label(points, style) { Pivot = new(1, .5f), Place = Place.RightEdge.Left(26) },
            ],
        };
    }
}
