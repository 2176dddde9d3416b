using Tavo.Kit;

namespace Connect4;

/// <summary>The bubble under the board. It stays up between turns and only changes its words, so that it never blinks.</summary>
sealed class C4TurnSign(C4Aim aim) : Bubble
{
    const string HowToMove = "Slide to a column, then let go";
    const float FadeSeconds = .2f;

    bool pointsAtDisc;

    public void ShowYourTurn() => Show("Your turn", HowToMove, pointsAtDisc: true);

    public void ShowTurnOf(PlayerColour colour) => Show($"{colour}'s turn", HowToMove, pointsAtDisc: true);

    public void ShowComputersTurn() => Show("Computer's turn", "The first to connect four wins", pointsAtDisc: false);

    public void Hide() => this.FadeTo(0, FadeSeconds).OnComplete(() => Active = false);

    protected override void OnFrame() => TailX = pointsAtDisc ? aim.Offset : null;

    void Show(string title, string line, bool pointsAtDisc)
    {
        this.pointsAtDisc = pointsAtDisc;
        this.KillTweens();
        Opacity = 1;
        Active = true;
        Say(title, line);
    }
}
