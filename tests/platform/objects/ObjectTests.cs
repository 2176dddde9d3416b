/*
 * Checks when nodes and components are created, started, given frames and destroyed, and what
 * scene changes, errors and closing do to them. Probe components write a line for each hook into
 * the shared list, and the tests compare that list with the expected order. Driver shows a tree
 * and moves time on, so a hook that waits for a frame is heard only after Frames() or Wait().
 * Several tests clear the list first, to leave out the lines from setting up.
 */
namespace Tavo.Tests.Objects;

public sealed class ObjectTests : SceneTest
{
    readonly List<string> heard = [];

    [Fact]
    public void ASceneCreatesAllThenStartsByOrderThenGivesFrames()
    {
        Driver.Show(new Node
        {
            Components = [new Probe("table", heard) { Order = 1 }],
            Children = [Carrying("seat"), new Node { Components = [new Probe("header", heard) { Order = -1 }] }, Carrying("board")],
        });
        Driver.Frames();

        // Creation follows the tree, parent before children. Starts and frames go by Order
        // instead: header at -1, then seat and board at 0 in tree order, then table at 1. The
        // enabled lines are filtered out to keep the list short.
        Assert.Equal(
            "table created, seat created, header created, board created, header started, seat started, board started, table started, "
            + "header frame, seat frame, board frame, table frame",
            string.Join(", ", heard.Where(line => !line.EndsWith("enabled"))));
    }

    [Fact]
    public void WhatACreatedHookMakesStartsAfterItsMaker()
    {
        // The card is added while the dealer's created hook is still running, so it must queue
        // behind its maker.
        Driver.Show(new Node { Components = [new Probe("dealer", heard) { Makes = Carrying("card") }] });

        Assert.Equal(["dealer started", "card started"], heard.Where(line => line.EndsWith("started")));
    }

    [Fact]
    public void ANodeIsCreatedInsideTheCallThatAddsOrFirstActivatesItAndStartsLater()
    {
        var hidden = new Node("Hidden") { Active = false, Components = [new Probe("hidden", heard)] };
        var top = Driver.Show(new Node { Children = [hidden] });
        // An inactive node cannot be found by name, and its component has heard nothing yet.
        Assert.Null(SceneManager.Find("Hidden"));

        top.Add(Carrying("made"));
        hidden.Active = true;
        // No frame has passed since the two calls above, so these four lines were written inside
        // them.
        Assert.Equal(["made created", "made enabled", "hidden created", "hidden enabled"], heard);

        Driver.Frames();
        Assert.Equal(["made started", "hidden started", "made frame", "hidden frame"], heard[4..]);
    }

    [Fact]
    public void WhatIsDestroyedIsAbsentAtOnceAndHearsOfItAtTheEndOfTheFrame()
    {
        var doomed = new Node { Components = [new Manager()], Children = [Carrying("child")] };
        var top = Driver.Show(new Node { Children = [doomed] });
        heard.Clear();

        doomed.Destroy();
        // DestroyNow takes effect within the call, whereas Destroy leaves the hooks for the end of
        // the frame.
        top.Add(new Node()).DestroyNow();
        // Both nodes have left the tree and the singleton is cleared, although the child's hooks
        // have not run.
        Assert.Empty(top.Children);
        Assert.Null(Manager.Instance);
        Assert.Empty(heard);

        Driver.Frames();
        Assert.Equal(["child disabled", "child destroyed"], heard);
    }

