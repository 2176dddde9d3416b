namespace PokerCardGame;

public enum PlayerGameState { DEALING, PREFLOP, FLOP, TURN, RIVER, SHOWDOWN }

/// <summary>What the table has to do next.</summary>
public enum Step { AskSeat, PassTurn, EndStreet, WinByFolds }

/// <summary>The betting of a table, hand after hand: button, blinds, whose turn it is, and when a street is over.</summary>
public sealed class Betting(IReadOnlyList<PokerSeat> seats)
{
    public const int SmallBlind = 50, BigBlind = 100, MinBet = 100, NoDealer = -1;

    public IReadOnlyList<PokerSeat> Seats => seats;

    /// <summary>The seat with the button. It keeps it to the end of the hand, folded or not.</summary>
    public int DealerIndex { get; set; } = NoDealer;

    public PlayerGameState State { get; private set; }

    /// <summary>The seat whose turn it is.</summary>
    public PokerSeat Current { get; private set; } = seats[0];

    /// <summary>The street ends with this seat's check or fold, or when the turn comes back to it after its raise.</summary>
    public PokerSeat LastToCall { get; private set; } = seats[0];

    public PokerSeat? Raiser { get; private set; }

    /// <summary>What every seat must have put in on this street.</summary>
    public int Level { get; private set; }

    public int Pot { get; private set; }

    /// <summary>All seats, from the one after the button round to the button.</summary>
    public IEnumerable<PokerSeat> FromSmallBlind => RoundAfter(DealerIndex);

    /// <summary>The seats that have not folded, in the order of <see cref="FromSmallBlind"/>.</summary>
    public List<PokerSeat> InHand => [.. FromSmallBlind.Where(seat => seat.IsPlayingThisRound)];

    /// <summary>With fewer than two seats that can still bet, the board is only dealt out.</summary>
    public bool HasBetting => CurrentHandPlayerCount() > 1;

    /// <summary>The person's largest raise: no more than it has after calling, nor than the richest opponent has.</summary>
    public int MaxBet => Math.Min(
        seats[0].Chips - ToCall(seats[0]),
        InHand.Where(seat => seat != seats[0]).Select(seat => seat.Chips).DefaultIfEmpty().Max());

    public int ToCall(PokerSeat seat) => Level - seat.ChipsInPotForCurrentState;

    /// <summary>The seats in the hand that still have chips.</summary>
    public int CurrentHandPlayerCount() => InHand.Count(seat => !seat.IsAllIn);

    /// <summary>The next seat that has not folded.</summary>
    public int GetNextPlayer(int value) => RoundAfter(value).FirstOrDefault(seat => seat.IsPlayingThisRound)?.Index ?? value;

    public PokerSeat NextPlayer(int index) => Current = seats[GetNextPlayer(index)];

    /// <summary>Moves the button on and takes the blinds.</summary>
    public void StartHand()
    {
        DealerIndex = HelperMethods.GetNextIndex(DealerIndex + 1);
        var order = FromSmallBlind.ToList();
        (State, Level, Raiser, LastToCall, Current) = (PlayerGameState.PREFLOP, BigBlind, null, order[1], order[2]);
        Pot = 0;
        Bet(order[0], SmallBlind);
        Bet(order[1], BigBlind);
    }

    public void StartNextStreet()
    {
        foreach (var seat in seats)
            seat.OnStateChange();
        (State, Level, Raiser, Current, LastToCall) = (State + 1, 0, null, InHand[0], InHand[^1]);
    }

    /// <summary>What it means that the turn has come to <see cref="Current"/>.</summary>
    public Step Arrive()
    {
        if (InHand.Count <= 1)
            return Step.WinByFolds;
        if (Current == LastToCall && (Current.IsAllIn || Raiser != null))
            return Step.EndStreet;
        return Current.IsAllIn ? Step.PassTurn : Step.AskSeat;
    }

    public Step PassTurn()
    {
        NextPlayer(Current.Index);
        return Arrive();
    }

    public Options GetOptions()
    {
        var (chips, toCall) = (Current.Chips, ToCall(Current));
        if (Raiser != null)
            return toCall >= chips ? Options.AllInOnly : chips >= MinBet - toCall ? Options.CallOrRaise : Options.CallOrAllIn;
        if (toCall > 0)
            return toCall + MinBet < chips ? Options.CallOrRaise : chips > Level ? Options.CallOrAllIn : Options.ShortOfTheBlind;

        var mayRaise = chips >= MinBet && (State == PlayerGameState.PREFLOP || MaxBet != MinBet);
        return mayRaise ? Options.CheckOrRaise : Options.CheckOrAllIn;
    }

    /// <summary>Carries out the turn of <see cref="Current"/>. A raise that it cannot pay puts it all in.</summary>
    public Step Act(PlayerActions action, int raise = 0)
    {
        var toCall = ToCall(Current);
        switch (action)
        {
            case PlayerActions.CHECK:
                return Current == LastToCall ? Step.EndStreet : Step.PassTurn;
            case PlayerActions.FOLD:
                return CalculateAfterA_Fold();
            case PlayerActions.RAISE when toCall + raise < Current.Chips:
                SetVariablesForRaise(raise);
                break;
            case PlayerActions.RAISE or PlayerActions.ALLIN when Current.Chips > toCall:
                SetVariablesForRaise(Current.Chips - toCall);
                break;
        }

        Bet(Current, ToCall(Current));
        return Step.PassTurn;
    }

    public Step CalculateAfterA_Fold()
    {
        Current.IsPlayingThisRound = false;
        return InHand.Count == 1 ? Step.WinByFolds : Current == LastToCall ? Step.EndStreet : PassTurn();
    }

    public void SetVariablesForRaise(int raiseValue) => (Raiser, LastToCall, Level) = (Current, Current, Level + raiseValue);

    /// <summary>Answers what the seat could pay of it.</summary>
    public int Bet(PokerSeat seat, int amount)
    {
        var paid = seat.Put(amount);
        Pot += paid;
        return paid;
    }

    public void Pay(PokerSeat winner, int amount)
    {
        Pot -= amount;
        winner.Chips += amount;
    }

    IEnumerable<PokerSeat> RoundAfter(int index) => Enumerable.Range(index + 1, seats.Count).Select(place => seats[place % seats.Count]);
}
