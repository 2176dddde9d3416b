namespace BubbleShooter;

// The numbers of these enumerations stand in level records and saved files.

enum BubbleType { NORMAL, CHAINED, DOUBLE_CHAINED, COUNTER_BUBBLE, STONE, DIAMOND, BLACK_HOLE, WATER_BUBBLE, SLIME, ICE }

/// <summary><see cref="DOUBLE_COLOR"/> only marks, for generator and editor, that a bubble has two of the others.</summary>
enum BubbleColor { NONE, RED, GREEN, BLUE, YELLOW, PINK, SKYBLUE, DOUBLE_COLOR }

enum ShootBubbleType { NORMAL, BOMB, FIRE }
