/*
 * Passes the seat's chips, bets, rank and cards through to callers that hold only the player. The
 * values live in the seat and in Betting, with no copies kept here, so a setter changes what the
 * rules read.
 */
namespace PokerCardGame;

// The seat's state in the rules, for those who hold only the player.
public sealed partial class PokerPlayer
{
    public int GetUserIndex() => seat.Index;

    /// <summary>
    /// PlayerOn uses this index as the place in the game's users list, so the two have to agree.
    /// </summary>
    public void SetUserIndex(int value) => seat.Index = value;

    public int GetPlayerChipsValue() => seat.Chips;

    public int GetChipsInPotForCurrentState() => seat.ChipsInPotForCurrentState;

    public int GetTotalChipsInPot() => seat.TotalChipsInPot;

    /// <summary>Lowers the total by the value.</summary>
    public void SetTotalChipsInPot(int value) => seat.TotalChipsInPot -= value;

    public bool GetAllINValue() => seat.IsAllIn;

    public bool GetPlayerPlayingThisRound() => seat.IsPlayingThisRound;

    public void SetPlayerPlayingThisRound(bool value) => seat.IsPlayingThisRound = value;

    public double GetRankValue() => seat.RankValue;

    public void SetRankValue(double value) => seat.RankValue = value;

    public void SetHandPercentage(float value) => seat.handPercentage = value;

    public string GetPlayerWinningRank() => seat.winningRankName;

    public void SetPlayerWinningRank(string name) => seat.winningRankName = name;

    public IReadOnlySet<int> GetWinningBoardCards() => seat.WinningBoardCards;

    public IReadOnlySet<int> GetWinningPlayerCards() => seat.WinningPlayerCards;

    public int GetMinBetValue() => Betting.MinBet;

    public int GetMaxBetValue() => Betting.MaxBet;

    /// <summary>
    /// Only answers a number and sets nothing: 100 for seat 0, 0 for seats 2 and 3, and 50 for the
    /// rest.
    /// </summary>
    public int SetChipsForAllinCheck() => seat.Index switch { 0 => 100, 2 or 3 => 0, _ => 50 };

    /// <summary>
    /// Goes through Act, so it does nothing outside the seat's turn.
    /// </summary>
    public void CallRaiseWithMeterValue(int value) => PlayerRaise(value);

    /// <summary>Each card as two texts: "14", "SPADE".</summary>
    public List<string[]> GetPlayerCards() => [GetSpecificPlayerCardData(0), GetSpecificPlayerCardData(1)];

    /// <summary>
    /// The index is 0 or 1, and the cards have to be set before.
    /// </summary>
    public string[] GetSpecificPlayerCardData(int index) => [$"{seat.Cards[index].Value}", $"{seat.Cards[index].CardType}"];
}
