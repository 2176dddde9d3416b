/*
 * Lays out a level field, a frame rate label and a row of buttons that the owner adds one by one.
 */
namespace ParkMaster;

/// <summary>The frame rate and the jump to any level, in development builds only.</summary>
sealed class LevelJump : Node
{
    /// <summary>
    /// Starts 10 past the 140-wide field and grows by 82 per button: 72 of width and 10 of gap.
    /// </summary>
    float nextLeft = 150;

    public LevelJump()
    {
        Box = new(24, 1150, 560, 100);
        Active = Device.IsDevelopmentBuild;
        Children = [Field, FrameRate];
    }

    public TextField Field { get; } = new("Level number") { Box = new(0, 0, 140, 60), Placeholder = "Level", Limit = 6 };

    public Label FrameRate { get; } = new("", TextStyle.Plain(20)) { Box = new(0, 66, 140, 30) };

    public void AddButton(string text, Action choose, Action load)
    {
        var button = Add(new Button(text, Ramp.Purple) { Box = new(nextLeft, 0, 72, 60) });
        // Subscribed first so that the level is chosen before it is loaded.
        button.Clicked += choose;
        button.Clicked += load;
        nextLeft += 82;
    }
}
