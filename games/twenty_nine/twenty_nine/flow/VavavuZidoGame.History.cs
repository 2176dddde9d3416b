/*
 * Rewinds the game by one trick, saves and restores its state, and shows the last trick again.
 * Undo and Resume both repair the state first and then meet in PlayOn, which redraws the table,
 * deals the hands out and starts the trick. The list of trump flags runs parallel to the finished
 * tricks, so the two must grow and shrink together.
 */
using TavoKit.Analytics;
using VELTO_KIT;

namespace VavavuZido;

// Looking back and coming back: the last trick, the undo and the resume.
public sealed partial class VavavuZidoGame
{
    const float RestoreSeconds = 1;

    /// <summary>
    /// Static, so it outlives a single game object. ResetState clears it on a fresh deal, and the
    /// resume path does not pass through there.
    /// </summary>
    static readonly PerRun<bool> undoUsed = new(() => false);

    /// <summary>For each finished trick, whether the trump was shown when it ended.</summary>
    List<bool> trumpCardSeenState = [];

    RoundData? lastRoundData;

    /// <summary>This game's one undo is spent, also when the table was left and the game resumed since.</summary>
    public static bool IsUndo
    {
        get => undoUsed.Value;
        private set => undoUsed.Value = value;
    }

    /// <summary>
    /// A finished trick is required because the undo reads the last entry of previousRoundData,
    /// which would throw on an empty list.
    /// </summary>
    public bool CanUndo => !IsUndo && roundCount > 0 && Person.IsChoosing;

    VavavuZidoGameData Record => (VavavuZidoGameData)gameData;

    public void SetLastHandPanel()
    {
        if (lastRoundData is not { } trick)
            return;

        var played = players.Select(seat => trick.playedCards[seat.indexInPlayerPool][0]);
        // A placeholder becomes null, so the panel still gets one entry per seat, in seat order.
        uiManager.SetLastHandPanel([.. played.Select(card => card.IsPlaceholder ? null : card)], trick.winnerPlayerIndex);
    }

    /// <summary>Goes back to the start of the last finished trick.</summary>
    public void UndoGame()
    {
        if (!CanUndo)
            return;

        // The person is in the middle of choosing, so that turn is closed before the hands and the
        // trick change under it.
        Person.CloseTurn();
        GameAnalytics.LogEvents(true, "button", 1, "undo", "", "game29");
        Undo();
    }

    public override void DistributeExistingCards()
    {
        foreach (var (index, seat) in AllSeats.Index())
        {
            // A seat missing from the record gets an empty hand, no seventh card and NONE.
            seat.AddResumedCards(
                NonPlayedCardsOfPlayers.GetValueOrDefault(index) ?? [],
                Record.seventhCardOfPlayers.GetValueOrDefault(index),
                Record.notSafeCardType.GetValueOrDefault(index, CardType.NONE));
        }
    }

    /// <summary>
    /// Counterpart of ReadFrom, so a value added here must be read there too. The seventh cards and
    /// the unsafe suits are the exception: they return through DistributeExistingCards.
    /// </summary>
    public void WriteInto(VavavuZidoGameData record)
    {
        (record.teamData, record.gameChallanges) = (allTeamData, gameChallenges);
        (record.topBidderIndex, record.heighestBid, record.lastDealerIndex) = (highestBidder, highestBid, dealerIndex);
        (record.trumpCardType, record.hasTrumpRevealed, record.noTrumpInATeam) = (trumpCardType, hasTrumpShown, noTrumpInATeam);
        (record.MarriageHolderIndex, record.lastHB) = (marriageHolderIndex, lastHB);
        // Copied, so that later tricks or an undo do not alter the list inside the record.
        record.trumpCardSeenState = [.. trumpCardSeenState];
        record.seventhCardOfPlayers = AllSeats.ToDictionary(seat => seat.indexInPlayerPool, seat => seat.GetSeventhCard());
        record.notSafeCardType = AllSeats.ToDictionary(seat => seat.indexInPlayerPool, seat => seat.GetNotSafeCardType());
    }

    protected override void OnStarted()
    {
        uiManager.Tools.UndoButton.Clicked += UndoGame;
        uiManager.Tools.LastHandButton.Clicked += SetLastHandPanel;
        uiManager.Tools.SkipButton.Clicked += SkipCurrentGame;
    }

