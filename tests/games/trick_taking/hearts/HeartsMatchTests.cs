/*
 * Lets bots play hearts at high speed and judges the outcome from the recorded tricks. One test
 * replays the rules over a thousand deals; the other collects every save of a match, reopens those
 * made during a game and expects the same scores as in the uninterrupted play. Both depend on the
 * bots choosing the same way from the same cards.
 */
using Hearts;
using VELTO_KIT;

namespace Tavo.Tests.Hearts;

public sealed class HeartsMatchTests : HeartsTableTest
{
    [Fact]
    public void BotsPlayAThousandDealsByTheRules()
    {
        for (var deals = 0; deals < 1000; deals++)
        {
            if (IsOver)
                Reopen(null);
            Match.shouldSaveGameData = false;

            var results = Match.mGameData.AllGameData;
            // results is the live list of the match, so its growth past this count marks the end
            // of the deal.
            var finishedBefore = results.Count;
            List<RoundData> tricks = [];
            LetBotsPlay(until: () =>
            {
                // The condition is polled frame by frame and sees the same full trick repeatedly,
                // hence the check against adding it twice.
                if (Game.m_Round.currentRoundData is { playedCards.Count: 4 } trick && !tricks.Contains(trick))
                    tricks.Add(trick);
                return results.Count > finishedBefore;
            });

            AssertPlayedByTheRules(tricks, results[^1]);
            // The result is entered before the match moves on; waiting for gameCount to catch up
            // makes the totals and the final board current.
            LetBotsPlay(until: () => Match.gameCount == results.Count);
            Assert.Equal(Players.Any(seat => seat.total >= 100), IsOver);
        }
    }

    [Fact]
    public void AMatchKilledAfterAnySaveScoresAsIfItHadGoneOn()
    {
        var saves = PlayWholeMatch();
        var results = Match.mGameData.AllGameData;
        var totals = Players.ConvertAll(seat => seat.total);

        // A save between games is followed by a new shuffle, so it can't be compared.
        foreach (var save in saves.Where(save => save.IsInGame))
        {
            Reopen(save.Text);
            Match.shouldSaveGameData = false;
            LetBotsPlay(until: () => Match.gameCount > save.Games);

            // A save with 2 finished games is played on to the end of the third, so the first
            // three results are compared.
            Assert.Equal(ScoresOf(results[..(save.Games + 1)]), ScoresOf(Match.mGameData.AllGameData));
        }
        // The last save reopened lies in the final game, so playing it out must lead to the totals
        // of the whole match.
        Assert.Equal(totals, Players.ConvertAll(seat => seat.total));
    }

    List<(string Text, int Games, bool IsInGame)> PlayWholeMatch()
    {
        List<(string, int, bool)> saves = [];
        var file = new SessionFile("hearts", Match.mGameData.GetType(), typeof(HeartsCard));
        // Called once by hand for the save that was written before the listener was attached.
        Keep(Severity.Info, "Gamedata Saved");
        Log.Written += Keep;
        LetBotsPlay(until: () => IsOver);
        // A finished match leaves no file to resume.
        Assert.False(DataFolder.Exists(File));
        Log.Written -= Keep;
        return saves;

        // Heard on the thread that writes, before its next save.
        void Keep(Severity severity, string line)
        {
            // A file that can't be read as a record gives null and is passed over.
            if (line == "Gamedata Saved" && file.Read(_ => true) is { } record)
                saves.Add((DataFolder.ReadText(File)!, record.AllGameData.Count, record.HasGameInProgress));
        }
    }

    static IEnumerable<int> ScoresOf(List<GameData> results) => results.SelectMany(result => result.scoreOfAllPlayers.Values);

    static void AssertPlayedByTheRules(List<RoundData> tricks, GameData result)
    {
        Assert.Equal(13, tricks.Count);
        Assert.Equal(52, tricks.SelectMany(trick => trick.Cards).Distinct().Count());

        var taken = new int[4];
        foreach (var (number, trick) in tricks.Index())
        {
            var soFar = new RoundData();
            foreach (var (seat, played) in trick.playedCards)
            {
                // Rebuilds the hand from what the seat plays from this trick on: in the eleventh
                // trick, number 10, that is three cards.
                var hand = tricks[number..].ConvertAll(later => later.playedCards[seat][0]);
                Assert.Contains(played[0], HeartsRules.LegalCards(hand, tricks[..number], soFar));
                // Added after the check, so a card is judged against just those laid before it.
                soFar.playedCards.Add(seat, played);
            }

            // The first trick has no winner before it; the leader there is covered by the legal
            // cards.
            if (number > 0)
                Assert.Equal(tricks[number - 1].Best().Seat, trick.playedCards.Keys.First());
            taken[trick.Best().Seat] += HeartsRules.Points(trick);
        }

        // Thirteen hearts and 13 for the queen of spades make 26, before a moon shot is turned
        // round.
        Assert.Equal(26, taken.Sum());
        Assert.Equal(HeartsRules.Scores(taken), result.scoreOfAllPlayers.Values);
    }
}
