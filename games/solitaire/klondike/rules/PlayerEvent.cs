namespace ClassicSolitaire;

/// <summary>From where to where: D is the stock, E the waste, U a foundation and L a column.</summary>
public enum PLAYER_EVENTS_TYPE { E2U, E2L, U2U, U2L, L2L, L2U, D2E, E2D, FLIP2L, NAH }

/// <summary>One movement of cards: the piles' numbers (-1 for stock and waste), and the first moved card's place in each.</summary>
/// <param name="doAnotherStep">It happened by itself, and is undone together with what lies below it.</param>
/// <param name="balance">Of the score, after it.</param>
public readonly record struct PlayerEvent(
    PLAYER_EVENTS_TYPE type, int srcIndex, int dstIndex, int srcChildId, int dstChildId, bool doAnotherStep = false, int balance = 0);
