/*
 * Keeps whose turn it is, who drew last and how many boxes each side owns. Drawing a line on the
 * board first calls UpdateScore for each box that it completes, and then ChangeTurn. That order
 * matters, because the score goes to whoever holds CurrentTurn. When the turn passes to the
 * computer, WakeComputer sets it thinking, and when the last box is taken the result goes to the
 * screen manager.
 */
using Tavo.Kit;

namespace BoxLine;

/// <summary>Owns the turn and the scores, and ends the match when every box is owned.</summary>
sealed class BLPlayerManager : Singleton<BLPlayerManager>
{
    const float ThinkingDelay = 1.3f;

    public required BLAIManager computer;

    public PlayerColour Player1BoxColor = PlayerColour.Red;
    public PlayerColour Player2BoxColor = PlayerColour.Blue;

    public static BLPlayerManager? instance => Instance;

    public BLPlayerType CurrentTurn { get; private set; }

    /// <summary>Who drew the last line.</summary>
    public BLPlayerType LastTurn { get; private set; } = BLPlayerType.None;

    public int PlayerScore { get; private set; }

    public int EnemyScore { get; private set; }

    public bool isPlayerTurn => CurrentTurn == BLPlayerType.Player;

    public bool isEnemyTurn => CurrentTurn == BLPlayerType.Enemy;

    public bool IsComputersTurn => isEnemyTurn && computer.isActive;

    public Sprite Player1LastSprite => BLArt.NewestLine(Player1BoxColor);
    public Sprite Player2LastSprite => BLArt.NewestLine(Player2BoxColor);
    public Sprite Player1FinalSprite => BLArt.OlderLine(Player1BoxColor);
    public Sprite Player2FinalSprite => BLArt.OlderLine(Player2BoxColor);

    public PlayerColour ColourOf(BLPlayerType player) => player == BLPlayerType.Player ? Player1BoxColor : Player2BoxColor;

    public PlayerColour GetBoxColor() => ColourOf(CurrentTurn);

    /// <summary>For the line being drawn.</summary>
    public Sprite GetLastTurnSprite() => isPlayerTurn ? Player1LastSprite : Player2LastSprite;

    /// <summary>For the line before it.</summary>
    public Sprite GetFinalTurnSprite() => LastTurn == BLPlayerType.Player ? Player1FinalSprite : Player2FinalSprite;

    public void RandomizePlayerTurn()
    {
        CurrentTurn = Chance.Range(0, 6) >= 3 ? BLPlayerType.Enemy : BLPlayerType.Player;
        // While LastTurn is None no line has been drawn, so a computer that wins the lots must be
        // woken here; later turns wake it through ChangeTurn.
        if (LastTurn == BLPlayerType.None)
            WakeComputer();
    }

    /// <param name="isAllBooked">The line completed a box, so the same player draws again.</param>
    public void ChangeTurn(bool isAllBooked)
    {
        // Recorded before the early return, so a line that wins a box also counts as the last one.
        // The computer is not woken for its extra turn, as its own routine goes on drawing.
        LastTurn = CurrentTurn;
        if (isAllBooked)
            return;

        CurrentTurn = isPlayerTurn ? BLPlayerType.Enemy : BLPlayerType.Player;
        BLUIManager.instance?.ToggleScoreScale();
        WakeComputer();
    }

    /// <summary>Counts one box for the player whose turn it is.</summary>
    public void UpdateScore()
    {
        // One line can complete two boxes, and then this runs twice for the same player.
        int score = isPlayerTurn ? ++PlayerScore : ++EnemyScore;
        BLUIManager.instance?.UpdateScore(score, isPlayerTurn);
        // On a 3 by 3 grid the match ends when the scores add up to 9, for example 5 and 4.
        // Without a board the comparison with null is unequal, so the match does not end.
        if (PlayerScore + EnemyScore != BLBoardManager.instance?.Boxes.Length)
            return;

        OnGameOver((PlayerScore - EnemyScore) switch
        {
            > 0 => BLPlayerType.Player,
            < 0 => BLPlayerType.Enemy,
            0 => BLPlayerType.None,
        });
    }

    public void OnGameOver(BLPlayerType winner) => BLUIManager.instance?.OnGameOver(winner);

    void WakeComputer()
    {
        if (!IsComputersTurn)
            return;

        // The sign is requested with a delay of 1.3 seconds, longer than the computer's default
        // wait of .5 to .8 before an ordinary line. DrawLine calls StopThinking, so such a line
        // withdraws the request early.
        BLUIManager.instance?.StartThinking(ThinkingDelay);
        computer.MakeDecision(true);
    }
}
