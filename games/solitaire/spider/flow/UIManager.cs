using VELTO_KIT.Patience;

namespace Spider;

public sealed class UIManager(ScoreLine line) : PatienceHud(line, startScore: 500)
{
    public static UIManager? instance => GameManager.instance?.uiManager;

    /// <summary>Writes the score line now, without waiting for the frame.</summary>
    public void UpdateSingle() => UpdateClock();
}
