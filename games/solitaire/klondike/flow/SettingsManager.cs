using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class SettingsManager() : PatienceStatistics("ELCLASSICO")
{
    const string BestTimeKey = "jknfvjksngnjvs";

    /// <summary>Enters a winning time, and gives the best one there has been.</summary>
    public static float BestTimeWith(float time)
    {
        var best = LeastTime(Preferences.GetFloat(BestTimeKey), time);
        Preferences.SetFloat(BestTimeKey, best);
        return best;
    }
}
