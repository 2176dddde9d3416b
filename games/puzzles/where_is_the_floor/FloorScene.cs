/*
 * Builds the rolling-ball game: a 3D view with pillars, ground and ball, the flat screens over it,
 * and the components that run them. Objects are made in the order in which they need each other,
 * so the ball's movement comes late, after the camera, grid, game and lights that it is given. Two
 * event hooks then join screens and ball: starting play unlocks the ball, and a drag dismisses the
 * lesson.
 */
using Tavo.Kit;

namespace Where_is_the_floor;

public sealed class FloorScene : Scene
{
    protected override Node Build()
    {
        var body = new Body3(BodyKind.Free, Shape3.Ball(FloorArt.BallRadius)) { Friction = .6f, Drag = 0, AngularDrag = 20 };
        // Raised by its radius, so that its underside is at height 0.
        var sphere = new Node3("Sphere") { Position = new(0, FloorArt.BallRadius, 0), Solids = FloorArt.Ball, Components = [body] };
        // The name is taken from floor_SphereMovement, so that both use one constant.
        var ground = new Node3(floor_SphereMovement.GroundName) { Components = [new Body3(BodyKind.Fixed, Shape3.Box(1, 1, 1)) { IsVolume = true }] };
        var (start, finish) = (new floor_Piller(CellType.First_Floor), new floor_Piller(CellType.Second_Floor));
        var dragAnchor = new Node3("DragAnchor");
        // Has to sit on a Camera3, as its Camera property casts its node to that.
        var follower = new floor_CameraController { Sphere = sphere, Order = 5 };
        var camera = new Camera3 { Children = [dragAnchor], Components = [follower] };
        var grid = new floor_GridManager { Sphere = sphere, Ground = ground, StartingFloor = start, FinishingFloor = finish, MainCamera = camera };
        var space = new Space3 { Parts = 4 };
        var view = new SolidView
        {
            Camera = camera,
            Sun = new(-.4f, .8f, -.3f),
            Components = [space],
            Children = [new Node3("Grid") { Components = [grid], Children = [start, finish, ground, sphere] }, new Depths(grid)],
        };
        var lights = new NightLights(view, sphere, finish, view.AddComponent(new Breeze())) { FillsParent = true, Order = 6 };

        // Without sounds of its own, because floor_GameManager plays those for the level's end.
        var end = new LevelEndPanel { WonSound = null, LostSound = null, TapToPlayButtonAppearingDelay = .15f };
        end.Won.Place = end.Won.Place.Down(350);
        end.Won.Button.Text = "Tap To Continue";

        // The night is dark enough, and the ball on the finish should stay in sight.
        end.WonVeil.Darkness = .2f;
        var screens = new floor_UIManager
        {
            header = new LevelHeader(),
            LevelEndScreen = end,
            lesson = new LessonPill("Drag anywhere to roll") { Place = Place.At(360, 1172) },
            Transition = new Veil { Darkness = 1 },
            camera = camera,
            Order = 3,
        };
        var levels = new floor_LevelManager { grid = grid, Order = 2 };
        var game = new floor_GameManager
        {
            levels = levels,
            screens = screens,
            space = space,
            view = view,
            LeftConfetti = new PetalCannon(68) { Place = Place.At(0, 1000) },
            RightConfetti = new PetalCannon(112) { Place = Place.At(720, 1000) },
            Order = 1,
        };
        // The Order numbers across this method make one sequence: game 1, levels 2, screens 3,
        // ball 4, camera 5, lights and drag ring 6. A new component must be fitted into it.
        var ball = sphere.AddComponent(new floor_SphereMovement
        {
            body = body,
            cameraController = follower,
            grid = grid,
            game = game,
            ChildOfMainCamera = dragAnchor,
            ObjEffect = lights.Sparkle,
            Order = 4,
        });
        sphere.AddComponent(new RollingSound(body, ball.TopSpeed));
        screens.PlayBegan += () => ball.isTouchLocked = false;
        ball.DragBegan += screens.lesson.Dismiss;

        // Later children lie over earlier ones: the sky is at the back, and the transition veil
        // covers even the header.
        return new Node("WhereIsTheFloor")
        {
            Children =
            [
                NightLights.Sky(), view, lights, new DragRing(ball, view) { FillsParent = true, Order = 6 }, screens.lesson,
                end, game.LeftConfetti, game.RightConfetti, screens.header, screens.Transition,
            ],
            Components = [game, levels, screens, new FloorPlayable(ball, end)],
        };
    }
}
