using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>What every table has along its top: the way back, the game's name with one line below it, and the settings.</summary>
public sealed class TableCorners : Node
{
    const float ButtonSide = 72;

    public readonly Button BackButton = Corner("Back", Signs.Back, x: 28);
    public readonly Button SettingsButton = Corner("Settings", Signs.Settings, x: 1500);

    /// <summary>Hidden until a table with a score board activates it.</summary>
    public readonly Button ScoreButton = BesideSettings("Scores", Signs.Chart);

    readonly Label line = new("", TextStyle.Second(20)) { Align = TextAlign.Left, Box = new(18, 36, 176, 28) };

    public TableCorners(string title, Sprite emblem, float plateWidth = 252)
    {
        FillsParent = true;
        ScoreButton.Active = false;
        Add(BackButton);
        Add(new Plate
        {
            Bright = true,
            Radius = 20,
            Box = new(116, 26, plateWidth, 70),
            Children =
            [
                new Label(title, TextStyle.Plain(24, FontWeight.ExtraBold))
                {
                    Align = TextAlign.Left,
                    Box = new(18, 7, plateWidth - 76, 30),
                },
                line,
                new Pill { Box = new(plateWidth - 54, 14, 42, 42), Children = [new Picture(emblem) { Size = new(26) }] },
            ],
        });
        Add(ScoreButton);
        Add(SettingsButton);
    }

    /// <summary>Where the match stands: "Game 2 of 5".</summary>
    public string Line
    {
        get => line.Text;
        set => line.Text = value;
    }

    /// <summary>The one more button for which a table has room.</summary>
    public static Button BesideSettings(string name, Sprite sign) => Corner(name, sign, x: 1412);

    static Button Corner(string name, Sprite sign, float x) =>
        new(sign, Ramp.Blue, ButtonSide) { Name = name, Box = new(x, 26, ButtonSide, ButtonSide) };
}
