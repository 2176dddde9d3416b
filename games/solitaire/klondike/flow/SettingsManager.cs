/*
 * Merges each entered time into the stored best: LeastTime weighs the saved preference against the
 * new time, and its result goes to both _bestTime and the preference.
 */
using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class SettingsManager(CSGameManager game) : PatienceSettings(game, "ELCLASSICO")
{
    const string BestTimeKey = "jknfvjksngnjvs";

    public static SettingsManager? instance => CSGameManager.instance?.settingsManager;

    /// <summary>Known once a winning time has been entered.</summary>
    public float _bestTime { get; private set; }

    public void EnterBestTime(float time)
    {
        _bestTime = LeastTime(Preferences.GetFloat(BestTimeKey), time);
        Preferences.SetFloat(BestTimeKey, _bestTime);
    }
}
