using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.GameRecommendation;

/// <summary>
/// The app's one yes/no dialog. It has no queue: a new question replaces the one that is open.
/// The back key answers as the negative button does.
/// </summary>
public sealed class ConfirmationPanel : SingletonNode<ConfirmationPanel>
{
    public const string DEFAULT_QUIT_MESSAGE = "Are you sure you want to exit?";

    /// <summary>Going back from a question that begins like this leaves the game, because its "no" throws the match away.</summary>
    const string ResumeQuestion = "Resume Last Game";

    const string None = "none";
    const float Width = 600, Margin = 40, ButtonWidth = 250, ButtonHeight = 84;

    /// <summary>True when the dialog opens, false after an answer has been handled.</summary>
    public Action<bool>? OnConfirmationPanelShow;

    readonly GRUIManager strip;
    readonly Panel ContentHolder;
    readonly Stall stall;
    readonly Label MessageText;
    readonly Button positiveBtn, negativeBtn;

    // Lies over the game's own arrow, which the veil covers.
    readonly Button backArrow = new(Signs.Back, Ramp.Blue) { Name = "Leave", LeavesGame = true };
    Action? positiveAction, negativeAction;
    bool wantsStrip, asksToResume, _buttonInput;

    public ConfirmationPanel(GRUIManager strip)
    {
        this.strip = strip;
        FillsParent = true;
        AddComponent(strip);

        MessageText = new Label("", TextStyle.OnCream(28)) { Pivot = new(.5f, 1), Size = new(Width - 2 * Margin, 0), Wrap = true };
        negativeBtn = new Button("No", Ramp.Blue) { Name = "Negative", TextSize = 32, OnClick = () => Answer(negativeAction) };
        positiveBtn = new Button("Yes", Ramp.Red) { Name = "Positive", TextSize = 32, OnClick = () => Answer(positiveAction) };
        stall = new Stall("", Ramp.Red) { Children = [MessageText, negativeBtn, positiveBtn, strip.View] };
        ContentHolder = Add(new Panel(PanelClip.Pop, "Dialog") { Content = [stall] });
        ContentHolder.Add(new Canvas(Layer.Dialog, "WayBack") { Children = [backArrow] });
        backArrow.Clicked += TakeBackKey;
    }

    public static ConfirmationPanel? instance => Instance;

    /// <summary>From the showing until it starts to close.</summary>
    public bool IsOpen => ContentHolder.IsOpen;

    protected override bool KeepsFirst => true;

    /// <summary>The standard exit question, with the other games of the asking game's type.</summary>
    /// <param name="timeWaits">False where the match goes on behind the question.</param>
    public void AskToExit(Action? yes, string gameType, string gameName, Action? no = null, bool timeWaits = true) =>
        ShowConfirmationPanel(
            DEFAULT_QUIT_MESSAGE, yes, no, _gameType: gameType, _gameName: gameName, leavesGame: true, timeWaits: timeWaits);

    /// <summary>Only one of the two actions runs, once, after the dialog has begun to close.</summary>
    /// <param name="_gameType">"card", "broad" or "casual" for a strip of such games.</param>
    /// <param name="_gameName">Left out of the strip. Both "none" hide the strip; only one leaves it as it was.</param>
    /// <param name="colour">Of the roof and the positive button: by default red for leaving, green for resuming.</param>
    /// <param name="leavesGame">This and <paramref name="restartsGame"/> tell a program that plays where "yes" leads.</param>
    /// <param name="timeWaits">Whether game time stands still until the answer.</param>
    public void ShowConfirmationPanel(
        string _msg, Action? _positiveAction, Action? _negativeAction, string _positiveBtnText = "Yes", string _negativeBtnText = "No",
        string _headingText = "Confirm", string _gameType = None, string _gameName = None, Ramp? colour = null,
        bool leavesGame = false, bool restartsGame = false, bool timeWaits = true)
    {
        if (!IsActiveInScene)
            return;

        Log.Info("ShowConfirmationPanel");
        strip.ShowRecommendationPanel(_gameType, _gameName);
        strip.onGameButtonCLick = HideConfirmationPanel;
        if ((_gameType == None) == (_gameName == None))
            wantsStrip = _gameType != None;
        Log.Contain(OnConfirmationPanelShow, true);

        asksToResume = _msg.StartsWith(ResumeQuestion, StringComparison.Ordinal);
        stall.Title = _headingText;
        stall.Roof = positiveBtn.Ramp = colour ?? (asksToResume ? Ramp.Green : Ramp.Red);
        MessageText.Text = _msg;
        positiveBtn.Text = _positiveBtnText;
        (positiveBtn.LeavesGame, positiveBtn.RestartsGame) = (leavesGame, restartsGame);
        negativeBtn.Text = _negativeBtnText;
        positiveAction = _positiveAction;
        negativeAction = _negativeAction;
        _buttonInput = true;
        ButtonStats.Count("exit_btn", classs: "no");

        Arrange();
        ContentHolder.HoldsGameTime = timeWaits;
        ContentHolder.Open();
    }

    /// <summary>Closes without an answer. Closing a closed dialog does nothing.</summary>
    public void HideConfirmationPanel()
    {
        _buttonInput = false;
        positiveAction = negativeAction = null;
        ContentHolder.Close();
    }

    /// <summary>Does at once what the closing clip does at its end.</summary>
    public void HandleEvent() => ContentHolder.Hide();

    protected override void OnCreated() => BackKey.Register(ContentHolder, BackRank.Dialog, TakeBackKey, () => IsOpen);

    void TakeBackKey() => Answer(asksToResume ? GameShell.CloseGame : negativeAction);

    void Answer(Action? action)
    {
        if (!_buttonInput)
            return;

        HideConfirmationPanel();
        Log.Contain(action);
        Log.Contain(OnConfirmationPanelShow, false);
    }

    /// <summary>The dialog is as high as its question, and has no strip when there is no game to offer.</summary>
    void Arrange()
    {
        backArrow.Active = asksToResume;
        backArrow.Box = Screen.IsLandscape ? new(28, 26, 72, 72) : new(24, 24, 68, 68);

        MessageText.Place = Place.Top.Down(Stall.ContentTop + 2);
        float y = Stall.ContentTop + MessageText.Size.Y + 28;
        negativeBtn.Box = new(Margin, y, ButtonWidth, ButtonHeight);
        positiveBtn.Box = new(Width - Margin - ButtonWidth, y, ButtonWidth, ButtonHeight);
        y += ButtonHeight;

        strip.View.Active = wantsStrip && !strip.IsEmpty;
        strip.View.Place = Place.Top.Down(y + 34 + GRUIManager.Height / 2);
        stall.Size = new(Width, strip.View.Active ? y + 34 + GRUIManager.Height + 36 : y + 54);
    }
}
