/*
 * Holds the state of one deal, hands out the cards, tests the full hands and deals again when a
 * game is dismissed. A new game is reset, dealt and passed to the auction, while a resumed one
 * goes straight to Resume. After the auction and the challenges, StartGame checks the hands and
 * starts the first trick. The bidder, bid and trump kept here are shared with the other parts of
 * the class.
 */
using VELTO_KIT;

namespace VavavuZido;

/// <summary>
/// One deal: four cards, the auction, trump and challenges, four more cards, the single hand, eight tricks and the score.
/// This file deals and dismisses.
/// </summary>
public sealed partial class VavavuZidoGame : Game
{
    public const int MAX_ROUND_NUM = VavavuZidoRules.Tricks;
    public const int DISTRIBUTION_PER_PLAYER = VavavuZidoRules.Packet;

    /// <summary>
    /// Cuts between games, on top of those the deck makes in its own shuffle.
    /// </summary>
    const int ExtraCuts = 15;
    const float DealerBadgeSeconds = .5f, DismissalSeconds = .25f;

    public required VavavuZidoUIManager uiManager;

    /// <summary>A match to watch: all hands lie open, and no banner waits.</summary>
    public bool isTvMatch;

    /// <summary>Bots pause before they act.</summary>
    public bool hasWaitTime;

    public BothTeamData allTeamData;
    public Challenges gameChallenges = Challenges.None;

    public TNCardType trumpCardType { get; private set; } = TNCardType.NONE;

    public int highestBidder { get; private set; }

    public int highestBid { get; private set; }

    public int dealerIndex { get; private set; }

    /// <summary>The finished tricks of this game.</summary>
    public IReadOnlyList<RoundData> Tricks => previousRoundData;

    public int roundCount => previousRoundData.Count;

    /// <summary>None without a trump, and while the seventh card is not dealt yet.</summary>
    public CardType TrumpSuit => trumpCardType == TNCardType.SEVENTH ? CardType.NONE : (CardType)trumpCardType;

    public Contract Contract => new(highestBidder, TrumpSuit, hasTrumpShown, gameChallenges.playSingleHand);

    VavavuZidoRound tnRound => (VavavuZidoRound)m_Round;

    /// <summary>
    /// Builds a new list on each read, so adding to or removing from it does not change the
    /// players.
    /// </summary>
    List<VavavuZidoPlayer> AllSeats => [.. players.Cast<VavavuZidoPlayer>()];

    VavavuZidoPlayer Person => Seat(Seats.Person);

    VavavuZidoPlayer Bidder => Seat(highestBidder);

    /// <summary>
    /// Gives null for an index outside the table, where Seat would throw.
    /// </summary>
    public VavavuZidoPlayer? GetPlayer(int _index) => players.ElementAtOrDefault(_index) as VavavuZidoPlayer;

    public int GetAPlayerCall(int _pIndex) => Seat(_pIndex).Call;

    public VavavuZidoUIManager GetUIManager() => uiManager;

    public bool GetResumeState() => resumeGameState;

    public override void DistributeCards()
    {
        VavavuZidoUtility.CutDeckInHalf(cards);
        HandOut(VavavuZidoRules.FirstPackets(cards));
    }

    /// <summary>Tests the full hands and starts the first trick.</summary>
    public override void StartGame()
    {
        // Four jacks in one hand are tested before the other flaws, and in a single hand as well.
        if (AllSeats.Find(seat => seat.CheckFourJackDismissal()) is { } holder)
            After(DismissalSeconds, () => Dismiss(VavavuZidoStrings.FourJacks(holder.indexInPlayerPool)));
        else
            AllPlayerCard_OK_Check(StartRound);
    }

    /// <summary>Says why the game can't count, and then deals again.</summary>
    public void Dismiss(string reason, bool alwaysWaits = false) =>
        uiManager.ShowDRSS_panel("GAME DISMISSED !", reason, BannerKind.GDISMISS, DismissCurrentGame, alwaysWaits || !isTvMatch);

    public void DismissCurrentGame()
    {
        ClearTable();
        // The cards are cut before the callback, so the next deal does not begin from the order
        // that led to this dismissal.
        CutDeck();
        gameDismissCallback();
    }

    protected override void OnGameInitialized() => SetUpGameAndStart();

    VavavuZidoPlayer Seat(int index) => (VavavuZidoPlayer)players[index];

    void SetUpGameAndStart()
    {
        uiManager.ResetForGame(currentGameIndex + 1);
        if (resumeGameState)
        {
            Resume();
            return;
        }

        ResetState();
        // Games whose index is a multiple of the seat count skip the cut. With four seats, games 0
        // and 4 go uncut, while 1, 2 and 3 are cut.
        if (currentGameIndex % Seats.Count != 0)
            CutDeck();
        DistributeCards();
        InitRoundFromHand(0);
        DistributeCardInUI(StartAuction, _shouldFlip: true);
    }

    void ResetState()
    {
        // The mark sits on the card objects, which are used again from game to game, so a mark
        // left over would count in the next one.
        UnmarkTrumps(cards);
        trumpCardSeenState.Clear();
        IsUndo = hasTrumpShown = noTrumpInATeam = false;
        allTeamData.TopDownTeamData.score = allTeamData.LeftRightTeamData.score = 0;
        gameChallenges = Challenges.None;
        trumpCardType = TNCardType.NONE;
        marriageHolderIndex = Seats.Nobody;
        lastRoundData = null;
        // The dealer sits just before the starter, which is why Resume can find the first leader
        // as the seat after the dealer.
        dealerIndex = Seats.Before(gameStarterIndex);
    }

    static void UnmarkTrumps(List<ICard> marked) => marked.ForEach(card => ((VavavuZidoCard)card).playedAsTrump = false);

    void CutDeck() => VavavuZidoUtility.ShuffleCards(cards, ExtraCuts, VavavuZidoDeck.CutSize, Chance.Source);

    void DistributeMoreCards() => AllSeats.ForEach(seat => seat.AddCards(VavavuZidoRules.SecondPacket(cards, seat.indexInPlayerPool)));

    void DistributeCardInUI(Action _callback, bool _shouldFlip)
    {
        After(DealerBadgeSeconds, () => uiManager.SetDealerIndicator(dealerIndex, true));
        ShowDeal(_callback, _shouldFlip);
    }

    void AllPlayerCard_OK_Check(Action _action)
    {
        // This result is no reason to dismiss here. It is only noted, and RevealTrump dismisses
        // the game on it once the trump is shown.
        AnyTeamSideoutInTrumpCheck();
        // The last flawed seat gives the reason: if seats 1 and 3 both fail, seat 3 is named.
        // Within one hand, a single suit is reported ahead of missing points.
        if (AllSeats.Select(FlawOf).LastOrDefault(flaw => flaw != null) is { } reason)
        {
            Dismiss(reason);
            return;
        }

        uiManager.SetEmojiButton(true);
        _action();

        static string? FlawOf(VavavuZidoPlayer seat) =>
            !seat.HasMoreThanOneCardType() ? VavavuZidoStrings.OneSuit(seat.indexInPlayerPool)
            : !seat.HasCardWithPoint() ? VavavuZidoStrings.NoPoints(seat.indexInPlayerPool)
            : null;
    }

    void ClearTable()
    {
        uiManager.ShowScoreKeeper(false);
        uiManager.TrumpSuitPos.Clear();
    }
}
