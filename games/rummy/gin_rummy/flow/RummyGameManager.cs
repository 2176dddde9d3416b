using Tavo.Kit;
using TavoKit.UI;
using VELTO_KIT;
using static Rummy.RummyCard;

namespace Rummy;

/// <summary>One hand, from the deal to its score, and whether that score decides the match.</summary>
public sealed class RummyGameManager : Singleton<RummyGameManager>
{
    public const int scoreLimit = 70;
    public const int Undecided = -1;

    const float ThrowDelay = .2f, ThrowSeconds = .3f, BotCallSeconds = 1.5f;

    /// <summary>Where each seat's total waits between two hands.</summary>
    public static readonly IReadOnlyList<string> scoreKeys = ["rummyPlayerScore0", "rummyPlayerScore1"];

    public readonly RummyAnalytics RummyAnalytics = new();

    public required RummyDeck Deck;
    public required RummyUiManager ui;

    public int perPlayerCardLimit = RummyHand.Size;

    /// <summary>The person and the bot.</summary>
    public List<RummyPlayer> rummyPlayers = [];

    public int currentPlayer;

    /// <summary>From when Pass appears until a call, or until the person holds gin and has only to say so.</summary>
    public bool gamePlayActive;

    /// <summary>The discards of this hand.</summary>
    public int gameRound;

    public bool distibutionDone;

    /// <summary>1 when the person has won the match, 0 when the bot has.</summary>
    public int isYouWin = Undecided;

    /// <summary>The card that is raised for the Discard button.</summary>
    public RummyCard? disCard;

    bool hasBegun;
    List<LayOff> layOffs = [];

    public static RummyGameManager? instance => Instance;

    public RummyPlayer Person => rummyPlayers[0];

    public RummyPlayer Bot => rummyPlayers[1];

    public RummyCardInput Input { get; private set; } = null!;

    /// <summary>The seat that has ended the hand.</summary>
    public RummyPlayer? Caller { get; private set; }

    /// <summary>It lasts until the person's discard has landed.</summary>
    public bool IsPersonsTurn => hasBegun && Caller == null && currentPlayer == 0;

    /// <summary>The person's turn up to the discard.</summary>
    public bool IsPersonToAct => gamePlayActive && IsPersonsTurn && !Person.IsDiscarding;

    public bool MayDiscard => IsPersonToAct && Person.cardMoveActive;

    /// <summary>Until the first discard only the open card can be taken.</summary>
    public bool MayDraw(RummyCard card) => IsPersonToAct && !Person.cardMoveActive && Deck.TopCards.Contains(card)
        && (gameRound > 0 || card.cardHolder == CardHolder.OpenDeck);

    /// <summary>The deal has been shown. The person begins, without a time limit.</summary>
    public void BeginPlay()
    {
        hasBegun = gamePlayActive = true;
        ui.PassButtonActive();
    }

    public void PlayerTurn()
    {
        if (!gamePlayActive)
            return;

        currentPlayer = 1 - currentPlayer;
        if (currentPlayer == 0)
            CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        rummyPlayers[currentPlayer].PlayerPlay();
        ui.GinAndKnockButtonShow();
    }

    /// <summary>The person draws this card or discards it, if that is allowed now.</summary>
    public void CardInput(RummyCard rummyCard)
    {
        Input.LetGo();
        if (rummyCard.cardHolder == CardHolder.Player && MayDiscard)
        {
            AddOpenCardDeck(rummyCard);
            RemovePlayerCard(rummyCard);
        }
        else if (MayDraw(rummyCard))
        {
            TakeFromPile(rummyCard);
            AddCardsPlayer(rummyCard);
        }
    }

    public void TakeFromPile(RummyCard rummyCard)
    {
        if (rummyCard.cardHolder == CardHolder.OpenDeck)
            RemoveOpenDeckCard(rummyCard);
        else
            RemoveHideDeckCard(rummyCard);
    }

