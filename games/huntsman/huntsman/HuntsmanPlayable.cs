using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Tells a program that plays the game what can be touched: it hunts the nearest guard.</summary>
sealed class HuntsmanPlayable(ShopView shop, PausePanel pause, TutorialSystem tutorial) : Component, IPlayable, ILevelled
{
    /// <summary>World units along the screen's edges that are left to the header and to the camera's drift.</summary>
    const float Margin = .4f, HeaderMargin = 1.3f;

    public int Progress { get; private set; }

    public int RoundsFinished { get; private set; }

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (pause.IsOpen)
            return [Gesture.Tap(pause.WayBack)];
        if (GameInput.IsCovered)
            return [];
        if (shop.Active)
            return new[] { shop.startGameButton, shop.nextLevelButton }.Where(button => button.IsUsable).Select(Gesture.Tap);
        if (Game.isFirst)
            return tutorial.PointedAt is { } target ? [Gesture.Tap(target)] : [];
        return Controls.IsListening && Game.player is { targetEnemy: null or { isDead: true } } player ? Hunt(player) : [];
    }

    public void OpenLevel(int level)
    {
        Game.gameStarted = false;
        Game.SetIsFirst(false);
        SaveLoad.SetLevelIndex(level);
        Game.ReloadScene();
    }

    /// <summary>Noted here, since they are asked for once more when the managers already belong to the next scene.</summary>
    protected override void OnLateFrame() =>
        (Progress, RoundsFinished) = (Controls.TapsTaken + Game.collectedCoinAmountFromLevel, Game.HasLevelEnded ? 1 : 0);

    /// <summary>The guard himself if he is in sight, else the last point of the way to him that is.</summary>
    static IEnumerable<Gesture> Hunt(Player player)
    {
        if (Enemies.GetClosestEnemy(player.Position) is not { } guard)
            return [];
        var world = Level.Yard.World;
        var view = world.View.Grown(-Margin);
        view = view with { Height = view.Height - HeaderMargin };
        var place = view.Contains(guard.Position)
            ? guard.Position
            : Level.Terrain.Graph.FindPath(player.Position, guard.Position).FindLast(view.Contains);
        return view.Contains(place) ? [Gesture.Tap(world.LocalToDesign(place))] : [];
    }
}
