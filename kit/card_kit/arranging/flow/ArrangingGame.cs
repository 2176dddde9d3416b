using NineCardGame;
using QV;
using TavoKit.MatchID;

namespace VELTO_KIT;

/// <summary>One deal: the bots arrange at once, the person until Play is pressed, and then set meets set.</summary>
/// <param name="name">The game's name in the statistics.</param>
public abstract class ArrangingGame(ArrangingUI uiManager, string name, int cardsEach) : Game
{
    /// <summary>Every seat's cards come from a quarter of the pack, whatever the size of the hand.</summary>
    const int Block = 13, MostSeats = 4;

    /// <summary>The rounds finished in this game.</summary>
    public int roundCounter;

    /// <summary>The key of the next press of Sort.</summary>
    public SortType lastSortType = SortType.BY_RANK;

    public Dictionary<int, int> playerScoreTab = [];

    public string MatchId { get; private set; } = "";

    public int RoundsInGame => cardsEach / ArrangingUtil.SetSize;

    protected ArrangingPlayer Person => (ArrangingPlayer)players[0];

    public override void DistributeCards()
    {
        roundCounter = 0;
        Util.Shuffle(cards);
        foreach (var player in players)
            player.SetCards(cards.GetRange(Block * player.indexInPlayerPool, cardsEach));
    }

    public override bool ProceedToNextRound() => ++roundCounter < RoundsInGame;

    public void ClearScoreCard() => playerScoreTab = Enumerable.Range(0, MostSeats).ToDictionary(seat => seat, _ => 0);

    public void ApplyBestComboForAI()
    {
        foreach (var bot in players.Skip(1).Cast<ArrangingPlayer>())
            ApplyBestCombo(ref bot.myCards, keepsSets: false);
    }

    public void Report(string counter, int count, string phylum = "") =>
        StatsController.GetInstance()?.Count(counter, count, "", phylum, name, "", MatchId, dispatchImmediate: true);

    /// <summary>Orders a hand's sets, the strongest first; unless it keeps them, it makes them by the best sort.</summary>
    protected abstract void ApplyBestCombo(ref List<NineCard> hand, bool keepsSets);

    protected override void OnStarted()
    {
        MatchId = MatchIdGeneration.GenerateMatchIdWithGameName($"-{name.ToUpperInvariant()}-");
        ClearScoreCard();
    }

    protected override void OnGameInitialized()
    {
        base.OnGameInitialized();
        ApplyBestComboForAI();
        if (previousGameData.Count > 0)
            playerScoreTab = new(previousGameData[^1].scoreOfAllPlayers);
    }

    /// <summary>Shows the deal, and arms the buttons for the time after it.</summary>
    protected void LetPersonArrange()
    {
        lastSortType = SortType.BY_RANK;
        uiManager.BringCardsToUI();
        uiManager.ShowPlayButton(Commit);
        uiManager.ShowSortButton(Sort);
    }

    void Commit()
    {
        ArrangingUtil.RearrangeViaUIIndex(ref Person.myCards);
        ApplyBestCombo(ref Person.myCards, keepsSets: true);
        StartGame();
    }

    void Sort()
    {
        ArrangingUtil.Sort(Person.myCards, lastSortType, 0, SortOrder.DESCENDING);
        ArrangingUtil.RefreshIndexPerHand(Person.myCards);
        lastSortType = lastSortType == SortType.BY_RANK ? SortType.BY_COLOR : SortType.BY_RANK;
    }
}
