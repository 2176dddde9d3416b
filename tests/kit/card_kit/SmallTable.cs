/*
 * Assembles a complete small card game out of the kit's own base classes, so that tests can run a
 * match by hand. Whenever the game waits for a bid, a card or the scoreboard, Await logs a word in
 * Events and parks the continuation in NextStep. Nothing moves on until a test invokes that step.
 * Deck, deal and bidder are fixed, so the same steps give the same events.
 */
using VELTO_KIT;

namespace Tavo.Tests.CardKit;

/// <summary>A game of three seats with two cards each and a bid, played twice. A seat plays when the test tells it to.</summary>
sealed class SmallTable : Node
{
    public readonly List<string> Events = [];
    public readonly Deal Game;
    public readonly Match Controller;
    /// <summary>
    /// Holds one continuation at a time, since a later Await overwrites it. It is null when the
    /// game waits for nothing.
    /// </summary>
    public Action? NextStep;

    readonly Seats seats;

    public SmallTable(bool resume = true)
    {
        var deck = new SixCards();
        var records = new Records();
        seats = new Seats(this);
        Game = new Deal(this) { m_Round = AddComponent(new HighestWins()), m_CallSystemObject = AddComponent(new Bidding()) };
        Controller = new Match(this, resume)
        {
            m_Game = Game,
            gameDataController = records,
            m_saveFilename = "small",
            resumeGame = true,
        };

        Add(new CardBuilder());
        // The manager gets its references before any of these parts is attached, while the round
        // and the bidding were attached above, when Game was built.
        var manager = new GameManager { m_Deck = deck, m_PlayerPool = seats, m_GameController = Controller };
        foreach (var part in new Component[] { manager, deck, records, seats, new ChatManager(), Game, Controller })
            AddComponent(part);
    }

    public List<Player> Players => seats.GetPlayers();

    void Await(string what, Action step)
    {
        Events.Add(what);
        NextStep = step;
    }

    public sealed class Record : SessionRecord
    {
        /// <summary>
        /// Refers to a card that is also in a player's hand, which lets a test check that the
        /// shared reference survives saving and loading.
        /// </summary>
        public ICard? Favourite;
    }

    public sealed class Match(SmallTable table, bool resume) : GameController
    {
        protected override bool ProceedToNextGame() => !IsMatchDecided();

        protected override bool IsMatchDecided() => mGameData.AllGameData.Count == 2;

        protected override void FinalScoreCalculation() => table.Events.Add("final");

        /// <summary>
        /// Answers at once with the constructor's choice, so no test has to deal with a prompt.
        /// </summary>
        protected override void PromptPreviousGameDataLoaded(Action<bool> answer) => answer(resume);

        /// <summary>
        /// The last card in seat 2's hand, or null once that hand is empty.
        /// </summary>
        protected override void SetExtraData() => ((Record)mGameData).Favourite = players[2].GetCards().LastOrDefault();
    }

    public sealed class Deal(SmallTable table) : Game
    {
        public void Dismiss() => gameDismissCallback();

        public void Skip() => SkipGame();

        public override void DistributeCards() => HandOut(FairDeal.Cut(cards, 2));

        /// <summary>
        /// Two cards a seat make two rounds.
        /// </summary>
        public override bool ProceedToNextRound() => previousRoundData.Count < 2;

        /// <summary>
        /// One point for each round won. A seat that won none has no entry at all.
        /// </summary>
        public override Dictionary<int, int> CalculateScore(List<RoundData> rounds) =>
            rounds.CountBy(round => round.winnerPlayerIndex).ToDictionary();

        protected override void OnGameInitialized()
        {
            base.OnGameInitialized();
            ShowDeal(StartGame);
        }

        protected override void ShowScoreboard(Action done) => table.Await("board", done);
    }

    sealed class SixCards : Deck
    {
        /// <summary>
        /// Left empty so that the pack keeps its order; the expected events in the tests depend on
        /// this deal.
        /// </summary>
        public override void ShuffleCards() { }

        protected override List<ICard> Build() => Card.Pack<PlainCard>()[..6];
    }

    sealed class Records : GameDataController
    {
        public override IGameData PrepareData() => new Record();
    }

    sealed class HighestWins : Round
    {
        protected override int GetWinnerPlayerIndex() => currentRoundData.Best().Seat;
    }

    sealed class Bidding : Call
    {
        /// <summary>
        /// Only the first callable player bids, and its answer ends the whole iteration.
        /// </summary>
        public override void StartCallIteration(List<IPlayerCall> callablePlayers, int gameCount, Action callIterationComplete) =>
            callablePlayers[0].BidCall(callIterationComplete);
    }

    sealed class Seats(SmallTable table) : PlayerPool
    {
        public override void InitAllPlayers()
        {
            for (var seat = 0; seat < 3; seat++)
                AddPlayer(new Seat(table), table.Add(new CardPool()));
        }
    }

    sealed class Seat(SmallTable table) : Player, IPlayerCall, IPlayerChat
    {
        public int Call { get; set; }

        public void BidCall(Action onCallComplete)
        {
            // Set before the wait, so the bid can be read while its continuation is still parked.
            Call = 7;
            table.Await("bid", onCallComplete);
        }

        public string GetReaction(string? initialMessage) => "re " + initialMessage;

        public void ShowChatMessageInUI(string messageToShow, Action callback)
        {
            table.Events.Add($"{indexInPlayerPool} says {messageToShow}");
            // The bubble counts as finished after one second, and tests time their waits by that.
            After(1, callback);
        }

        protected override void OnCardsSet() => cardPool.AddCardsInPool(distributedCards);

        /// <summary>
        /// The card is looked up when the step runs, not when it is parked. Running the same step
        /// again therefore plays the seat's next card.
        /// </summary>
        protected override void GetPlayingCards(
            List<RoundData> finished, RoundData current, Action<List<ICard>> cardsPlayedCallback) =>
            table.Await($"{indexInPlayerPool}", () => cardsPlayedCallback([distributedCards[0]]));

        protected override void OnCardsPlayed(List<ICard> playedCards, Action finishCallback)
        {
            // The card leaves the hand before the pool starts moving it, and the pool gets the
            // callback that reports the end.
            distributedCards.Remove(playedCards[0]);
            cardPool.PlayCards(playedCards, finishCallback);
        }
    }
}
