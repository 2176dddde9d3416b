/*
 * Offers the next sensible gestures to a program that plays the game, judged afresh from the state
 * of the screens and beads at each call. Menus come first, then waiting while anything moves, then
 * a sweep for the picked colour, and last the choice of a new colour. An empty list means there is
 * nothing to do yet.
 */
namespace BeadSort;

/// <summary>Solves any level for a program: picks a colour, sweeps over its strays and lets go above their holder.</summary>
sealed class BeadSortPlayable(UiManager screens, MyDraggable drag) : Component, IPlayable
{
    /// <summary>A stray so near to one that the head passes over comes along with it.</summary>
    const float TakenWithin = .6f;

    const float PointerSpeed = 700, RestSeconds = .35f, RestingSpeed = 3;

    public int Progress => Sucker.head.BeadsTaken;

    public int RoundsFinished { get; private set; }

    static MyGameManager Sucker => MyGameManager.Instance!;

    public IEnumerable<Gesture> SensibleMoves()
    {
        if (screens.nextLevelButton.IsUsable)
            return [Gesture.Tap(screens.nextLevelButton)];
        if (screens.gameStartPanel.Active)
            return [Gesture.Tap(Vector2.Zero)];
        if (!Sucker.head.Active || Sucker.head.IsTweening() || GameInput.IsCovered)
            return [];

        // A bead in its own holder isn't pickable, so what remains is the strays.
        var strays = Sucker.lvlManager.currentBeadHolders[0].parentList.FindAll(bead => bead.Node.Active && bead.isPickable);
        // Waits until no bead is held or falling faster than 3, as positions would be out of date
        // by the time of the sweep.
        if (strays.Exists(bead => bead.IsHeld || bead.Body.Speed.Y < -RestingSpeed))
            return [];
        if (strays.FindAll(bead => bead.type == Sucker.SuckerBeadType) is [_, ..] picked)
            return [Sweep([.. picked.Select(bead => bead.Body.Position.OnGround())])];
        // Only colours that still have strays are worth picking.
        return screens.selectionPanel.FindAll<SelectionButton>().Where(button => strays.Exists(bead => bead.type == button.beadType)).Select(Gesture.Tap);
    }

    protected override void OnStarted() => GameManager.instance.onLevelComplete += () => RoundsFinished++;

    Gesture Sweep(List<Vector2> strays)
    {
        List<Vector2> way = [Sucker.head.Position.OnGround()];
        while (strays.Count > 0)
        {
            // Goes to the nearest stray each time. That stray is at distance 0 from the new point,
            // so RemoveAll takes at least one and the loop ends.
            way.Add(strays.MinBy(stray => Vector2.Distance(stray, way[^1])));
            strays.RemoveAll(stray => Vector2.Distance(stray, way[^1]) < TakenWithin);
        }
        // The way ends above the holder of the picked colour, which the level must have, or First
        // throws.
        way.Add(Sucker.lvlManager.currentBeadHolders.First(holder => holder.beadType == Sucker.SuckerBeadType).Node3.Position.OnGround());

        // Turns ground distances into pointer distances by dividing out the drag's own scale. At
        // 700 a second, a way of 1400 takes two seconds.
        var points = way.ConvertAll(point => point / (drag.movementSmoothing * Clock.PhysicsStep));
        return Gesture.Route(points, points.Zip(points.Skip(1), Vector2.Distance).Sum() / PointerSpeed) with { Hold = RestSeconds };
    }
}
