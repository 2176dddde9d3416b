using static IndianRummy.IndianRummyCard;

namespace IndianRummy;

/// <summary>One seat: its turn, the cards that come and go, and a bot's pace.</summary>
public sealed partial class IndianRummyPlayer(IndianRummyGameManager game, AvatarUI avatar, int seat) : IndianRummyHand
{
    const float FlightSeconds = .3f, ThinkingSeconds = 1, HoldingSeconds = 1.5f;
    const float BotCardWidth = 64, BotDealGap = .03f;

    public int playerIndex = seat;
    public bool AI = seat != 0;

    /// <summary>From the start of the seat's turn until its discard.</summary>
    public bool isTurn;

    /// <summary>The card that a bot drew last, and the one that the seat discarded last.</summary>
    public IndianRummyCard? deckCard, lastRemoveCard;

    public AvatarUI Avatar => avatar;

    public string playerName => avatar.AvatarName.Text;

    public Sprite? profilePic => avatar.AvatarImage.Sprite;

    public void SetPlayerProfile(string name, Sprite pic) => (avatar.AvatarName.Text, avatar.AvatarImage.Sprite) = (name, pic);

    public void SetPlayerIndex(int index) => playerIndex = index;

    public int GetPlayerIndex() => playerIndex;

    public void SetPlayerAI(bool isBot) => AI = isBot;

    public bool GetPlayerTypeAI() => AI;

    public void PlayerTurn()
    {
        isTurn = true;
        avatar.Loader.ShowGlow(true);
        ClearSelection();
        if (AI)
        {
            AutoPlayerTurn(BotTurn);
            return;
        }

        game.input.SetInputActive(true);
        game.menu.RealPlayerTurn();
    }

    public void EndTurn()
    {
        isTurn = false;
        avatar.Loader.ShowGlow(false);
    }

    public void AddCard(IndianRummyCard card)
    {
        playerCards.Add(card);
        card.cardHolder = AI ? CardHolder.AI : CardHolder.Player;
        if (!AI)
        {
            TakeIntoRack(card);
        }
        else if (HasDrawn)
        {
            FlyToSeat(card);
        }
        else
        {
            var isLast = playerCards.Count == Size;
            game.After(playerCards.Count * BotDealGap, () => FlyToSeat(card, isLast ? AI_CreateGroup : null));
        }
    }

    /// <summary>Gives up the selected card.</summary>
    public void Discard()
    {
        if (!HasDrawn)
            return;
        if (AI)
            AI_SelectCard();
        if (selectCards is not [var card, ..])
            return;

        EndTurn();
        RemoveCard(card);
        game.Deck.AddCardOpenDeck(lastRemoveCard = card);
        if (AI)
            AI_CreateGroup();
        else
            CreateGroup();
    }

    /// <summary>Scores the groups as they lie; thirteen cards without a point have won.</summary>
    public void CheckCard()
    {
        Rescore();
        if (!AI)
        {
            game.menu.ScoreTextUpdate(Score);
            game.ui.ShowCombo(Labels);
        }
        if (HasWon)
            game.GameOverNow();
    }

    public void AI_CreateGroup() => CardPositionUpdate(IndianRummyUtility.AiCardsCheck(playerCards));

    /// <summary>A bot's ring runs for a moment, through a part of a turn's length.</summary>
    void AutoPlayerTurn(Action _callback)
    {
        avatar.Loader.StartLoad(ThinkingSeconds / Chance.Range(.1f, .3f));
        game.After(ThinkingSeconds, () =>
        {
            avatar.Loader.StopLoad();
            _callback();
        });
    }

    void BotTurn()
    {
        AI_GetDeckCard();
        game.After(HoldingSeconds, Discard);
    }

    void AI_GetDeckCard()
    {
        // The open pile always holds the last seat's discard.
        AddCard(deckCard = DrawFrom(game.Deck)!);
        game.Deck.ShowPiles();
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
    }

    void AI_SelectCard() => selectCards.Add(ChooseDiscard(Chance.Source));

    /// <summary>A bot's hand is never in sight: its cards wait, hidden, on its seat.</summary>
    void FlyToSeat(IndianRummyCard card, Action? landed = null) =>
        card.Face.FlyTo(avatar, game.Deck.Air, BotCardWidth, FlightSeconds, () =>
        {
            card.Face.Active = false;
            avatar.AvatarImage.Pop(.05f);
            landed?.Invoke();
        });
}
