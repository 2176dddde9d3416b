/*
 * Plays one seat's turn from offer to result. ProcessPlayerActions gets the options from Betting,
 * shows buttons to the person or schedules a bot's move, and starts a timer for both. Button, bot
 * and timer all end in Act, where the first to arrive closes the turn and later ones are ignored.
 * Act then has Betting apply the action, shows it at the seat and lets the round follow to
 * whatever comes next.
 */
using VELTO_KIT;

namespace PokerCardGame;

/// <summary>One seat at the table. This part plays its turns: the buttons or the bot's choice, under a timer.</summary>
public sealed partial class PokerPlayer(PokerGame game, PokerSeat seat, PokerPlayerVisual visual) : Player
{
    const float PreparationSeconds = 20, TickingSeconds = 3, TurnScale = 1.2f;
    /// <summary>
    /// Tags the delayed calls of a turn, so that ending it cancels them together.
    /// </summary>
    const string TurnCall = "turn";

    public PokerSeat Seat => seat;

    /// <summary>None outside its turn.</summary>
    public Options? Offered { get; private set; }

    Betting Betting => game.Betting;

    /// <summary>
    /// Begins a sentence that the words from Show complete, such as "You have checked."
    /// </summary>
    string PlayerName => IsPerson ? "You have" : $"{visual.AvatarName.Text} has";

    public bool CanPlayThisRound() => seat.Chips != 0;

    /// <summary>
    /// Sets the stack to full rather than adding to it, then clears what the last hand left at the
    /// seat.
    /// </summary>
    public void ReinitializePlayer()
    {
        seat.Chips = PokerSeat.FullStack;
        visual.ShowChips(seat.Chips, pops: true);
        ResetPlayer_AfterNewHandInitialization();
    }

    public void ResetPlayer_AfterNewHandInitialization()
    {
        seat.ResetForNewHand();
        // Taken off every seat for a new hand; StartDealing then gives the button to the new
        // dealer.
        visual.ShowDealerButton(false);
        DisableAllHandStrengthPieces();
    }

    public void ProcessPlayerActions()
    {
        // Set before the options are shown, because Act refuses any move while Offered is null.
        Offered = Betting.GetOptions();
        ShowActionsForPlayer(Offered);
    }

    public void PlayerCheck() => Act(PlayerActions.CHECK);

    public void PlayerFold() => Act(PlayerActions.FOLD);

    public void PlayerCall() => Act(PlayerActions.CALL);

    public void PlayerRaise(int raiseAmount) => Act(PlayerActions.RAISE, raiseAmount);

    public void PlayerAllIn() => Act(PlayerActions.ALLIN);

    public void CalculateChipsAfterBet(int value) => ShowBet(Betting.Bet(seat, value));

    /// <summary>Shows chips that the rules have taken from the seat, for a blind or a bet.</summary>
    public void ShowBet(int amount)
    {
        // The seat's chips are already lowered here, so this must not take them again.
        game.Pot.TakeAwayCoins(visual, amount);
        visual.ShowChips(seat.Chips);
        if (seat.IsAllIn)
            visual.ShowWord("All In", Ramp.Red);
    }

    protected override void OnStarted()
    {
        if (IsPerson)
            visual.AvatarName.Text = "You";
        GetHandStrengthPieces();
        visual.ShowChips(seat.Chips);
    }

    /// <summary>
    /// Empty because turns run through ProcessPlayerActions and Act, not through played cards.
    /// </summary>
    protected override void GetPlayingCards(List<RoundData> previousRoundData, RoundData currentRoundData, Action<List<ICard>> played) { }

    void ShowActionsForPlayer(Options options)
    {
        if (IsPerson)
        {
            CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
            game.Controls.ShowOptions(options, Betting.ToCall(seat));
        }
        else
        {
            DecisionMaking(options);
        }
        // Bots are timed too; their move normally comes from DecisionMaking and the timer only
        // backs it up.
        StartPreparation(options.Default);
    }

    float PercentCalculator()
    {
        Log.Info($"Player {seat.Index} decision value is: {seat.handPercentage}");
        return seat.handPercentage;
    }

    void DecisionMaking(Options options)
    {
        var (action, seconds) = PokerBot.Decide(options, PercentCalculator(), Chance.Source);
        // The raise is worked out when the delay is over, and other actions pass 0.
        After(seconds, () => Act(action, action == PlayerActions.RAISE ? PokerBot.Raise(Betting, Chance.Source) : 0), TurnCall);
    }

    void StartPreparation(PlayerActions defaultAction)
    {
        ResetStatus();
        visual.AvatarHighlight(TurnScale);
        PreparationTimer(defaultAction);
    }

    void PreparationTimer(PlayerActions defaultAction)
    {
        // If the time runs out, the default action is played as though it had been chosen.
        visual.Loader.StartLoad(PreparationSeconds, () => Act(defaultAction));
        Every(1, () => game.Pot.TickSound.Play(), PreparationSeconds - TickingSeconds, TurnCall);
    }

    void OnActionButtonPressed()
    {
        // Cleared first, so that a late press or timer finds no open turn.
        Offered = null;
        CancelCalls(TurnCall);
        visual.Loader.StopLoad();
        // Done before the action is shown, since a fold then shrinks the avatar to .86 and that
        // has to last.
        visual.AvatarHighlight(1);
        if (IsPerson)
            game.Controls.HideAllButton();
    }

    void Act(PlayerActions action, int raise = 0)
    {
        if (Offered == null)
            return;

        OnActionButtonPressed();
        // Comparing the stack before and after gives what was really paid: 500 before and 460
        // after means 40.
        var before = seat.Chips;
        var next = Betting.Act(action, raise);
        // An action that takes the last chip is shown as all in, even if the person pressed call
        // or raise.
        var deed = Show(seat.IsAllIn ? PlayerActions.ALLIN : action, before - seat.Chips, raise);
        game.m_PokerRound.ShowPlayerAction($"{PlayerName} {deed}");
        // Comes last, because it may open the next turn, and this one has to be shown by then.
        game.m_PokerRound.Follow(next);
    }

    /// <summary>Shows the action at the seat, and answers the words for it.</summary>
    string Show(PlayerActions action, int paid, int raise)
    {
        if (paid > 0)
            ShowBet(paid);

        switch (action)
        {
            case PlayerActions.CHECK:
                game.Pot.CheckAudioClip.Play();
                visual.ShowWord("Check", Ramp.Teal);
                return "checked.";
            case PlayerActions.FOLD:
                ShowFold();
                return "folded.";
            case PlayerActions.CALL:
                visual.ShowWord("Call", Ramp.Blue);
                return $"called ${Numbers.Grouped(paid)}";
            case PlayerActions.RAISE:
                visual.ShowWord("Raise", Ramp.Purple);
                // Names the raise itself, while paid is the whole sum that left the stack.
                return $"raised ${Numbers.Grouped(raise)}";
            default:
                // Needs no word of its own at the seat, since ShowBet has already put "All In"
                // there.
                return $"gone all in for ${Numbers.Grouped(paid)}";
        }
    }
}
