namespace VELTO_KIT;

/// <summary>All that is needed to go on with a match. Every map is keyed by seat.</summary>
public interface IGameData
{
    /// <summary>The hands of the seats that still hold cards.</summary>
    Dictionary<int, List<ICard>> NonPlayedCards { get; set; }

    /// <summary>The finished rounds of the game in progress, oldest first.</summary>
    List<RoundData> PreviousRoundData { get; set; }

    RoundData CurrentRoundData { get; set; }

    /// <summary>The finished games of the match, oldest first.</summary>
    List<GameData> AllGameData { get; set; }

    /// <summary>The bids of the game in progress; empty until its first card is played.</summary>
    Dictionary<int, int> AllPlayerCallsInLastGame { get; set; }

    Dictionary<int, int> AllPlayerAvatarIndices { get; set; }

    Dictionary<int, string> AllPlayerAvatarNames { get; set; }

    /// <summary>A game was dealt and is not scored yet, though its last card may be played.</summary>
    bool HasGameInProgress => NonPlayedCards.Count > 0 || PreviousRoundData.Count > 0;

    /// <summary>The finished rounds of the game in progress, and then the unfinished one.</summary>
    IEnumerable<RoundData> Rounds => PreviousRoundData.Append(CurrentRoundData);

    /// <summary>Every card of the game in progress, held or played.</summary>
    IEnumerable<ICard> DealtCards =>
        NonPlayedCards.Values.Concat(Rounds.SelectMany(round => round.playedCards.Values)).SelectMany(cards => cards);
}
