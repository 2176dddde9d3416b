/*
 * Tests the panels that games place on the table: score boards, bidding, settings, chat bubbles,
 * emoji, gifts and buttons. The constructor opens Table, and OnTable adds the panel to that game's
 * scene and lets it start before the test touches it. Many checks sit just before and just after a
 * moment in an animation, so the waits belong to the expectation and cannot be shortened freely.
 */
using Tavo.Kit;

namespace Tavo.Tests.AppKit;

public sealed class TablePanelTests : ShellTest
{
    public TablePanelTests()
    {
        Start();
        Open("table");
    }

    [Fact]
    public void TheScoreBoardFollowsItsNewestRowOpensAtTheFirstAndAnswersOnce()
    {
        var board = OnTable(new BasicScoreBoard());
        // The null name at seat 0 becomes "You". Seats are passed in the order own, right, top,
        // left, but the heads stand from left to right as own, top, left, right.
        board.SetPlayerNames(null, new("Right one"), new("Top one"), new("Left one"));
        for (int game = 0; game < 13; game++)
            board.SetScoreinUI("1", "2", "3", "4");
        // 0 is the bottom of the list, where the newest row is; opening the board moves it to 1,
        // the top with the first row.
        Assert.Equal(0, board.m_ScrollRect.VerticalPosition);

        int answers = 0;
        board.ScoreBtnCallback(() => answers++);
        Driver.Wait(.5f);
        Assert.Equal(1, board.m_ScrollRect.VerticalPosition);
        Assert.Equal(
            ["You", "Top one", "Left one", "Right one"],
            board.FindAll<AvatarUI>(includeInactive: true).OrderBy(head => head.Position.X).Select(head => head.AvatarName.Text));

        // Both the key and the button would answer. The key closes the board first, so the tap
        // must not count again.
        Driver.Key(Key.Escape);
        Driver.Tap("Continue");
        Assert.Equal(1, answers);
    }

    /// <summary>
    /// The scores put Left at 12.5, Right at -3 and both You and Top at 12. LowestWins turns the
    /// order round, while the status settles the tie: on a loss Top stands above You, on a win You
    /// come first.
    /// </summary>
    [Theory]
    [InlineData(false, 0, new[] { "Left", "Top", "You", "Right" })]
    [InlineData(true, 0, new[] { "Right", "Top", "You", "Left" })]
    [InlineData(true, 2, new[] { "Right", "You", "Top", "Left" })]
    public void TheFinalBoardRanksTheSeatsAndPlaysAgain(bool lowestWins, int status, string[] ranking)
    {
        var board = OnTable(new BasicFinalScoreBoard { LowestWins = lowestWins });
        board.SetScores(12, 12, 12.5f, -3);
        board.SetTitle(status);
        Driver.Wait(1);

        var rows = board.FindAll<StandingRow>().OrderByDescending(row => row.Position.Y);
        // Finds the name in each row by exact label text; Single fails if a row shows none or two
        // of them.
        Assert.Equal(ranking, rows.Select(row => ranking.Single(name => row.FindAll<Label>().Any(label => label.Text == name))));
        Assert.Equal(["12", "12", "12.5", "-3"], board.scores.Select(score => score.Text));
        Assert.Equal(status != 0, Driver.Shows("You win!"));
        Assert.Equal(status == 0, Driver.Shows(lowestWins ? "Good try!" : "So close!"));

        Driver.Tap("Play again");
        Settle();
        // Playing again reloads the scene, which destroys the board, but keeps the same game
        // current.
        Assert.False(board.IsAlive);
        Assert.Same(GameCalled("table"), Manager.CurrentGame);
    }

    [Fact]
    public void TheBidFollowsSliderAndNewestBindingAndNilReadsAsZero()
    {
        var panel = OnTable(new BidPanel());
        panel.Init(0, 13);
        // Bids 0 to 13 include both ends and make 14 steps. A bid of 0 is shown as "Nil" but must
        // still read back as a number.
        Assert.Equal((14, "Nil", 0), (panel.Bidbits.Count, panel.bidEditText.Text, panel.GetBid()));

        int released = 0;
        panel.ApplyPlusBtn(() => panel.ApplyBidText("9"));
        // Binding again replaces the earlier action. The tap therefore gives 0 + 1 = 1 and not 9,
        // and the slider follows the text.
        panel.ApplyPlusBtn(() => panel.ApplyBidText($"{panel.GetBid() + 1}"));
        panel.ApplySliderChange(() => released++);
        panel.ShowPanel();
        Driver.Wait(.5f);
        Driver.Tap("Plus");
        Assert.Equal((1, 1f), (panel.GetBid(), panel.m_BidSlider.Value));

        Driver.Tap(panel.Bidbits[5].LocalToDesign(new(20, 41)));
        // Tapping step 5 counts as one slider release, whereas the earlier change through Plus did
        // not call back.
        Assert.Equal((5, 1), (panel.GetBid(), released));
    }

