/*
 * Asks whether to leave and hands the answer to the caller's two callbacks, stay for "No" and
 * leave for "Yes".
 */
namespace Huntsman2D;

/// <summary>An exit question of the game's own, which slides in from above.</summary>
sealed class ExitPanel : Panel
{
    public ExitPanel(Action leave, Action stay) : base(PanelClip.SlideFromTop)
    {
        (SlideDistance, Arrival, OpenSeconds, CloseSeconds, Silent) = (800, Ease.OutBack, .4f, .2f, true);
        HoldsGameTime = true;
        // The two buttons fill the width of 600 evenly: 40 margin, 250, 20 gap, 250, 40 margin.
        Body.Add(new Stall("Exit", Ramp.Red)
        {
            Size = new(600, 290),
            Children =
            [
                new Button("No", Ramp.Blue) { Box = new(40, 152, 250, 84), OnClick = stay },
                new Button("Yes", Ramp.Red) { Box = new(310, 152, 250, 84), OnClick = leave, LeavesGame = true },
            ],
        });
    }
}
