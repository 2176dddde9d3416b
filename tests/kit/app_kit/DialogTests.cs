/*
 * Drives the confirmation panel, settings popup, toast and message box through a running shell,
 * mostly with simulated keys and taps. The constructor starts the shell, so a test may use the
 * panels at once. Callbacks write words into one shared list, and Take joins and empties it, which
 * lets an assertion check both which callbacks ran and in what order. Waits between steps are in
 * seconds and matter: they let a panel become tappable, or deliberately catch it in the middle of
 * an animation.
 */
using TavoKit.UI;
using TavoKit.Utility;

namespace Tavo.Tests.AppKit;

public sealed class DialogTests : ShellTest
{
    readonly List<string> heard = [];

    public DialogTests() => Start();

    static ConfirmationPanel Dialog => ConfirmationPanel.instance!;
    static SettingsPopup Settings => SettingsPopup.Instance!;

    /// <summary>
    /// Follows the back key outwards. Board belongs to the second lobby, so closing it lands there
    /// and not in the main one; from the second lobby the key leads to the main lobby, and only
    /// there does it offer to quit.
    /// </summary>
    [Fact]
    public void TheBackKeyAsksTheQuestionOfThePlace()
    {
        Open("board");
        Answer("Close Game ?");
        Assert.Equal(["second_lobby_scene"], ContentScenes);

        Manager.GoToLobby(Manager.AllOtherLobbies[0]);
        Settle();
        Answer("Go Back");
        Assert.Equal(["lobby_scene"], ContentScenes);

        Answer("Exit Game ?");
        Assert.True(Engine.QuitRequested);

        void Answer(string question)
        {
            Back();
            Assert.True(Driver.Shows(question));
            Driver.Tap("Positive");
            Settle();
        }
    }

    /// <summary>
    /// Ranks the takers of the back key: an open popup comes before the custom action, and an open
    /// dialog before both. A press that reached two takers would leave an extra word in the list.
    /// </summary>
    [Fact]
    public void EachBackKeyHasOneTaker()
    {
        Open("tricks");
        BackButtonPressHandler.CustomAction = () => heard.Add("custom");
        Dialog.OnConfirmationPanelShow += shown => heard.Add($"dialog {shown}");
        Settings.Show(SettingsGroupID.GAME_NO_RULE);
        Settings.OnPopupShow += shown => heard.Add($"popup {shown}");

        Back();
        Assert.Equal("popup False", Take());
        // The popup is closed by now, so the same key reaches the custom action. The popup still
        // repeats its hidden notice first.
        Back();
        Assert.Equal("popup False, custom", Take());

        // Back counts as the negative answer here. The callback runs before the dialog reports
        // itself hidden, and "custom" is missing because the dialog took the key.
        Dialog.AskToExit(() => heard.Add("yes"), "card", "Tricks", () => heard.Add("no"));
        Back();
        Assert.Equal("dialog True, popup False, no, dialog False", Take());

        // The negative button of this question would delete the saved game, so the back key must
        // not stand for it. It leaves for the lobby instead, which also clears the custom action.
        Dialog.ShowConfirmationPanel("Resume Last Game ?", null, () => heard.Add("deleted"), "Resume", "New Game");
        Back();
        Settle();
        Assert.DoesNotContain("deleted", heard);
        Assert.Equal(["lobby_scene"], ContentScenes);
        Assert.False(Dialog.IsOpen);
        Assert.Null(BackButtonPressHandler.CustomAction);
    }

    [Fact]
    public void OnlyTheLatestQuestionIsAnsweredAndOnlyOnce()
    {
        // Hiding comes first on purpose: with no question open it must do no harm to the ones that
        // follow.
        Dialog.HideConfirmationPanel();
        Dialog.ShowConfirmationPanel("First?", () => heard.Add("first"), null);
        Dialog.ShowConfirmationPanel("Second?", () => heard.Add("yes"), () => heard.Add("no"));
        Driver.Wait(.5f);
        // Both buttons are fetched before the first click and clicked directly, with no frame in
        // between. The later clicks therefore reach a dialog that was already answered, and must
        // add nothing to "yes".
        var (yes, no) = ((Button)SceneManager.Find("Positive")!, (Button)SceneManager.Find("Negative")!);
        yes.Click();
        no.Click();
        yes.Click();

        Assert.Equal("yes", Take());
    }

