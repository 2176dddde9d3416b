using static CandyMatch.CandyType;

namespace CandyMatch;

/// <summary>One sweet. It lives in the board's pool between its visits to the grid.</summary>
sealed partial class Candy(Board board)
{
    const int PlainPoints = 60;

    public int column, row, previousColumn, previousRow;
    public bool isMatched, IsInputActive = true;

    /// <summary>The partner of the current swap.</summary>
    public Candy? otherCandy;

    public event Action<AnimationType>? Animated;

    /// <summary>It has come out of the pool, into the cell that it names now.</summary>
    public event Action? Entered;

    public CandyColor m_Color { get; private set; } = CandyColor.NO_COLOR;

    public CandyType m_Type { get; private set; }

    public int m_Point { get; private set; } = PlainPoints;

    public bool IsStriped => m_Type is VERTICAL_STRIPED or HORIZONTAL_STRIPED;

    public bool IsSpecial => IsStriped || m_Type is WRAPPED or COLOR_BOMB;

    public bool IsCollectable => m_Type is CHERRY or HAZELNUT;

    /// <summary>No match and no blast can mark it.</summary>
    public bool IsNonDestroyCandy => IsCollectable || m_Type == LIQUORICE_SWIRL;

    public Tile Tile => board.AllTile[column, row];

    public void SetColor(CandyColor color) => m_Color = m_Type >= COLOR_BOMB ? CandyColor.NO_COLOR : color;

    public void SetType(CandyType type)
    {
        m_Type = type;
        SetColor(m_Color);
        SetPoint();
    }

    public void IsMatched(bool value) => isMatched = value && !IsNonDestroyCandy;

    public void MakeHint(bool active) => AnimationPlay(active ? AnimationType.SUGGESTED_MATCH : AnimationType.RESET);

    public void AnimationPlay(AnimationType type) => Animated?.Invoke(type);

    public void Enter(int toColumn, int toRow, CandyType type, CandyColor color)
    {
        (otherCandy, IsInputActive, isMatched) = (null, true, false);
        SetType(type);
        SetColor(color);
        PutAt(toColumn, toRow);
        Entered?.Invoke();
    }

    /// <summary>Takes a cell, and leaves the old one to whoever comes.</summary>
    public void PutAt(int toColumn, int toRow)
    {
        (column, row) = (toColumn, toRow);
        board.AllCandy[column, row] = this;
    }

    /// <summary>Back to the pool, without points.</summary>
    public void DestroyNow()
    {
        AnimationPlay(AnimationType.KILL);
        (isMatched, otherCandy, m_Color) = (false, null, CandyColor.NO_COLOR);
        SetType(NORMAL);
        board.AllCandy[column, row] = null;
        board.CandyQueue.Enqueue(this);
    }

    void SetPoint() => m_Point = m_Type switch
    {
        NORMAL => PlainPoints,
        VERTICAL_STRIPED or HORIZONTAL_STRIPED => 300,
        WRAPPED => 500,
        COLOR_BOMB => 800,
        CHERRY or HAZELNUT => 1500,
        _ => m_Point,
    };
}
