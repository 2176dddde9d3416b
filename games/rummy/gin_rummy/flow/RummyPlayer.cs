using Tavo.Kit;
using VELTO_KIT;
using static Rummy.RummyCard;

namespace Rummy;

/// <summary>One seat: the cards that come and go, its total in the match, and its turn's timer.</summary>
public sealed class RummyPlayer(RummyGameManager game, AvatarUI avatar, int seat) : RummyHand(isBot: seat != 0)
{
    const float FlightSeconds = .3f, PersonsSeconds = 10, ThinkingSeconds = 2, StepSeconds = 1;
    const int TickingSeconds = 3;
    const string BotName = "Dev";

    public readonly int playerIndex = seat;

    /// <summary>The seat's total in the match.</summary>
    public int Score { get; private set; }

    /// <summary>What this hand has added to it.</summary>
    public int Gain { get; private set; }

    /// <summary>The seat's discard is on its way to the open pile.</summary>
    public bool IsDiscarding { get; private set; }

    public AvatarUI Avatar => avatar;

    /// <summary>The name of all that the seat's timer still has to do.</summary>
    string Timer => $"Timer {playerIndex}";

    string ScoreKey => RummyGameManager.scoreKeys[playerIndex];

    /// <summary>Takes the total over from the last hand.</summary>
    public void SitDown()
    {
        Score = Preferences.GetInt(ScoreKey) is var stored and >= 0 and < RummyGameManager.scoreLimit ? stored : 0;
        scoreUpdate();

        // The same faces in every hand of the match.
        avatar.AvatarImage.Sprite = AI ? Portraits.Men[0] : SignedInPlayer.Picture ?? Portraits.Default;
        avatar.AvatarName.Text = AI ? BotName : SignedInPlayer.Name ?? "";
    }

    /// <summary>Adds to the total and stores it. <see cref="scoreUpdate"/> shows it.</summary>
    public void SetScore(int _score)
    {
        Score += Gain = _score;
        if (game.isYouWin == RummyGameManager.Undecided)
            Preferences.SetInt(ScoreKey, Score);
        game.ScoreCheck();
    }

    public void scoreUpdate() => avatar.ScoreText.Text = $"{(AI ? "Opp" : "You")} : {Score} / {RummyGameManager.scoreLimit}";

    /// <summary>A dealt card, or the person's draw by a tap.</summary>
    public void AddCards(RummyCard rummyCard)
    {
        if (game.distibutionDone)
        {
            AddCardToDarg(cardsList.Count, rummyCard);
            return;
        }

        rummyCard.SetCardHolder(AI ? CardHolder.AI : CardHolder.Player);
        cardsList.Add(rummyCard);
    }

    /// <summary>The person's draw, which has left its pile, into a place of the hand.</summary>
    public void AddCardToDarg(int index, RummyCard rummyCard)
    {
        if (cardMoveActive)
        {
            Log.Error("A seat draws once in a turn");
            return;
        }

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        rummyCard.SetCardHolder(CardHolder.Player);
        rummyCard.Face.ShowFace(true, FlightSeconds);
        cardsList.Insert(index, rummyCard);
        UpdatePosAndCheckMatch(FlightSeconds);
        game.Deck.ShowPiles();
    }

    /// <summary>The discard, which the caller has put on the open pile. The turn passes when it lands.</summary>
    public void RemoveCards(RummyCard rummyCard)
    {
        PlayerAutoPlayOff();
        game.AddDiscard(null);
        game.GameRoundUpdate();
        GiveUp(rummyCard);
        IsDiscarding = true;

        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        rummyCard.Face.ShowFace(true, FlightSeconds);
        rummyCard.Face.FlyTo(game.Deck.Open, game.ui.Table.Air, CardVisual.TableSize.X, FlightSeconds, () =>
        {
            IsDiscarding = false;
            game.Deck.ShowPiles();
            rummyCard.Face.Pop();
            PlayerTurn();
        });

        UpdatePosAndCheckMatch();
        if (AI && AllmatchCardList.Count >= BotCallsFrom)
            game.BotCalls();
    }

    /// <summary>Moves the second card to the place of the first.</summary>
    public void SwapCard(RummyCard rummyCard1, RummyCard rummyCard2)
    {
        Move(rummyCard2, cardsList.IndexOf(rummyCard1));
        UpdatePos();
    }

    public void SetActiveAllCardInput(bool _active) => cardsList.ForEach(card => card.Face.Interactive = _active);

    public void CardSortButton()
    {
        GatherMelds();
        UpdatePos();
    }

    public void SortCard()
    {
        SortBySuit();
        UpdatePos();
    }

    public void UpdatePosAndCheckMatch(float seconds = .2f)
    {
        CheckMatch();
        UpdatePos(seconds);
    }

    /// <summary>Lays the person's hand out. The bot's stays a stack.</summary>
    public void UpdatePos(float seconds = .2f)
    {
        if (!AI)
            game.ui.ShowHand(seconds);
    }

    /// <summary>Starts the ring. The bot moves when a part of it has run; the person has all of it.</summary>
    public void PlayerPlay()
    {
        if (AI)
        {
            AutoPlayerTurn(ThinkingSeconds, share: Chance.Range(.25f, .5f), PlayNow);
            return;
        }

        AutoPlayerTurn(PersonsSeconds, share: 1, () => game.After(StepSeconds, PlayNow, Timer));
        for (var left = TickingSeconds; left > 0; left--)
            game.After(PersonsSeconds - left, () => Sounds.ClockTick.Play(), Timer);
    }

    /// <summary>Stops the ring, and whatever a time-out has still to do.</summary>
    public void PlayerAutoPlayOff()
    {
        avatar.Loader.StopLoad();
        game.CancelCalls(Timer);
    }

    public void PlayerTurn() => game.PlayerTurn();

    public void MatchEnd()
    {
        game.ui.rummyOppCall.Active = false;
        game.MatchEnd();
    }

    void AutoPlayerTurn(float seconds, float share, Action _callback)
    {
        avatar.Loader.StartLoad(seconds / share);
        game.After(seconds, () =>
        {
            avatar.Loader.StopLoad();
            _callback();
        }, Timer);
    }

    /// <summary>For a person whose time has run out, the open card comes into the hand and goes back.</summary>
    void PlayNow()
    {
        if (AI)
        {
            AI_Player();
            return;
        }

        var autoCard = game.Deck.openCardsDeck[^1];
        game.After(StepSeconds, () => AutoPlayerSelectCard(autoCard), Timer);
        game.CardInput(autoCard);
    }

    void AutoPlayerSelectCard(RummyCard autoCard) => game.CardInput(autoCard);

    void AI_Player()
    {
        game.ui.FlyToBot(DrawFrom(game.Deck), FlightSeconds);
        game.Deck.ShowPiles();
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        game.After(StepSeconds, AI_PlayerSelectCard, Timer);
    }

    void AI_PlayerSelectCard()
    {
        var card = ChooseDiscard(Chance.Source);
        game.AddOpenCardDeck(card);
        RemoveCards(card);
        game.ui.StackBotHand();
    }
}