    /// <summary>
    /// The strip matches the type exactly, so "Card" finds nothing, while the game being left is
    /// recognised by its exit name whatever the case: "card table" removes Table and leaves Tricks
    /// and Patience. Board is alone in its type and gets an empty strip.
    /// </summary>
    [Fact]
    public void TheStripOffersTheOtherGamesOfTheType()
    {
        Open("table");
        Assert.Equal("", Offers("broad", "board"));
        Assert.Equal("", Offers("Card", "table"));
        Assert.Equal("", Offers("none", "none"));
        Assert.Equal("Tricks Patience", Offers("card", "card table"));

        // Choosing another game replaces the answer to the question: the game opens, the dialog
        // closes and neither callback runs.
        Driver.Tap("Patience");
        Settle();
        Assert.Equal(["patience_game_scene"], ContentScenes);
        Assert.False(Dialog.IsOpen);
        Assert.Empty(heard);

        string Offers(string type, string name)
        {
            Dialog.AskToExit(() => heard.Add("yes"), type, name, () => heard.Add("no"));
            Driver.Wait(.5f);
            return string.Join(' ', Manager.AllGames.Select(game => game.DisplayName).Where(Driver.CanTap));
        }
    }

    /// <summary>
    /// The value 7 is no named group. It yields none of the group buttons, yet Close and Sound must
    /// remain so that the popup can be used and left.
    /// </summary>
    [Theory]
    [InlineData(SettingsGroupID.MAINLOBBY, "Privacy, About, Log out")]
    [InlineData(SettingsGroupID.GAMELOBBY, "Main menu, Privacy, About")]
    [InlineData(SettingsGroupID.GAME_WITH_RULE, "Restart, Main menu, Rules")]
    [InlineData(SettingsGroupID.GAME_NO_RULE, "Restart, Main menu")]
    [InlineData((SettingsGroupID)7, "")]
    public void TheSettingsOfferTheirGroupsButtons(SettingsGroupID group, string expected)
    {
        Open("table");
        Settings.Show(group);
        Driver.Wait(.5f);

        string[] all = ["Restart", "Main menu", "Rules", "Privacy", "About", "Log out"];
        Assert.Equal(expected, string.Join(", ", all.Where(Driver.CanTap)));
        Assert.True(Driver.CanTap("Close") && Driver.CanTap("Sound"));
    }

    [Fact]
    public void AGamesOwnRestartsReplaceTheReloadAndReopeningSurvivesTheOldFade()
    {
        Open("tricks");
        WhenSceneEnds = () => heard.Add("reloaded");
        Settings.OnRestartGame += () => heard.Add("one");
        Settings.OnRestartGame += () => heard.Add("two");
        // The steps are taken straight after the tap, without settling. The next Restart thus
        // shows the popup again while the old one may still be fading, and the old fade must not
        // hide it.
        Restart();
        Assert.Equal("one, two", Take());

        // Null drops both subscribers at once, so the default reload returns and the scene's
        // destroyed hook writes "reloaded".
        Settings.OnRestartGame = null;
        Restart();
        Settle();
        Assert.Equal("reloaded", Take());

        void Restart()
        {
            Settings.Show(SettingsGroupID.GAME_NO_RULE);
            Driver.Wait(.5f);
            Driver.Tap("Restart");
        }
    }

    [Fact]
    public void TheSwitchesSurviveARestart()
    {
        Settings.Show(SettingsGroupID.MAINLOBBY);
        Driver.Wait(.5f);
        Driver.Tap("Sound");
        Driver.Tap("Vibration");
        Driver.Restart();
        Start();

        // The sound switch clears MusicOn and leaves SFXOn set, yet the player is muted and even
        // the win clip returns null.
        Assert.True(GlobalSettings.instance.globalSettingsData is { MusicOn: false, VibrationOn: false, SFXOn: true });
        Assert.True(SoundPlayer.Muted);
        Assert.Null(AudioManager.instance!.PlayAudioClip(Kit.Sounds.Win));
    }

    /// <summary>
    /// The three delays place the new toast at different moments of the old one's life. A timer
    /// left over from the old toast would remove the new one early; it must still show after 2.2 s
    /// and be gone by 2.6 s.
    /// </summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(1.2f)]
    [InlineData(1.4f)]
    public void ANewToastOutlastsTheOneBefore(float secondsLater)
    {
        var toast = ToastNotification.Instance!;
        toast.Show("Old", true, -1);
        Driver.Wait(secondsLater);
        toast.Show("New", true, 2);
        Driver.Wait(2.2f);
        Assert.Equal("New", toast.ShownText);
        Driver.Wait(.4f);
        Assert.Null(toast.ShownText);
    }

    /// <summary>
    /// Hiding is requested in the same frame as showing. The request has to wait for the unfolding:
    /// full scale at 0.7 s, inactive by 1.4 s.
    /// </summary>
    [Fact]
    public void TheMessageBoxUnfoldsFullyBeforeItHides()
    {
        var box = Driver.Show(new Node()).Add(new BasicMessageBox("Your turn"));
        box.ShowMessage();
        box.HideMessage();
        Driver.Wait(.7f);
        Assert.Equal(Vector2.One, box.Scale);
        Driver.Wait(.7f);
        Assert.False(box.Active);
    }

    void Back()
    {
        Driver.Key(Key.Escape);
        Driver.Wait(.4f);
    }

    string Take()
    {
        string taken = string.Join(", ", heard);
        heard.Clear();
        return taken;
    }
}
