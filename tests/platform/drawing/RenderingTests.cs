/*
 * Checks painted output by showing a small scene through the driver, rendering it, and reading
 * single pixels or comparing whole images. Photograph gives a picture of the scene as it stands,
 * while the tests of caching draw repeatedly into an ImageTarget of their own and look at what is
 * kept between draws. Where a tween or a fall must be painted on its way, the test steps one frame
 * and draws, in turn. In a default photograph the middle of the scene is pixel (360, 640); pixel y
 * grows downwards, node y upwards.
 */
namespace Tavo.Tests.Rendering;

public sealed class RenderingTests : SceneTest
{
    static readonly Colour Red = new(1, 0, 0), Blue = new(0, 0, 1);
    /// <summary>
    /// Being white, it takes on a tint unchanged, so tests can compare a pixel with the tint
    /// itself.
    /// </summary>
    static readonly Sprite White = Sprite.Drawn(new(100), painter => painter.Fill(new Rect(0, 0, 100, 100), Colour.White));

    [Fact]
    public void NodesPaintFromTheirUpperLeftAndTurnAnticlockwise()
    {
        var arm = new Drawing(painter => painter.Fill(new Rect(80, 0, 20, 20), Red))
        {
            Size = new(100, 20),
            Pivot = new(0, .5f),
            Rotation = 90,
        };
        Driver.Show(new Node { Children = [new Node { Position = new(100, 200), Scale = new(2), Children = [arm] }] });

        // The red end covers 80 to 100 along the arm. Turned upwards, doubled and raised by 200,
        // it lies 360 to 400 above the middle, so its centre is at x 360 + 100 and y 640 - 380.
        Assert.Equal(Red, PixelAt(460, 260));
    }

    [Fact]
    public void CanvasesLieByLayerInALetterbox()
    {
        // The dialog comes first among the children yet must cover the larger picture after it, so
        // the layer outranks the order.
        var dialog = new Canvas(Layer.Dialog) { Children = [new Picture(White) { Tint = Red }] };
        Driver.Show(new Node { Children = [dialog, new Picture(White) { Tint = Blue, Size = new(4000) }] });

        using var picture = SceneRenderer.Photograph(new(1000, 640));
        // At 640 high the scene is 360 wide and spans x 320 to 679. Column 319 is the last of the
        // bar, which even a picture 4000 wide must not reach.
        Assert.Equal([Red, Blue], new[] { picture[500, 320], picture[320, 320] });
        Assert.DoesNotContain(picture[319, 320], new[] { Blue, Palette.Shadow });
    }

    [Fact]
    public void AFailingDrawIsLoggedAndLeavesNothingBehind()
    {
        var failing = new Drawing(painter =>
        {
            // The unmatched Save and the empty clip would hide the red child if they outlived the
            // throw.
            painter.Save();
            painter.Clip(default(Rect));
            throw new InvalidOperationException("broken");
        });
        failing.Add(new Picture(White) { Tint = Red });
        Driver.Show(new Node { Children = [failing] });

        Assert.Equal(Red, PixelAt(360, 640));
        Assert.Single(Driver.TakeErrors());
    }

    [Theory]
    [InlineData(FillDirection.Right, -40, 0)]
    [InlineData(FillDirection.Left, 40, 0)]
    [InlineData(FillDirection.Up, 0, 40)]
    [InlineData(FillDirection.Down, 0, -40)]
    [InlineData(FillDirection.Clockwise, 20, -20)]
    [InlineData(FillDirection.Anticlockwise, -20, -20)]
    public void AQuarterFillShowsItsOwnSideOnly(FillDirection direction, int right, int down)
    {
        Driver.Show(new Node { Children = [new Picture(White) { Fill = .25f, FillDirection = direction }] });

        // A quarter of 100 is a strip 25 wide at the side where the fill starts: Right covers -50
        // to -25, so -40 is white and the mirrored 40 is not. The round fills start at the top and
        // cover one upper quadrant.
        Assert.Equal(Colour.White, PixelAt(360 + right, 640 + down));
        Assert.NotEqual(Colour.White, PixelAt(360 - right, 640 + (right == 0 ? -down : down)));
    }