    /// <summary>
    /// From the team data only the trick scores are taken over; the game points are not touched
    /// here.
    /// </summary>
    void ReadFrom(VavavuZidoGameData record)
    {
        (allTeamData.TopDownTeamData.score, allTeamData.LeftRightTeamData.score) =
            (record.teamData.TopDownTeamData.score, record.teamData.LeftRightTeamData.score);
        gameChallenges = record.gameChallanges;
        (highestBidder, highestBid, dealerIndex) = (record.topBidderIndex, record.heighestBid, record.lastDealerIndex);
        (trumpCardType, hasTrumpShown, noTrumpInATeam) = (record.trumpCardType, record.hasTrumpRevealed, record.noTrumpInATeam);
        (marriageHolderIndex, lastHB) = (record.MarriageHolderIndex, record.lastHB);
        trumpCardSeenState = [.. record.trumpCardSeenState];
    }

    void SetTrumpState(bool isShown) => trumpCardSeenState.Add(isShown);

    void SetLastHandData(RoundData? trick)
    {
        lastRoundData = trick;
        uiManager.SetLastHandButton(trick != null);
    }

    void Undo()
    {
        IsUndo = true;
        // The cards are collected before ReStartRound drops the finished trick they are read from.
        // Pairing by position works because both lists follow the order of players.
        foreach (var (seat, takenBack) in AllSeats.Zip(MakeListOfLastHandCards()))
        {
            UnmarkTrumps(takenBack);
            seat.SetLastPlayedCards(takenBack);
        }
        tnRound.ClearPlayedCard();
        ReStartRound();
    }

    /// <summary>For each seat, its cards in the last finished trick and in the unfinished one.</summary>
    List<List<ICard>> MakeListOfLastHandCards()
    {
        RoundData[] tricks = [previousRoundData[^1], gameData.CurrentRoundData];
        // A seat that has not yet played in the unfinished trick adds nothing for it. With two
        // cards on the table, those two seats get two cards back and the others one.
        return players.ConvertAll(seat => tricks
            .SelectMany(trick => trick.playedCards.GetValueOrDefault(seat.indexInPlayerPool) ?? [])
            .Where(card => !card.IsPlaceholder)
            .ToList());
    }

    void ReStartRound()
    {
        var undone = previousRoundData[^1];
        previousRoundData.Remove(undone);
        allTeamData.TeamOf(undone.winnerPlayerIndex).score -= VavavuZidoUtility.GetTotalPoints(undone);
        // The first key is the seat that led the trick, which relies on the keys keeping the order
        // of play.
        gameStarterIndex = undone.playedCards.Keys.First();

        // Works only after the trick is removed. With three tricks finished, roundCount is now 2,
        // which is the index of the third flag. The flag before it then tells whether the trump
        // was shown, and with none left it was not.
        trumpCardSeenState.RemoveAt(roundCount);
        hasTrumpShown = trumpCardSeenState.LastOrDefault();
        // The marriage came with a reveal that is now undone, so the bid goes back to its value
        // before it.
        if (hasMarriage && !hasTrumpShown)
            (highestBid, marriageHolderIndex) = (lastHB, Seats.Nobody);

        dataSaveCallback(previousRoundData, gameData.CurrentRoundData);
        uiManager.HideLastHandPanel();
        uiManager.TrumpSuitPos.Clear();
        PlayOn();
    }

    void Resume()
    {
        ReadFrom(Record);
        DistributeExistingCards();

        var played = gameData.CurrentRoundData.playedCards;
        // In a half-played trick the turn goes to the seat after the last one that played: if
        // seats 2 and 3 have played, the one after 3. Before any card, the single-hand player or
        // the seat after the dealer leads. Otherwise the starter is left as it stands.
        if (played.Count > 0)
            gameStarterIndex = Seats.After(played.Keys.Last());
        else if (roundCount == 0)
            gameStarterIndex = gameChallenges.playSingleHand ? highestBidder : Seats.After(dealerIndex);

        After(RestoreSeconds, SimulatePlayedCards);
        PlayOn();
    }

    void SimulatePlayedCards()
    {
        foreach (var (seat, played) in gameData.CurrentRoundData.playedCards.Where(play => !play.Value[0].IsPlaceholder))
            players[seat].cardPool.SimulatePlayedCards(played);
    }

    /// <summary>Shows the game as it stands, deals the hands out again, and asks the seat in turn.</summary>
    void PlayOn()
    {
        InitRoundFromHand(gameData.CurrentRoundData.playedCards.Count);
        SetInfoInUI();
        SetGamePlayState();
        SetLastHandData(previousRoundData.LastOrDefault());
        uiManager.ShowMarriageIcon(marriageHolderIndex);
        After(RestoreSeconds, () =>
        {
            AssignTrumpCard();
            uiManager.SetEmojiButton(true);
        });
        // StartRound is passed directly, so the dismissal tests of StartGame are not run again on
        // a game already under way.
        DistributeCardInUI(StartRound, _shouldFlip: true);
    }
}
