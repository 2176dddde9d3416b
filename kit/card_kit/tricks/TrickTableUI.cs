using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>What the flow of a trick game tells its screen: faces, turn, emotions and dialogs. A game adds its own.</summary>
/// <param name="exitName">The game's name for the exit dialog; without one, that recommends no other games.</param>
public abstract partial class TrickTableUI(string? exitName) : Component
{
    public required TrickTable Table;
    public required TableCorners Corners;

    public Node TurnIndicator => Table.TurnSign;

    public IReadOnlyList<Node> AvatarPos => Table.Seats;

    protected IReadOnlyList<Pill> bidTextList => Table.Labels;

    /// <summary>Whether the resume question too recommends other games.</summary>
    protected virtual bool RecommendsOnResume => false;

    public string NameOf(int seat) => AvatarOf(seat).AvatarName.Text;

    public void SetAvatar(int i, Sprite? sprite, string name)
    {
        AvatarOf(i).AvatarImage.Sprite = sprite;
        AvatarOf(i).AvatarName.Text = name;
    }

    /// <summary>Seats the faces that the match began with; a new match keeps those that are here now.</summary>
    public void KeepFacesIn(IGameData record)
    {
        foreach (var (seat, (picture, name)) in MatchFaces.KeepIn(record).Index())
            SetAvatar(seat, picture, name);
    }

    /// <summary>Partners sit across from each other: red rings for the person's team, navy ones for the other.</summary>
    public void MarkTeams()
    {
        for (var seat = 0; seat < AvatarPos.Count; seat++)
            AvatarOf(seat).AvatarImage.Ring = seat % 2 == 0 ? Ramp.Red : Ramp.Navy;
    }

    /// <summary>Marks the person's turn.</summary>
    public virtual void SetTurnIndicator(bool state)
    {
        TurnIndicator.Active = state;
        AvatarOf(0).Loader.SetIndicator(state);
        AvatarOf(0).Loader.ShowGlow(state);
        Progress++;
    }

    public void ShowMessage(int seat, string message, Action gone) => Table.Bubbles[seat].PlayMessageAnimation(message, gone);

    public void ShowExitWindow() => TableDialogs.AskToExit(exitName);

    public void ResumeWindow(Action<bool> callback) => TableDialogs.AskToResume(callback, RecommendsOnResume ? exitName : null);

    public virtual void ShowSettings() => GameShell.ShowSettings();

    public void GoBackToMainMenu() => GameShell.CloseGame();

    public void FadeInPanel(Node targetObject) => targetObject.Active = true;

    public void FadeOutPanel(Node targetObject) => targetObject.Active = false;

    protected override void OnStarted()
    {
        BackButtonPressHandler.CustomAction = ShowExitWindow;
        Corners.BackButton.Clicked += ShowExitWindow;
        Corners.SettingsButton.Clicked += ShowSettings;

        var marks = AvatarOf(0).Loader;
        SceneRenderer.Warm(Table.Banner, TurnIndicator, marks.Glow, marks.Border2, marks.StarImage);
    }

    protected AvatarUI AvatarOf(int seat) => AvatarPos[seat].Find<AvatarUI>()!;

    /// <summary>Writes what the seats have taken, in seat order; a label that changes pops.</summary>
    protected void SetLabels(IEnumerable<string> texts)
    {
        foreach (var (label, text) in bidTextList.Zip(texts))
        {
            if (label.Text != text)
                label.Pop(.25f);
            label.Text = text;
        }
    }
}
