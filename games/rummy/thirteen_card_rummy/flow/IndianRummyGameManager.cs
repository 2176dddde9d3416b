using TavoKit.Analytics;
using TavoKit.MatchID;

namespace IndianRummy;

/// <summary>One game, from the entry fee to the winner: who plays, the deal, the cut joker and the turns.</summary>
public sealed class IndianRummyGameManager : Singleton<IndianRummyGameManager>
{
    public const int Fee = 10;

    const int SmallestTableDraw = 4, FullTableDraw = 5;
    const float FeeFlightSeconds = .5f, FirstTurnSeconds = .5f, StepPause = .3f;

    public required IndianRummyDeck Deck;
    public required IndianRummyUIManager ui;
    public required IndianRummyProfileMenu menu;
    public required IndianRummyInputManager input;

    public int perPlayerCardLimit = IndianRummyHand.Size;

    /// <summary>Every seat of the table, and those that play. The first of each is the person.</summary>
    public List<IndianRummyPlayer> allPlayers = [], players = [];

    /// <summary>The draw that chose the size of the table.</summary>
    public int randomPlayerLimit;

    /// <summary>The index in <see cref="players"/> of the seat that plays next.</summary>
    public int currentPlayer;

    public bool gamePlayActive, isGameOver;

    /// <summary>The cut joker is known.</summary>
    public bool IsGameStart;

    /// <summary>The pot.</summary>
    public int totalChips;

    int chipPlayerIndex;

    public static IndianRummyGameManager? instance => Instance;

    public string MatchId { get; private set; } = "";

    public IndianRummyPlayer Person => players[0];

    public int TurnsBegun { get; private set; }

    /// <summary>The seat whose turn is running.</summary>
    public int GetCurrentPlayerIndex() => (currentPlayer + players.Count - 1) % players.Count;

    public void CardDistributionEnd() => After(StepPause, SetJokerCard);

    public void PlayerTurn()
    {
        if (!IsGameStart)
            return;

        TurnsBegun++;
        if (isGameOver)
        {
            ui.ShowScoreBoard(players);
            CommonCardGameAudioClipDB.Play(clips => clips.TRUMP_BREAK);
            return;
        }

        var seat = players[currentPlayer];
        currentPlayer = (currentPlayer + 1) % players.Count;
        seat.PlayerTurn();
    }

    /// <summary>A seat has won. A bot finishes the turn that it has begun; the person has nothing more to do.</summary>
    public void GameOverNow()
    {
        if (isGameOver)
            return;

        isGameOver = true;
        input.LetGo();
        Person.ClearSelection();
        menu.DeactiveAllButton();
        menu.SayWhatToDo(Person);
        if (IsGameStart)
            ui.BookResult(players);
        if (!input.inputCardActive)
            return;

        // No discard will come to pass the turn on.
        input.SetInputActive(false);
        Person.EndTurn();
        After(FirstTurnSeconds, PlayerTurn);
    }

    public void AddCardOpenDeck(IndianRummyCard card) => Deck.AddCardOpenDeck(card);

    public IndianRummyCard? GetHideDeckCard() => Deck.GetHideDeckCard();

    public IndianRummyCard? GetOpenDeckCard() => Deck.GetOpenDeckCard();

    public void RemoveOpenCard(IndianRummyCard card) => Deck.RemoveOpenCard(card);

    public void RemoveHideCard(IndianRummyCard card) => Deck.RemoveHideCard(card);

    protected override void OnCreated()
    {
        allPlayers = [.. ui.Table.Avatars.Select((avatar, seat) => new IndianRummyPlayer(this, avatar, seat))];
        randomPlayerLimit = Chance.Range(SmallestTableDraw, SmallestTableDraw + 4);
        players = randomPlayerLimit switch
        {
            FullTableDraw => [.. allPlayers],
            SmallestTableDraw => allPlayers[..4],
            _ => [allPlayers[0], allPlayers[2], allPlayers[3]],
        };
        allPlayers.ForEach(seat => seat.Avatar.Active = players.Contains(seat));

        Deck.PlayerTurn = PlayerTurn;
        foreach (var card in Deck.hideCardDeck)
        {
            card.BuildFace(Deck.Closed);
            input.ListenTo(card);
        }
        Deck.ShowPiles();
    }

    protected override void OnStarted()
    {
        MatchId = MatchIdGeneration.GenerateMatchIdWithGameName("-RUMMY-");
        foreach (var bot in players.Skip(1))
        {
            var profile = IndianRummyProfileManager.instance!.GetProfile(Person.profilePic);
            bot.SetPlayerProfile(profile.name, profile.avatar);
        }
        ui.Table.Corners.Line = $"{players.Count} players";
        After(.2f, ChipsMove);
    }

    void ChipsMove()
    {
        if (chipPlayerIndex == players.Count)
        {
            After(StepPause, CardDistribution);
            return;
        }

        // The bots' fees come from no balance.
        if (chipPlayerIndex == 0)
            menu.ChipsUpdate(-Fee);
        ui.Pot.Collect(players[chipPlayerIndex++].Avatar, FeeFlightSeconds, () =>
        {
            totalChips += Fee;
            ui.Pot.Show(totalChips);
            ChipsMove();
        });
    }

    void CardDistribution()
    {
        currentPlayer = Chance.Range(0, players.Count);
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        MatchStats.Start("rummy", MatchId);
        IndianRummyAnalytics.MatchStartWithTotalPlayer(players.Count);

        foreach (var seat in players)
        {
            for (var count = 0; count < perPlayerCardLimit; count++)
                seat.AddCard(Deck.GetHideDeckCard()!);
        }
        Deck.ShowPiles();
        gamePlayActive = true;
    }

    void SetJokerCard() =>
        Deck.HideDackToOpenDeck(Deck.GetHideDeckCard()!, () => Deck.MakeJokerCard(BeginPlay, StepPause), StepPause);

    void BeginPlay()
    {
        // The wild cards have changed what every hand is worth. A bot that has won as it was dealt keeps its groups.
        Person.CheckCard();
        Person.ProfileButtonUpdate();
        foreach (var bot in players.Skip(1).Where(bot => !bot.HasWon))
            bot.AI_CreateGroup();

        IsGameStart = true;
        if (isGameOver)
            ui.BookResult(players);
        After(FirstTurnSeconds, PlayerTurn);
    }
}
