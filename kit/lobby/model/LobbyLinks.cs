namespace TavoLobbyV2;

/// <summary>The web pages that the lobby leads to. What has no address is not offered.</summary>
static class LobbyLinks
{
    public static string Store => GameConstants.GAME_URL_GPLAY;

    public static string FeedbackForm => AppSettings.Text("feedbackUrl");

    public static string GroupPage => AppSettings.Text("groupPageUrl");

    public static string CrossPromotion => AppSettings.Text("crossPromotionUrl");
}
