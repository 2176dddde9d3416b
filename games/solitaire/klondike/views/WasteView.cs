using VELTO_KIT.Patience;

namespace ClassicSolitaire;

/// <summary>The waste: its last three cards are fanned to the right, and all others lie under the first of them.</summary>
public sealed class WasteView(Pile pile, float x, float top, float width, float horizontalSpacing) : PileView(pile, x, top, width)
{
    const int Fanned = 3;

    public override Spot SpotOf(int index)
    {
        var hidden = Math.Max(0, Math.Max(index + 1, Pile.Count) - Fanned);
        return Base.Moved(horizontalSpacing * Math.Max(0, index - hidden), 0);
    }

    // A card that is drawn always has room here, so there is no hollow to show.
    protected override void Draw(Painter painter) { }
}
