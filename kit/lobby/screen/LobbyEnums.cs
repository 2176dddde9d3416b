namespace TavoLobbyV2;

public enum MenuType
{
    NONE,
    RECENTLY_PLAYED,
    YOUR_CHOICE,
    SELECT_CHOICE,
    FEATURED_GAMES,
    CARD_GAMES,
    BOARD_GAMES,
    CASUAL_GAMES,
    ALL_GAMES,
    CROSS_PROMO_KESTREL,
}

/// <summary>What a tap does: opens the game, starts filling an empty slot, or puts the game into that slot.</summary>
public enum GameButtonType { GAME_OPEN, ADD_CHOICE, SELECT_CHOICE }

/// <summary>The view between header and footer.</summary>
public enum LobbyState { GAME, PROFILE, CHAT }

public enum MenuButtonType
{
    NONE,
    GAME,
    RATE_US,
    SHARE,
    CHAT,
    PROFILE,
    TAVO_TV,
    MULTIPLAYER,
    SETTING,
    SEARCH,
    JOIN_FB,
    SHOW_POP_UP,
    DOWNLOAD_KESTREL,
}
