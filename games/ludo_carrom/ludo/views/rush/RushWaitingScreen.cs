/*
 * Shows who has arrived while an online match fills. Show must come first: it puts a grey pawn and
 * a vacancy in place for each seat and fills the first one. Join then fills one more seat with
 * some fanfare, and Hide fades the screen out and destroys it, so an instance serves for one wait.
 * Show and Join share Fill, which keeps the count of those present.
 */
using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>Stands in place of the board while the seats of an online match fill.</summary>
sealed class RushWaitingScreen : Node
{
    const float RoundSeconds = 1.2f, LeaveSeconds = .3f;
    const int Marigolds = 12;

    /// <summary>For each seat the foot and the height of its pawn.</summary>
    static readonly (float X, float Y, float Height)[] stands = [(184, 850, 172), (170, 600, 156), (550, 600, 156), (536, 850, 172)];

    readonly Drawing wheel = new(PaintMarigolds) { Cached = true, Size = new(280), Place = Place.At(360, 632) };
    readonly Pill count = new() { Size = new(144, 56), Place = Place.At(360, 886) };
    /// <summary>
    /// Filled by Show and read by Fill; its size is also the total in the count.
    /// </summary>
    readonly Dictionary<SeatPlate, (Picture Pawn, Node Vacancy)> places = [];
    int joined;

    public RushWaitingScreen()
    {
        FillsParent = true;
        Active = false;
        Children =
        [
            new FlowerStand(Ramp.Purple, 262) { Place = Place.At(360, 640) },
            new Glow(200, Colour.Hex(0xFFF3B8, .5f)) { Place = Place.At(360, 640) },
            wheel,
            RaceArt.FloatingDie(5, 112, Place.At(360, 632), degrees: 6),
            new Lettering("Waiting for players", Ramp.Purple, 60) { Place = Place.At(360, 316), Arch = 16 },
            count,
        ];
    }

    /// <param name="seats">Those that will play; the first is there already.</param>
    public void Show(IReadOnlyList<SeatPlate> seats)
    {
        Active = true;
        // Linear easing lets one round run into the next without slowing down.
        wheel.RotateBy(-360, RoundSeconds).SetEase(Ease.Linear).SetLoops(Tween.Forever);
        foreach (var seat in seats)
        {
            // The colour picks the stand, so its value must lie within the four entries.
            var (x, y, height) = stands[(int)seat.Colour];
            // PawnSize is scaled by height / 100, so a height of 172 gives 1.72 times that size.
            // The low pivot makes the pawn stand on its place instead of being centred there.
            var pawn = Add(new Picture(Pieces.Pawn(Ramp.Slate)) { Size = Pieces.PawnSize * height / 100, Pivot = new(.5f, .065f) });
            pawn.Place = Place.At(x, y);
            pawn.Add(new Label("?", new TextStyle(48, Ramp.Slate.Deep, FontWeight.ExtraBold)) { Place = Place.Top.Down(height * .3f) });
            places[seat] = (pawn, Add(new Vacancy(seat.IsRight) { Size = seat.Size, Place = seat.Place }));
        }

        // Must follow the loop, since the count shows the number of places: with four seats it
        // reads 1 / 4. Calling Fill directly spares the first player the pop, petals and sound.
        Fill(seats[0]);
    }

    /// <summary>
    /// Call it once for each seat given to Show: a seat unknown to places throws, and a second call
    /// for the same seat would count it twice. Fill has already raised the number joined when the
    /// sound is chosen, so the second player gets Sounds.Pop(2).
    /// </summary>
    public void Join(SeatPlate seat)
    {
        var pawn = Fill(seat);
        seat.PopIn();
        pawn.Pop(.2f);
        Petals.Burst(this, pawn.Position + new Vector2(0, pawn.Size.Y * .66f), count: 8, Pieces.RampOf(seat.Colour));
        Sounds.Pop(joined).Play();
    }

    public void Hide() => this.FadeTo(0, LeaveSeconds).SetEase(Ease.InQuad).OnComplete(Destroy);

    static void PaintMarigolds(Painter painter, Rect box)
    {
        // The flowers stand 30 degrees apart and grow from 9 to 20. Their opacity rises from .4
        // and reaches its limit of 1 at index 7, so the turning wheel seems to trail off.
        for (int index = 0; index < Marigolds; index++)
        {
            using var turned = painter.At(box.Centre, degrees: 360f * index / Marigolds);
            painter.Fade(MathF.Min(1, .4f + index * .09f));
            painter.Marigold(0, -116, 9 + index, index % 2 == 0 ? Ramp.Gold : Ramp.Orange);
        }
    }

    Picture Fill(SeatPlate seat)
    {
        var (pawn, vacancy) = places[seat];
        vacancy.Destroy();
        // Removes the question mark from the grey pawn before it takes the seat's colour.
        pawn.DestroyChildren();
        pawn.Sprite = Pieces.Pawn(seat.Colour);
        count.Text = $"{++joined} / {places.Count}";
        return pawn;
    }

    /// <summary>The place of a plate that is still to come.</summary>
    sealed class Vacancy(bool isRight) : Node
    {
        protected override void Draw(Painter painter)
        {
            painter.Kept(Area, isRight, bleed: 1, static (painter, box, isRight) =>
            {
                var face = new Vector2(isRight ? box.Width - 62 : 62, box.Centre.Y);
                painter.Fill(box, 26, Palette.Shadow.WithAlpha(.4f));
                painter.Stroke(box.Grown(-1.5f), 24.5f, Colour.Hex(0x4FA9BC), 3, dash: 10, gap: 12);
                painter.Fill(Shape.Circle(face.X, face.Y, 46), Colour.Hex(0x0A3850), Colour.Hex(0x3B8298), 4);
                painter.Text("?", face, new TextStyle(52, Colour.Hex(0x6FB6C6), FontWeight.ExtraBold));
            });
            // The dots move with the clock, so they are painted outside the kept picture of the
            // plate.
            for (int dot = -1; dot <= 1; dot++)
            {
                // Cutting the sine off at zero lets a dot rest for half of each round. The dots
                // are one radian apart, about .19 seconds, and the left one leads, so the wave
                // runs to the right.
                float lift = MathF.Max(0, MathF.Sin(Clock.Time / RoundSeconds * MathF.Tau - dot));
                var middle = Area.Centre + new Vector2((isRight ? -50 : 50) + dot * 30, -8 * lift);
                painter.Circle(middle, 8, Palette.SecondText.WithAlpha(.45f + .55f * lift));
            }
        }
    }
}
