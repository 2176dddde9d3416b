using VELTO_KIT.Patience;

namespace Spider;

public sealed class UIManager(ScoreLine line) : PatienceHud(line, startScore: 500)
{
    public void Inc101Score() => scoreValue += 101;

    public void Dec101Score() => scoreValue -= 101;
}
