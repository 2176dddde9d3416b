/*
 * Gives PatienceSettings the name SPIDER and mirrors the player's stored record in the hint
 * manager's debug label.
 */
using VELTO_KIT.Patience;

namespace Spider;

public sealed class SettingsManager(GameManager game) : PatienceSettings(game, "SPIDER")
{
    readonly GameManager gameManager = game;

    public static SettingsManager? instance => GameManager.instance?.settingsManager;

    public override void PreSyncData()
    {
        // The base call comes first, so that the label shows the record as that call leaves it.
        base.PreSyncData();
        DebugSettingData();
    }

    public string DumpLog() =>
        $"GP: {playerData.gamePlayed} ,GW: {playerData.gameWon} ,GL: {playerData.gameLost} ,HS: {playerData.highScore}" +
        $" ,LMT: {playerData.lowestMovesTaken} ,LTT: {PatienceHud.GetTimeString(playerData.leastTimeTaken)}";

    /// <summary>
    /// Reaches through hintManager, so that has to be set in the game before this runs.
    /// </summary>
    public void DebugSettingData() => gameManager.hintManager.debugText.Text = DumpLog();
}
