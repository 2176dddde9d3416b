namespace VELTO_KIT;

// Keeping the match in its file, so that it can be left at any moment.
public abstract partial class GameController
{
    /// <summary>A name that no other table uses.</summary>
    public string m_saveFilename = "";

    /// <summary>The table saves after every turn, and offers the saved match when it is opened again.</summary>
    public bool resumeGame;

    /// <summary>For hands that can't be restored: only the finished games are offered, and the one that was left is dealt anew.</summary>
    public bool resumeFinishedGames;

    /// <summary>Off, nothing is written at all.</summary>
    public bool shouldSaveGameData = true;

    SessionFile? sessionFile;
    bool isBooked;

    public string SessionDataLocation => sessionFile?.Location ?? "";

    /// <summary>For a table that is about to be replaced: its bots may play on, but leave no trace.</summary>
    internal void AbandonSession()
    {
        shouldSaveGameData = false;
        RemoveSavedGameData();
    }

    internal void RemoveSavedGameData()
    {
        Log.Info("Trying to delete saved gamedata");
        if (sessionFile?.Delete() == true)
            Log.Info("Data Deleted");
    }

    /// <summary>Copies the game's own live state into the record, before each save of hands and rounds.</summary>
    protected virtual void SetExtraData() { }

    /// <summary>Whether a loaded record can be played on. An override adds what its own rules demand.</summary>
    protected virtual bool IsSound(IGameData record)
    {
        IEnumerable<int> seats =
        [
            .. record.NonPlayedCards.Keys,
            .. record.AllPlayerCallsInLastGame.Keys,
            .. record.AllPlayerAvatarIndices.Keys,
            .. record.Rounds.SelectMany(round => round.playedCards.Keys.Append(round.winnerPlayerIndex)),
        ];
        var holdsOnlyResults = record.AllGameData.Count > 0 && !record.HasGameInProgress && record.CurrentRoundData.IsEmpty;
        return (resumeGame || holdsOnlyResults)
            && seats.All(seat => seat >= 0 && seat < players.Count)
            && record.CurrentRoundData.playedCards.Count < players.Count
            && record.DealtCards.All(card => Enum.IsDefined(card.CardType) && CardValue.IsValid(card.Value))
            && record.AllGameData.All(result => result != null)
            && record.AllPlayerAvatarIndices.Keys.All(seat => record.AllPlayerAvatarNames.GetValueOrDefault(seat) != null);
    }

    /// <summary>Takes the game in progress out of the record; the finished games stay.</summary>
    protected void ClearGameStateData()
    {
        mGameData.NonPlayedCards.Clear();
        mGameData.AllPlayerCallsInLastGame.Clear();
        mGameData.PreviousRoundData.Clear();
        mGameData.CurrentRoundData = new RoundData();
    }

    bool LoadGameData()
    {
        Log.Info("Trying to read previously saved game data");
        if (sessionFile?.Read(IsSound) is not { } saved)
        {
            Log.Info("No previously saved game data found. It will be a fresh start");
            return false;
        }

        mGameData = saved;
        Log.Info("Previously saved gamedata found and restored");
        return true;
    }

    /// <summary>Without rounds, the record is written as it stands.</summary>
    void SetGameStateData(List<RoundData>? previousRoundData, RoundData? currentRoundData)
    {
        if (!resumeGame || !shouldSaveGameData)
            return;

        if (previousRoundData != null && currentRoundData != null)
        {
            mGameData.PreviousRoundData = [.. previousRoundData];
            mGameData.CurrentRoundData = currentRoundData;
            mGameData.NonPlayedCards = Player.HandsOf(players);
            mGameData.AllPlayerCallsInLastGame = players
                .Where(player => player is IPlayerCall)
                .ToDictionary(player => player.indexInPlayerPool, player => ((IPlayerCall)player).Call);
            SetExtraData();
        }
        SaveGamedatas();
    }

    void SaveGameData(GameData currentGameData)
    {
        mGameData.AllGameData.Add(currentGameData);
        ClearGameStateData();
        if (IsMatchDecided())
            BookMatch();
        else
            SaveGamedatas();
    }

    /// <summary>The result counts before its boards are closed, and the match is not offered again.</summary>
    void BookMatch()
    {
        if (isBooked)
            return;

        isBooked = true;
        ReportMatch(IsMatchWon());
        AbandonSession();
    }

    void SaveGamedatas()
    {
        if (shouldSaveGameData)
            sessionFile?.Write(mGameData);
    }
}
