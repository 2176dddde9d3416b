namespace PolygonMarge;

/// <summary>
/// A press on an empty cell places the current card there; a press on the card drags it. One that comes while the card
/// before is still flying or merging takes effect when that is over.
/// </summary>
sealed class PMInputManager : Singleton<PMInputManager>
{
    public required PMGameManager game;

    PMCard? DraggingCard;

    /// <summary>The empty cell under the dragged card.</summary>
    PMCell? hoveredCell;

    /// <summary>The latest press, until it is used: on an empty cell, or else wherever it is still held.</summary>
    PMCell? pressedCell;
    Vector2? heldPoint;

    public static PMInputManager? instance => Instance;

    protected override void OnFrame()
    {
        var pointer = Screen.ToDesign(Pointer.Position);
        if (DraggingCard == null)
        {
            NotePress(pointer);
            if (!game.InputLocked)
                UsePress();
        }
        else if (GameInput.IsCovered)
        {
            Release(cell: null);
        }
        else if (GameInput.IsDown)
        {
            DraggingCard.DesignPosition = pointer;
            Hover(EmptyCellAt(pointer));
        }
        else
        {
            Release(EmptyCellAt(pointer));
        }
    }

    void NotePress(Vector2 pointer)
    {
        bool showsTitle = game.InputLocked && game.CardsPlaced == 0;
        if (GameInput.WentDown && !showsTitle)
            (pressedCell, heldPoint) = (EmptyCellAt(pointer), pointer);
        else if (!GameInput.IsDown)
            heldPoint = null;
    }

    void UsePress()
    {
        if (pressedCell is { } cell)
        {
            (pressedCell, heldPoint) = (null, null);
            game.Place(cell);
        }
        else if (heldPoint is { } point && game.GetLatestCard().Covers(point))
        {
            heldPoint = null;
            DraggingCard = game.GetLatestCard();
            game.PickUp();
        }
    }

    void Release(PMCell? cell)
    {
        DraggingCard = null;
        Hover(null);
        if (cell == null)
            game.ReturnCard();
        else
            game.Place(cell);
    }

    void Hover(PMCell? cell)
    {
        if (cell == hoveredCell)
            return;

        hoveredCell?.Hollow.ShowHover(false);
        hoveredCell = cell;
        cell?.Hollow.ShowHover(true);
    }

    PMCell? EmptyCellAt(Vector2 point) => game.Board.AllCells.FirstOrDefault(cell => !cell.IsFilled && cell.Hollow.Covers(point));
}
