/*
 * Plays whole games and matches at the table from fixed seeds, to test what must hold at every
 * moment and not just in one deal. One test checks each frame that no card is lost or doubled,
 * another resumes a game from each save it collected and compares the points, and a third spoils a
 * save and expects a new match. Chance is seeded before Reopen, so that the deals can be repeated.
 */
using VavavuZido;
using VELTO_KIT;

namespace Tavo.Tests.TwentyNine;

public sealed class TwentyNineMatchTests : TwentyNineTableTest
{
    const int SampleMatches = 3;

    [Fact]
    public void WholeMatchesEndWithEveryCardInOnePlace()
    {
        for (var seed = 1; seed <= SampleMatches; seed++)
            PlayMatch(seed);
    }

    [Theory]
    [InlineData(1, TNCardType.SEVENTH)]
    [InlineData(2, TNCardType.SPADE)]
    public void AGameResumedFromAnySaveEndsWithTheSamePoints(int seed, TNCardType chosen)
    {
        // Seed 1 gives the limits 16, 0, 0, 0, so only the person bids. Seed 2 gives 16, 16, 0,
        // 17, which lets seat 3 outbid the person.
        Chance.Seed(seed);
        Reopen(null);
        (limits, trump) = ([16, 16 * (seed - 1), 0, 17 * (seed - 1)], chosen);
        List<string> saves = [];
        Play(until: () =>
        {
            // A dismissed deal leaves no game in the record, and its saves are dropped, so the
            // list holds only saves of the game that is counted in the end.
            if (!Record.HoldsGame && Match.gameCount == 0)
                saves.Clear();
            else if (Record.HoldsGame && DataFolder.ReadText(File) is { } text && text != saves.LastOrDefault())
                saves.Add(text);
            return Match.gameCount == 1;
        });
        var standing = Record.Standing;

        // Guards the loop below, which would pass without testing anything if few saves had been
        // collected.
        Assert.True(saves.Count > 20);
        foreach (var saved in saves)
        {
            Reopen(saved);
            Match.shouldSaveGameData = false;
            Play(until: () => Match.gameCount == 1);
            Assert.Equal(standing, Record.Standing);
        }
    }

    [Theory]
    [InlineData("bid")]
    [InlineData("card")]
    [InlineData("decided")]
    public void ADamagedOrDecidedMatchIsNotOffered(string flaw)
    {
        Play(until: () => Game.CanUndo);
        // The bid of 99 is above the highest, 28. The card flaw puts one card in two hands and
        // loses another. The last flaw brings the other team to -6, where a match is already
        // decided.
        if (flaw == "bid")
            Record.heighestBid = 99;
        else if (flaw == "card")
            Record.NonPlayedCards[1][0] = Record.NonPlayedCards[2][0];
        else
            Record.AllGameData.Add(new() { scoreOfAllPlayers = { [0] = 1, [1] = -6 } });
        new SessionFile("twenty_nine", typeof(VavavuZidoGameData), typeof(VavavuZidoCard)).Write(Record);

        Reopen(DataFolder.ReadText(File), resumes: false);
        // Four cards in hand and no counted game mean that a new match was dealt instead.
        Assert.Equal((4, 0), (Person.GetTotalCards(), Match.gameCount));
    }

    /// <summary>The person answers at once or late, takes up some offers, and uses undo and skip.</summary>
    void PlayMatch(int seed)
    {
        Chance.Seed(seed);
        Reopen(null);
        Match.shouldSaveGameData = false;
        var whim = new Random(seed);
        // With an even seed the person acts in every frame, with an odd one in about one frame of
        // ten.
        var readiness = seed % 2 == 0 ? 1 : .1;
        Play(until: () => IsOver, act: () =>
        {
            AssertEveryCardInOnePlace();
            if (whim.NextDouble() >= readiness)
                return;

            (trump, callsTrump) = ((TNCardType)whim.Next(-1, 5), whim.Next(3) > 0);
            accepts = whim.Next(12) == 0 ? ["Double", "Redouble", "Full set", "Single hand"] : [];
            // Undo is also called when there may be nothing to take back, which must do no harm to
            // the cards.
            if (whim.Next(10) == 0)
                Game.UndoGame();
            else if (UI.Tools.SkipButton.Active && whim.Next(2) == 0)
                UI.Tools.SkipButton.Click();
            else
                Act();
        });

        var (topDown, leftRight) = Record.Standing;
        // Exactly one team may stand at 6 or beyond, above or below zero.
        Assert.True(Math.Abs(topDown) >= 6 ^ Math.Abs(leftRight) >= 6);
        Assert.Equal(topDown >= 6 || leftRight <= -6 ? 1 : 0, UI.FinalScoreBoard.status);
    }

    /// <summary>From the second deal until the table is cleared.</summary>
    static void AssertEveryCardInOnePlace()
    {
        if (!UI.TrumpSuitPos.Active)
            return;

        // The current trick may already be among the finished ones, and counting it twice would
        // look like doubled cards.
        var tricks = Game.Tricks.Append(Game.m_Round.currentRoundData).Distinct();
        List<ICard> placed =
        [
            .. Players.SelectMany(seat => seat.FullHand),
            .. tricks.SelectMany(trick => trick.Cards).Where(card => !card.IsPlaceholder),
        ];
        var faces = Players.SelectMany(seat => seat.cardPool.InstantiatedCards.Keys).ToList();
        // A card in flight has a face on the table but is in no hand or trick yet, so 31 placed
        // cards and one in flight still make 32.
        var inFlight = faces.Except(placed).Count();

        Assert.Equal((placed.Count, faces.Count), (placed.Distinct().Count(), faces.Distinct().Count()));
        Assert.True(placed.Count + inFlight is 16 or 32 && inFlight <= 1, $"{placed.Count} cards, and {inFlight} in flight");
        if (Person.IsChoosing)
            Assert.All(Players, seat => Assert.Equal(seat.FullHand.Count, seat.cardPool.RevealedCards.Count));
    }
}
