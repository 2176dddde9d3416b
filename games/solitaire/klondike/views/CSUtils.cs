/*
 * Static one-line forwards that keep no state: positions come from the pointer or a node's
 * WorldPosition, area tests go to Node.Holds, and leaving or reloading goes to GameShell.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace ClassicSolitaire;

/// <summary>Small questions about nodes, in world units, and the ways out.</summary>
public static class CSUtils
{
    public static Vector2 GetMouseWorldPos() => Pointer.WorldPosition;

    public static Vector2 GetObjectPos(Node node) => node.WorldPosition;

    public static Vector2 GetCardVisualPos(CardVisual card) => card.WorldPosition;

    public static bool IsPosInsideObjectArea(Vector2 position, Node node) => node.Holds(position);

    /// <summary>
    /// Only the card's WorldPosition counts, so a card that merely overlaps the area can be
    /// outside.
    /// </summary>
    public static bool IsCardVisualInsideObjectArea(CardVisual card, Node node) => node.Holds(card.WorldPosition);

    public static void ResetChildren(Node node) => node.DestroyChildren();

    public static void ReloadScene() => GameShell.ReloadScene();

    public static void LoadMainScene() => GameShell.CloseGame();
}
