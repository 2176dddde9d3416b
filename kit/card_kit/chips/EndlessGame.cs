namespace VELTO_KIT;

/// <summary>A game of hand after hand, which deals and pays by itself and has neither a score nor an end.</summary>
public abstract class EndlessGame : Game
{
    int m_RoundCounter;

    public override void DistributeCards() { }

    public override bool ProceedToNextRound() => ++m_RoundCounter < 5;

    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds) => [];

    protected override void ShowScoreboard(Action done) { }
}

/// <summary>The visit to a table that plays an <see cref="EndlessGame"/>. There is no match to save.</summary>
public abstract class EndlessGameController : GameController
{
    protected EndlessGameController() => shouldSaveGameData = false;

    protected override bool ProceedToNextGame() => throw new NotImplementedException("The table has only one game");

    protected override bool IsMatchDecided() => false;

    protected override void FinalScoreCalculation() { }
}
