/*
 * Shows what a level asks for in a start panel. Open fills the heading, the goal row and the score
 * row before it opens the panel; the panel's callbacks and the back key only raise PlayChosen or
 * Declined, and the subscribers decide what follows.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>What a level asks for, before it is played.</summary>
sealed class SelectionPopUp : Node
{
    public readonly LevelStartPanel Panel;

    readonly GoalUI SelectionGoalUI = new(step: 124) { Scale = new(1.32f) };
    readonly Label heading = new("", TextStyle.Caption(28) with { Weight = FontWeight.ExtraBold }) { Place = Place.Top.Down(160) };
    ScoreRow? lastRow;

    public SelectionPopUp()
    {
        FillsParent = true;
        var toys = new Picture(CandyArt.Symbol("heap"));
        // The lambda reads PlayChosen at the press, so handlers added after construction are
        // called too.
        Panel = Add(new LevelStartPanel(toys, () => PlayChosen?.Invoke(), Decline) { Silent = true });
        (Panel.OpenSeconds, Panel.CloseSeconds, Panel.Veil.Darkness) = (.3f, .15f, .85f);
        Panel.Stall.Add(heading);
        Panel.Stall.Add(new PaperRow { Box = new(40, 192, 520, 150), Children = [SelectionGoalUI] });
    }

    public event Action? PlayChosen, Declined;

    /// <summary>The lower row has the score target; where that stands above, or there is none, it has the moves or the time.</summary>
    public void Open(int level, TargetData targetData, LevelTally budget)
    {
        // With two goals, a target of 5000 and 20 moves, the heading is "Goals in 20 moves" and
        // the lower row "Target" 5000. With the target alone, it moves up into the goal row and
        // the lower row reads "Moves" 20.
        bool hasBoth = targetData is { Score: > 0, Goals.Count: > 0 };
        var (caption, figure) = hasBoth ? ("Target", targetData.Score) : (budget.IsTimed ? "Seconds" : "Moves", budget.Remaining);
        Panel.Stall.Title = $"Level {level}";
        heading.Text = hasBoth ? $"Goals in {budget.Remaining} {(budget.IsTimed ? "seconds" : "moves")}" : "Goals";
        SelectionGoalUI.ShowLevelGoal(targetData.Goals, hasBoth ? 0 : targetData.Score);
        // Each opening makes a new score row, so the last one has to go or they would pile up.
        lastRow?.Destroy();
        lastRow = Panel.Stall.Add(new ScoreRow(caption, 76) { Place = Place.Top.Down(392), Score = figure });
        Panel.Open();
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, Decline, when: () => Panel.IsOpen);

    void Decline() => Declined?.Invoke();
}
