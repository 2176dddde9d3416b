/*
 * Deals a gin rummy hand card by card, lays the person's melds on the rack and keeps buttons,
 * glows and prompts in step with the game. CardDistributionUI starts a chain of timed callbacks:
 * CardMove deals to the person, EndDealOf turns that hand over and deals to the bot, then the
 * first open card flies out and OpenDeckShowCard leads on to game.BeginPlay. From then on
 * GinAndKnockButtonShow reads the state of the game and sets the controls by it; ShowHand ends
 * with that call.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Rummy;

/// <summary>The table while a hand is played: the deal, the person's rack, and what may be done now.</summary>
public sealed partial class RummyUiManager : Singleton<RummyUiManager>
{
    const float DealSeconds = .1f, MoveSeconds = .2f, OpenCardSeconds = .3f, PassDelay = .2f;
    const float BotCardWidth = 62, BotDealStep = 22, BotStackStep = 1.4f;

    /// <summary>The first is for the unmatched cards, the others for the melds.</summary>
    public readonly RummyComboUI[] comboList = [new(), new(), new(), new()];

    public required SeatedTable Table;
    public required Rack Rack;
    public required Node BotHand;
    public required RummyControls Controls;
    /// <summary>
    /// It has to be set before OnCreated runs, because the button handlers are bound to this very
    /// object there.
    /// </summary>
    public RummyGameManager game = null!;

    RummyPlayer player0 => game.Person;

    RummyPlayer player1 => game.Bot;

    public void ShowSettingMenu() => Table.ShowSettings();

    public void BackToLobby() => Table.AskToExit();

    public void CardDistributionUI()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        // The rack is measured for one group of ten before a card moves, because CardMove takes
        // its targets and card width from Rack.Layout.
        Rack.Fit(RackLayout.Of([RummyHand.Size], Rack.Steps));
        game.Deck.ShowClosedPile();
        CardMove(player0, 0);
    }

    /// <summary>Lays the person's melds and unmatched cards on the rack.</summary>
    public void ShowHand(float seconds)
    {
        var melds = player0.Melds;
        var unmatched = player0.playableCardList;
        // The unmatched cards go last, so with two melds the places are meld, meld, unmatched,
        // while their labels are comboList 1, 2 and 0.
        Rack.Lay(melds.Append(unmatched).Select(group => group.Select(card => card.Face)), seconds);

        var places = Rack.Layout.Groups;
        // A hand with fewer melds than before would otherwise keep an old label on show.
        ComboDeactive();
        comboList[0].ShowCombo(correct: false, unmatched.Count, places[^1].Middle, Rack.Layout);
        // The labels allow for three melds; a fourth would index past the end of comboList.
        foreach (var (index, meld) in melds.Index())
            comboList[index + 1].ShowCombo(correct: true, meld.Count, places[index].Middle, Rack.Layout);
        UnmatchingScoreUpdate(player0.unmatchingScore);
        GinAndKnockButtonShow();
    }

    public void ComboDeactive() => Array.ForEach(comboList, label => label.Hide());

    public void UnmatchingScoreUpdate(int _score) => Controls.unmatchingScoreText.Value = _score;

    /// <summary>Pass is offered in the person's first turn, until the open card is taken.</summary>
    public void PassButtonActive()
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        GinAndKnockButtonShow();
    }

    /// <summary>Judges the person's hand, and brings every button and light in line with the state of play.</summary>
    public void GinAndKnockButtonShow()
    {
        var matched = player0.AllmatchCardList.Count;
        // Gin is judged by the number of matched cards, so eleven count as well as ten.
        var holdsGin = game.IsPersonsTurn && matched >= RummyHand.Size;
        // Play stops before the lines below read the game, so the buttons and glows follow the
        // state that StopPlay leaves.
        if (holdsGin)
            game.StopPlay();

        Controls.ginButton.Interactable = holdsGin;
        // Knocking also goes by the count of matched cards, not by the unmatched score shown
        // beside the hand.
        Controls.knockButton.Interactable = game.IsPersonToAct && matched >= RummyHand.KnockFrom;
        Controls.passButton.Interactable = game.IsPersonToAct && game.gameRound == 0 && !player0.cardMoveActive;
        Controls.DisCardButtonObj.Interactable = game.MayDiscard && game.disCard != null;
        Controls.sortButton.Interactable = game.gamePlayActive;
        player0.Avatar.Loader.ShowGlow(holdsGin || game.IsPersonToAct);
        player1.Avatar.Loader.ShowGlow(game.gamePlayActive && game.currentPlayer == 1);
        PlayerCardFocus(game.MayDiscard);

        var (call, gesture) = holdsGin ? ("Gin!", "Ten cards are matched: press Gin") : WhatToDo();
        Controls.Call.Say(call, gesture);
    }

    /// <param name="isCardActive">The person must discard; otherwise the piles that may be drawn from light up.</param>
    public void PlayerCardFocus(bool isCardActive)
    {
        Rack.IsLit = isCardActive;
        game.Deck.Open.IsLit = !isCardActive && game.IsPersonToAct;
        // It builds on the open pile's light, so that one must be set first. In round 0 only the
        // open card lights up.
        game.Deck.Closed.IsLit = game.Deck.Open.IsLit && game.gameRound > 0;
    }

    public void FlyToBot(RummyCard card, float seconds)
    {
        card.Face.ShowFace(false, seconds);
        // StackBotHand is handed on as the callback of the flight, so the stack is closed up with
        // the new card in it.
        card.Face.FlyTo(BotHand, Table.Air, BotCardWidth, seconds, StackBotHand);
    }

    /// <summary>The bot's hand is one stack, face down.</summary>
    public void StackBotHand()
    {
        foreach (var card in player1.cardsList)
            card.Face.SetParent(BotHand);
        // With ten cards the offsets run from -14 to -1.4, and an eleventh lies at 0. The cast
        // fails if anything but a LooseCard is put under BotHand.
        foreach (var (index, face) in BotHand.Children.Cast<LooseCard>().Index())
            face.Slide(new(0, (index - RummyHand.Size) * BotStackStep), MoveSeconds);
    }

    protected override void OnStarted() => SceneRenderer.Warm(GameOverMenu);

    protected override void OnCreated()
    {
        Array.ForEach(comboList, label => Rack.Plates.Add(label));
        Controls.passButton.Clicked += game.PassTurnButton;
        Controls.sortButton.Clicked += game.PlayerCardSort;
        Controls.DisCardButtonObj.Clicked += game.DisCardButton;
        // Knock and Gin share one handler.
        Controls.knockButton.Clicked += game.GinAndKnockButton;
        Controls.ginButton.Clicked += game.GinAndKnockButton;
        GameOverMenu.nextRoundButton.Clicked += ReloadGame;
    }

    (string Call, string Gesture) WhatToDo() =>
        !game.gamePlayActive ? ("", "")
        : !game.IsPersonToAct ? ("", "Melds count when they lie side by side: drag cards along the rack, or press Sort")
        : game.MayDiscard ? (game.disCard == null ? "Discard a card" : "", "Drag a card to the open pile, or tap it and press Discard")
        : game.gameRound == 0 ? ("Take it or pass", "Tap the open card, or press Pass")
        : ("Take a card", "Tap a pile, or drag its card to a place in your hand");

    /// <summary>Deals one card, and then the next: the person's ten, then the bot's.</summary>
    void CardMove(RummyPlayer seat, int index)
    {
        // Cards start .1 seconds apart: the tenth at .9, and the call with index 10 ends the deal
        // at 1.0, while that last card is still sliding.
        if (index == seat.cardsList.Count)
        {
            EndDealOf(seat);
            return;
        }

        var face = seat.cardsList[index].Face;
        face.SetParent(seat.AI ? BotHand : Rack.Cards);
        face.Active = true;
        face.Slide(new(seat.AI ? index * BotDealStep : Rack.Layout.Cards[index], 0), MoveSeconds);
        face.GrowTo(seat.AI ? BotCardWidth : Rack.Layout.CardWidth, MoveSeconds);
        Sounds.DealOne.Play(.6f);
        After(DealSeconds, () => CardMove(seat, index + 1));
    }

    void EndDealOf(RummyPlayer seat)
    {
        // Both hands are sorted, but only the person's is turned face up, and that branch starts
        // the bot's deal. The bot's end of deal goes on to the open card.
        seat.SortCard();
        if (!seat.AI)
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
            seat.cardsList.ForEach(card => card.Face.ShowFace(true, MoveSeconds));
            CardMove(player1, 0);
            return;
        }

        game.distibutionDone = true;
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        game.Deck.openCardsDeck[0].Face.FlyTo(game.Deck.Open, Table.Air, CardVisual.TableSize.X, OpenCardSeconds, OpenDeckShowCard);
    }

    void OpenDeckShowCard()
    {
        game.Deck.ShowPiles();
        game.Deck.openCardsDeck[0].Face.ShowFace(true, MoveSeconds);
        StackBotHand();
        // PassDelay is as long as MoveSeconds, so the open card has had time to turn and the bot's
        // stack to close before play begins.
        After(PassDelay, game.BeginPlay);
    }
}
