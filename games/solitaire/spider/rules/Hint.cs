using VELTO_KIT.Patience;

namespace Spider;

/// <summary>A possible move: the card at <paramref name="srcChildID"/> with all above it, or a deal from the stock.</summary>
public readonly record struct Hint(Pile srcTableau, int srcChildID, Pile dstTableau)
{
    public int srcTableauIndex => srcTableau.Number;

    public int dstTableauIndex => dstTableau.Number;
}
