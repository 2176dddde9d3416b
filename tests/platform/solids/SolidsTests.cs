/*
 * Checks the 3D side: the camera's mapping between space and screen, node poses and paths,
 * redrawing only on change, and the shape of the built-in meshes. Most expected values follow from
 * geometry, so a failure points to a wrong sign, axis or scale. The scene tests show a SolidView
 * through Driver, while the mesh test needs no scene and works on the cut triangles alone.
 */
namespace Tavo.Tests.Solids;

public sealed class SolidsTests : SceneTest
{
    /// <summary>
    /// Volumes by formula: the ball is 4/3 · π = 4.19, the capsule adds a cylinder of length 2 for
    /// 4.19 + 6.28 = 10.47, and the ring is 2 · π² · 0.5² = 4.93. The prism is 8 less about 0.21
    /// for its rounded corners.
    /// </summary>
    public static TheoryData<string, float> Volumes => new()
    {
        { "ball", 4.19f }, { "capsule", 10.47f }, { "box", 6 }, { "rounded box", 6 }, { "ring", 4.93f },
        { "cylinder", 6.28f }, { "pebble", 3.66f }, { "rail", 4.2f }, { "prism", 7.8f },
    };

    [Theory, InlineData(false, 206), InlineData(true, 219)]
    public void TheCameraShowsXToTheRightAndZFurtherUpAndLeadsBack(bool isOrthographic, float right)
    {
        var camera = Camera3.Above(Vector3.Zero, pitch: 56, distance: 46, fieldOfView: 21.6f);
        (camera.Shift, camera.IsOrthographic) = (new(0, -8), isOrthographic);
        Driver.Show(new SolidView { Camera = camera });
        var point = new Vector3(3, 0, 5);

        // At z = 5 the point is 5 · cos 56° ≈ 2.8 farther off than the target at 46. Perspective
        // therefore shrinks the orthographic 219 to 219 · 46 / 48.8 ≈ 206.
        Assert.Equal(right, camera.ToDesign(point).X, 1f);
        Assert.InRange(camera.ToDesign(point).Y, 260, 300);
        // Goes to the screen and back: the ray through the drawn point must meet height 0 at the
        // same spot.
        Assert.True(Vector3.Distance(point, camera.RayAt(camera.ToScreen(point)).AtHeight(0)!.Value) < 1e-3f);
        var clip = Vector4.Transform(point, camera.Projection());
        // Clip coordinates run from -1 to 1 with y downwards, hence the half screen size and the
        // minus sign.
        Assert.True(Vector2.Distance(camera.ToDesign(point), new Vector2(clip.X, -clip.Y) / clip.W * Screen.Size / 2) < .1f);
    }

    [Fact]
    public void ANodeKeepsItsWorldPoseUnderANewParentAndEndsAPathExactly()
    {
        var parent = new Node3 { Position = new(1, 2, 3), Rotation = Maths3.Euler(0, 90, 0), Scale = new(2) };
        var node = new Node3 { Position = new(3, 2, 3) };
        Driver.Show(new SolidView { Camera = new(), Children = [parent, node] });

        node.SetParent(parent);
        // The node stood 2 along X from its parent. Undoing the scale of 2 and the quarter turn
        // leaves 1 along Z.
        Assert.True(Vector3.Distance(new(0, 0, 1), node.Position) < 1e-5f && node.Scale == new Vector3(.5f));

        node.SetParent(parent.Parent!);
        node.FollowPath(new Route3([Vector3.Zero, new(0, 0, 4), new(3.3f, 0, 4), new(7.1f, 0, 4)]), 1, lookAhead: .01f);
        Driver.Wait(1);
        // The uneven legs must not leave the end slightly off, so this compares exactly. The
        // heading is that of the last leg, along +X.
        Assert.Equal(new(7.1f, 0, 4), node.Position);
        Assert.Equal(90, node.Rotation.Heading(), .5f);
    }

    [Fact]
    public void OnlyAChangedSceneIsDrawnAgain()
    {
        var ball = new Node3 { Solids = [new(Mesh3.Ball(1))] };
        var view = Driver.Show(new SolidView { Camera = Camera3.Above(Vector3.Zero, 50, 10, 40), Children = [ball] });
        using var target = new ImageTarget(72, 128, moving: true);
        var watch = new StillWatch();
        Action[] changes =
        [
            () => ball.Position += Vector3.UnitX, () => ball.Ramp = Ramp.Red, () => view.Camera.FieldOfView = 30,
            () => view.Lamp = new(Vector3.One), () => view.Lighting = Lighting.Usual with { SunStrength = .5f }, () => ball.Active = false,
        ];

        foreach (var change in changes)
        {
            // Lets the previous change settle, so the next draw has nothing new to show and must
            // be skipped.
            for (int frame = 0; frame < 3; frame++)
                watch.DrawIfChanged(target.Painter, target.Size);
            Assert.False(watch.DrawIfChanged(target.Painter, target.Size));
            change();
            Assert.True(watch.DrawIfChanged(target.Painter, target.Size));
        }
    }

    [Theory, MemberData(nameof(Volumes))]
    public void MeshesAreClosedAndFaceOutwards(string form, float volume)
    {
        var mesh = form switch
        {
            "ball" => Mesh3.Ball(1),
            "capsule" => Mesh3.Capsule(1, 2),
            "box" => Mesh3.Box(1, 2, 3, 0),
            "rounded box" => Mesh3.Box(1, 2, 3),
            "ring" => Mesh3.Ring(1, .5f),
            "cylinder" => Mesh3.Cylinder(1, 2),
            "pebble" => Mesh3.Pebble(1),
            "rail" => Mesh3.Rail([new(0, 0), new(4, 0), new(4, 4)], .5f, 1, .05f),
            _ => Mesh3.Prism(Outlines.Oblong(2, 4, .5f), 1),
        };
        var cut = mesh.Cut(new MeshDetail(7, IsLean: false));

        // Measured from a point far outside, a hole or a turned face spoils the sum.
        var faces = cut.Corners.Select(corner => cut.Points[(int)corner] + new Vector3(9, 7, 5)).Chunk(3);
        // Each triangle forms a signed tetrahedron with the origin, a · (b × c) / 6, and over a
        // closed mesh these add up to the volume. The 4% allows for flat faces standing in for
        // curves.
        Assert.Equal(volume, faces.Sum(face => Vector3.Dot(face[0], Vector3.Cross(face[1], face[2]))) / 6, volume * .04f);
    }
}
