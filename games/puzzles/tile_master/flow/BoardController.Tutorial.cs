using Tavo.Kit;

namespace TileMaster;

// In the first level a hand leads to the first triple, and only the tile under it can be taken.
sealed partial class BoardController
{
    /// <summary>The ids of the first level's tiles, in the order in which the hand would visit them.</summary>
    static readonly int[] TutorialOrder = [4, 3, 2, 5, 1, 0];

    public required TutorialHand m_HandImageTransform;
    public required LessonPill lesson;

    /// <summary>The first level cannot be lost, so the second tells how one is.</summary>
    public required LessonPill trayLesson;

    public bool TutorialStarted { get; private set; }

    /// <summary>The tile that the hand points at.</summary>
    public int TutorialTile => TutorialOrder[Tray.Icons.Count];

    public void UpdateTutorial()
    {
        foreach (int id in Board.Level.Tiles)
            m_TileParentTransform[id].TileActivation(!TutorialStarted || id == TutorialTile);

        if (TutorialStarted)
            m_HandImageTransform.PointAt(m_TileParentTransform[TutorialTile]);
        else
            m_HandImageTransform.Hide();
    }

    void TutorialActivation(bool start)
    {
        TutorialStarted = start;
        if (start)
            lesson.PopIn();
        else
            lesson.Dismiss();
        UpdateTutorial();
    }
}
