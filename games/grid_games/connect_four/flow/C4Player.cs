namespace Connect4;

enum PlayerType { BOT, CLIENT, NOBODY }

/// <summary>One side of the match: the computer searches for its column, a person is waited for.</summary>
sealed class C4Player(C4Game game, PlayerType type, int playerIndex)
{
    public readonly PlayerType type = type;
    public readonly int playerIndex = playerIndex;

    /// <param name="finishCallback">Runs when the chosen piece has landed.</param>
    public void Decide(Action finishCallback)
    {
        switch (type)
        {
            case PlayerType.BOT:
                game.GenerateComputerDecision(finishCallback);
                break;
            case PlayerType.CLIENT:
                AwaitColumn(finishCallback);
                break;
            default:
                Log.Error("SORRY! NEED BRAIN TO DECIDE! :(");
                break;
        }
    }

    void AwaitColumn(Action finishCallback) => game.inputAction = column =>
    {
        game.inputAction = null;
        game.Place(column, finishCallback, failAction: () => AwaitColumn(finishCallback));
    };
}
