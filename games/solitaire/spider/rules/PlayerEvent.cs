namespace Spider;

public enum PLAYER_EVENTS_TYPE { DECK_TO_TABLEAUS, TABLEAU_TO_TABLEAU, TABLEAU_TO_EMPTY_DECK, FLIP, NAH }

/// <summary>One change of the table: the piles' numbers and the first card's place in each, -1 where there is none.</summary>
public readonly record struct PlayerEvent(
    PLAYER_EVENTS_TYPE type, int srcTableauIndex = -1, int srcChildId = -1, int dstTableauIndex = -1, int dstChildId = -1);
