/*
 * Drives the physics space through falling, pushing, queries, layers, repeatability and vehicles.
 * Begin() shows a new space with a floor and must run first, because Put() adds its bodies to the
 * stage that Begin() sets. The tests then let time pass with Driver.Wait() and check positions and
 * the events that were raised. The floor is 4 high and centred at -2, so its top lies at height 0.
 */
namespace Tavo.Tests.Solids;

public sealed class PhysicsTests : SceneTest
{
    Node stage = null!;
    Space3 space = null!;

    [Theory, InlineData(1), InlineData(3)]
    public void ABallFallsThroughAVolumeOntoTheFloorAndFallsOnWhenThatGoes(float scale)
    {
        var floor = Begin(new Space3 { Scale = scale });
        var gate = Put("Gate", new(0, 2, 0), new Body3(BodyKind.Fixed, Shape3.Box(2, .2f, 2)) { IsVolume = true });
        var ball = Put("Ball", new(0, 4, 0), new Body3(BodyKind.Free, Shape3.Ball(.5f)));
        List<string> heard = [];
        gate.Entered += other => heard.Add($"{other.Name} in");
        ball.Exited += other => heard.Add($"out of {other.Name}");
        // The ball's centre drops 3.5, from 4 to 0.5, so under ordinary gravity it lands at about
        // √(2 · 9.81 · 3.5) ≈ 8.3, which prints as 8. The space's scale must not change that.
        ball.Collided += collision => heard.Add($"hit {collision.Other.Name} at {-collision.Speed.Y:0}");

        Driver.Wait(4);
        // The gate is a volume, so it reports entry and exit but never a hit.
        Assert.Equal(["Ball in", "out of Gate", "hit Floor at 8"], heard);
        Assert.Equal(.5f, ball.Node3.Position.Y, .02f);
        Assert.True(ball.IsAsleep);

        // The ball is asleep by now, so taking away its floor has to wake it.
        floor.Enabled = false;
        Driver.Wait(1);
        Assert.True(ball.Position.Y < -3);

        // Setting the node's position moves the body. Without gravity and with its speed cleared,
        // it should stay there.
        ball.Node3.Position = new(5, 9, 0);
        ball.GravityScale = 0;
        ball.Stop();
        Driver.Wait(.2f);
        Assert.True(Vector3.Distance(new(5, 9, 0), ball.Node3.Position) < .05f);
    }

    [Fact]
    public void AMovedBodyPushesWhatIsFreeHearsOfAWallAndCanBeBlownUp()
    {
        Begin(new Space3());
        // The car's underside is 0.01 above the floor, which keeps the floor out of its hits.
        var car = Put("Car", new(0, .51f, 0), new Body3(BodyKind.Moved, Shape3.Box(1, 1, 2)) { Mass = 15 });
        var crate = Put("Crate", new(0, .4f, 2), new Body3(BodyKind.Free, Shape3.Box(.8f, .8f, .8f)));
        Put("Wall", new(3, .5f, 3), new Body3(BodyKind.Fixed, Shape3.Box(1, 1, 4)));
        List<Collision3> hits = [];
        car.Collided += hits.Add;

        car.Node3.Sequence().Append(car.Node3.MoveBy(new(0, 0, 3), 1)).Append(car.Node3.MoveBy(new(2.05f, 0, 0), 1));
        Driver.Wait(2.1f);
        // The car's front ends at z = 3 + 1 = 4, and the crate's half depth of 0.4 puts its centre
        // at about 4.4.
        Assert.True(crate.Position.Z > 4.3f);
        Assert.Equal(["Crate", "Wall"], hits.Select(hit => hit.Other.Name).Distinct());
        // The car's side reaches 2.05 + 0.5 = 2.55, just past the wall's face at 3 - 0.5 = 2.5.
        Assert.Equal(2.5f, hits[^1].Point.X, .1f);

        car.Kind = BodyKind.Free;
        car.Explode(50, hits[^1].Point, radius: 1, lift: 1);
        Driver.Wait(.3f);
        Assert.True(car.Position.Y > .7f);
    }

