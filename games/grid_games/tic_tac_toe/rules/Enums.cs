namespace TicTacToe;

// The numbers are stored in the preset; the last member of each means "nothing chosen yet".

enum GAMEPLAY_MODE { PVP_MODE, PVCOM_MODE, MOODLESS }

enum BOARD_MODE { BOARD_3X3, MOODLESS_OR_SOMETHIN }

enum SYMBOLS { CIRCLE, CROSS, NOT_ANYTHING }

enum PLAYER_TYPE { CLIENT, BOT, NO_BRAIN }

enum GAMEPLAY_BUTTONS { PLAY_AGAIN, NEXT, NO_BUTTONS }

static class Symbols
{
    public static SYMBOLS Other(this SYMBOLS symbol) => symbol == SYMBOLS.CIRCLE ? SYMBOLS.CROSS : SYMBOLS.CIRCLE;
}