    [Fact]
    public void SymbolsKeepTheirBoxDefinitionsAndBleed()
    {
        var sheet = new SvgSheet("""
            <svg xmlns="http://www.w3.org/2000/svg">
              <defs>
                <linearGradient id="red"><stop stop-color="#f00"/></linearGradient>
                <rect id="half" width="10" height="10" fill="url(#red)"/>
              </defs>
              <symbol id="left" viewBox="-10 -5 20 10"><use href="#half" x="-10" y="-5"/></symbol>
              <symbol id="spilling" viewBox="0 0 10 10" data-bleed="4" fill="#00f"><rect x="-4" width="18" height="10"/></symbol>
            </svg>
            """);
        using var target = new ImageTarget(100, 40);
        target.Painter.Draw(Sprite.Of(sheet.Drawing("left")!), new Rect(0, 0, 40, 20));
        target.Painter.Draw(Sprite.Of(sheet.Drawing("spilling")!), new Rect(60, 0, 20, 20));

        // Both symbols are drawn at twice their size. The red half ends at x 20, so 19 is red and
        // 20 clear. The blue one starts 4 units left of its box, at 60 - 8 = 52, and its bleed
        // keeps that part from being cut off.
        Assert.Equal([Red, Colour.Clear, Blue], new[] { target[19, 19], target[20, 10], target[53, 10] });
    }

    [Fact]
    public void OnlyWholePictureFilesAreDecoded()
    {
        using var source = new ImageTarget(30, 20);
        source.Clear(Red);
        var file = source.ToPng();

        Assert.Equal(new Vector2(30, 20), Sprite.FromBytes(file)?.Size);
        // Fifty bytes still hold a PNG's whole header with its size, so a readable header must not
        // be enough.
        Assert.All(new[] { [], file[..50], "<html>"u8.ToArray() }, damaged => Assert.Null(Sprite.FromBytes(damaged)));
    }

    [Fact]
    public void AColourTweenKeepsTheLabelsText()
    {
        var label = new Label("I", TextStyle.Plain(400, FontWeight.ExtraBold)) { Colour = Red };
        Driver.Show(new Node { Children = [label] });
        Assert.Equal(Red, PixelAt(360, 640));

        label.ColourTo(Blue, 1);
        Driver.Frames(2);
        // Taken while the tween runs; finding the same object at the end shows that a new colour
        // does not rebuild the text.
        var block = label.Block;
        Driver.Wait(1);

        Assert.Equal(Blue, PixelAt(360, 640));
        Assert.Same(block, label.Block);
    }

    [Fact]
    public void AScaleTweenMakesNoPicturesUntilItRests()
    {
        var sprite = Sprite.Drawn(new(100), painter => painter.Circle(50, 50, 50, Red));
        var picture = new Picture(sprite) { Scale = new(.05f) };
        Driver.Show(new Node { Children = [picture] });
        using var target = new ImageTarget(360, 640, moving: true);

        picture.ScaleTo(1.2f, .5f);
        Play(30);
        // Thirty frames are the tween's half second, in which one raster serves all the scales
        // passed through. After the rest a second one fits the final size: 1.2 on a target half
        // the default size gives .6.
        Assert.Single(sprite.Rasters);

        Play(10);
        Assert.Equal([.5f, .6f], sprite.Rasters.Select(raster => MathF.Round(raster.Scale.X, 2)));

        void Play(int frames)
        {
            for (int frame = 0; frame < frames; frame++)
            {
                Driver.Frames();
                SceneRenderer.Draw(target);
            }
        }
    }

