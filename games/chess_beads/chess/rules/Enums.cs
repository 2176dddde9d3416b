/*
 * Names the sides, opponents, results and strength levels of a chess game.
 */
namespace ChessGame;

public enum Player { WHITE, BLACK }

public enum GameMood { PLAYER_VS_COMPUTER, PLAYER_VS_PLAYER }

public enum GameResult { WHITE_WIN, DRAW, BLACK_WIN }

public enum GameLevel { EASY, MEDIUM, HARD, MAX_HARD }
