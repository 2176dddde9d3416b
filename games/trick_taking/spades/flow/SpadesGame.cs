using VELTO_KIT;

namespace Spades;

/// <summary>One deal: the blind-nil question over face-down cards, bids, tricks, and the score of the two teams.</summary>
public sealed class SpadesGame : TrumpGame
{
    /// <summary>In seat order.</summary>
    public List<SpadesTally> Tallies => [.. players.Cast<SpadesPlayer>().Select(seat => seat.Tally)];

    SpadesUIManager Ui => (SpadesUIManager)uiManager;

    SpadesGameData Record => (SpadesGameData)gameData;

    SpadesPlayer Person => (SpadesPlayer)players[0];

    public static void CheckAceTrumphighCard(List<List<ICard>> hands) => FairDeal.Mend(hands);

    public SpadesPlayer? GetPlayer(int index) => players.ElementAtOrDefault(index) as SpadesPlayer;

    public SpadesTally GetAPlayerCall(int seat) => ((SpadesPlayer)players[seat]).Tally;

    public override GameData CalculateScoreData(GameData? previousResult, List<RoundData> rounds)
    {
        var tallies = Tallies;
        var result = SpadesRules.Score(previousResult, tallies);
        Record.AllTallies.Add(tallies);
        Record.BlindNilBid = false;
        Ui.ShowScoredGame(result, tallies);
        return result;
    }

    /// <summary>Never asked, since <see cref="CalculateScoreData"/> makes the whole result.</summary>
    public override Dictionary<int, int> CalculateScore(List<RoundData> rounds) => [];

    protected override List<List<ICard>> HandsForSeats(List<List<ICard>> hands)
    {
        CheckAceTrumphighCard(hands);
        return SpadesRules.Steer(hands, Chance.Source);
    }

    protected override void DistributeCardsInUI(Action done)
    {
        Person.BlindNilBid = Record.BlindNilBid;
        ShowDeal(resumeGameState ? TurnUp : () => Ui.ShowBlindNilBidPanel(OnAnswer), turnPersonsCards: false);

        void OnAnswer(bool isBlind)
        {
            // Saved before the cards are seen, so that leaving the table takes nothing back.
            Person.BlindNilBid = Record.BlindNilBid = isBlind;
            SaveHands();
            TurnUp();
        }

        void TurnUp()
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
            Person.cardPool.FlipAllCards();
            done();
        }
    }

    protected override void ShowScoreboard(Action done) => Ui.ShowTeamScores(done);
}
