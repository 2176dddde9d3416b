/*
 * Pairs the enums by which callers name a mode or a button with the strings that stand for them in
 * reports. SystemAnalyticsHandler translates in GetModeName and GetButtonName, so a new member
 * needs a case there too; without one it is reported as an empty string.
 */
namespace TavoKit.Analytics;

/// <summary>The qualifiers of reports.</summary>
public static class AnalyticsEventsExtras
{
    /// <summary>
    /// The order counts: GetModes casts a player count from 1 to 6 straight to this enum, so 3
    /// becomes GMODE_3P.
    /// </summary>
    public enum GameModes { NONE, GMODE_1P, GMODE_2P, GMODE_3P, GMODE_4P, GMODE_5P, GMODE_6P }

    public enum ButtonNames { NONE, RATEUS, SHARE, CHAT, TV, MULTIPLAYER, SEARCH, PROFILE, JOIN_FB, DOWNLOAD_KESTREL }

    public const string USER_OLD = "get_user";
    public const string USER_NEW = "create_user";

    public const string AD_NAME_BANNER = "banner";
    public const string AD_NAME_INTERISTITIAL = "interistitial";
    public const string AD_NAME_REWARD = "reward";
    public const string AD_LOAD = "ad_load";
    public const string AD_OPEN = "ad_shown";
    public const string AD_DONE = "ad_complete";

    public const string GAME_MODE_1P = "1p";
    public const string GAME_MODE_2P = "2p";
    public const string GAME_MODE_3P = "3p";
    public const string GAME_MODE_4P = "4p";
    public const string GAME_MODE_5P = "5p";
    public const string GAME_MODE_6P = "6p";

    public const string BTN_RATEUS = "rate_us";
    public const string BTN_SHARE = "share";
    public const string BTN_CHAT = "chat";
    public const string BTN_TV = "tavotv";
    public const string BTN_MULTIPLAYER = "multiplayer";
    public const string BTN_SEARCH = "search";
    public const string BTN_PROFILE = "profile";
    public const string BTN_JOIN_FB = "join_fb";
    public const string BTN_DOWNLOAD_KESTREL = "kestrel_download_button_click";
}
