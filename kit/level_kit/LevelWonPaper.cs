namespace Tavo.Kit;

/// <summary>A level won without stars: paper with one button, above it a face in its wreath, light and lettering.</summary>
public sealed class LevelWonPaper : Node
{
    public const string LevelComplete = "Level Complete!";

    /// <param name="grand">With a crown, two lines of lettering and a word of praise, where nothing behind needs to stay in sight.</param>
    public LevelWonPaper(bool grand = false)
    {
        float radius = grand ? 126 : 82;
        var middle = Place.Top.Up(grand ? 86 : 36);
        Box = grand ? new(40, 798, 640, 324) : new(40, 612, 640, 236);

        Add(new WinnerLight(grand ? 470 : 360) { Place = middle });
        Toys = Add(new Node("Toys") { Place = middle });
        Add(new Paper { FillsParent = true });
        Add(new Garland(Size.X - 32, 4) { Sag = 30, FlowerRadius = 10.5f, Place = Place.Top.Down(12) });
        Add(new Wreath(radius + 11, grand ? 22 : 18) { Place = middle });
        Face = Add(new ReactionFace(radius, ReactionFace.Cool) { Place = middle });
        NewMsg = Add(new Label("Well done!", TextStyle.OnCream(32, FontWeight.ExtraBold)) { Place = Place.Top.Down(118), Active = grand });
        Button = Add(new Button("Tap to Continue", Ramp.Green)
        {
            Box = grand ? new(40, 162, 560, 108) : new(80, 94, 480, 100),
            TextSize = grand ? 38 : 36,
        });

        if (grand)
        {
            Face.Add(new Picture(Signs.Crown) { Size = new(136), Rotation = 4, Place = Place.Centre.Up(radius + 8).Right(4) });
            Add(new Lettering("Level", Ramp.Red, 96) { Arch = 8, DropsIn = true, Place = Place.Top.Up(522) });
        }
        Title = Add(new Lettering(grand ? "Complete!" : LevelComplete, Ramp.Red, grand ? 96 : 76)
        {
            DropsIn = true,
            Place = Place.Top.Up(grand ? 418 : 206),
        });
    }

    /// <summary>Holds the game's own things, behind the paper and round the middle of the face.</summary>
    public Node Toys { get; }

    public ReactionFace Face { get; }

    public Lettering Title { get; }

    public Label NewMsg { get; }

    public Button Button { get; }

    /// <summary>Makes room on the plain paper for the word of praise that the grand one has.</summary>
    public void AddPraise()
    {
        Box = new(40, 590, 640, 280);
        (NewMsg.Place, NewMsg.Active) = (Place.Top.Down(102), true);
        Button.Box = new(80, 138, 480, 100);
    }
}
