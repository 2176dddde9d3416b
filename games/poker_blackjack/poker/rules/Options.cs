using static PokerCardGame.PlayerActions;

namespace PokerCardGame;

public enum PlayerActions { NONE, CHECK, FOLD, CALL, RAISE, ALLIN }

/// <summary>What a seat may do in its turn. The letter names the set, by which a bot decides.</summary>
public sealed record Options(char Letter, params PlayerActions[] Actions)
{
    public static readonly Options CheckOrRaise = new('A', CHECK, FOLD, RAISE);
    public static readonly Options CallOrRaise = new('B', CALL, FOLD, RAISE);
    public static readonly Options AllInOnly = new('C', FOLD, ALLIN);
    public static readonly Options CheckOrAllIn = new('D', CHECK, FOLD, ALLIN);
    public static readonly Options CallOrAllIn = new('E', CALL, FOLD, ALLIN);

    /// <summary>For a stack that does not exceed the big blind.</summary>
    public static readonly Options ShortOfTheBlind = new('E', FOLD, ALLIN);

    /// <summary>What happens when the time runs out.</summary>
    public PlayerActions Default => Allows(CHECK) ? CHECK : FOLD;

    public bool Allows(PlayerActions action) => Actions.Contains(action);
}
