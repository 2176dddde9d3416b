namespace TAVO_BlackJack;

/// <summary>What the person may do with a hand.</summary>
[Flags]
public enum Moves { None = 0, Hit = 1, Stand = 2, Double = 4, Split = 8, Insurance = 16, HitOrStand = Hit | Stand }