    [Fact]
    public void QuestionsFindBodiesAsTheyStandNearestFirstAndByLayer()
    {
        Begin(new Space3 { Scale = 3 });
        var marker = Put("Marker", new(5, 1, 0), new Body3(BodyKind.Fixed, Shape3.Box(1, .2f, 1)) { IsVolume = true, Layer = 2 });
        var down = new Ray3(new(0, 100, 0), -Vector3.UnitY);
        // The marker spans x from 4.5 to 5.5, so a ray at x = 0 misses it.
        Assert.Equal("Floor", space.RayFirst(down, 1000)?.Body.Name);

        marker.Node3.Position = new(0, 1, 0);
        marker.Node3.Scale = new(2);
        // No time has passed since the move, so the query must read the new pose itself. At double
        // scale the marker's top is at 1 + 0.2 = 1.2.
        Assert.Equal([("Marker", 1.2f), ("Floor", 0)], space.RayAll(down, 1000).Select(hit => (hit.Body.Name, MathF.Round(hit.Point.Y, 3))));
        // The argument is a bit mask: 1 means layer 0 alone, which leaves out the marker on layer
        // 2.
        Assert.Equal("Floor", space.RayFirst(down, 1000, layers: 1)?.Body.Name);

        var buffer = new Body3[4];
        // The first sphere reaches down to 1.1 and touches only the marker. The second spans -0.1
        // to 0.9 and touches the floor and the marker's underside at 0.8.
        Assert.Equal(1, space.TouchingSphere(new(0, 1.6f, 0), .5f, buffer));
        Assert.Equal(2, space.TouchingSphere(new(0, .4f, 0), .5f, buffer));
    }

    [Fact]
    public void LayersThatIgnoreEachOtherPassAndHandlersMayDestroy()
    {
        Begin(new Space3().Ignore(0, 1));
        var ghost = Put("Ghost", new(3, 1, 0), new Body3(BodyKind.Free, Shape3.Ball(.5f)) { Layer = 1 });
        var ball = Put("Ball", new(0, 1, 0), new Body3(BodyKind.Free, Shape3.Ball(.5f)));
        // Destroys both bodies of the collision while it is being reported, which the space has to
        // withstand.
        ball.Collided += collision => { ball.Node.Destroy(); collision.Other.Node.Destroy(); };

        Driver.Wait(1);
        Assert.True(ghost.Position.Y < -2 && !ball.IsAlive);
    }

    [Fact]
    public void APileComesOutTheSameEachTime()
    {
        // Compares exact positions, with no tolerance.
        Assert.Equal(Pour(), Pour());

        Vector3[] Pour()
        {
            Driver.Restart();
            Begin(new Space3());
            // The boxes start 0.7 apart and are 0.6 high, so none overlap; the small sideways
            // offsets make the pile tumble.
            var beads = Enumerable.Range(0, 30)
                .Select(i => Put("Bead", new(i % 3 * .2f, 1 + i * .7f, i % 2 * .1f), new Body3(BodyKind.Free, Shape3.Box(.6f, .6f, .6f))))
                .ToList();
            Driver.Wait(3);
            return [.. beads.Select(bead => bead.Position)];
        }
    }

    [Fact]
    public void AVehicleDrivesSteersRightAndBrakes()
    {
        Begin(new Space3 { Parts = 4 });
        Wheel3[] wheels = [new(new(-.8f, 0, 1.3f)), new(new(.8f, 0, 1.3f)), new(new(-.8f, 0, -1.3f)), new(new(.8f, 0, -1.3f))];
        var car = Put("Car", new(0, .8f, 0), new Body3(BodyKind.Free, Shape3.Box(1.8f, .6f, 4)) { Mass = 1200, Wheels = wheels });

        // Forward is +Z, so the rear pair drives and the front pair steers.
        wheels[2].Motor = wheels[3].Motor = 500;
        wheels[0].Steer = wheels[1].Steer = 10;
        Driver.Wait(3);
        Assert.True(car.Position is { X: > 1, Z: > 5 });

        // The motors stay on, so the brakes have to hold against them.
        Array.ForEach(wheels, wheel => wheel.Brake = 1500);
        Driver.Wait(3);
        Assert.True(car.Speed.Length() < .1f);
    }

    Body3 Begin(Space3 made)
    {
        stage = Driver.Show(new Node { Components = [space = made] });
        return Put("Floor", new(0, -2, 0), new Body3(BodyKind.Fixed, Shape3.Box(100, 4, 100)));
    }

    Body3 Put(string name, Vector3 position, Body3 body) => stage.Add(new Node3(name) { Position = position }).AddComponent(body);
}
