/*
 * Fills a popping panel with a face between two flowers, two lines of text and a button. The
 * constructor lays all of it out once; the owner reacts through the public Button.
 */
using Tavo.Kit;

namespace ParkMaster;

/// <summary>Follows the last level.</summary>
sealed class ComingSoonPanel : Panel
{
    public ComingSoonPanel() : base(PanelClip.Pop, "Coming soon")
    {
        // Shared by the face and both flowers, which stand 180 to either side of it, so moving
        // this moves the whole row.
        var middle = Place.Top.Down(226);
        var face = new ReactionFace(74, ReactionFace.Cool) { Place = middle, Components = [new ScaleUp()] };
        face.AddComponent(new HappyEmoji(face));
        Content =
        [
            new Stall("All levels completed!", Ramp.Blue)
            {
                Box = new(60, 340, 600, 590),
                Children =
                [
                    Flower(middle.Left(180), CarColor.RED, CarColor.GREEN),
                    Flower(middle.Right(180), CarColor.BLUE, CarColor.YELLOW),
                    face,
                    new Label("Every car is parked!", TextStyle.OnCream(32, FontWeight.ExtraBold)) { Place = Place.Top.Down(352) },
                    new Label("Play them again from the first.", TextStyle.SecondOnCream(24)) { Place = Place.Top.Down(396) },
                    Button,
                ],
            },
        ];
    }

    /// <summary>
    /// Property initialisers run before the constructor's body, so the button already exists when
    /// Content takes it in.
    /// </summary>
    public Button Button { get; } = new("Play again", Ramp.Green, Signs.Restart) { Box = new(60, 446, 480, 100), TextSize = 36 };

    /// <summary>
    /// Offers one start mark per colour to the randomizer, two for each flower here.
    /// </summary>
    static Picture Flower(Place place, params CarColor[] colours) => new()
    {
        Size = new(124),
        Place = place,
        Components = [new ImageRandomizer { images = [.. colours.Select(colour => LotMarks.Start(CarPaint.Of(colour)))] }],
    };
}
