/*
 * Holds the buttons of the arranging screen and slides their two rows in and out, while
 * ArrangingUI subscribes to the presses and decides what they do. Both rows start hidden.
 * ShowAllButton brings in the arranging row and its lesson line, and HideAllButton takes them
 * away; ShowDealRow and HideDealRow do the same for the row that releases the sets.
 */
using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The two rows of buttons that take turns below the rack: one for arranging, one for releasing the sets.</summary>
public sealed class ArrangingControls : Node
{
    /// <summary>
    /// SinkSeconds is used twice: the arranging row slides out in that time, and ShowDealRow waits
    /// as long before its own row comes in. Separate values could make the rows overlap.
    /// </summary>
    const float RiseSeconds = .5f, SinkSeconds = .35f, FadeSeconds = .2f;

    public readonly Button UndoBtn = ButtonRow.Plain("Undo", Ramp.Blue, 176, Signs.Undo);
    public readonly Button SortBtn = ButtonRow.Plain("Sort", Ramp.Blue, 176, Signs.Sort);
    public readonly Button BestSortBtn = ButtonRow.Plain("Best sort", Ramp.Purple, 230, Signs.Hint);
    public readonly Button PlayBtn = ButtonRow.Plain("Play", Ramp.Green, 230, Signs.Play);
    public readonly Button DealBtn = ButtonRow.Plain("Deal", Ramp.Green, 204, Signs.Cards);
    public readonly Switch autoDealToggle = new("Auto deal") { IsOn = true, Size = new(92, 46), Place = Place.At(148, 39) };

    readonly LessonPill lesson = new("Drag a card past its neighbour") { Place = Place.At(800, 396), Opacity = 0 };
    readonly ButtonRow playerMoveAblePanel, dealRow;

    public ArrangingControls()
    {
        var auto = new Label("Auto", TextStyle.Plain(24)) { Place = Place.At(54, 39) };
        // The switch was turned on in its initialiser, before this handler is attached, so the
        // label's opacity is set only by later changes.
        autoDealToggle.Changed += on => auto.Opacity = on ? 1 : .4f;
        // ArrangingUI enables Undo when the hand has something to undo, and Deal when a set is
        // waiting. No method here activates Best sort, so a game that offers it has to set Active
        // itself.
        BestSortBtn.Active = UndoBtn.Interactable = DealBtn.Interactable = false;

        FillsParent = true;
        Children =
        [
            lesson,
            playerMoveAblePanel = new ButtonRow { Children = [UndoBtn, SortBtn, BestSortBtn, PlayBtn] },
            dealRow = new ButtonRow
            {
                Children = [DealBtn, new Plate { Bright = true, Size = new(212, 78), Children = [auto, autoDealToggle] }],
            },
        ];
    }

    public void PlayButtonActive() => PlayBtn.Interactable = true;

    public void SortBtnActive() => SortBtn.Interactable = true;

    public void ShowUndoButton(bool canUndo) => UndoBtn.Interactable = canUndo;

    /// <summary>Draws the eye to the line that names the gesture.</summary>
    public void PointAtLesson() => lesson.Pop(.12f);

    public void ShowAllButton()
    {
        // A fresh deal has nothing to undo, whatever state the last one left the button in.
        ShowUndoButton(false);
        PlayButtonActive();
        SortBtnActive();
        playerMoveAblePanel.SlideIn(RiseSeconds);
        lesson.FadeTo(1, FadeSeconds);
    }

    public void HideAllButton()
    {
        playerMoveAblePanel.SlideOut(SinkSeconds);
        lesson.FadeTo(0, FadeSeconds);
    }

    /// <summary>It waits for the other row to go.</summary>
    public void ShowDealRow() => After(SinkSeconds, () => dealRow.SlideIn());

    public void HideDealRow() => dealRow.SlideOut();

    protected override void OnCreated()
    {
        playerMoveAblePanel.Hide();
        dealRow.Hide();
    }
}
