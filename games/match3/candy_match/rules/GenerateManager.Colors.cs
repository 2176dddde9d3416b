namespace CandyMatch;

// The colour of a new candy leans towards one that helps: the more, the easier the level, the more tries and the fewer moves left.
sealed partial class GenerateManager
{
    const int ColorCount = (int)CandyColor.NO_COLOR;
    const float _minThreshold = .25f, _maxThreshold = 1;

    /// <summary>Until the player's first turn every draw is plain.</summary>
    public bool IsFirstGenerateCandy = true;

    readonly int[] _candyColors = new int[ColorCount];

    /// <summary>The most frequent first; a tie goes to the colour that ranked higher before.</summary>
    CandyColor[] ranking = Enum.GetValues<CandyColor>()[..ColorCount];

    CandyColor _generateColor;

    /// <summary>The chance that a leaning draw gives the favoured colour.</summary>
    public float FavourChance
    {
        get
        {
            float unused = 1 - _board.CurrentGameStateRating();
            float mean = (_board.LevelDifficultyRating + _board.PlayerPerformanceRating + unused) / 3;
            return 1 - Math.Clamp(mean, _minThreshold, _maxThreshold);
        }
    }

    /// <summary>The colour of a goal that the board holds too few of, or else the most frequent one.</summary>
    public CandyColor MaxCandyColorInBoard()
    {
        CandyColorsCount();
        if (TargetGoalColor() is { } wanted)
            return wanted;

        ranking = [.. ranking.OrderByDescending(color => _candyColors[(int)color])];
        return ranking[0];
    }

    void CandyColorsCount()
    {
        Array.Clear(_candyColors);
        foreach (var candy in _board.AllCandy)
        {
            if (candy is { m_Color: not CandyColor.NO_COLOR })
                _candyColors[(int)candy.m_Color]++;
        }
    }

    CandyColor? TargetGoalColor() => _board.GetTagerData().Goals.Find(goal =>
        goal is { tileType: TileType.NONE, candyType: CandyType.NORMAL, candyColor: not CandyColor.NO_COLOR }
        && _candyColors[(int)goal.candyColor] < goal.target)?.candyColor;

    /// <param name="drawn">The plain colour of this refill step: it alternates with others along the row.</param>
    void GenerateCandyWRTProbabilty(CandyColor maxCandyInBoard, CandyColor drawn)
    {
        if (IsFirstGenerateCandy || _board.GenerateCandyWRTProbabiltyCount < 1)
        {
            _generateColor = drawn != _generateColor ? drawn : AnyBut(drawn);
            return;
        }

        _board.GenerateCandyWRTProbabiltyCount--;
        _generateColor = _board.Chance.Range(0f, 1f) <= FavourChance ? maxCandyInBoard : AnyBut(maxCandyInBoard);
    }

    CandyColor AnyBut(CandyColor color) => (CandyColor)(((int)color + _board.Chance.Next(1, ColorCount)) % ColorCount);
}
