using Tavo.Kit;
using VELTO_KIT;

namespace Spades;

/// <summary>The game's own pictures: its emblem, and what is woven into its table.</summary>
static class SpadesArt
{
    public static Sprite Emblem => Sprite.Load("games/trick_taking/spades/art/icon.svg");

    /// <summary>The emblem with its eye shut.</summary>
    public static Sprite Blind => Sprite.Load("games/trick_taking/spades/art/blind.svg");

    public static void Weave(Painter painter) => SuitRings.Weave(painter, Suit.Spade);
}