    [Fact]
    public void TheSettingsShowTheStoredSwitchesAndIgnoreAnEarlyTapBesideThem()
    {
        var settings = GlobalSettings.instance;
        // Switched before the panel loads, so the panel has to read the stored value instead of
        // its default.
        settings.ToggleMusic();
        var panel = OnTable(new BasicSettingsPanel());
        panel.LoadSettingsPanel();
        Assert.False(panel.SoundToggle.value || settings.globalSettingsData.MusicOn);

        Driver.Wait(.5f);
        // Half a second after opening, a tap beside the panel is still ignored; the same tap 0.4 s
        // later closes it. This keeps a hasty second tap from dismissing the panel.
        Driver.Tap(new Vector2(-700, 0));
        Driver.Tap("Sound");
        Assert.True(panel.shown && settings.globalSettingsData.MusicOn);

        Driver.Wait(.4f);
        Driver.Tap(new Vector2(-700, 0));
        Driver.Wait(.3f);
        Assert.False(panel.Active);
    }

    /// <summary>
    /// Without a matching bubble nothing becomes active, giving -1, but the callback must still
    /// come between 1.2 and 1.3 s, so a game waiting for it is not held up by unknown or null text.
    /// </summary>
    [Theory]
    [InlineData("Wink", 2)]
    [InlineData("angry", -1)]
    [InlineData(null, -1)]
    public void ABubbleCallsBackAfterTheSameTimeWhateverTheText(string? message, int bubble)
    {
        var chat = OnTable(new ChatVisual());
        bool isOver = false;
        chat.PlayMessageAnimation(message, () => isOver = true);
        Driver.Wait(1.2f);
        Assert.Equal((bubble, false), (Array.FindIndex(chat.chatAnimators, node => node.Active), isOver));

        Driver.Wait(.1f);
        Assert.True(isOver && chat.chatAnimators.All(node => !node.Active));
    }

    [Fact]
    public void TheEmojiPickerSurvivesBeingReopenedWhileItClosesAndYieldsToATapBesideIt()
    {
        var picker = OnTable(new EmojiPanel());
        // Three presses with no frame between them must leave the picker open.
        for (int press = 0; press < 3; press++)
            picker.ShowPanel();
        Driver.Wait(.5f);

        Driver.Tap("Cry");
        Driver.Wait(.2f);
        Assert.False(picker.isShown || Driver.CanTap("Cry"));

        // Just 0.2 s after the choice the picker may still be closing; the end of that animation
        // must not hide the reopened one.
        Driver.Tap("Emotions");
        Assert.True(picker.isShown);
        Driver.Tap(Vector2.Zero);
        Assert.False(picker.isShown);
    }

    /// <summary>
    /// The button and its ButtonSound component could both make a noise. One click must be heard
    /// either way, whether the button itself is silent or not.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AButtonWithFeedbackShrinksUnderThePressAndClicksOnce(bool isSilent)
    {
        var button = OnTable(new Button("Go", Ramp.Green) { Silent = isSilent, Components = [new ButtonSound()] });
        List<Voice> clicks = [];
        SoundPlayer.Played += clicks.Add;
        Driver.Press(button.DesignPosition);
        float pressed = button.Scale.X;
        Driver.Release(button.DesignPosition);
        // Removes the handler because the event is shared by later tests. A delegate made from the
        // same list and method is equal to the first, so this does detach it.
        SoundPlayer.Played -= clicks.Add;

        Assert.Equal((.96f, 1f, 1), (pressed, button.Scale.X, clicks.Count));
    }

    [Fact]
    public void GiftsFlyFromTheirSendersAndTheLastOneStaysAsABadge()
    {
        List<Node> seats = [.. Enumerable.Range(0, 4).Select(seat => new Node { Position = new(seat * 200, 300) })];
        var gifts = new GiftManager { avatars = seats };
        OnTable(new Node { FillsParent = true, Children = seats, Components = [gifts] });
        // The seats were created as plain nodes, so their GiftSeat can be looked up only after the
        // manager has been put on the table.
        var receiver = seats[2].Find<GiftSeat>()!;

        gifts.SetAvatarIndex(2);
        gifts.FadeInGiftPanel();
        Driver.Wait(.4f);
        Driver.Tap("Gift4");
        // The active pool entry has the index of the sender: 0 for the player's own gift, 3 for
        // the one sent from seat 3 below.
        Assert.Equal(0, gifts.giftPool.FindIndex(pool => pool.Active));
        Driver.Wait(1);
        Assert.Equal(4, receiver.Badge);

        gifts.SetGiftImage(2, 1, 3, false, null);
        Assert.Equal(3, gifts.giftPool.FindIndex(pool => pool.Active));
        Driver.Wait(3.5f);
        // The badge is not final while the gift unfolds. Once that ends, gift 1 has replaced the
        // earlier badge 4.
        Assert.True(receiver.IsUnfolding);
        Driver.Wait(.6f);
        Assert.Equal((1, false), (receiver.Badge, receiver.IsUnfolding));
    }

    /// <summary>
    /// Uses the scene loaded last, which is the game's, and waits two frames so that the node is
    /// started and laid out before it is returned.
    /// </summary>
    T OnTable<T>(T node) where T : Node
    {
        SceneManager.Loaded.Last().Root.Add(node);
        Driver.Frames(2);
        return node;
    }
}
