/*
 * Puts the person's buttons in one row, with the tally and the call as siblings, and leaves it to
 * the holder of its public fields to enable buttons and fill in texts.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Rummy;

/// <summary>The person's buttons, the unmatched points beside them, and the call over the rack.</summary>
public sealed class RummyControls : Node
{
    const float ButtonWidth = 162;

    public readonly Button passButton = ButtonRow.Plain("Pass", Ramp.Red, ButtonWidth);
    public readonly Button sortButton = ButtonRow.Plain("Sort", Ramp.Blue, ButtonWidth, Signs.Sort);
    public readonly Button DisCardButtonObj = ButtonRow.Plain("Discard", Ramp.Green, ButtonWidth);
    public readonly Button knockButton = ButtonRow.Plain("Knock", Ramp.Gold, ButtonWidth);
    public readonly Button ginButton = ButtonRow.Plain("Gin", Ramp.Gold, ButtonWidth);
    public readonly TallyPlate unmatchingScoreText = new("Loose");
    public readonly TableCall Call = new();

    public RummyControls()
    {
        Button[] buttons = [passButton, sortButton, DisCardButtonObj, knockButton, ginButton];
        // No button answers until the holder enables it, so a new button in this array also needs
        // code that switches it on.
        Array.ForEach(buttons, button => button.Interactable = false);

        // The game sounds these itself.
        passButton.Silent = knockButton.Silent = ginButton.Silent = true;
        FillsParent = true;
        Children = [Call, new ButtonRow { Children = buttons }, unmatchingScoreText];
    }
}
