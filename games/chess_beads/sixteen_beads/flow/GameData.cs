namespace SixteenBeads;

public enum GameMood { PLAYER_VS_PLAYER, PLAYER_VS_AI }

/// <summary>The bottom side is the player's, the top side the enemy's.</summary>
public enum PlayerType { Player, Enemy, None }

/// <summary>What the board, its beads and the manager share about the game on the screen.</summary>
public static class GameData
{
    public const float LineWidth = 40;

    // In seconds.
    public const float MoveTime = .25f;
    public const float AIWaitingTime = .8f;
    public const float AIWaitingBetween2Moves = .7f;
    public const float cutAnimTime = .8f;

    public static GameMood gameMood;
    public static bool isPlaying;

    /// <summary>The side that is seen to move; the rules pass the turn sooner.</summary>
    public static PlayerType currentPlayer;

    /// <summary>The captures of this turn: one count chooses the sound, the other the announcement.</summary>
    public static byte countKill, countKillForText;

    /// <summary>The captures that each side has made in this game.</summary>
    public static byte scoreTop, scoreBottom;

    /// <summary>A capture chain is under way, so only its bead may act.</summary>
    public static bool moveSameBead;

    /// <summary>Picked by the person, or being moved by the computer.</summary>
    public static BeadScript? selectedBead;

    /// <summary>Where the landing marker goes.</summary>
    public static byte selectedBeadIndicatorIndex;
    public static int lastSelectPointIndex;

    /// <summary>Of each point, from the middle of the board.</summary>
    public static readonly Vector2[] positions = new Vector2[tenzo_16AI.Data.boardSize];

    /// <summary>Captured beads stay in it.</summary>
    public static readonly List<BeadScript> allBead = [];

    public static readonly List<PointIndicatorScript> pointIndicators = [];

    /// <summary>The points of the beads that can step or capture in this turn.</summary>
    public static readonly List<int> moveableBeads = [];

    /// <summary>The computer's move: its start, then every landing.</summary>
    public static readonly List<byte> aiMovePoints = [];

    public static bool IsAgainstComputer => gameMood == GameMood.PLAYER_VS_AI;

    public static bool IsComputersTurn => IsAgainstComputer && currentPlayer == PlayerType.Enemy;

    public static void ResetData()
    {
        currentPlayer = PlayerType.Player;
        countKill = countKillForText = scoreTop = scoreBottom = 0;
        lastSelectPointIndex = 0;
        moveSameBead = false;
        selectedBead = null;
        moveableBeads.Clear();
    }
}
