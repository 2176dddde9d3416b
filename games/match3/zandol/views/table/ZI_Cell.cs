/*
 * Stands for one place on the board, with its marks and a reference to the card that lies there.
 * SetCardData takes the card at once, then moves its face to this cell within the shared card
 * layer. Highlight and PingImage are switched from outside, while LoadFrame and ResetLoading drive
 * the gold frame through its Fill.
 */
namespace ZandolMatch3;

/// <summary>One hollow of the board with its marks. Its card lies in the board's card layer, above all cells.</summary>
public sealed class ZI_Cell : Node
{
    const float FlightSeconds = .55f, FrameSeconds = 1;

    readonly Node CardParentTrans;
    readonly Label DebugText = new() { Active = false };
    ZI_CardData? m_CardData;

    public ZI_Cell(M3_CELLS place, Node cardLayer)
    {
        (RowIndex, ColumnIndex, CardParentTrans) = (place.row, place.column, cardLayer);
        DebugText.Text = $"{place.row},{place.column}";
        Children = [new Picture(TableArt.Hollow), Highlight, PingImage, LastCardHighLight, LoadingImage, DebugText];
    }

    public int RowIndex { get; }

    public int ColumnIndex { get; }

    /// <summary>Shows where a dragged card would land.</summary>
    public Picture Highlight { get; } = new(TableArt.Aim) { Active = false };

    public Picture PingImage { get; } = new(TableArt.Ping) { Active = false };

    public Picture LastCardHighLight { get; } = new(TableArt.LastCard) { Active = false };

    public FillingFrame LoadingImage { get; } = new();

    /// <summary>
    /// Setting a card also moves its face into the card layer. Setting null only drops the
    /// reference; the old face stays where it is.
    /// </summary>
    public ZI_CardData? CardData
    {
        get => m_CardData;
        set
        {
            m_CardData = value;
            value?.Node.SetParent(CardParentTrans);
        }
    }

    /// <summary>Leaves the card's face where it is.</summary>
    public ZI_CardData? TempCardData { get => m_CardData; set => m_CardData = value; }

    public ZI_CardData? GetCardData() => m_CardData;

    public bool IsHasCard() => m_CardData != null;

    public void SetCardData(ZI_CardData? _cardData, Action? _finishCallback, bool _noAnimation)
    {
        // Null does not empty the cell: the present card stays and the callback runs at once.
        if (_cardData == null)
        {
            _finishCallback?.Invoke();
            return;
        }
        CardData = _cardData;
        var face = _cardData.CardVisual;
        float seconds = _noAnimation ? 0 : FlightSeconds;
        face.LetsTouchesThrough = true;
        face.Tilt(0, seconds);
        face.Grow(Vector2.One, seconds);
        // The layer has a scale of its own, so the cell's place is converted into the layer's
        // space. Tilt, growth and slide last equally long, so the callback can hang on the slide
        // alone.
        face.Slide(CardParentTrans.DesignToLocal(DesignPosition), seconds, arrived: _finishCallback);
    }

    /// <summary>Takes the mark of the last card over from another cell, and answers itself.</summary>
    public ZI_Cell TakeLastCardMark(ZI_Cell? from)
    {
        // Off before on, so a cell that takes the mark from itself keeps it.
        from?.LastCardHighLight.Active = false;
        LastCardHighLight.Active = true;
        LastCardHighLight.Pop();
        return this;
    }

    public void ResetLoading() => LoadingImage.Fill = 0;

    /// <summary>
    /// The frame stays full at the end, until ResetLoading empties it.
    /// </summary>
    public void LoadFrame(Action? _finishCallback, float seconds = FrameSeconds) =>
        this.TweenValue(0, 1, seconds, fill => LoadingImage.Fill = fill).OnComplete(_finishCallback);
}
