/*
 * Leads the first visit through a fixed chain of steps, each set off by the one before. ShowHand
 * points at something and gives the player control; his tap hides the hand and takes control away
 * again. The first guard's death brings the second one and the hiding place, the tap on that place
 * leads to the second guard, and his death ends the lesson and loads the next level.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>The lesson of the first visit: strike a guard from behind, hide from the second, and strike him too.</summary>
sealed class TutorialSystem(LessonView view) : Component
{
    const int UntappableLayer = 0;

    readonly HidePoint hidePoint = new() { Active = false };
    EnemyEntity firstEnemy = null!, secondEnemy = null!;

    /// <summary>What the hand shows right now.</summary>
    public Node? PointedAt => view.Target;

    protected override void OnStarted()
    {
        // On later visits LevelManager builds the level and this does nothing.
        if (!Game.isFirst)
            return;

        Level.levelCreationSystem.LoadData(LevelText.Lesson);
        // The lower guard is the first to be struck.
        var guards = Level.levelCreationSystem.Guards.OrderBy(guard => guard.Position.Y).ToList();
        (firstEnemy, secondEnemy) = (guards[0], guards[1]);
        firstEnemy.activeOnStart = secondEnemy.activeOnStart = false;
        firstEnemy.onEnemyDeath = OnFirstEnemyKilled;
        secondEnemy.onEnemyDeath = OnSecondEnemyKilled;
        // He cannot be tapped until OfferSecondGuard puts him on the guards' layer.
        secondEnemy.boxCol.Layer = UntappableLayer;
        Level.Yard.Markers.Add(hidePoint).Position = LevelText.Lesson.marks['h'];
        hidePoint.onTap = OnHidePointTap;

        Game.gameStarted = view.Active = true;
        Enemies.enemyAlive = guards.Count;
        // Taps stay off until ShowHand has pointed at something, so the steps cannot be taken out
        // of order.
        Controls.hasControl = false;
        Controls.onClickEnemy += HideHand;
        Screens.FadeOut();
        StartRoutine(ShowHand(1, firstEnemy, "Tap the guard to strike him from behind"));
    }

    IEnumerable<Wait> ShowHand(float delay, Node target, string words)
    {
        yield return Wait.Seconds(delay);
        // Both guards and the hiding place start inactive, so a target may first have to be
        // switched on.
        target.Active = true;
        view.Point(target, words);
        Controls.hasControl = true;
    }

    void HideHand(EnemyEntity? ee = null)
    {
        view.HideHand();
        Controls.hasControl = false;
    }

    void OnFirstEnemyKilled()
    {
        // Ends any step still waiting before the next one begins.
        StopRoutines();
        HideHand();
        secondEnemy.MoveToAlertState();
        secondEnemy.MoveToPosition(LevelText.Lesson.marks['m']);
        StartRoutine(OfferHiding());
    }

    IEnumerable<Wait> OfferHiding()
    {
        yield return Wait.Seconds(1);
        // The guard walks for a second and is then held until the player taps the hiding place.
        secondEnemy.OnPause();
        yield return Wait.For(ShowHand(.2f, hidePoint, "Another is coming! Tap here to hide"));
        Enemies.Forget(firstEnemy);
    }

    void OnHidePointTap()
    {
        HideHand();
        secondEnemy.OnUnpause();
        hidePoint.Active = false;
        Game.player!.FindPathAndMove(hidePoint.Position);
        StartRoutine(OfferSecondGuard());
    }

    IEnumerable<Wait> OfferSecondGuard()
    {
        // Four seconds let the player hide and the guard walk on before the hand returns.
        yield return Wait.For(ShowHand(4, secondEnemy, "He has turned his back. Tap him!"));
        secondEnemy.boxCol.Layer = Terrain.EnemyLayer;
    }

    void OnSecondEnemyKilled()
    {
        Game.player!.playerHealthSystem.OnLevelComplete();
        Enemies.Forget(secondEnemy);
        CompleteTutorial();
    }

    void CompleteTutorial()
    {
        (Game.gameStarted, Game.HasLevelEnded) = (false, true);
        Game.SetIsFirst(false);
        view.Praise();
        // The dark picture starts after one second and takes half a second, so it is complete
        // before the scene loads at two.
        Screens.LoadNextLevel(loadDelay: 2, fadeInDelay: 1);
    }
}
