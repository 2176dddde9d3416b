namespace Ruzido;

/// <summary>Event names kept for the analytics service. The table sends none of them.</summary>
public static class RuzidoConstants
{
    public const string AUTO_DEAL_ON = "ruzido_auto_deal_on";
    public const string AUTO_DEAL_OFF = "ruzido_auto_deal_off";
    public const string SORT_BTN_CLICKED = "ruzido_sort_btn_clicked";
    public const string VIEW_CHANGED_ROUND = "ruzido_view_changed_round";
    public const string VIEW_CHANGED_SPLIT = "ruzido_view_changed_split";
}

public static class TAGS
{
    public const string UI_MANAGER = "ruzido_ui_manager";
}
