namespace CandyMatch;

enum CandyColor { RED, ORANGE, YELLOW, GREEN, BLUE, PURPLE, NO_COLOR }

enum CandyType { NORMAL, VERTICAL_STRIPED, HORIZONTAL_STRIPED, WRAPPED, COLOR_BOMB, LIQUORICE_SWIRL, CHERRY, HAZELNUT }

enum TileType { NONE, BLANK, JELLY, REGULAR_ICING, LIQUORICE_LOCK, CHOCOLATE, MARMALADE, PORTAL }

/// <summary>What two swapped candies make together.</summary>
enum SpecialCandyType { NONE, COLOR_BOMB_AND_OTHER, STRIPED_AND_STRIPED, WRAPPED_AND_STRIPED, WRAPPED_AND_WRAPPED }

/// <summary>The board is busy, the player has the turn, a menu holds the game, or the level has ended.</summary>
enum GameStateType { WAIT, MOVE, MENU_UI, GAME_OVER }

/// <summary>What the next tapped candy gets.</summary>
enum BoosterType { NONE, LOLLIPOP, COLOR_BOMB, BOOSTER_BOMB }

/// <summary>The names are also the keys of the counts in the progress file.</summary>
enum BoosterButtonType { LOLLIPOP, COLOR_BOMB, BOOSTER_BOMB, SWITCH, NONE }

enum LevelChallenge { MOVE, TIME, NONE }

enum ComplimentType { GOOD, SUPER, YUMMY }

enum AnimationType { IDLE, FALLING, KILL, SUGGESTED_MATCH, PRESSED, UNPRESSED, RESET }

enum Clip
{
    NONE, MARSHMALLOW, BOOSTER_AWARD, CANDY_FALLING, CANDY_MATCH, CANDY_WRAP, CHOCOLATE, CHOCOLATE_EXPAND, COLLECTABLE, COLOR_BOMB,
    COMPLIMENT_TEXT, ERROR, HONEY, ICE, VERTICAL_HORIZONTAL, REACHED_GOAL, STAR_PROGRESS_BAR, SYRUP, BUTTON, WIN, LOSE, OPEN_POPUP,
    CLOSE_POPUP, OUT_OF_MOVES,
}
