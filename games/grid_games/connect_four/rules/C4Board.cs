using System.Runtime.CompilerServices;

namespace Connect4;

/// <summary>The grid, whose cells hold a player's index or <see cref="EMPTY"/>, and what a position is worth.</summary>
sealed class C4Board(C4Rules game, int[,] field, int player)
{
    public const int EMPTY = -555555;

    const int LineLength = 4;

    public readonly C4Rules game = game;

    /// <summary>The index whose piece is placed next.</summary>
    public int player = player;

    public int PieceCount => GetBoard().Cast<int>().Count(cell => cell != EMPTY);

    public IEnumerable<int> OpenColumns => Enumerable.Range(0, game.columns).Where(column => LandingRow(column) != null);

    public static C4Board Empty(C4Rules game)
    {
        var cells = new int[game.rows, game.columns];
        for (int row = 0; row < game.rows; row++)
        {
            for (int column = 0; column < game.columns; column++)
                cells[row, column] = EMPTY;
        }
        return new C4Board(game, cells, player: 0);
    }

    public int[,] GetBoard() => field;

    public C4Board Copy() => new(game, (int[,])field.Clone(), player);

    /// <summary>Where a piece would come to rest; none in a full column or outside the grid.</summary>
    public int? LandingRow(int column)
    {
        if (column < 0 || column >= game.columns || field[0, column] != EMPTY)
            return null;

        int row = game.rows - 1;
        while (field[row, column] != EMPTY)
            row--;
        return row;
    }

    /// <summary>Drops a piece and passes the move on. False, with nothing changed, when the column takes none.</summary>
    public bool Place(int column)
    {
        if (LandingRow(column) is not { } row)
            return false;

        field[row, column] = player;
        player = C4Rules.SwitchRound(player);
        return true;
    }

    public bool IsFull()
    {
        for (int column = 0; column < game.columns; column++)
        {
            if (field[0, column] == EMPTY)
                return false;
        }
        return true;
    }

    /// <summary>Whether the search ends here.</summary>
    public bool IsFinished(int depth, int score) => depth == 0 || IsFour(score) || IsFull();

    /// <summary>The value of the first four that is found, or else the sum over all lines.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // Even the first search has to fit into a frame.
    public int Score(int mazimizerIndex)
    {
        const int Reach = LineLength - 1;
        ReadOnlySpan<(int Down, int Right)> directions = [(1, 0), (0, 1), (1, 1), (-1, 1)];

        int sum = 0;
        foreach (var (down, right) in directions)
        {
            int firstRow = down < 0 ? Reach : 0;
            int endRow = down > 0 ? game.rows - Reach : game.rows;
            for (int row = firstRow; row < endRow; row++)
            {
                for (int column = 0; column < game.columns - Reach * right; column++)
                {
                    int value = ScorePosition(row, column, down, right, mazimizerIndex);
                    if (IsFour(value))
                        return value;
                    sum += value;
                }
            }
        }
        return sum;
    }

    /// <summary>One line of four cells: won, lost, or else its own pieces counted, whatever else lies in it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int ScorePosition(int row, int column, int delta_y, int delta_x, int mazimizerIndex)
    {
        int own = 0;
        int opposing = 0;
        for (int step = 0; step < LineLength; step++)
        {
            int owner = field[row + step * delta_y, column + step * delta_x];
            own += owner == mazimizerIndex ? 1 : 0;
            opposing += owner == 1 - mazimizerIndex ? 1 : 0;
        }

        if (own < LineLength && opposing < LineLength)
            return own;

        bool isWon = own == LineLength;
        game.winning_array = isWon ? game.winning_array_cpu : game.winning_array_human;
        game.winning_array.Clear();
        for (int step = 0; step < LineLength; step++)
            game.winning_array.Add(new C4Cell(row + step * delta_y, column + step * delta_x));
        return isWon ? game.score : -game.score;
    }

    /// <summary>Writes the board to the console, a row to an entry.</summary>
    public void Log(IReadOnlyList<C4Cell>? cells, bool markIt)
    {
        const string Rule = "##################";

        Tavo.Platform.Log.Info($"{Rule}\n\n");
        for (int row = 0; row < game.rows; row++)
        {
            var holes = Enumerable.Range(0, game.columns).Select(column => Show(new C4Cell(row, column)));
            Tavo.Platform.Log.Info($"<size=40>{string.Concat(holes)}</size>\n\n");
        }
        Tavo.Platform.Log.Info($"\n\n{Rule}");

        string Show(C4Cell cell)
        {
            string text = field[cell.row, cell.column] switch
            {
                0 => "[<color=#00ff00>0</color>]",
                1 => "[<color=#ff0000>X</color>]",
                _ => "[  ]",
            };
            return markIt && cells?.Contains(cell) == true ? $"<color=#fcf403>{text}</color>" : text;
        }
    }

    bool IsFour(int value) => Math.Abs(value) == game.score;
}
