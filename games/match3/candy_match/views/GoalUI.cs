/*
 * Lays out a level's goals as a row centred on the node, with the score target as its last item
 * when there is one. ShowLevelGoal rebuilds the row and has to come before UpdateGoal, which pairs
 * elements with goals by position. The field isScoreDone has three states: null draws no mark
 * beside the target, true and false draw a verdict.
 */
namespace CandyMatch;

/// <summary>A level's goals side by side, and after them its score target.</summary>
sealed class GoalUI(float step = 138) : Node
{
    const float ScoreWidth = 190;

    readonly List<GoalElement> goalElements = [];
    string scoreGoalText = "";
    bool? isScoreDone;

    public void ShowLevelGoal(IReadOnlyList<LevelGoal> levelGoals, int score)
    {
        DestroyChildren();
        goalElements.Clear();
        (scoreGoalText, isScoreDone) = (Numbers.Grouped(score), null);

        // Half the row's width, to the left. Two goals at step 138 with a score make 276 + 190 =
        // 466, so left is -233, the goals stand at -170 and -32, and the score at 138.
        float left = -(levelGoals.Count * step + (score > 0 ? ScoreWidth : 0)) / 2;
        foreach (var (index, goal) in levelGoals.Index())
            goalElements.Add(Add(new GoalElement(goal) { Position = new(left + (index + .5f) * step - 6, 2) }));
        if (score > 0)
            Add(new Drawing(DrawScoreGoal, "Score goal") { Size = new(ScoreWidth, 60), Position = new(-left - ScoreWidth / 2, 0) });
    }

    public void UpdateGoal(TargetData targetData)
    {
        foreach (var (element, goal) in goalElements.Zip(targetData.Goals))
            element.CountDownTo(goal.target);
        // An unmet target becomes null, not false, so no cross appears while the level is still
        // being played.
        isScoreDone = targetData.isScoreDone ? true : null;
    }

    /// <summary>A tick or a cross for each.</summary>
    public void ShowVerdicts(TargetData targetData)
    {
        // This resets isScoreDone to null and makes new elements, so the verdicts can only be set
        // after it.
        ShowLevelGoal(targetData.Goals, targetData.Score);
        foreach (var (element, goal) in goalElements.Zip(targetData.Goals))
            element.isDone = goal.isDone;
        isScoreDone = targetData.isScoreDone;
    }

    void DrawScoreGoal(Painter painter, Rect area)
    {
        float middle = area.Centre.X - (isScoreDone == null ? 0 : 14);
        if (goalElements.Count > 0)
            painter.Fill(area with { Width = 3 }, 1.5f, Colour.Hex(0xE9C793));
        painter.Text("Target", middle, 11, TextStyle.Caption(21));
        painter.Text(scoreGoalText, middle, 45, TextStyle.OnCream(33, FontWeight.ExtraBold));
        if (isScoreDone is { } isMet)
            GoalElement.DrawVerdict(painter, new(middle + 80, 45), isMet);
    }
}
