namespace CARROM;

public enum CarromGameType { NONE, VS_AI, PVP }

public enum RedCoverType { NOT_COVERED, PENDING, COVERED }

public enum PawnType { NONE, RED, BLACK, WHITE }

/// <summary>The top is player 1's side.</summary>
public enum PotType { LEFT_TOP, LEFT_BOT, RIGHT_TOP, RIGHT_BOT, INVALID }

/// <summary>What a strike has done for the red piece.</summary>
public enum RedNews { None, Potted, Covered, CoverFailed }
