/*
 * Holds the preference keys under which NineCardChipsController saves purse and pot, and the tag
 * of the scene's UI node.
 */
namespace NineCardGame;

public static class NineCardConstants
{
    public const string NINE_CARD_PLAYER_COIN_SAVE_KEY = "ninecard_coin_last_saved_player";
    public const string NINE_CARD_TABLE_COIN_SAVE_KEY = "ninecard_coin_last_saved_table";
}

public static class TAGS
{
    public const string UI_MANAGER = "ninecard_ui_manager";
}
