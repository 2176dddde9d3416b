/*
 * Gives the game's logic one place to call for what the table shows, and passes most calls on to
 * the panel, avatar or score view concerned. OnStarted sets up the scene once, and ResetForGame
 * puts away the marks of the last game. Methods that look up a player need RegisterPlayers to have
 * run first. State lives mostly in the views, apart from the list of players.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace VavavuZido;

/// <summary>The screen of the twenty-nine table: all that is seen there but the cards in play.</summary>
public sealed partial class VavavuZidoUIManager() : TrickTableUI(exitName: "twenty nine")
{
    const float ExtraMessageSeconds = 1.5f;

    /// <summary>
    /// Whoever creates the screen must supply these three, as the methods below use them without a
    /// check for null.
    /// </summary>
    public required InfoBlock GameScoreKeeper;
    public required TableTools Tools;
    public required TrumpStand TrumpSuitPos;

    /// <summary>
    /// ShowExtraMessage reads the Place of these two views, so moving a score card moves its word
    /// as well.
    /// </summary>
    public readonly VavavuZidoTeamScoreView TopDownTeamScoreView = new(isTopDown: true) { Place = Place.At(1300, 168) };
    public readonly VavavuZidoTeamScoreView LeftRightTeamScoreView = new(isTopDown: false) { Place = Place.At(300, 168) };
    public readonly VavavuZidoMarriageIcons MarriageController = new();
    public readonly SeatShouts Shouts = new();
    public readonly Label ExtraMsg = new("", TextStyle.Number(30)) { Active = false };
    public readonly VavavuZidoDRSS DRSS_panel = new();
    public readonly VavavuZidoMarriagePanel MarriagePanel = new();
    public readonly SeventhAnnouncement SeventhAnnounce = new();
    public readonly SeventhCardPanel SeventhCardPanel = new();
    public readonly LastHandPanel lasthandPanel = new();
    public readonly EmojiPanel EmojiPanel = new();
    public readonly RulesPanel RulesPanel = new(RulesText.Page);
    public readonly BasicFinalScoreBoard FinalScoreBoard = new(teams: true);

    /// <summary>
    /// Holds the caller's own list rather than a copy, so later changes to it are seen here. Until
    /// RegisterPlayers runs it is empty, and GetRegisteredPlayer throws for any index.
    /// </summary>
    List<VavavuZidoPlayer> players = [];

    protected override bool RecommendsOnResume => true;

    public void RegisterPlayers(List<VavavuZidoPlayer> list) => players = list;

    public VavavuZidoPlayer GetRegisteredPlayer(int _pIndex) => players[_pIndex];

    public void ShowGameNumber(int number) => Corners.Line = $"Game {number}";

    /// <summary>Takes away all that belonged to the game before.</summary>
    public void ResetForGame(int number)
    {
        ShowGameNumber(number);
        SetTurnIndicator(false);
        ActivateBidIndicators(false);
        BidTextHolder.MarkHolder(Seats.Nobody);
        HideAllMarriageIcons();
        SetStateInTopDownTeam("", false);
        SetStateInLeftRightTeam("", false);
        // Closes the last-trick panel too, if it is still open.
        SetLastHandButton(false);
        SetEmojiButton(false);
        ShowScoreKeeper(false);
        for (var seat = 0; seat < Seats.Count; seat++)
        {
            // The last argument is the number of seats whose glow goes out, so each step takes the
            // border from its own seat and darkens them all.
            SetTopBidderIndicator(seat, false, Seats.Count);
            SetDealerIndicator(seat, false);
        }
    }

    /// <summary>Only the glow: at this table the border round a face marks the bidder.</summary>
    public override void SetTurnIndicator(bool state)
    {
        TurnIndicator.Active = state;
        // Turns the glow of the person's seat only; the bots' turns are shown by their loaders.
        SetGlowInAvatar(Seats.Person, state);
        Progress++;
    }

    public void ShowAvatarLoad(int _i) => AvatarOf(_i).Loader.StartLoad();

    public void HideAvatarLoad(int _i) => AvatarOf(_i).Loader.StopLoad();

    /// <summary>Also puts out the glow of the first <paramref name="count"/> seats.</summary>
    public void SetTopBidderIndicator(int index, bool state, int count)
    {
        // The border changes at one seat, whatever count is: a count of 4 darkens seats 0 to 3,
        // and 0 leaves the glows alone.
        AvatarOf(index).Loader.SetIndicator(state);
        for (var seat = 0; seat < count; seat++)
            SetGlowInAvatar(seat, false);
    }

    public void SetGlowInAvatar(int index, bool state) => AvatarOf(index).Loader.ShowGlow(state);

    public void SetDealerIndicator(int index, bool state) => AvatarOf(index).Loader.ShowDealer(state);

    /// <summary>The tools come and go with the info block.</summary>
    public void ShowScoreKeeper(bool state) => GameScoreKeeper.Active = Tools.Active = state;

    /// <summary>Line 0 is the bid, 1 the person's team's points, 2 the opponents'.</summary>
    public void SetGameScoreUI(string txt, int index)
    {
        GameScoreKeeper.Write(index, txt);
        // Writing any line brings back the block and the tools, even after ShowScoreKeeper(false).
        ShowScoreKeeper(true);
    }

    public void SetTopDownTeamPointInUI(int _score, bool isGain, bool _playSound, bool _playAnim) =>
        TopDownTeamScoreView.SetTeamPointInUI(_score, isGain, _playSound, _playAnim);

    public void SetLeftRightTeamPointInUI(int _score, bool isGain, bool _playSound, bool _playAnim) =>
        LeftRightTeamScoreView.SetTeamPointInUI(_score, isGain, _playSound, _playAnim);

    public void SetStateInTopDownTeam(string _txt, bool _state) => TopDownTeamScoreView.SetState(_txt, _state);

    public void SetStateInLeftRightTeam(string _txt, bool _state) => LeftRightTeamScoreView.SetState(_txt, _state);

    public void UndoButtonState(bool state) => Tools.UndoButton.Interactable = state;

    /// <summary>
    /// Undo keeps its place and just stops taking presses, while skip goes away altogether.
    /// </summary>
    public void SetSkipButton(bool state) => Tools.SkipButton.Active = state;

    public void SetEmojiButton(bool state) => EmojiPanel.Active = state;

    public void SetTrumpButton(bool _state, Action? _listener)
    {
        // Each call puts the glow out, so SetTrumpGlow has to come after it to be seen.
        Tools.Light(false);
        Tools.TrumpButton.Interactable = _state;
        // The old listener goes first, or one press would run both. With a null listener the
        // button is left with none.
        Tools.TrumpButton.RemoveAllListeners();
        Tools.TrumpButton.Clicked += _listener;
    }

    public void SetTrumpGlow() => Tools.Light(true);

    public void ShowTrumpReveal(int caller)
    {
        // Does nothing when no card is on the stand; the ripple, the sounds and the shout still
        // follow.
        TrumpSuitPos.Reveal();
        ShakeController.instance?.SetRippleEffect(Vector2.Zero, 1);
        CommonCardGameAudioClipDB.Play(clips => clips.TRUMP_BREAK);
        VavavuZidoSounds.TRUMP_REVEAL.Play();
        Shouts.Say(caller, "Show trump!");
    }

    public void SetLastHandButton(bool state)
    {
        Tools.LastHandButton.Active = state;
        // Without the button the panel has no reason to stay open. Turning the button on doesn't
        // open the panel.
        if (!state)
            HideLastHandPanel();
    }

    public void HideLastHandPanel() => lasthandPanel.Close();

    /// <summary>
    /// Faces are looked up by each player's indexInPlayerPool, not by place in the list, and are
    /// passed in the list's order.
    /// </summary>
    public void SetLastHandPanel(ICard?[] _cards, int winner) =>
        lasthandPanel.SetPanel(_cards, winner, players.ConvertAll(seat => AvatarOf(seat.indexInPlayerPool).AvatarImage));

    public void ShowDRSS_panel(string _t1, string _t2, BannerKind _action, Action _callback, bool _intearact)
    {
        DRSS_panel.SetPanel(_t1, _t2, _action, _callback, _intearact);
        Progress++;
    }

    public void ShowMarriagePanel(string _t1, string _t2, Action _callback, bool _hasInput) =>
        MarriagePanel.SetPanel(_t1, _t2, _callback, _hasInput);

    /// <summary>Of this seat only; of none for <see cref="Seats.Nobody"/>.</summary>
    public void ShowMarriageIcon(int _pIndex) => MarriageController.ActivateMarriageOf(_pIndex);

    public void HideAllMarriageIcons() => MarriageController.DeactivateAllMarriageIcons();

    public void SetSeventhCardInPanel(int _value, CardType _cardType, Action _callback) =>
        SeventhCardPanel.SetCard(_value, _cardType, _callback);

    public void AnnounceSeventhCard(int bidder, Action _callback)
    {
        // The announcement takes its event from a field when it has gone, and empties that field,
        // so the callback must be set anew before each Activate.
        SeventhAnnounce.AssignEvent(_callback);
        SeventhAnnounce.Activate(bidder == Seats.Person ? "Your" : $"{NameOf(bidder)}'s");
    }

    public void AnnounceOffer(int seat, Offer offer)
    {
        offer.Sound.Play();
        Shouts.Say(seat, $"{offer.Name}!");
    }

    /// <summary>With the points taken, since the info block goes in the moment that the last trick is counted.</summary>
    public void AnnounceResult(int bidder, int bid, int points, int gain)
    {
        var team = Seats.IsTopDown(bidder) ? "Your team" : "Opponents";
        // The format always writes a sign: 3 gives +3, -2 gives -2 and 0 gives +0.
        Table.Banner.Announce($"{team} bid {bid}, took {points}:  {gain:+0;-0}");
        RoundsFinished++;
    }

    /// <summary>Lets a word swell and fade beside the score card of a seat's team.</summary>
    public void ShowExtraMessage(string _msg, int _winner)
    {
        // The side points to the middle of the screen: the word starts at x 1250 beside the card
        // at 1300, or at 350 beside the one at 300.
        var (card, side) = Seats.IsTopDown(_winner) ? (TopDownTeamScoreView, -1) : (LeftRightTeamScoreView, 1);
        // An earlier word may still be fading, and its end would hide the new one. Scale and
        // opacity are then put back, since a finished word leaves them at 1.5 and 0.
        ExtraMsg.KillTweens();
        (ExtraMsg.Text, ExtraMsg.Place) = (_msg, card.Place.Right(50 * side).Down(30));
        (ExtraMsg.Active, ExtraMsg.Scale, ExtraMsg.Opacity) = (true, Vector2.One, 1);
        ExtraMsg.ScaleTo(1.5f, ExtraMessageSeconds);
        ExtraMsg.FadeTo(0, ExtraMessageSeconds).OnComplete(() => ExtraMsg.Active = false);
    }

    public void SetScoreInScoreBoard(float _cs, float _ts, float _ls, float _rs) => FinalScoreBoard.SetScores(_cs, _ts, _ls, _rs);

    public void ShowScoreBoard(bool _status)
    {
        // The banner and the last-trick panel are put away first, so that neither stays up with
        // the score board.
        Table.Banner.Active = false;
        HideLastHandPanel();
        FinalScoreBoard.SetTitle(_status);
    }

    public void HideSCoreBoard() => FinalScoreBoard.Active = false;

    public override void ShowSettings() => TableDialogs.ShowSettings(RulesPanel);

    protected override void OnStarted()
    {
        base.OnStarted();
        Pointer.MultiTouch = false;
        MarkTeams();
        SetEmojiButton(false);
        TableArt.Warm();
        SceneRenderer.Warm(NewBidPanel, BidTextHolder, TrumpPanel, TrumpSuitPos, GameScoreKeeper, Tools, NewCommonPanel);
        SceneRenderer.Warm(SeventhAnnounce, SeventhCardPanel, MarriagePanel, DRSS_panel, lasthandPanel);

        // A game's result is told below the next deal, clear of the score cards.
        (Table.Banner.Place, Table.Banner.Size) = (Place.At(800, 600), Table.Banner.Size with { X = 760 });
        foreach (var label in Table.Labels)
            label.Active = false;

        AvatarOf(Seats.Person).HideScorePanel();
        // Starts at 1 because the person has seat 0 and their score panel was hidden just above.
        // The others' score text is used for their role, seen from the person's side.
        for (var seat = 1; seat < Seats.Count; seat++)
        {
            var role = AvatarOf(seat).ScoreText;
            (role.Text, role.Style) = (Seats.IsTopDown(seat) ? "Partner" : "Opponent", TextStyle.Second(23, FontWeight.Bold));
        }
    }

    /// <summary>
    /// Says whether a node is one of those that carry the game forward. Of the bids, only the
    /// lowest open one among the first three counts: with a minimum of 17 that is 17, and from 19
    /// up there is none, which leaves the pass. The trump button counts only while it takes
    /// presses, whereas any button in the trump panel or on the score board does. What isn't named
    /// here is left to the base class.
    /// </summary>
    protected override bool LeadsOn(Node node) =>
        node == NewBidPanel.PassBidButton
        || node == NewBidPanel.AllBidButtons.Take(3).FirstOrDefault(bid => bid.Interactable)
        || node == NewCommonPanel.passButton
        || node == DRSS_panel.ContinueBtn
        || node == Tools.SkipButton
        || node == lasthandPanel.Stall.CloseButton
        || (node == Tools.TrumpButton && Tools.TrumpButton.Interactable)
        || (node is Button && (node.IsWithin(TrumpPanel) || node.IsWithin(FinalScoreBoard)))
        || base.LeadsOn(node);
}
