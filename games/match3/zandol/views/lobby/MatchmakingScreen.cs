/*
 * Plays the wait for a rival: the person's card stands beside a card whose window clips a strip of
 * portraits, and the strip slides until the rival's face rests in that window. ShowPerson comes
 * first, because RunReel compares the rival's face with the person's. RunReel hides the chips,
 * runs the strip and reports its stop; FillPot shows the two stakes, slides them onto the pot and
 * reports the end. Both report through callbacks from their tweens.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The person beside a reel of faces, and below them the two stakes that become the pot.</summary>
public sealed class MatchmakingScreen : Node
{
    const float ReelSeconds = 3, FadeSeconds = .5f, SlideSeconds = 1, FaceSize = 194, FaceStep = 260;
    const int Decoys = 11;

    static readonly Rect Window = new(22, 22, 224, 364);

    static readonly Sprite Chevrons = Sprite.Centred(new(56, 36), bleed: 0, painter =>
    {
        painter.Stroke(Shape.Parse("M-22 -14L-6 0L-22 14"), Colour.White.WithAlpha(.9f), 7);
        painter.Stroke(Shape.Parse("M6 -14L22 0L6 14"), Colour.White.WithAlpha(.6f), 7);
    });

    public readonly Purse Purse = new() { Place = Place.At(592, 102) };

    readonly Lettering title = new("Finding a rival", Ramp.Purple, 72) { Place = Place.At(360, 226), DropsIn = true };
    readonly Portrait clientProfilePic = new(null, FaceSize) { Ring = Ramp.Red, Place = Place.Centre.Up(14) };
    readonly Label personName = NameLabel(), rivalName = NameLabel();
    readonly Node slotContainer = new("Reel");
    readonly Portrait rivalFace = new(null, FaceSize) { Ring = Ramp.Navy, Place = Place.Centre.Up(14) };
    readonly Picture reelShade = new(Sprite.Drawn(Window.Size, PaintShade));
    readonly Node chips_00 = Heap(ChipArt.Stake(Ramp.Red), ZI_ChipSystem.EntryFee, 44, Place.At(110, 866));
    readonly Node chips_01 = Heap(ChipArt.Stake(Ramp.Blue), ZI_ChipSystem.EntryFee, 44, Place.At(610, 866));
    readonly Node chips_02 = Heap(ChipArt.Pot, ZI_ChipSystem.Pot, 66, Place.At(360, 1016));

    public MatchmakingScreen()
    {
        (FillsParent, Active) = (true, false);
        // The rival's face goes in first, so it is child 0 and decoy 1 is child 1, which RunReel
        // relies on.
        slotContainer.Add(rivalFace);
        // Decoys hang below the rival, 260 apart, the eleventh at -2900, so raising the strip by
        // 2860 brings that one to the window. The remainder keeps the picture index inside the
        // list and repeats faces when the list is short, but the list may not be empty.
        for (int decoy = 1; decoy <= Decoys; decoy++)
            slotContainer.Add(new Portrait(Portraits.People[decoy * 7 % Portraits.People.Count], FaceSize) { Ring = Ramp.Navy })
                .Position = new(0, -decoy * FaceStep - 40);
        // Positive angles run anticlockwise, so -28 points right and down, and 208, which is 180 +
        // 28, points left and down: both towards the pot.
        chips_00.Add(new Picture(Chevrons) { Position = new(92, -24), Rotation = -28 });
        chips_01.Add(new Picture(Chevrons) { Position = new(-92, -24), Rotation = 208 });
        chips_02.Add(new Twinkle(40) { Position = new(-74, 92) });
        chips_02.Add(new Twinkle(30) { Position = new(92, 58) });
        Children =
        [
            new Picture(Skins.Plum),
            new Rays(620) { Place = Place.At(360, 540), Colour = Ramp.Purple.Glow.WithAlpha(.18f) },
            Purse,
            title,
            Frame(36, Ramp.Red, new Rays(230) { Colour = Ramp.Gold.Base.WithAlpha(.3f), Count = 14 }, clientProfilePic, personName),
            Frame(416, Ramp.Navy, slotContainer, reelShade, rivalName),
            new Drawing(PaintVersus) { Box = new(294, 458, 132, 132), Cached = true, Bleed = 46 },
            new FlowerStand(Ramp.Teal, 216) { Place = Place.At(360, 1070), Scale = new(1, .56f) },
            chips_00,
            chips_01,
            chips_02,
        ];
    }

    public void ShowPerson(Sprite face, string name) => (clientProfilePic.Sprite, personName.Text) = (face, name);

    public void RunReel(Sprite? face, string name, Action stopped)
    {
        // FillPot fades the chips in from this zero opacity, so it has to run after the reel.
        chips_00.Opacity = chips_01.Opacity = chips_02.Opacity = 0;
        rivalFace.Sprite = face;
        // Child 1 is the last decoy to pass before the rival. When the rival has the person's own
        // face, that decoy takes it as well.
        if (face == clientProfilePic.Sprite)
            ((Portrait)slotContainer.Children[1]).Sprite = face;
        // Each face takes one FaceStep, so the strip starts 11 * 260 = 2860 up and ends at 0,
        // where the rival rests.
        slotContainer.Position = new(0, Decoys * FaceStep);
        int passing = Decoys;
        slotContainer.MoveYTo(0, ReelSeconds).OnUpdate(_ => Tick()).OnComplete(() =>
        {
            (rivalName.Text, title.Text) = (name, "Rival found!");
            title.Pop();
            rivalFace.Pop(.12f);
            reelShade.FadeTo(0, FadeSeconds);
            ZI_SoundUtility.PlayTurnDone();
            stopped();
        });

        void Tick()
        {
            // The rounded quotient is the number of the face nearest the window: 2860 gives 11,
            // 2700 gives 10 and 0 is the rival. A tick sounds when that number changes, once a
            // frame at most, however many faces a slow frame skips.
            int nearest = (int)MathF.Round(slotContainer.Position.Y / FaceStep);
            if (nearest != passing)
                Sounds.ClockTick.Play();
            passing = nearest;
        }
    }

    /// <param name="staked">As the stakes set off.</param>
    public void FillPot(Action staked, Action filled)
    {
        // The stakes appear from 0 to .5 seconds, slide from .5 to 1.5, and fade from 1.5 to 2
        // while the pot fades in. The staked call comes at .5 and filled at 2.
        const float Arrival = FadeSeconds + SlideSeconds;
        var show = this.Sequence();
        foreach (var stake in new[] { chips_00, chips_01 })
        {
            stake.Scale = new(.01f);
            // Insert takes a time counted from the start of the sequence, so both stakes move side
            // by side instead of one after the other.
            show.Insert(0, stake.FadeTo(1, FadeSeconds))
                .Insert(0, stake.ScaleTo(1, FadeSeconds).SetEase(Ease.OutBack))
                .Insert(FadeSeconds, stake.MoveTo(chips_02.Position, SlideSeconds).SetEase(Ease.InOutQuad))
                .Insert(Arrival, stake.FadeTo(0, FadeSeconds));
        }
        show.InsertCall(FadeSeconds, staked)
            .InsertCall(FadeSeconds, () => Sounds.Chip.Play())
            .InsertCall(Arrival, () => Sounds.Coin.Play())
            .Insert(Arrival, chips_02.FadeTo(1, FadeSeconds))
            .OnComplete(filled);
    }

    static Label NameLabel() => new("", TextStyle.OnCream(34, FontWeight.ExtraBold)) { Size = new(204, 48), Place = Place.Bottom.Up(44) };

    static Node Heap(Sprite chips, int sum, float height, Place place) => new Picture(chips)
    {
        Place = place,
        Children = [new Pill($"{sum}", Ramp.Peacock) { Size = new(2.2f * height, height), Place = Place.Bottom.Down(height * .8f) }],
    };

    /// <summary>
    /// The content sits in a clipped node, so portraits outside the window stay hidden. The
    /// window's own painting is a separate node beneath it, because its gold dots lie outside that
    /// clip.
    /// </summary>
    static Slab Frame(float left, Ramp ramp, params Node[] content) => new(ramp)
    {
        Box = new(left, 330, 268, 420),
        Radius = 36,
        Lip = 12,
        HasHighlight = false,
        Children =
        [
            new Drawing((painter, box) => PaintWindow(painter, box, ramp)) { Box = Window, Cached = true, Bleed = 20 },
            new Node("Window") { Box = Window, ClipsChildren = true, ClipRadius = 21, Children = content },
        ],
    };

    static void PaintWindow(Painter painter, Rect box, Ramp ramp)
    {
        painter.Fill(box.Grown(4), 24, ramp.Deep);
        painter.Fill(box, 21, Brush.Vertical(Surfaces.PaperTop, Ramp.Cream.Base));
        // Nine dots a side, at y 22 to 342. They reach 13 + 4.5 = 17.5 beyond the window, within
        // the bleed of 20 that Frame allows.
        for (float y = 22; y < box.Height; y += 40)
        {
            painter.Circle(-13, y, 4.5f, Ramp.Gold.Glow);
            painter.Circle(box.Right + 13, y, 4.5f, Ramp.Gold.Glow);
        }
    }

    static void PaintShade(Painter painter)
    {
        var (dark, clear) = (Ramp.Navy.Deep.WithAlpha(.7f), Ramp.Navy.Deep.WithAlpha(0));
        // Clear between 24% and 76% of the height and dark towards both ends, so faces dim as they
        // enter and leave.
        painter.Fill(new Rect(Window.Size), Brush.Vertical((0, dark), (.24f, clear), (.76f, clear), (1, dark)));
    }

    static void PaintVersus(Painter painter, Rect box)
    {
        // The glow reaches 110 from the centre, 44 past the edge of the 132 box, which is why the
        // drawing needs its bleed of 46.
        painter.Glow(box.Centre, 110, Colour.Hex(0xFFF3B0, .8f));
        Rosette.DrawBody(painter, box, Ramp.Gold);
        painter.Text("VS", box.Centre, TextStyle.Outlined(50, Ramp.Gold));
    }
}
