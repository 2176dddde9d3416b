namespace IndianRummy;

public sealed partial class IndianRummyComboUI
{
    /// <summary>What a group is worth. The first life is a pure sequence, the second any further sequence.</summary>
    public enum ComboType
    {
        None, NotCorrect, FirstLifeNeeded, SecondLifeNeeded, FirstLife, SecondLife, Set, ImpureSequence, PureSequence,
    }
}
