/*
 * Runs the match as a chain of callbacks. Each pass of GamePlayLoop either ends the match on a
 * full board or starts one seat's turn, and PlayCard gets GamePlayLoop itself as the callback that
 * ends that turn. The seat index moves on as soon as a turn has begun, so BookIfLast, which runs
 * when a card is placed, has to step back by one.
 */
namespace ZandolMatch3;

/// <summary>Hands the turn from seat to seat until the board is full.</summary>
public sealed class ZI_GamePlayLoop : Component
{
    public required ZI_Board m_Board;
    public required IReadOnlyList<ZI_Player> m_AllPlayers;
    public required ZI_UIManager uIManager;
    public required Node tutTxt;
    public ZI_HintController2 m_HintController = null!;
    public ZI_GameController m_GameController = null!;

    /// <summary>During a turn it already names the next seat.</summary>
    int m_CurrentPlayerIndex;

    /// <summary>A seat's turn has begun.</summary>
    public event Action<ZI_Player>? OnPlayCardObserver;

    public int TurnsBegun { get; private set; }

    /// <summary>
    /// True only between the last taught turn and the start of the next: m_HintController raises
    /// HintCount to Tutorial.Turns in the one and sets isTutorialComplete in the other. So the
    /// closing messages show once.
    /// </summary>
    bool IsLessonOver =>
        m_GameController.AiPredefienedMoves && m_HintController is { HintCount: Tutorial.Turns, isTutorialComplete: false };

    public void Init() => GamePlayLoop();

    public void GamePlayLoop()
    {
        if (m_Board.IsBoardFull())
        {
            VeilAllBut(null);
            uIManager.ShowScore(m_AllPlayers);
            return;
        }
        var seat = m_AllPlayers[m_CurrentPlayerIndex];
        ZI_SoundUtility.PlayTurnDone();
        VeilAllBut(seat);
        if (!IsLessonOver)
        {
            BeginTurn(seat);
            return;
        }
        tutTxt.Active = false;
        ZI_Msg.instance!.Show(() => ZI_FakeAiAssistToggle.instance!.Show(() => BeginTurn(seat)));
    }

    protected override void OnStarted() => m_Board._OnCardPlacedObservers += BookIfLast;

    /// <summary>The last card decides the match, though its lines are still to be shown and paid.</summary>
    void BookIfLast(ZI_Cell cell)
    {
        if (!m_Board.IsBoardFull())
            return;

        // With two seats and the index at 0, the card came from seat (0 + 2 - 1) % 2 = 1. Adding
        // Count keeps the sum from going below zero.
        var seat = (m_CurrentPlayerIndex + m_AllPlayers.Count - 1) % m_AllPlayers.Count;
        int[] scores = [.. m_AllPlayers.Select(player => player.Score)];
        scores[seat] += ZI_Utility.PointsOf(m_Board.GetPossibleMatches(cell.RowIndex, cell.ColumnIndex, false));
        uIManager.BookResult(scores);
    }

    void BeginTurn(ZI_Player seat)
    {
        TurnsBegun++;
        // Has to come before the event: it sets canMoveCard, and without that AwaitsDrag is false
        // and the hint listeners show nothing.
        seat.PlayCard(m_Board, GamePlayLoop);
        Log.Contain(OnPlayCardObserver, seat);
        m_CurrentPlayerIndex = (m_CurrentPlayerIndex + 1) % m_AllPlayers.Count;
    }

    void VeilAllBut(ZI_Player? toMove)
    {
        foreach (var seat in m_AllPlayers)
            seat.ToggleOverlay(seat != toMove);
    }
}