    [Fact]
    public void PackingPicturesOntoAPageChangesNoPixel()
    {
        // Fractions in the positions would reveal a packed copy that is painted at a slightly
        // different offset.
        var labels = Enumerable.Range(0, 20).Select(i => new Label($"Row {i}") { Position = new(i * 7.3f, i * 20.6f) });
        Driver.Show(new Node { Children = [.. labels] });
        using var target = new ImageTarget(360, 640, moving: true);
        SceneRenderer.Draw(target);
        // Copied, since later draws overwrite the target's pixels.
        var before = target.Pixels.ToArray();

        for (int frame = 0; frame < 100; frame++)
            SceneRenderer.Draw(target);

        Assert.Equal(1, Atlas.PageCount);
        Assert.True(target.Pixels.SequenceEqual(before));
    }

    [Fact]
    public void FallenLettersStayThoughTheirPictureWasMadeAhead()
    {
        Driver.Show(new Lettering("Chess", Ramp.Red));
        using var unmoved = SceneRenderer.Photograph();
        SceneManager.Unload(SceneManager.ActiveScene!);

        // Only with a window are pictures made ahead.
        Desktop.HasWindow = true;
        using var target = new ImageTarget(360, 640, moving: true);
        Driver.Show(new Lettering("Chess", Ramp.Red) { DropsIn = true });
        for (int frame = 0; frame < Clock.FrameRate; frame++)
        {
            Driver.Frames();
            SceneRenderer.Draw(target);
        }
        Desktop.HasWindow = false;

        using var fallen = SceneRenderer.Photograph();
        Assert.True(fallen.Pixels.SequenceEqual(unmoved.Pixels));
    }

    [Fact]
    public void PicturesOfPastScenesAreLetGo()
    {
        using var target = new ImageTarget(72, 128);
        var held = new List<long>();
        for (int change = 0; change < 20; change++)
        {
            Driver.Show(new Picture(Sprite.Drawn(new(100), painter => painter.Circle(50, 50, 50, Red))));
            SceneRenderer.Draw(target);
            SceneManager.Unload(SceneManager.ActiveScene!);
            held.Add(RasterStore.Bytes);
        }
        // The first rounds may still fill the store; after them, nine more scenes must add no
        // bytes.
        Assert.Equal(held[10], held[^1]);
    }

    [Fact]
    public void AStillScreenIsNeitherDrawnNorAllocatesUntilAnythingChanges()
    {
        float sweep = 90;
        var label = new Label("12", TextStyle.Lettered(80, Ramp.Red));
        var picture = new Picture(White) { Fill = .5f };
        var timer = new Drawing(painter => painter.Arc(default, 40, 0, sweep, Brush.Vertical(Red, Blue), 8));
        Driver.Show(new Node { Children = [picture, label, timer] });
        using var target = new ImageTarget(72, 128, moving: true);
        var watch = new StillWatch();

        // Raising sweep alters a captured variable and no property of a node, so the watch has to
        // notice what a drawing paints as well.
        Action[] changes =
        [
            () => label.Text = "21", () => sweep++, () => picture.Fill = .6f, () => picture.Tint = Red, () => picture.Flip = 10,
            () => picture.Opacity = .5f, () => label.Position += Vector2.One, picture.BringToFront, () => timer.Active = false,
        ];
        foreach (var change in changes)
        {
            // Ten frames let the previous change settle before the one that is measured.
            for (int frame = 0; frame < 10; frame++)
                IsDrawn();
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            bool drawn = IsDrawn();
            // The byte count is read before Assert runs, so the assertion's own allocations do not
            // count, while those of the frame step do.
            Assert.Equal((0, false), (GC.GetAllocatedBytesForCurrentThread() - allocated, drawn));

            change();
            Assert.True(IsDrawn());
        }

        // A screen that has long been still is looked at less often, but a change shows within a few frames.
        for (int frame = 0; frame < 300; frame++)
            IsDrawn();
        label.Text = "33";
        Assert.Contains(true, Enumerable.Range(0, 4).Select(_ => IsDrawn()));

        bool IsDrawn()
        {
            Driver.Frames();
            return watch.DrawIfChanged(target.Painter, target.Size);
        }
    }

    static Colour PixelAt(int x, int y)
    {
        using var picture = SceneRenderer.Photograph();
        return picture[x, y];
    }
}
