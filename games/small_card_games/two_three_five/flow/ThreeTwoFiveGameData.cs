using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The whole match, at any moment at which it is saved.</summary>
public sealed class ThreeTwoFiveGameData : SessionRecord
{
    /// <summary>None until it is chosen.</summary>
    public CardType selectedTrump = CardType.NONE;

    /// <summary>The saved hands are those after the exchange; without the mark they are the dealt ones.</summary>
    public bool CardsExchanged;

    /// <summary>The tricks won in this game.</summary>
    public Dictionary<int, int> AllPlayerWinCounts { get; set; } = [];

    /// <summary>The tricks won in the scored games.</summary>
    public Dictionary<int, int> AllPlayerTotals { get; set; } = [];

    /// <summary>The targets of this game.</summary>
    public Dictionary<int, int> AllPlayerTricks { get; set; } = [];

    /// <summary>The games before this one.</summary>
    public Dictionary<int, List<TTFData>> AllPlayerTTFDatas { get; set; } = [];

    /// <summary>The tricks completed in this game.</summary>
    public int gameRoundCount { get; set; }

    /// <summary>The number of this game, from 0. It moves on only when the game's score board is closed.</summary>
    public int gameCounter { get; set; }

    /// <summary>This game is scored, and the next one is not dealt yet.</summary>
    public bool IsBetweenGames => AllGameData.Count > gameCounter;

    public void Debug()
    {
        TTFConsole.Shoot("--------------------");
        TTFConsole.Shoot("--------------------");
    }

    /// <summary>Whether all counts are those that the scores and the tricks in the record lead to.</summary>
    public bool AddsUp()
    {
        var seats = Enumerable.Range(0, ThreeTwoFiveRules.Seats).ToList();
        var hasTrump = Card.Suits.Contains(selectedTrump);
        var hasBegun = PreviousRoundData.Count > 0 || !CurrentRoundData.IsEmpty;
        return gameCounter >= 0
            && AllGameData.Count == gameCounter + (((IGameData)this).HasGameInProgress ? 0 : 1)
            && AllGameData.TrueForAll(game => seats.Sum(seat => game.scoreOfAllPlayers[seat]) == ThreeTwoFiveRules.CardsEach)
            && (hasTrump || (selectedTrump == CardType.NONE && !CardsExchanged))
            && (CardsExchanged || !hasBegun)
            && (IsBetweenGames || gameRoundCount == PreviousRoundData.Count)
            && seats.TrueForAll(SeatAddsUp);
    }

    bool SeatAddsUp(int seat)
    {
        var scores = AllGameData.ConvertAll(game => game.scoreOfAllPlayers[seat]);
        var earlierGames = scores.Take(gameCounter).Select((won, game) => new TTFData(game + 1, TargetIn(game), won));
        return scores.TrueForAll(won => won is >= 0 and <= ThreeTwoFiveRules.CardsEach)
            && AllPlayerTotals[seat] == scores.Sum()
            && AllPlayerTricks[seat] == TargetIn(gameCounter)
            && AllPlayerWinCounts[seat] == (IsBetweenGames ? scores[^1] : PreviousRoundData.Count(trick => trick.winnerPlayerIndex == seat))
            && AllPlayerTTFDatas[seat].SequenceEqual(earlierGames);

        int TargetIn(int game) => ThreeTwoFiveRules.TargetsAfter(game)[seat];
    }
}
