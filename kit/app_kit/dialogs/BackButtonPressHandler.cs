using TavoKit.GameManagementSystem;

/// <summary>Answers the back key with a question, in the scenes that don't take the key themselves.</summary>
public class BackButtonPressHandler : Component
{
    /// <summary>Replaces the question while it is set. It is forgotten when the scene changes.</summary>
    public static Action? CustomAction { get; set; }

    public virtual void OnBackButtonPressed()
    {
        if (CustomAction is { } custom)
        {
            custom();
            return;
        }

        var (question, answer) = ChooseQuestion();
        ConfirmationPanel.Instance?.ShowConfirmationPanel(question, answer, null, leavesGame: true);
    }

    public void HideAllConfirmationPanel() => ConfirmationPanel.Instance?.HideConfirmationPanel();

    protected override void OnCreated() => BackKey.Register(this, BackRank.Shell, OnBackButtonPressed);

    protected override void OnDestroyed() => CustomAction = null;

    static (string Question, Action Answer) ChooseQuestion() => GameManager.Instance switch
    {
        { CurrentGame: not null } manager => ("Close Game ?", manager.CloseGame),
        { CurrentLobby: { } lobby } manager when lobby != manager.MainLobby => ("Go Back", () => manager.GoToLobby()),
        _ => ("Exit Game ?", Engine.Quit),
    };
}
