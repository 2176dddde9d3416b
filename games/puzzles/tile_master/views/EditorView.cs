/*
 * Builds the level editor's controls and lays them out, without deciding what they do: they are
 * public fields, so the code that holds the view can attach behaviour and read the inputs. Field
 * initialisers create most controls first; the constructor then groups the size inputs in one
 * panel and the level heap in another. Both panels come last among the children, after the
 * controls they are meant to cover.
 */
namespace TileMaster;

/// <summary>The level editor's controls: choices above, the layer's grid in the middle, palette and saving below.</summary>
sealed class EditorView : Node
{
    public readonly DropDown m_LevelDropdown = new("Level") { Box = new(24, 116, 250, 60) };
    public readonly Button EditButton = new("Edit", Ramp.Green) { Box = new(290, 114, 140, 66) };
    public readonly DropDown m_LayerDropdown = new("Layer") { Box = new(446, 116, 250, 60) };
    /// <summary>
    /// The grid hangs from the middle of the plate behind it: 6 + 708 / 2 = 360 and 200 + 712 / 2 =
    /// 556. Moving the plate means moving this too.
    /// </summary>
    public readonly Node m_MiddlePanelTransform = new("Grid") { Place = Place.At(360, 556) };

    public readonly Tile m_SelectedTile = new() { Name = "Selected", Box = new(24, 976, 88, 88), LetsTouchesThrough = true };
    public readonly Grid m_IconHolderTransform = new() { Box = new(132, 934, 570, 170), CellSize = new(76), Gap = new(5, 14) };

    public readonly Button OptionsButton = new("Size", Ramp.Blue) { Box = new(24, 1132, 150, 76) };
    public readonly Button PreviewButton = new("Preview", Ramp.Purple) { Box = new(190, 1132, 190, 76) };
    public readonly TextField m_InputNewLevelIndex = NumberField("Number", new(404, 1138, 116, 60));
    public readonly Button SaveButton = new("Save", Ramp.Green) { Box = new(540, 1132, 156, 76) };

    public readonly TextField m_InputLayer = NumberField("Layers", new(320, 150, 200, 60));
    public readonly TextField m_InputRow = NumberField("Rows", new(320, 230, 200, 60));
    public readonly TextField m_InputColumn = NumberField("Columns", new(320, 310, 200, 60));
    public readonly Button SaveOptionsButton = new("Apply", Ramp.Green) { Box = new(40, 450, 480, 88) };
    /// <summary>
    /// Assigned in the constructor, because the button only exists once the options stall has made
    /// it.
    /// </summary>
    public readonly Button CloseOptionsButton;
    public readonly Panel m_OptionPanel;

    public readonly TileHeap m_LevelViewerTransform = new() { Size = new(672, 800), Place = Place.At(360, 560), LetsTouchesThrough = true };
    public readonly Button ClosePreviewButton = new("Back to editing", Ramp.Blue) { Box = new(160, 1110, 400, 88) };
    public readonly Panel Preview;

    public EditorView()
    {
        FillsParent = true;
        var options = new Stall("Size", Ramp.Blue)
        {
            Size = new(560, 584),
            Children =
            [
                .. new[] { m_InputLayer, m_InputRow, m_InputColumn }.SelectMany(Captioned),
                new Label("Another size removes all tiles", TextStyle.SecondOnCream(23)) { Place = Place.Top.Down(410) },
                SaveOptionsButton,
            ],
        };
        // The action is empty; the returned button is kept so that the view's user can reach it.
        CloseOptionsButton = options.AddCloseButton(() => { });
        m_OptionPanel = new Panel(name: "Options") { Content = [options] };
        Preview = new Panel(name: "Level preview") { Content = [new Picture(TileArt.Lake), m_LevelViewerTransform, ClosePreviewButton] };

        m_InputNewLevelIndex.Placeholder = "Level";
        m_LayerDropdown.Options = ["No layers"];
        // Fills the empty grid holder until a level is opened, so whoever builds the grid has to
        // remove this label.
        m_MiddlePanelTransform.Add(new Label("Choose a level and press Edit", TextStyle.Second(28, FontWeight.Bold)));
        Children =
        [
            m_LevelDropdown, EditButton, m_LayerDropdown,
            new Plate { Box = new(6, 200, 708, 712) }, m_MiddlePanelTransform,
            m_SelectedTile, m_IconHolderTransform,
            OptionsButton, PreviewButton, m_InputNewLevelIndex, SaveButton,
            m_OptionPanel, Preview,
        ];
    }

    /// <summary>
    /// Digits only shuts out a sign or a decimal point, but not zero or an empty field, so a reader
    /// of the text has to deal with both.
    /// </summary>
    static TextField NumberField(string name, Rect box) => new(name) { Box = box, DigitsOnly = true, Limit = 3 };

    /// <summary>
    /// The input's name doubles as its visible caption, so renaming the field changes the screen.
    /// The pivot ties the caption by its left edge, which lines up captions of different lengths.
    /// </summary>
    static Node[] Captioned(TextField input) =>
        [new Label(input.Name, TextStyle.OnCream(28), "Caption") { Pivot = new(0, .5f), Place = input.Place.Left(370) }, input];
}
