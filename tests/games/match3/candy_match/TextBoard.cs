using CandyMatch;

namespace Tavo.Tests.CandyMatches;

/// <summary>
/// Candies as text, rows from the top and set apart by blanks. Colours are "r", "y" and "g"; "|", "=" and "+" are red specials, "*" a colour
/// bomb, "@" a swirl, "c" a cherry, "_" nothing or marked. Dots are the other colours, in a pattern that makes no line.
/// </summary>
static class TextBoard
{
    const string Colours = "r.yg..", Kinds = " |=+*@ch";

    static readonly CandyColor[] Fillers = [CandyColor.ORANGE, CandyColor.BLUE, CandyColor.PURPLE];

    /// <param name="tiles">As in a level; none for a plain grid.</param>
    public static HeadlessGame Game(string candies, string? tiles = null, string asks = "9 moves, 99 green")
    {
        string[] rows = candies.Split(' ');
        tiles ??= string.Join(' ', rows.Select(row => new string('.', row.Length)));
        var game = new HeadlessGame(LevelText.Read($"= 1: difficulty .5, {asks}\n{tiles.Replace(' ', '\n')}")[0]);
        foreach (var tile in game.Board.Tiles)
        {
            char letter = rows[^(tile.row + 1)][tile.column];
            if (letter == '_')
                continue;

            var color = letter == '.' ? Fillers[(tile.column + tile.row) % 3] : (CandyColor)Math.Max(0, Colours.IndexOf(letter));
            game.Board.CandyQueue.Dequeue().Enter(tile.column, tile.row, (CandyType)Math.Max(0, Kinds.IndexOf(letter)), color);
        }

        game.Board.GameState = GameStateType.MOVE;
        game.Board.Tally.PlayerTurn();
        return game;
    }

    public static string CandyText(this Board board) => Write(board, tile => board.CandyOn(tile) switch
    {
        null or { isMatched: true } => '_',
        { m_Type: not CandyType.NORMAL } candy => Kinds[(int)candy.m_Type],
        var candy => Colours[(int)candy.m_Color],
    });

    public static string TileText(this Board board) =>
        Write(board, tile => ".-JILCMP"[(int)tile.m_Type] is var letter && tile.Opacity < 1 ? char.ToLower(letter) : letter);

    /// <summary>Swipes, and waits until the first removal is over but nothing has fallen.</summary>
    public static void Swipe(this HeadlessGame game, int column, int row, SwipeData direction)
    {
        var candy = game.Board.GetCandy(column, row)!;
        if (candy.Press())
            candy.OnSwipe(direction);
        game.Wait(.51);
        if (game.Board.currentCandy == null)
            game.Wait(.3);
    }

    static string Write(Board board, Func<Tile, char> letter) =>
        string.Join(' ', board.Tiles.GroupBy(tile => tile.row).Reverse().Select(row => string.Concat(row.Select(letter))));
}