    [Fact]
    public void ADestroyedNodeCanBeEmptiedAndTakesWhatItIsGivenAlong()
    {
        var doomed = Driver.Show(new Node { Children = [new Node()] });
        doomed.Destroy();

        // Adding to a destroyed node does not throw; what is added comes back already dead.
        Assert.False(doomed.Add(new Node()).IsAlive);
        Assert.False(doomed.AddComponent(new Manager()).IsAlive);
        doomed.DestroyChildren();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OfTwoInstancesTheLoserLeavesTheWinnerRegistered(bool keepsFirst)
    {
        Manager first = new(keepsFirst), second = new(keepsFirst);
        Driver.Show(new Node { Children = [new Node { Components = [first] }, new Node { Components = [second] }] });
        // With keepsFirst the newcomer loses and is dead at once; without it the newcomer takes
        // over.
        Assert.Equal(!keepsFirst, second.IsAlive);

        (keepsFirst ? second : first).DestroyNow();
        // Destroying the loser must not clear the registration, which belongs to the other
        // instance.
        Assert.Same(keepsFirst ? first : second, Manager.Instance);
    }

    [Fact]
    public void TheOldSceneIsGoneBeforeTheNewOneIsCreatedAndKeptNodesStay()
    {
        var kept = Carrying("kept");
        Driver.Show(new Node { Children = [Carrying("old"), kept] });
        kept.KeepAcrossScenes();
        SceneManager.Register("next", () => new Next(Carrying("new")));
        heard.Clear();

        SceneManager.LoadAlone("next");

        // The kept node has no line here, so the change of scene called none of its hooks.
        Assert.Equal(["old disabled", "old destroyed", "new created", "new enabled", "new started"], heard);
        // The landscape orientation that Next asks for gives this size.
        Assert.Equal(new Vector2(1600, 900), Screen.Size);
    }

    [Fact]
    public void AnErrorEndsOnlyItsOwnCall()
    {
        var top = Driver.Show(new Node());
        top.After(0, () => throw new InvalidOperationException("call"));
        // The step throws, yet the tween still runs to its end and completes.
        top.Animate(1, _ => throw new InvalidOperationException("tween")).OnComplete(() => heard.Add("completion"));
        top.After(0, () => heard.Add("next"));
        Driver.Wait(1);

        Assert.Equal(["next", "completion"], heard);
        // One error comes from the call and one from the tween, which reports once, not on each
        // frame of the second.
        Assert.Equal(2, Driver.TakeErrors().Count);
    }

    [Fact]
    public void ClosingPausesQuitsAndDestroys()
    {
        Driver.Show(Carrying("game"));
        heard.Clear();
        Engine.Stop();
        Assert.Equal(["game paused", "game quit", "game disabled", "game destroyed"], heard);
    }

    [Fact]
    public void PlacesCountFromAnchorsAndANewParentKeepsThePose()
    {
        var piece = new Node { Box = new(24, 24, 68, 68) };
        var turned = new Node { Place = Place.Bottom.Up(100), Rotation = 90, Scale = new(2) };
        Driver.Show(new Node { Children = [piece, turned] });
        // The box is 68 wide and starts at 24, so its centre is 58 from the left and top edges.
        // Counted from the middle of a 720 by 1280 area that is 58 - 360 = -302 and 640 - 58 =
        // 582.
        Assert.Equal(new Vector2(-302, 582), piece.DesignPosition);
        Assert.Equal(new Vector2(-302, 582) / 128, piece.WorldPosition);

        piece.SetParent(turned);

        Assert.True(Vector2.Distance(new(-302, 582), piece.DesignPosition) < .01f);
        // The piece takes on the inverse of its parent's turn and scale, so the two cancel out on
        // screen.
        Assert.Equal((-90, new Vector2(.5f)), (piece.Rotation, piece.Scale));
    }

    Node Carrying(string name) => new() { Components = [new Probe(name, heard)] };

    /// <summary>
    /// Writes its name and the hook into the list it was given. Makes is added after the created
    /// line, so the maker's line comes before that of the made node.
    /// </summary>
    sealed class Probe(string name, List<string> heard) : Component
    {
        public Node? Makes { get; init; }

        protected override void OnCreated()
        {
            heard.Add($"{name} created");
            if (Makes != null)
                Node.Add(Makes);
        }

        protected override void OnEnabled() => heard.Add($"{name} enabled");
        protected override void OnStarted() => heard.Add($"{name} started");
        protected override void OnFrame() => heard.Add($"{name} frame");
        protected override void OnDisabled() => heard.Add($"{name} disabled");
        protected override void OnDestroyed() => heard.Add($"{name} destroyed");
        protected override void OnAppPaused(bool paused) => heard.Add($"{name} paused");
        protected override void OnAppQuit() => heard.Add($"{name} quit");
    }

    sealed class Manager(bool keepsFirst = false) : Singleton<Manager>
    {
        protected override bool KeepsFirst => keepsFirst;
    }

    /// <summary>
    /// Returns the tree it was handed instead of building one, so the test can fill it with probes
    /// beforehand.
    /// </summary>
    sealed class Next(Node tree) : Scene
    {
        public override Orientation? Orientation => Tavo.Platform.Orientation.Landscape;

        protected override Node Build() => tree;
    }
}
