using VELTO_KIT;

namespace PokerCardGame;

/// <summary>The visit to the table. It is one game without an end, which runs its hands itself.</summary>
public sealed class PokerGameController : GameController
{
    protected override bool ProceedToNextGame() => throw new NotImplementedException("A poker table has only one game");

    protected override bool IsMatchDecided() => false;

    protected override void FinalScoreCalculation() { }
}
