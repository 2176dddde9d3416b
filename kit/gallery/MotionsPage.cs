/*
 * Builds a page where pressing a button starts a motion, so that panel clips and small tweens can
 * be looked at one by one. Build makes the dialog canvas first and hands it to Clips, where Opener
 * puts one panel on it per button. Signals and Win keep their widgets in locals that the Starter
 * buttons capture, so a press acts on the widget already on the page. Endless has no buttons: its
 * motion starts while the page is built.
 */
using TavoUI;

namespace Tavo.Kit.Gallery;

static class MotionsPage
{
    static readonly Vector2 ButtonSize = new(222, 76);

    public static Node Build()
    {
        // Clips must fill the same canvas that is listed as a child below; with a second one the
        // buttons would open panels outside this page's tree.
        var dialogs = new Canvas(Layer.Dialog);
        return new Node("Motions") { FillsParent = true, Children = [Clips(dialogs), Signals(), Win(), Endless(), dialogs] };
    }

    static Section Clips(Canvas dialogs) => new("Panels open and close")
    {
        Box = new(24, 108, 764, 300),
        Children =
        [
            Opener("Pop", PanelClip.Pop, dialogs, Place.At(142, 124)),
            Opener("Fade", PanelClip.Fade, dialogs, Place.At(382, 124)),
            Opener("Sink", PanelClip.Sink, dialogs, Place.At(622, 124)),
            Opener("From above", PanelClip.SlideFromTop, dialogs, Place.At(142, 224)),
            Opener("From below", PanelClip.SlideFromBottom, dialogs, Place.At(382, 224)),
            Opener("Sideways", PanelClip.SlideFromRight, dialogs, Place.At(622, 224)),
        ],
    };

    /// <summary>
    /// Adds a panel to dialogs as a side effect and returns just the button that opens it, so each
    /// call leaves one more panel on the canvas.
    /// </summary>
    static Button Opener(string name, PanelClip clip, Canvas dialogs, Place place)
    {
        var panel = dialogs.Add(new Panel(clip));
        panel.Body.Add(new Stall(name, Ramp.Blue)
        {
            Size = new(520, 300),
            OnClose = () => panel.Close(),
            Children = [new Button("Done", Ramp.Green) { Box = new(40, 160, 440, 88), OnClick = () => panel.Close() }],
        });
        // The back key ends in the same Close call as the stall's own close and the Done button,
        // so all three ways out behave alike.
        BackKey.Register(panel, BackRank.Dialog, () => panel.Close());
        return new Button(name, Ramp.Blue) { Size = ButtonSize, Place = place, OnClick = () => panel.Open() };
    }

    /// <summary>
    /// The sections share a gutter of 24: this one starts at 432, after Clips ends at 108 + 300 =
    /// 408, and ends at 876 like the right column (692 + 184). Changing one height means moving its
    /// neighbour.
    /// </summary>
    static Section Signals()
    {
        // Held in a local because the Count up button needs it; each press passes 0 as the start,
        // so the count begins again.
        var score = new Label("0", TextStyle.Number(44));
        var plate = new Plate { Size = ButtonSize with { Y = 100 }, Place = Place.At(142, 142), Children = [score] };
        var ring = new TurnRing(52, 10) { Place = Place.At(382, 142), HasHalo = true, Children = [new Portrait(Portraits.Men[0], 88)] };
        var face = new SpriteAnimation(Emotions.Laugh) { Size = new(120), Place = Place.At(622, 142) };
        return new Section("Small motions")
        {
            Box = new(24, 432, 764, 444),
            Children =
            [
                plate,
                ring,
                face,
                Starter("Count up", Place.At(142, 268), () => score.CountUp(0, 24350)),
                Starter("Your turn", Place.At(382, 268), () => ring.Run(5)),
                Starter("Pop in", Place.At(622, 268), () => face.PopIn()),
                Starter("Refuse", Place.At(142, 368), () => plate.Refuse()),
                Starter("Pop", Place.At(382, 368), () => ring.Pop()),
                Starter("Petals", Place.At(622, 368), () => Petals.Burst(face, default, count: 12)),
            ],
        };
    }

    static Section Win()
    {
        var words = new Lettering("You win!", Ramp.Red, 96) { Place = Place.Top.Down(104), DropsIn = true };
        var confetti = new Confetti();
        return new Section("A win")
        {
            Box = new(812, 108, 764, 560),
            ClipsChildren = true,
            ClipRadius = 30,
            Children =
            [
                new Node("Winner")
                {
                    Place = Place.Centre.Down(50),
                    Children = [new WinnerLight(), new Wreath(), new Portrait(Portraits.Women[0], 184)],
                },
                words,
                Starter("Again", Place.BottomRight.Left(136).Up(66), () =>
                {
                    words.DropIn();
                    confetti.Play();
                }),
                confetti,
            ],
        };
    }

    static Section Endless()
    {
        var ball = new Picture(Pieces.Ball(Ramp.Gold)) { Size = new(44) };
        // Ball and trail ride on this inner node, which the tween moves, while the place in the
        // section belongs to the outer Track node.
        var swaying = new Node("Sway") { Children = [new Trail { Width = 24, Colour = Ramp.Gold.Light }, ball] };
        swaying.MoveXTo(170, .8f).Sway();
        return new Section("For ever")
        {
            Box = new(812, 692, 764, 184),
            Children =
            [
                new ThinkingDots { Place = Place.At(110, 112) },
                new Node("Track") { Place = Place.At(250, 112), Children = [swaying] },
                new Twinkle(56) { Place = Place.At(520, 112) },
                new FaceGlow(76) { Place = Place.At(650, 96) },
                new ReactionFace(46, ReactionFace.Cry) { Place = Place.At(650, 96) },
            ],
        };
    }

    static Button Starter(string name, Place place, Action start) =>
        new(name, Ramp.Purple) { Size = ButtonSize, Place = place, OnClick = start };
}
