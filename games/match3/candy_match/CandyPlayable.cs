/*
 * Turns the state of the screens and the board into the gestures an automatic player can make
 * next. SensibleMoves takes the first case that fits: the button of an open menu, then the map,
 * then a tap for an armed booster, then a swipe from the planner. While the board is resolving a
 * move, or the planner finds nothing, the list is empty and the caller has to ask again later.
 * Progress and RoundsFinished are counted from board events once OnCreated has subscribed.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class CandyPlayable(GameManager game) : Component, IPlayable, ILevelled
{
    readonly MovePlanner planner = new(game.Board, new Random(1));

    public int Progress { get; private set; }

    public int RoundsFinished { get; private set; }

    Board Board => game.Board;

    UiManager Screens => game.UiManager;

    BoardView View => Screens.GamePlayUI.BoardView;

    public IEnumerable<Gesture> SensibleMoves() => WayOn() switch
    {
        { } button => [Gesture.Tap(button)],
        null when Screens.LevelMenu.Active => MovesOnMap(),
        null when Board.GameState != GameStateType.MOVE => [],
        null when Board.TBooster != BoosterType.NONE => Board.Candies.Select(candy => Gesture.Tap(PlaceOf(candy.column, candy.row))),
        null => planner.Choose() is var (candy, direction) ? [Swipe(candy, direction)] : [],
    };

    public void OpenLevel(int level)
    {
        // The level asked for counts from 1, stored levels from 0. From a fresh start, 5 stores
        // levels 0 to 3 with 3, 2, 1 and 3 stars, then loads index 4. Levels already won keep
        // their stars.
        for (int won = game.LastUnlockLevel; won < level - 1; won++)
            CandyMatchData.SetLastLevelData(won, star: 3 - won % 3);
        game.ReloadInto(level - 1);
    }

    protected override void OnCreated()
    {
        Board.Events.Settled += () => Progress++;
        Board.Events.Ended += () => RoundsFinished++;
    }

    Node? WayOn() => Screens switch
    {
        { GameOverUI.completedMenu: { IsOpen: true } won } => won.Buttons.Main,
        { GameOverUI.failedMenu: { IsOpen: true } lost } => lost.Buttons.Main,
        { GameOverUI.m_OutOfMovesMenu: { IsOpen: true } offer } => offer.Buttons.Second,
        { GamePlayUI.m_BoosterShopMenu.Offer: { IsOpen: true } shop } => shop.Stall.CloseButton,
        { LevelMenu: { Active: true, SelectionPopUp.Panel: { IsOpen: true } popup } } => popup.PlayButton,
        _ => null,
    };

    /// <summary>The furthest open level in sight.</summary>
    IEnumerable<Gesture> MovesOnMap() =>
        LevelMap.MovesTo(Screens.LevelMenu.Map.OpenInSight.Cast<LevelButton>().OrderByDescending(stop => stop.Level).Take(1));

    Gesture Swipe(Candy candy, SwipeData direction)
    {
        // The step is in cells, with rows counted upwards; PlaceOf turns both ends into design
        // coordinates.
        var (across, up) = SwipeHandler.StepOf(direction);
        return Gesture.Drag(PlaceOf(candy.column, candy.row), PlaceOf(candy.column + across, candy.row + up));
    }

    Vector2 PlaceOf(int column, int row) => View.LocalToDesign(View.PositionOf(new(column, row)));
}
