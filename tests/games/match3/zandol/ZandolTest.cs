/*
 * Gives the card match tests their shared view of the running game and their basic moves. The loop
 * is looked up at each use, so the helpers follow a restart; calls that reach it need the match
 * scene to be open.
 */
using ZandolMatch3;

namespace Tavo.Tests;

public abstract class ZandolTest : AppTest
{
    protected static ZI_GamePlayLoop Loop => SceneManager.Find<ZI_GamePlayLoop>()!;

    protected static ZI_Board Board => Loop.m_Board;

    protected static ZI_Player Person => Loop.m_AllPlayers[0];

    protected static ZI_Player Bot => Loop.m_AllPlayers[1];

    protected static int Chips => ZI_ChipSystem.instance!.Chips;

    protected static bool IsOver => Loop.uIManager.m_ScoreCard.IsShown;

    protected static void SkipTutorial() => Preferences.SetInt(ZI_GameController.FirstTimeKey, 1);

    protected void AwaitTurn()
    {
        // The extra half second lets the table settle after the person's turn is announced, before
        // a drag begins.
        Driver.Until(() => Person.AwaitsDrag);
        Driver.Wait(.5f);
    }

    protected void Drag(int slot, int row, int column) =>
        Driver.Drag(Person.GetCardByHolderIndex(slot)!.Node.DesignPosition, Board[new(row, column)].DesignPosition);
}
