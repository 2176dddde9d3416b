/*
 * Turns the present state of the game into the next gesture worth making. A button of an open
 * panel comes first, then the levels in sight on the map, then a shot if the launcher is ready;
 * otherwise there is no move. Shots are planned on the live grid's field.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Tells a program that plays the game what can be touched.</summary>
sealed class BubblePlayable(GameManager game, PlayerShootController launcher, PlayScreen play, MapScreen map, BubblePanels panels)
    : Component, IPlayable, ILevelled
{
    public int Progress => launcher.ShotsFired + RoundsFinished;

    public int RoundsFinished => game.isGameOver ? 1 : 0;

    static Database State => Database.Shared;

    public IEnumerable<Gesture> SensibleMoves() => WayOn() switch
    {
        { } button => [Gesture.Tap(button)],
        null when map.Active => LevelMap.MovesTo(map.Way.OpenInSight),
        null when launcher.IsReady => [Shot()],
        null => [],
    };

    /// <summary>
    /// Takes a level from 1 and stores it from 0: level 5 puts 4 in both the preference and the
    /// shared state before the restart.
    /// </summary>
    public void OpenLevel(int level)
    {
        Preferences.SetInt(Database.LevelKey, State.currentLevel = level - 1);
        BubbleUIManager.Instance!.RestertGame();
    }

    /// <summary>
    /// The first open panel in this order decides; null lets SensibleMoves look further.
    /// </summary>
    Node? WayOn() => panels switch
    {
        { Won.IsOpen: true } => panels.Won.Buttons.Main,
        { Lost.IsOpen: true } => panels.Lost.Buttons.Main,
        { LevelData.IsOpen: true } => panels.LevelData.PlayButton,
        { Quit.IsOpen: true } => panels.QuitButtons.Main,
        { Offer.IsOpen: true } => panels.Offer.Stall.CloseButton,
        { AllCompleted.IsOpen: true } => panels.AllCompletedStall.CloseButton,
        _ => map.Side.IsOpen ? map.Side.Find("Close") : null,
    };

    Gesture Shot()
    {
        var planner = new ShotPlanner(BubbleGrid.Instance!.Field);
        var (aim, worth) = planner.Best(launcher.Colors.Current);
        // An armed booster skips this block, since tapping its button again would disarm it.
        if (State.shootBubbleType == ShootBubbleType.NORMAL && worth < ShotPlanner.PopWorth)
        {
            // A swap costs no booster, so it is tried before bomb and fire.
            if (State.currentLevelBubbleCounter > 1 && planner.Best(launcher.Colors.Next).Worth >= ShotPlanner.PopWorth)
                return Gesture.Tap(play.SwapButton);
            if (State._bombCount + State._fireBallCount > 0)
                return Gesture.Tap(State._bombCount > 0 ? play.Boosters.Bomb : play.Boosters.Fire);
        }
        return Gesture.Tap(aim * Screen.UnitsPerWorld);
    }
}
