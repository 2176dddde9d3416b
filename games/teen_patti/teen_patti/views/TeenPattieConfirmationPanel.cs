/*
 * Shows one heading and one button, whose texts and action the caller hands over on each showing.
 * Opening and closing by the button both go through ShowPanelAnim, while HandleEvent hides the
 * panel directly.
 */
namespace TeenPattie;

/// <summary>The panel that the table opens with. Its button closes it before it acts, so the action may show it again.</summary>
public sealed class TeenPattieConfirmationPanel : LimitsPanel
{
    public const string DEFAULT_QUIT_MESSAGE = ConfirmationPanel.DEFAULT_QUIT_MESSAGE;

    public TeenPattieConfirmationPanel() : base("", Ramp.Green) => OpenSeconds = .3f;

    public void ShowConfirmationPanel(Action positiveAction, string positiveBtnText, string headingText)
    {
        (Stall.Title, OkayButton.Text) = (headingText, positiveBtnText);
        // The same button serves each showing, so the listeners of the last one must go first, or
        // one tap would run old actions too.
        OkayButton.RemoveAllListeners();
        OkayButton.Clicked += HideConfirmationPanel;
        OkayButton.Clicked += positiveAction;
        ShowPanelAnim(true);
    }

    public void ShowPanel(Action positiveAction, string positiveBtnText, string headingText) =>
        ShowConfirmationPanel(positiveAction, positiveBtnText, headingText);

    public void HideConfirmationPanel() => ShowPanelAnim(false);

    public void ShowPanelAnim(bool isShow)
    {
        if (isShow)
            Present();
        else
            Close();
    }

    public void HandleEvent() => Hide();
}
