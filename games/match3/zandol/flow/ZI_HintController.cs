/*
 * Marks a suggested move while the hinted turns last. Each turn start clears the old markers,
 * counts the turn and, if the seat can drag and BestPlacement finds a move, sets off two markers
 * that grow in a loop. A placed card clears them too.
 */
namespace ZandolMatch3;

/// <summary>The plainer hints: in the first three turns of a match a marker grows on the best card and on its cell.</summary>
public sealed class ZI_HintController : Component
{
    const int HintedTurns = 3;
    const float GrowSeconds = .5f;

    public required ZI_Board m_Board;
    public required ZI_GamePlayLoop m_GamePlayLoop;
    public required Node m_BoardHight;

    Node[] markers = [];
    ZI_Cell? previousPlayedCell;
    int hintCount;

    protected override void OnStarted()
    {
        m_BoardHight.Active = false;
        m_GamePlayLoop.OnPlayCardObserver += OnTurnStart;
        m_Board._OnCardPlacedObservers += cell =>
        {
            HideMarkers();
            previousPlayedCell = cell.TakeLastCardMark(previousPlayedCell);
        };
    }

    void OnTurnStart(ZI_Player seat)
    {
        HideMarkers();
        // The count rises before the other tests, so a bot's turns use up hints as well: with two
        // seats, a person who starts gets them in turns 1 and 3.
        if (++hintCount > HintedTurns || !seat.AwaitsDrag || m_Board.BestPlacement(seat.GetCards(), Chance.Source) is not var (card, cell))
            return;
        m_BoardHight.DesignPosition = cell.DesignPosition;
        markers = [m_BoardHight, seat.All4CardAnchorsHighlights[card.indexInPlayerCardHolder]];
        foreach (var marker in markers)
        {
            (marker.Active, marker.Scale) = (true, new(.01f));
            marker.BringToFront();
            marker.ScaleTo(1, GrowSeconds).SetLoops(Tween.Forever);
        }
    }

    void HideMarkers()
    {
        foreach (var marker in markers)
        {
            // The growth loops forever and has no end of its own, so it is killed here.
            marker.KillTweens();
            marker.Active = false;
        }
    }
}
