using VELTO_KIT;

namespace TAVO_BlackJack;

/// <summary>The visit to the table. It is one game without an end, which runs its hands itself.</summary>
public sealed class BlackJackGameController : GameController
{
    protected override bool ProceedToNextGame() => throw new NotImplementedException("A blackjack table has only one game");

    protected override bool IsMatchDecided() => false;

    protected override void FinalScoreCalculation() { }
}
