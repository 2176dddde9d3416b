namespace TicTacToe;

/// <summary>The choices of a match. Stored as the preset, it lets a reloaded scene skip its menu.</summary>
record struct GameConfig()
{
    public bool isValid = false;
    public GAMEPLAY_MODE gameplayMode = GAMEPLAY_MODE.MOODLESS;
    public BOARD_MODE boardMode = BOARD_MODE.MOODLESS_OR_SOMETHIN;

    /// <summary>The first player's symbol in the next round.</summary>
    public SYMBOLS player1Symble = SYMBOLS.NOT_ANYTHING;
}
