/*
 * Checks how presses, drags, hovering and clicks find their nodes, and what games see of them
 * through Pointer. Many tests show a few nodes, play a gesture and compare the joined entries of
 * heard, so both the events and their order count. Listened attaches that logging to a node. Where
 * timing, fingers or events without a frame between them matter, the tests call Input directly and
 * step the driver themselves.
 */
namespace Tavo.Tests;

public sealed class PointerTests : InputTest
{
    readonly List<string> heard = [];

    string Heard => string.Join(", ", heard);

    [Theory]
    [InlineData(false, 30, "press, release, click")]
    [InlineData(false, 150, "press, release")]
    [InlineData(true, 9, "press, release, click")]
    [InlineData(true, 30, "press, begin, drag, release, end")]
    public void AClickEndsOnItsNodeAndYieldsToADragOnlyWhereDragsAreTaken(bool takesDrags, float way, string expected)
    {
        Show(Listened(Box("Card"), takesDrags));
        // The card reaches 100 to each side, so 30 ends on it and 150 off it. Where drags are
        // taken, 9 is still a click and 30 is a drag. The single move makes for a single drag
        // call.
        Swipe(new(0, 0), new(way, 0), frames: 1);
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void AParentThatTakesDragsCancelsTheClickOfItsChild()
    {
        var parent = Show(Listened(Box("Card"), takesDrags: false));
        // Listening for the end alone makes the parent take the drag, which costs the child its
        // click.
        parent.Touch.DragEnded += _ => heard.Add("parent's end");
        Swipe(new(0, 0), new(30, 0));
        Assert.Equal("press, release, parent's end", Heard);
    }

    [Fact]
    public void EnterComesBeforeAPressAndFollowsAHeldPointerAndAMovingNode()
    {
        var (first, second) = (Listened(Box("First"), takesDrags: false), Box("Second"));
        second.Position = new(0, 300);
        foreach (var node in Show(first, second).Children)
        {
            node.Touch.Entered += _ => heard.Add("enter " + node.Name);
            node.Touch.Exited += _ => heard.Add("exit " + node.Name);
        }

        PressAt(0, 0);
        MoveTo(0, 300);
        second.Position = new(0, -300);
        // The pointer does not move here; the node has left it, and the frame alone must find that
        // out.
        Driver.Frames();
        Assert.Equal("enter First, press, exit First, enter Second, exit Second", Heard);
    }

    [Theory]
    [InlineData("covered", "press, begin, drag, release, end")]
    [InlineData("unfocused", "press, begin, drag, release, end")]
    [InlineData("hidden", "press, begin, drag, release, end")]
    [InlineData("destroyed", "press, begin, drag")]
    public void AGestureEndsWhereItBegan(string meanwhile, string expected)
    {
        var card = Listened(Box("Card"), takesDrags: true);
        var top = Show(card);
        PressAt(0, 0);
        MoveTo(20, 0);
        switch (meanwhile)
        {
            case "covered": top.Add(Listened(new Canvas(Layer.Dialog), takesDrags: true)); break;
            case "unfocused": Input.LoseFocus(); break;
            case "hidden": card.Active = false; break;
            case "destroyed": card.Destroy(); break;
        }
        ReleaseAt(40, 0);
        // The gesture gets one release and one end, while a destroyed node hears nothing more. The
        // dialog logs the same words as the card, so an entry would be doubled if it joined in.
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void WhatLiesBesideAVeilIsDraggedUntilADialogComes()
    {
        var field = Listened(Box("Field"), takesDrags: true);
        field.Position = new(0, 300);
        var top = Show(new Veil(), field);
        PressAt(0, 300);
        MoveTo(20, 300);
        Assert.Equal("press, begin, drag", Heard);

        // The field lies above the veil, which therefore did not matter. This canvas catches
        // touches in a higher layer, so the next move brings no further drag.
        top.Add(new Canvas(Layer.Dialog) { CatchesTouches = true });
        MoveTo(40, 300);
        Assert.Equal("press, begin, drag", Heard);
    }

    [Fact]
    public void LosingTheFocusIsNoClick()
    {
        Show(Listened(Box("Card"), takesDrags: false));
        PressAt(0, 0);
        Input.LoseFocus();
        // The pointer is still over the card, so its place would allow a click; the lost focus
        // rules it out, and this release adds no entry.
        ReleaseAt(0, 0);
        Assert.Equal("press, release", Heard);
    }

    [Theory]
    [InlineData("plain", "above")]
    [InlineData("through", "below")]
    [InlineData("not interactive", "")]
    [InlineData("disabled", "")]
    [InlineData("clipped", "below")]
    [InlineData("in a higher layer", "below")]
    public void GroupsDecideWhoGetsATouch(string arrangement, string expected)
    {
        var below = new Pressable { Size = new(400), OnClick = () => heard.Add("below") };
        var above = new Pressable { Size = new(400), OnClick = () => heard.Add("above"), Interactable = arrangement != "disabled" };
        Show(
            arrangement == "in a higher layer" ? new Canvas(Layer.Dialog) { ShortSide = 360, Children = [below] } : below,
            new Node
            {
                Size = new(100),
                LetsTouchesThrough = arrangement == "through",
                Interactive = arrangement != "not interactive",
                ClipsChildren = arrangement == "clipped",
                Children = [above],
            });
        // The point is inside the upper button, which reaches 200, but outside its group, which
        // reaches 50. Clipping therefore lets the tap fall to the lower button, while a group that
        // is not interactive, or a disabled button, swallows it.
        TapAt(150, 0);
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void HitsAndPositionsFollowTurnedAndScaledNodes()
    {
        var bar = new Node { Size = new(200, 20), Position = new(0, 128), Rotation = 90, Scale = new(2) };
        List<PointerEvent> presses = [];
        bar.Touch.Pressed += presses.Add;
        Show(bar);
        // Turned and doubled, the bar is 40 wide and 400 high, so this tap misses; without the
        // turn it would hit.
        TapAt(128, 128);
        TapAt(0, 256);

        var press = Assert.Single(presses);
        // A world unit is 128 design units here, so 256 gives 2. The tap is 128 above the bar's
        // centre, which is 128 along its length and, halved by the scale, 64.
        Assert.Equal(new(0, 2), press.World);
        Assert.True(Vector2.Distance(new(64, 0), press.In(bar)) < .01f);
    }

    [Fact]
    public void GamesSeeEveryPressAndReleaseInAFrameOfItsOwnEvenOverWidgets()
    {
        Show(new Pressable { FillsParent = true });
        for (int tap = 0; tap < 2; tap++)
        {
            // Four events arrive with no frame between them and have to be dealt out one to a
            // frame, or a game that looks once a frame would miss a tap.
            Input.PressPointer(new(5, 7));
            Input.ReleasePointer(new(5, 7));
        }

        for (int frame = 0; frame < 5; frame++)
        {
            Driver.Frames();
            heard.Add($"{(Pointer.WentDown ? "d" : "-")}{(Pointer.IsDown ? "h" : "-")}{(Pointer.WentUp ? "u" : "-")}");
        }
        Assert.Equal("dh-, --u, dh-, --u, ---", Heard);
        Assert.Equal(new(5, 7), Pointer.Position);
    }

    /// <summary>
    /// A second press is swallowed when the first click made a button vanish and it follows soon
    /// and close by: after .2 s and 9 units, with either finger, but not after .35 s or at 11
    /// units. A button that stays, or a card without button behaviour, does not hold it back.
    /// </summary>
    [Theory]
    [InlineData("a button that goes", .2f, 9, 0, "above")]
    [InlineData("a button that goes", .2f, 9, 1, "above")]
    [InlineData("a button that goes", .2f, 11, 0, "above, pressed, below")]
    [InlineData("a button that goes", .35f, 0, 0, "above, pressed, below")]
    [InlineData("a button that stays", .1f, 0, 0, "above, pressed, above")]
    [InlineData("a card that goes", .1f, 0, 0, "above, pressed, below")]
    public void TheSecondHalfOfADoubleClickNeverHitsWhatTheFirstUncovered(string first, float pause, float way, int finger, string expected)
    {
        var above = first.Contains("button") ? new Pressable { Size = new(200) } : Box("Card");
        above.Touch.Clicked += _ =>
        {
            heard.Add("above");
            above.Active = first.EndsWith("stays");
        };
        Show(new Pressable { Size = new(400), OnClick = () => heard.Add("below") }, above);
        TapAt(0, 0);
        // The press below takes a frame of its own, so one frame is left out here to make the
        // pause exact.
        Driver.Wait(pause - 1f / Clock.FrameRate);

        var point = Screen.FromDesign(new(way, 0));
        Input.PressPointer(point, finger);
        Driver.Frames();
        // Tells a press that was swallowed from one that reached Pointer, whatever is clicked
        // afterwards.
        if (Pointer.IsDown)
            heard.Add("pressed");
        Input.ReleasePointer(point, finger);
        Driver.Frames();
        Assert.Equal(expected, Heard);
    }

    [Fact]
    public void ASecondFingerCountsOnlyWithMultiTouchWhichASceneChangeRestores()
    {
        Pointer.MultiTouch = false;
        PressAt(0, 0);
        Input.PressPointer(new(9, 9), finger: 1);
        Driver.Frames();
        Assert.Single(Pointer.Touches);

        // Finger 1 went down while one finger was allowed, and it stays out of the touches even
        // after the default is back.
        Engine.RestoreDefaults();
        Input.PressPointer(new(9, 9), finger: 2);
        Driver.Frames();
        Assert.Equal([(0, TouchPhase.Stationary), (2, TouchPhase.Began)], Pointer.Touches.Select(touch => (touch.Id, touch.Phase)));
    }

    [Fact]
    public void OnlyWhatAFingerReachesIsTappable()
    {
        // Later nodes lie on top. Covered is hidden beneath the two after it. Peeking spans -140
        // to 60 and the catching node starts at -100, so a strip 40 wide stays free for a finger.
        Show(
            new Pressable("Covered") { Size = new(100) },
            new Pressable("Peeking") { Size = new(200), Position = new(-40, 0) },
            new Node { Size = new(200), CatchesTouches = true },
            new Pressable("Disabled") { Size = new(100), Position = new(0, 300), Interactable = false },
            new Node { LeavesGame = true, Children = [new Pressable("Exit") { Size = new(100), Position = new(0, -300) }] });

        var found = HitTest.Tappable();
        Assert.Equal([("Peeking", false), ("Exit", true)], found.Select(item => (item.Node.Name, item.LeavesGame)));
        Assert.All(found, item => Assert.Same(item.Node, HitTest.At(item.Point)));
    }

    [Fact]
    public void ANodeThatTakesNoPressShowsItsCursorAndKeepsItWhileHeld()
    {
        Show(new Handle { Size = new(200), CatchesTouches = true });
        MoveTo(0, 0);
        Assert.Equal(PointerCursor.Hand, Input.Cursor);

        PressAt(0, 0);
        // The pointer is off the node but still held, so the cursor must not fall back before the
        // release.
        MoveTo(0, 300);
        Assert.Equal(PointerCursor.Hand, Input.Cursor);

        ReleaseAt(0, 300);
        Assert.Equal(PointerCursor.Arrow, Input.Cursor);
    }

    Node Listened(Node node, bool takesDrags)
    {
        node.Touch.Pressed += _ => heard.Add("press");
        node.Touch.Released += _ => heard.Add("release");
        node.Touch.Clicked += _ => heard.Add("click");
        // Drag handlers are added on request, since their presence makes a node take drags and so
        // changes when it gets a click.
        if (takesDrags)
        {
            node.Touch.DragBegan += _ => heard.Add("begin");
            node.Touch.Dragged += _ => heard.Add("drag");
            node.Touch.DragEnded += _ => heard.Add("end");
        }
        return node;
    }

    sealed class Handle : Node
    {
        protected internal override PointerCursor Cursor => PointerCursor.Hand;
    }
}
