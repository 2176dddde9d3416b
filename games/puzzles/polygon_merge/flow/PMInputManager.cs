/*
 * Turns the pointer into calls on the game, one step a frame. With no card in hand, a new press
 * picks up the current card or places it in the empty cell under the pointer. A card in hand
 * follows the pointer until the release, which places it or sends it back. Nothing happens while
 * the game has input locked.
 */
namespace PolygonMarge;

/// <summary>A press on an empty cell places the current card there; a press on the card drags it.</summary>
sealed class PMInputManager : Singleton<PMInputManager>
{
    public required PMGameManager game;

    PMCard? DraggingCard;

    /// <summary>The empty cell under the dragged card.</summary>
    PMCell? hoveredCell;

    public static PMInputManager? instance => Instance;

    protected override void OnFrame()
    {
        if (game.InputLocked)
            return;

        var pointer = Screen.ToDesign(Pointer.Position);
        if (DraggingCard == null)
        {
            if (GameInput.WentDown)
                Press(pointer);
        }
        else if (GameInput.IsDown)
        {
            DraggingCard.DesignPosition = pointer;
            Hover(EmptyCellAt(pointer));
        }
        else
        {
            // A press that is no longer down, yet wasn't released in this frame, counts as
            // cancelled: the card goes back even if it is over an empty cell.
            Release(GameInput.WentUp ? EmptyCellAt(pointer) : null);
        }
    }

    void Press(Vector2 pointer)
    {
        if (game.GetLatestCard().Covers(pointer))
        {
            DraggingCard = game.GetLatestCard();
            game.PickUp();
        }
        else if (EmptyCellAt(pointer) is { } cell)
        {
            game.Place(cell);
        }
    }

    void Release(PMCell? cell)
    {
        // Drag and highlight are cleared before the game is called, since both calls lock input
        // and OnFrame then returns early.
        DraggingCard = null;
        Hover(null);
        if (cell == null)
            game.ReturnCard();
        else
            game.Place(cell);
    }

    void Hover(PMCell? cell)
    {
        // Called in each frame of a drag, so ShowHover is reached only when the cell changes.
        if (cell == hoveredCell)
            return;

        hoveredCell?.Hollow.ShowHover(false);
        hoveredCell = cell;
        cell?.Hollow.ShowHover(true);
    }

    PMCell? EmptyCellAt(Vector2 point) => game.Board.AllCells.FirstOrDefault(cell => !cell.IsFilled && cell.Hollow.Covers(point));
}
