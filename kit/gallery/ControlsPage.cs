/*
 * Shows the buttons and small controls side by side in five states. Build passes a method that
 * makes widgets to InEveryState, which calls it once for each entry of States, puts the result in
 * a captioned column and then forces that state on the widgets in it.
 */
namespace Tavo.Kit.Gallery;

static class ControlsPage
{
    /// <summary>
    /// Disabled has no pose of its own: it is the plain pose with Interactable off. A new entry
    /// adds a column to both panels.
    /// </summary>
    static readonly (string Name, WidgetPose Pose, bool Interactable)[] States =
    [
        ("Normal", WidgetPose.None, true),
        ("Hovered", WidgetPose.Hovered, true),
        ("Pressed", WidgetPose.Pressed, true),
        ("Focused", WidgetPose.Focused, true),
        ("Disabled", WidgetPose.None, false),
    ];

    static readonly string[] Levels = ["Beginner", "Casual", "Steady", "Sharp", "Expert", "Master", "Legend"];

    public static Node Build() => new("Controls")
    {
        FillsParent = true,
        Children =
        [
            new Section("Buttons")
            {
                Box = new(24, 108, 1552, 316),
                Children = [InEveryState(Buttons, TextStyle.Second(20), top: 68)],
            },
            new Paper
            {
                Box = new(28, 448, 1544, 424),
                Children = [InEveryState(SmallControls, TextStyle.Caption(20), top: 28)],
            },
        ],
    };

    /// <summary>
    /// Two lines of two, with the wide and the square button changing places, so that each column
    /// keeps an even width: 160 + 24 + 72 = 256.
    /// </summary>
    static Node[] Buttons() =>
    [
        Line(new Button("Play", Ramp.Green, Signs.Play) { Size = new(160, 72) }, new Button(Signs.Settings, Ramp.Blue, 72)),
        Line(new Button(Signs.Share, Ramp.Purple, 72), new Button("Leave", Ramp.Red) { Size = new(160, 72) }),
    ];

    static Node[] SmallControls() =>
    [
        Line(new Switch { IsOn = true }, new Switch()),
        new Slider { Size = new(248, 56), Max = 5, WholeSteps = true, Value = 3, ShowsTicks = true },
        new TextField { Size = new(248, 60), Text = "Mira", Placeholder = "Your name", Limit = 24 },
        new DropDown { Size = new(248, 60), Options = Levels, Value = 1 },
    ];

    static Row Line(params Node[] nodes) => new() { Gap = 24, Children = nodes };

    /// <summary>
    /// Takes a method and not finished nodes, because pose and interactability are set on the
    /// widgets themselves and each column therefore needs its own.
    /// </summary>
    static Row InEveryState(Func<Node[]> build, TextStyle caption, float top)
    {
        var row = new Row { Gap = 44, Pivot = new(.5f, 1), Place = Place.Top.Down(top) };
        foreach (var state in States)
        {
            var column = row.Add(new Column { Gap = 22, Children = [new Label(state.Name, caption), .. build()] });
            // The search runs once the column is filled, and it has to look below the direct
            // children, since buttons and switches sit inside a Line.
            foreach (var widget in column.FindAll<Widget>())
                (widget.Posed, widget.Interactable) = (state.Pose, state.Interactable);
        }
        return row;
    }
}
