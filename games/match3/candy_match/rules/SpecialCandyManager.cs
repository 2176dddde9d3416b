/*
 * Decides when a match leaves a special candy behind, and carries out what specials do.
 * MakeSpecialCandy reads the board's match list and turns one candy into a special;
 * SpecialCandyMove resolves a pair, SpecialCandyMatches a single candy. Effects set marks, change
 * types and damage tiles, so a chain goes on when the board removes what was marked. A pair is
 * known through otherCandy, without which SpecialCandyMove does nothing.
 */
using static CandyMatch.CandyType;

namespace CandyMatch;

/// <summary>How special candies come about and what they do. It marks candies and hits tiles; the board removes.</summary>
sealed class SpecialCandyManager(Board _board)
{
    /// <summary>
    /// The first arm that fits wins, so the order matters. A bomb is caught before the striped and
    /// wrapped pairs, and the last pair of specials is left for unlike kinds. A special beside a
    /// plain candy gives NONE.
    /// </summary>
    public static SpecialCandyType GetSpecialCandyType(Candy candy, Candy partner) => (candy, partner) switch
    {
        ({ IsNonDestroyCandy: true }, _) or (_, { IsNonDestroyCandy: true }) => SpecialCandyType.NONE,
        ({ m_Type: COLOR_BOMB }, _) or (_, { m_Type: COLOR_BOMB }) => SpecialCandyType.COLOR_BOMB_AND_OTHER,
        ({ IsStriped: true }, { IsStriped: true }) => SpecialCandyType.STRIPED_AND_STRIPED,
        ({ m_Type: WRAPPED }, { m_Type: WRAPPED }) => SpecialCandyType.WRAPPED_AND_WRAPPED,
        ({ IsSpecial: true }, { IsSpecial: true }) => SpecialCandyType.WRAPPED_AND_STRIPED,
        _ => SpecialCandyType.NONE,
    };

    /// <summary>One special at most for a removal, judged by the row and the column of the first candy found.</summary>
    public void MakeSpecialCandy()
    {
        // Fewer than four matched candies, or a first one without colour, make no special.
        if (_board.MatchesCandyList is not [{ m_Color: not CandyColor.NO_COLOR } first, _, _, _, ..] matches)
            return;

        var alike = matches.FindAll(candy => candy.m_Color == first.m_Color);
        int inRow = alike.Count(candy => candy.row == first.row), inColumn = alike.Count(candy => candy.column == first.column);
        // Both counts include the first candy. Four across give (4, 1) and a vertical stripe, five
        // across give (5, 1) and a bomb, and a corner of three and three gives (3, 3) and a
        // wrapped candy. (3, 1) covers a shape that crosses at another candy than the first.
        CandyType? type = (inRow, inColumn) switch
        {
            (4, _) => VERTICAL_STRIPED,
            (_, 4) => HORIZONTAL_STRIPED,
            (> 4, _) or (_, > 4) => COLOR_BOMB,
            (3, 1) or (1, 3) or (3, 3) => WRAPPED,
            _ => null,
        };
        if (type != null)
            SetCandyType(first, type.Value);
    }

    /// <summary>The effect of a marked candy. Specials that it marks act only when the board destroys them.</summary>
    public void SpecialCandyMatches(Candy candy)
    {
        candy.IsMatched(true);
        candy.Tile.DamageTile();
        switch (candy.m_Type)
        {
            case WRAPPED:
                Blast(candy, columns: 1, rows: 1);
                break;
            case VERTICAL_STRIPED:
                Blast(candy, columns: 0, _board.Height);
                break;
            case HORIZONTAL_STRIPED:
                Blast(candy, _board.Width, rows: 0);
                break;
            // Only a bomb without a partner picks one here; with a partner it is just marked, so
            // it does not call a colour again. If no plain candy is left, otherCandy stays null
            // and SpecialCandyMove returns at once.
            case COLOR_BOMB when candy.otherCandy == null:
                candy.otherCandy = GetRandomNormalCandy();
                SpecialCandyMove(candy);
                break;
        }
    }

