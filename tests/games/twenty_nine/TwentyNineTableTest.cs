using VavavuZido;
using VELTO_KIT;

namespace Tavo.Tests.TwentyNine;

/// <summary>The twenty-nine table, opened inside the app, with a person who follows a script.</summary>
public abstract class TwentyNineTableTest() : CardTableTest<VavavuZidoGameController, VavavuZidoPlayer>("twenty_nine")
{
    /// <summary>The person's answers, and the limits that are put into the bots' mouths.</summary>
    protected int[]? limits;
    protected TNCardType trump = TNCardType.HEART;
    protected string[] accepts = [];
    protected bool callsTrump = true;

    protected static VavavuZidoGame Game => (VavavuZidoGame)Match.m_Game;

    protected static VavavuZidoGameData Record => (VavavuZidoGameData)Match.mGameData;

    protected static VavavuZidoUIManager UI => Match.uiManager;

    protected static VavavuZidoPlayer Person => Players[0];

    protected static bool IsOver => UI.FinalScoreBoard.Active;

    /// <summary>Opens a new match on these hands, each in the order of its deal, in which one seat will win the auction.</summary>
    protected void Deal(string hands, int bidder, int bid = 16)
    {
        Reopen(null);
        limits = [.. Enumerable.Range(0, 4).Select(seat => seat == bidder ? bid : 0)];
        Players.ForEach(seat => seat.cardPool.ResetPool());
        Driver.Wait(.3f);

        var deck = GameManager.instance!.m_Deck.Cards;
        var dealt = hands.Split('|', StringSplitOptions.TrimEntries)
            .Select(hand => hand.Split(' ').Select(name => deck.Single(card => TestCards.Text(card) == name)).ToList())
            .ToList();
        deck.Clear();

        // The deal begins by cutting the deck in half.
        deck.AddRange([.. dealt.SelectMany(hand => hand[4..]), .. dealt.SelectMany(hand => hand[..4])]);
        Assert.Equal(32, deck.Distinct().Count());
        Game.DistributeCards();
    }

    /// <summary>A quarter of a second passes with every frame.</summary>
    protected void Play(Func<bool> until, Action? act = null) => Hurry(until, act ?? Act, speed: 2.5f, mostFrames: 200_000);

    protected void Act()
    {
        var thinking = Array.FindIndex(UI.BidTextHolder.bidTextList, bubble => bubble.Text == "...");
        if (limits != null && thinking > 0)
            (Players[thinking].Call, Players[thinking].Bidding.preferedTrumpCardType) = (limits[thinking], trump);

        if (UI.NewBidPanel.IsOpen)
            BidButton().Click();
        else if (UI.TrumpPanel.IsOpen)
            UI.TrumpPanel.TrumpButtonClick(trump);
        else if (UI.NewCommonPanel is { IsOpen: true } offer)
            (accepts.Contains(offer.OfferButton.Text) ? offer.OfferButton : offer.passButton).Click();
        else if (UI.DRSS_panel.IsOpen)
            UI.DRSS_panel.UserOnClick();
        else if (UI.Tools.TrumpButton.Interactable && (callsTrump || !Person.IsChoosing))
            UI.Tools.TrumpButton.Click();
        else
            Person.cardPool.ChoosableFaces.FirstOrDefault()?.OnPointerClickEvent!();
    }

    Button BidButton() =>
        UI.NewBidPanel.AllBidButtons.ElementAtOrDefault((limits?[0] ?? Person.Call) - 16) is { Interactable: true } bid
            ? bid
            : UI.NewBidPanel.PassBidButton;
}
