/*
 * Assembles the playfield and its controls, and holds the parts in public fields for the game to
 * drive. It has no game logic of its own; what it decides is where things stand and which lies
 * over which. Places given in world units are multiplied by UnitsPerWorld for nodes that sit
 * directly on the screen, while grid and aim line go inside a World.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>All that shows while a level is played.</summary>
sealed class PlayScreen : Node
{
    public static readonly Vector2 NextBubblePosition = new(1.375f, -3.375f);

    public readonly BubbleGridView Grid = new();
    public readonly AimLine AimLine = new();
    public readonly ShotCounter Counter = new() { Place = Place.At(184, 1072) };
    public readonly SwapButton SwapButton = new() { Position = NextBubblePosition * Screen.UnitsPerWorld };
    public readonly Lotus Launcher = new() { Position = ShotPath.Muzzle * Screen.UnitsPerWorld };
    public readonly World Shots = new(), LooseBubbles = new();
    public readonly Node Effects = new("Effects");
    public readonly BoosterBar Boosters = new();
    public readonly LessonPill Lesson = new("Aim and tap. Match three of a colour!") { Place = Place.At(360, 850), Active = false };
    public readonly PointingHand Hand = new(120) { Active = false };
    public readonly StarPlate Plate = new() { Place = Place.At(360, 85) };
    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 58) };
    public readonly Button MenuButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };

    public PlayScreen()
    {
        FillsParent = true;
        // The front petals are a separate node and do not follow the launcher, so whoever moves
        // one must move the other.
        Launcher.Front.Position = Launcher.Position;
        // Shots come between the launcher and its front petals, so a loaded bubble appears to sit
        // inside the flower. The dusk covers bubbles but not the effects, plate or buttons.
        Children =
        [
            new World { Children = [Grid, AimLine] },
            LooseBubbles,
            Counter,
            SwapButton,
            Launcher,
            Shots,
            Launcher.Front,
            new Drawing(PaintDusk) { Box = new(0, 0, 720, 168), Cached = true, Bleed = 0 },
            Effects,
            Lesson,
            Hand,
            Boosters,
            Plate,
            BackButton,
            MenuButton,
        ];
    }

    /// <summary>The rows above the view fade out behind the header.</summary>
    static void PaintDusk(Painter painter, Rect area)
    {
        var dusk = Colour.Hex(0x0A3152);
        // Nearly solid at the top, .75 at about 118 of the 168 units, then clear at the lower
        // edge, so no hard line shows.
        painter.Fill(area, Brush.Vertical((0, dusk.WithAlpha(.92f)), (.7f, dusk.WithAlpha(.75f)), (1, dusk.WithAlpha(0))));
    }
}