    public void SpecialCandyMove(Candy candy)
    {
        if (candy.otherCandy is not { } partner)
            return;

        switch (GetSpecialCandyType(candy, partner))
        {
            case SpecialCandyType.COLOR_BOMB_AND_OTHER:
                candy.IsMatched(true);
                partner.IsMatched(true);
                ColorBombMatches(candy.m_Type == COLOR_BOMB ? candy : partner, GetOtherCandyType(candy), GetOtherCandyColor(candy));
                break;
            case SpecialCandyType.STRIPED_AND_STRIPED:
                // The types are set before the effects, which read them. Whatever way the stripes
                // ran, the pair clears one row and one column.
                candy.SetType(HORIZONTAL_STRIPED);
                partner.SetType(VERTICAL_STRIPED);
                goto case SpecialCandyType.WRAPPED_AND_WRAPPED;
            case SpecialCandyType.WRAPPED_AND_WRAPPED:
                SpecialCandyMatches(candy);
                SpecialCandyMatches(partner);
                break;
            case SpecialCandyType.WRAPPED_AND_STRIPED:
                WrappedAndStripedCandy(candy);
                break;
        }
    }

    public Candy? GetRandomNormalCandy() =>
        _board.Candies.Where(candy => candy.m_Type == NORMAL).ToList() is [_, ..] plain ? _board.Chance.Pick(plain) : null;

    public void DestroyAllSpecialCandy()
    {
        foreach (var candy in _board.Candies.Where(candy => candy.IsSpecial))
            SpecialCandyMatches(candy);
    }

    static CandyColor GetOtherCandyColor(Candy candy) => BesideTheBomb(candy).m_Color;

    static CandyType GetOtherCandyType(Candy candy) => BesideTheBomb(candy).m_Type;

    /// <summary>
    /// One of the pair is a bomb when this is asked. If it is the given candy, the partner's looks
    /// count; otherwise the given candy is already the one beside the bomb.
    /// </summary>
    static Candy BesideTheBomb(Candy candy) => candy is { m_Type: COLOR_BOMB, otherCandy: { } partner } ? partner : candy;

    /// <summary>After a swap the special appears in the player's hand, where the match lies in line with it.</summary>
    void SetCandyType(Candy first, CandyType type)
    {
        // Without a swap, as in a cascade, the first candy becomes the special. After one, colour
        // tells which of the two swapped candies belongs to the match.
        var chosen = first;
        if (_board.currentCandy is { otherCandy: { } partner } moved
            && (first.row == moved.row || first.column == moved.column || first.row == partner.row))
        {
            chosen = partner.m_Color == first.m_Color ? partner : moved;
        }

        // The mark has to go, or the board would remove the new special with the rest of its
        // match. The type is set before the event so that listeners see the finished candy.
        chosen.IsMatched(false);
        chosen.SetType(type);
        _board.Events.SpecialMade?.Invoke(chosen);
    }

    void Blast(Candy candy, int columns, int rows)
    {
        foreach (var tile in _board.TilesAround(candy.Tile, columns, rows))
        {
            _board.CandyOn(tile)?.IsMatched(true);
            tile.DamageTile();
        }
    }

    /// <summary>Three rows and three columns; no tile is hit.</summary>
    void WrappedAndStripedCandy(Candy middle)
    {
        foreach (var candy in _board.Candies)
        {
            // Nearness in one direction is enough, which makes bands instead of a square. The
            // middle candy has distance 0 and is marked too.
            if (Math.Abs(candy.row - middle.row) <= 1 || Math.Abs(candy.column - middle.column) <= 1)
                candy.IsMatched(true);
        }
        _board.Events.CrossSwept?.Invoke(middle);
    }

    void ColorBombMatches(Candy bomb, CandyType type, CandyColor color)
    {
        // The list is complete before a type changes, and the event goes out first, while the
        // called candies still have their old types.
        var called = GetSameColorCandy(color);
        _board.Events.ColourCalled?.Invoke(bomb, called);
        foreach (var candy in called)
        {
            if (type == NORMAL)
            {
                candy.IsMatched(true);
                continue;
            }

            // Each called candy takes the partner's type and acts at once: a bomb swapped with a
            // red VERTICAL_STRIPED makes every red candy that is no collectable clear its column.
            candy.SetType(type);
            SpecialCandyMatches(candy);
        }
    }

    List<Candy> GetSameColorCandy(CandyColor color) => [.. _board.Candies.Where(candy => candy.m_Color == color && !candy.IsCollectable)];
}
