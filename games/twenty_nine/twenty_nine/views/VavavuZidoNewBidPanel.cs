/*
 * The constructor makes the buttons once; ShowNewBidPanel then fits them to the turn, with the top
 * bidder's line or a plain title above them, and asks. A press answers with the number bound to
 * that button, Auction.Pass for the pass, and the callback receives it.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>The person's bid: a button for each from 16 to 28, and the pass.</summary>
public sealed class VavavuZidoNewBidPanel : QuestionPanel<int>
{
    const float Width = 740, Margin = 34;
    const int Columns = 7;

    public readonly List<Button> AllBidButtons = [];
    public readonly Button PassBidButton;

    readonly Label BidTitle = new("Bid the points that your team will take", TextStyle.OnCream(24));
    readonly Node HighestBid;
    readonly Portrait HighestBidderAvatar = new(diameter: 54) { Place = Place.At(38, 31) };
    readonly Label TitleBarFirst = new("", TextStyle.OnCream(24)) { Align = TextAlign.Left, Box = new(76, 11, 450, 40) };
    readonly Label amount = new("", TextStyle.OnGold(32)) { Box = new(600, 9, 56, 44) };

    public VavavuZidoNewBidPanel() : base("Your bid", new(Width, 436), middleY: 408)
    {
        var caption = new Label("BID :", TextStyle.Caption(22)) { Box = new(532, 13, 68, 36) };
        HighestBid = new("Top bidder") { FillsParent = true, Children = [HighestBidderAvatar, TitleBarFirst, caption, amount] };
        // Title and top bidder lie in the same row, so ShowNewBidPanel keeps just one of them
        // active.
        Stall.Add(new PaperRow { Box = new(Margin, 132, Width - 2 * Margin, 62), Children = [BidTitle, HighestBid] });

        for (var bid = VavavuZidoRules.LowestBid; bid <= VavavuZidoRules.AllPoints; bid++)
            AllBidButtons.Add(AddChoice($"{bid}", Ramp.Blue, textSize: 34, bid));
        // The pass comes after the loop because AddChoice takes its cell from the count of bids:
        // 13 of them put it in row 1, column 6, the last cell. It stays out of the list, whose
        // index must match the bid.
        PassBidButton = AddChoice("Pass", Ramp.Red, textSize: 25, Auction.Pass);
    }

    /// <param name="avatar">Of the seat that holds the bid, if any does.</param>
    /// <param name="topBid">Its bid, which the person need not always top.</param>
    public void ShowNewBidPanel(int minCall, AvatarUI? avatar, int playerIndex, int topBid, Action<int> bidCallback)
    {
        (BidTitle.Active, HighestBid.Active) = (avatar == null, avatar != null);
        if (avatar != null)
        {
            (HighestBidderAvatar.Sprite, HighestBidderAvatar.Ring) = (avatar.AvatarImage.Sprite, avatar.AvatarImage.Ring);
            TitleBarFirst.Text = $"Top Bidder : {avatar.AvatarName.Text} ({(Seats.IsTopDown(playerIndex) ? "Your Partner" : "Opponent")})";
            amount.Text = $"{topBid}";
        }

        // The index is the step above the lowest bid, so the list must stay in rising order. With
        // minCall 20, step 3 (19) is off and step 4 (20) is on.
        foreach (var (step, button) in AllBidButtons.Index())
            button.Interactable = VavavuZidoRules.LowestBid + step >= minCall;
        Ask(bidCallback);
    }

    Button AddChoice(string text, Ramp ramp, float textSize, int call)
    {
        // The count is read before the new button joins the list, so it is that button's own
        // index: bid 23 has index 7 and opens row 1 at column 0.
        var (row, column) = Math.DivRem(AllBidButtons.Count, Columns);
        var box = new Rect(Margin + column * 97.6f, 210 + row * 96, 86, 82);
        return Stall.Add(new Button(text, ramp) { Box = box, TextSize = textSize, OnClick = () => Answer(call) });
    }
}
