namespace SixteenBeads.tenzo_16AI;

/// <summary>A side has the number that its beads have on the board.</summary>
public enum Player { TOP = Data.Top, BOTTOM = Data.Bottom }

/// <summary>A step or a capture.</summary>
public enum BeadAction { MOVE, CUT }

/// <summary>What a pair of points is on the board as it stands.</summary>
public enum PositionBy { CURRENT, MOVE, CUT, FORBIDDEN, EMPTY }

/// <summary>What a move leads to: a capture by the opponent, a threat of one's own, or neither.</summary>
public enum AfterMove { RISK, COUNTER_RISK, SAFE }

public enum DifficultyLevel { EASY, MEDIUM, HARD }

/// <summary>What the lines round a bead hold.</summary>
/// <param name="attack">Lines through it with a bead of each side at their ends.</param>
/// <param name="risk">Lines along which it can be captured.</param>
/// <param name="counterAttack">Opposing neighbours with a friend behind them.</param>
/// <param name="counterDefend">Jumps blocked by a friend.</param>
/// <param name="counterRisk">Captures that it threatens.</param>
/// <param name="grab">Jumps with nothing to jump over.</param>
public record struct PointInfo(int attack, int risk, int counterAttack, int counterDefend, int counterRisk, int grab);