    public void PassTurnButton()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);
        Input.LetGo();
        PlayerTurn();
    }

    public void PlayerCardSort()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        Input.LetGo();
        Person.CardSortButton();
    }

    public void AddDiscard(RummyCard? _disCard)
    {
        disCard?.Face.IsOffered = false;
        disCard = _disCard;
        disCard?.Face.IsOffered = true;
    }

    public void DisCardButton()
    {
        if (disCard != null)
            CardInput(disCard);
    }

    /// <summary>The person ends the hand. A knock with eleven cards throws one away first.</summary>
    public void GinAndKnockButton()
    {
        if (!IsPersonsTurn)
            return;

        CommonCardGameAudioClipDB.Play(clips => clips.BUTTON_CLICK);
        Call(Person);
        if (Person.KnockDiscard() is not { } thrown)
        {
            ScoreHand();
            MatchEnd();
            return;
        }

        Person.GiveUp(thrown);
        ScoreHand();
        Deck.AddOpenCardDeck(thrown);
        After(ThrowDelay, () =>
        {
            thrown.Face.FlyTo(Deck.Open, ui.Table.Air, CardVisual.TableSize.X, ThrowSeconds, () =>
            {
                Deck.ShowPiles();
                MatchEnd();
            });
            Person.UpdatePos();
        });
    }

    /// <summary>The bot's discard has left it enough matched cards.</summary>
    public void BotCalls()
    {
        Call(Bot);
        ScoreHand();
        ui.RummyOppCall(Bot.AllmatchCardList.Count);
        After(BotCallSeconds, Bot.MatchEnd);
    }

    /// <summary>Nothing more is drawn, moved or discarded in this hand.</summary>
    public void StopPlay()
    {
        if (!gamePlayActive)
            return;

        gamePlayActive = false;
        rummyPlayers.ForEach(seat => seat.PlayerAutoPlayOff());
        AddDiscard(null);
        Input.LetGo();
        Person.UpdatePos();
    }

    /// <summary>Lays both hands open. Their score is known and stored by then.</summary>
    public void MatchEnd()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.TRUMP_BREAK);
        ui.ShowEndCards();
        ui.ShowLayOffs(layOffs);
    }

    public void ScoreCheck()
    {
        if (isYouWin != Undecided || rummyPlayers.Find(seat => seat.Score >= scoreLimit) is not { } winner)
            return;

        isYouWin = winner.AI ? 0 : 1;
        if (winner.AI)
            RummyAnalytics.MatchLose();
        else
            RummyAnalytics.MatchWin();
        GameOver();
    }

    public void AddCardsPlayer(RummyCard rummyCard) => rummyPlayers[currentPlayer].AddCards(rummyCard);

    public void RemovePlayerCard(RummyCard rummyCard) => rummyPlayers[currentPlayer].RemoveCards(rummyCard);

    public void AddMatchCardPlayer(List<RummyCard> rummyCards) => rummyPlayers[currentPlayer].AddMatchCard(rummyCards);

    public void RemoveOpenDeckCard(RummyCard rummyCard) => Deck.RemoveOpenCardDeck(rummyCard);

    public void RemoveHideDeckCard(RummyCard rummyCard) => Deck.RemoveHideCardDeck(rummyCard);

    public void AddOpenCardDeck(RummyCard rummyCard) => Deck.AddOpenCardDeck(rummyCard);

    public RummyCard GetOpenDeckCard() => Deck.GetOpenDeckCard_();

    public RummyCard GetHideDeckCard() => Deck.GetHideDeckCard_();

    public int GetGameRound() => gameRound;

    public void GameRoundUpdate() => gameRound++;

    protected override void OnCreated()
    {
        rummyPlayers = [.. ui.Table.Avatars.Select((avatar, seat) => new RummyPlayer(this, avatar, seat))];
        Input = new RummyCardInput(this);
        foreach (var card in Deck.hideCardsDeck)
        {
            card.setDeckManager(Deck);
            Input.ListenTo(card);
        }
        Deck.ShowPiles();
    }

    protected override void OnStarted()
    {
        SettingsPopup.Instance?.OnRestartGame += Restart;
        rummyPlayers.ForEach(seat => seat.SitDown());
        After(.1f, CardDistribution);
    }

    protected override void OnDestroyed() => SettingsPopup.Instance?.OnRestartGame -= Restart;

    /// <summary>The next hand reloads the scene too, and keeps the totals.</summary>
    void Restart()
    {
        StopPlay();
        ClearTotals();
        GameShell.ReloadScene();
    }

    void CardDistribution()
    {
        foreach (var seat in rummyPlayers)
        {
            for (var count = 0; count < perPlayerCardLimit; count++)
                seat.AddCards(GetHideDeckCard());
        }
        AddOpenCardDeck(GetHideDeckCard());
        ui.CardDistributionUI();

        if (rummyPlayers.TrueForAll(seat => seat.Score == 0))
            RummyAnalytics.MatchStart();
        RummyAnalytics.Lead_Start();
    }

    void Call(RummyPlayer seat)
    {
        Caller = seat;
        StopPlay();
        ui.GinAndKnockButtonShow();
    }

    /// <summary>With the call, so that nobody who leaves the table loses what the hand has brought. The person lays off, whoever has called.</summary>
    void ScoreHand()
    {
        rummyPlayers.ForEach(RummyUtility.AddMatchEndCards);
        layOffs = RummyUtility.CheckEndMatchcard(Bot, Person);
        var (person, bot) = RummyUtility.Gains(Person.GetTotalPoint(), Bot.GetTotalPoint());
        Person.SetScore(person);
        Bot.SetScore(bot);
    }

    void GameOver()
    {
        ui.m_FinalScoreboard.SetScores(Person.Score, 0, Bot.Score, 0);
        ClearTotals();
    }

    static void ClearTotals()
    {
        foreach (var key in scoreKeys)
            Preferences.SetInt(key, 0);
    }
}
