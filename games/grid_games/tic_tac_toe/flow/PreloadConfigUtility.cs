using VELTO_KIT;

namespace TicTacToe;

/// <summary>Carries a match's choices over one reload of the scene.</summary>
static class PreloadConfigUtility
{
    public const string ticTacToeKey = "TICTACTOE";

    /// <summary>Asking uses the preset up. One with a value that the game does not know counts as absent.</summary>
    public static bool IsPreloadConfigExist(out GameConfig config)
    {
        var stored = PlayerSettings.Load<GameConfig>(ticTacToeKey);
        ResetPreloadConfig();

        bool isPlayable = stored is
        {
            isValid: true,
            gameplayMode: GAMEPLAY_MODE.PVP_MODE or GAMEPLAY_MODE.PVCOM_MODE,
            boardMode: BOARD_MODE.BOARD_3X3,
            player1Symble: SYMBOLS.CIRCLE or SYMBOLS.CROSS,
        };
        config = isPlayable ? stored : new GameConfig();
        return isPlayable;
    }

    public static void InjectPreloadConfig(GameConfig config) => PlayerSettings.Save(ticTacToeKey, config);

    public static void ResetPreloadConfig() => InjectPreloadConfig(new GameConfig());
}
