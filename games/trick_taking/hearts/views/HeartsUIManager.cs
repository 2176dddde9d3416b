/*
 * Turns the state of a hearts game into what the table shows, and carries the person's bid back.
 * RegisterPlayers must come before scores, labels and bids, with the person first in the list,
 * because they read playerList. BeginPass writes the texts and opens the tray, and EndPass hides
 * the button and closes the tray; the indicator and the slots are switched apart from that, by
 * SetPassIndicator. ExposeBid asks the person through ShowBid or lets a bot's wait run out, and
 * then calls back.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Hearts;

/// <summary>The screen side of hearts: the pass, the points, and the bids of a table that has them.</summary>
public sealed class HeartsUIManager() : ScoredTableUI("hearts")
{
    public const string MY_TAG_NAME = "Hearts_ui_manager";
    public const int MIN_CALL_VALUE = 2;
    public const int MAX_CALL_VALUE = 8;

    public required HeartsCommonPanel CommonPanel;
    public required PassTray Tray;

    /// <summary>Asks for the cards to pass.</summary>
    public required Pill PassIndicator;

    public required Button PassButton;

    List<HeartsPlayer> playerList = [];
    DelayedCall? bidExposeRoutine;

    /// <summary>Only for a table with a call system.</summary>
    public BidPanel? bidPanel
    {
        get;
        set
        {
            // The panel gets its range as soon as it is assigned, so ShowBid only has to ask.
            field = value;
            value?.Init(MIN_CALL_VALUE, MAX_CALL_VALUE);
        }
    }

    public Node PassingSlots => Tray.Slots;

    /// <summary>
    /// Points are a cost in hearts, so the smallest total is ahead, as in HeartsRules.MatchWinner.
    /// </summary>
    protected override bool LowestLeads => true;

    public void RegisterPlayers(List<HeartsPlayer> pList)
    {
        playerList = pList;
        PrepareBoards();
    }

    public void ShowGameNumber(int number) => Corners.Line = $"Game {number}, to {HeartsRules.LosingTotal}";

    /// <summary>Adds the game's row to the board, and shows the seats' totals as they stand.</summary>
    public void ShowScoredGame(Dictionary<int, int> scores) =>
        ShowScoredGame([.. playerList.Select(seat => scores[seat.indexInPlayerPool])], [.. playerList.Select(seat => seat.total)]);

    public void BeginPass(PassDirection direction)
    {
        // Seat 0 is the person. Left is 3, so (0 + 3) % 4 gives seat 3; None would give seat 0
        // itself, so this is only for a game with a pass.
        var receiver = NameOf(HeartsRules.Receiver(0, direction));
        PassIndicator.Text = $"Choose 3 cards for {receiver}";
        PassButton.Text = $"Pass to {receiver}";
        PassButton.Sign = direction switch
        {
            PassDirection.Left => Signs.ArrowLeft,
            PassDirection.Right => Signs.ArrowRight,
            _ => Signs.ArrowUp,
        };
        Tray.Open(direction);
    }

    public void EndPass()
    {
        SetPassButton(false);
        Tray.Close();
    }

    public void SetPassIndicator(bool state)
    {
        Show(PassIndicator, state);
        PassingSlots.Active = state;
    }

    public void SetPassButton(bool state)
    {
        Show(PassButton, state);
        // Counted on every call, even when the button's state stays the same.
        Progress++;
    }

    public void ShowMessageWindow(string title, string msg, string[] btns) => CommonPanel.Showpanel(title, msg, btns);

    public void HideMessageWindow() => CommonPanel.HidePanel();

    /// <summary>The next message is about this seat. The person's own triumph gets a fanfare.</summary>
    public void Feature(int seat, bool isTriumph = false)
    {
        var celebrates = isTriumph && seat == 0;
        CommonPanel.Feature(AvatarOf(seat), celebrates);
        if (celebrates)
            CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);
    }

    public void AnnounceNoPass() => Table.Banner.Announce("No pass this game", CardArt.Glyph(Suit.Heart));

    public void AnnounceHeartsBroken() => Table.Banner.Announce("Hearts are broken", CardArt.Glyph(Suit.Heart));

    public void RevealAllWins() => SetLabels(playerList.Select(seat => $"{seat.winPoints}"));

    /// <summary>
    /// The number shown is the points taken, not the bid; a seat whose Call is still 0 shows
    /// dashes.
    /// </summary>
    public void RevealAllBid() => SetLabels(playerList.Select(seat => seat.Call >= 1 ? $"{seat.winPoints}" : "---"));

    /// <summary>The person is asked, with the seat's own estimate as the hint; a bot thinks a little.</summary>
    public void ExposeBid(int pIndex, Action callback)
    {
        if (pIndex == 0)
        {
            ShowBid(playerList[0].Call, callback);
            return;
        }

        // One routine serves all the bots, so a new bid cancels a wait that is still running, and
        // that wait's callback does not come. Bids must therefore be taken one after another.
        bidExposeRoutine?.Cancel();
        bidExposeRoutine = After(Chance.Range(.5f, 2f), () =>
        {
            RevealAllBid();
            callback();
        });
    }

    public void ShowBid(int suggestedCall, Action callback)
    {
        // The panel is optional, so a table that takes bids must have assigned one before the
        // person is asked.
        var panel = bidPanel ?? throw new InvalidOperationException("A table with bids needs a bid panel");
        panel.Ask(MIN_CALL_VALUE, suggestedCall, bid =>
        {
            // Replaces the seat's estimate before the labels are redrawn and the bidding goes on.
            playerList[0].Call = bid;
            RevealAllBid();
            callback();
        });
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        CommonPanel.OkBtn.Clicked += HideMessageWindow;
        foreach (var label in bidTextList)
            label.Icon = CardArt.Pip(Suit.Heart);
    }

    protected override bool LeadsOn(Node node) => node == PassButton || node == CommonPanel.OkBtn || base.LeadsOn(node);

    static void Show(Node node, bool state)
    {
        // Only a hidden node pops in, so a repeated call does not replay the entrance.
        if (state && !node.Active)
            node.PopIn();
        node.Active = state;
    }
}
