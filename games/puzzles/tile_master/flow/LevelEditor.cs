/*
 * Lets a developer change a copy of a level and copy it out as text. EditLevel makes the working
 * copy, LoadLevel refreshes the counts and the layer list, and LayerChanged builds the grid of one
 * layer. Taps on either the palette or the grid arrive at TappedOnATile, which keeps Level, the
 * shown tile and the icon counts in step. OnStarted fills the palette and connects the buttons,
 * and SaveLevel writes the result to the clipboard.
 */
using TavoKit.Utility;

namespace TileMaster;

/// <summary>For those who make levels: edits a copy of a made level layer by layer, and hands it over as text.</summary>
sealed partial class LevelEditor : Singleton<LevelEditor>
{
    const int EditorFrameRate = 5, LongestSide = 20;
    const float LargestTile = 60, GridRoom = 700;

    public IReadOnlyList<Level> Levels = LevelText.Made;

    public required EditorView view;

    /// <summary>
    /// The palette in order: the tile at index i stands for icon i + 1.
    /// </summary>
    readonly List<Tile> _iconTiles = [];
    /// <summary>
    /// -1 means that no level has been loaded, which SaveLevel checks for.
    /// </summary>
    int _loadedLevelIndex = -1, _selectedIconIndex;
    bool _optionChanged;

    /// <summary>The working copy.</summary>
    public Level Level { get; private set; } = new();

    public int Edits { get; private set; }

    public int LevelsSaved { get; private set; }

    protected override bool KeepsFirst => true;

    public void EditLevel()
    {
        _loadedLevelIndex = view.m_LevelDropdown.Value;
        // A copy, so that edits leave the made levels untouched and the same level can be loaded
        // afresh.
        Level = Levels[_loadedLevelIndex].CopyLevel();
        view.m_InputNewLevelIndex.Text = $"{_loadedLevelIndex + 1}";
        LoadLevel();
    }

    public void LoadLevel()
    {
        foreach (var icon in _iconTiles)
            icon.SetCnt(Level.Tiles.Count(id => Level[id] == icon.TypeId));
        view.m_LayerDropdown.Options = [.. Level.Layers.Select((_, layer) => $"Layer {layer + 1}")];
        view.m_LayerDropdown.Value = 0;
        LayerChanged();
    }

    public void LayerChanged()
    {
        view.m_MiddlePanelTransform.DestroyChildren();
        int layer = view.m_LayerDropdown.Value;
        if (Level.Layers.ElementAtOrDefault(layer) is not { Row: var rows })
            return;

        // The longer side decides: 20 rows give tiles of 700 / 20 = 35, while 10 would give 70 and
        // are held to 60.
        float side = MathF.Min(LargestTile, GridRoom / Math.Max(Level.MaxRow, Level.MaxColumn));
        for (int row = 0; row < rows.Length; row++)
        {
            foreach (var (col, icon) in rows[row].Col.Index())
            {
                int id = Level.IndexToTileId(layer, row, col);
                var tile = new Tile { Name = $"Cell {id}", Position = side * Level.PlaceOf(id), Tapped = TappedOnATile };
                view.m_MiddlePanelTransform.Add(tile).SetTile(id, icon, side);
            }
        }
    }

    /// <summary>A tile of the palette chooses its icon. One of the grid takes that icon, or loses it if it has it already.</summary>
    public void TappedOnATile(Tile tile)
    {
        // Choosing an icon counts as an edit too, not only changes to the grid.
        Edits++;
        if (tile.IsIcon)
        {
            _selectedIconIndex = tile.Id;
            view.m_SelectedTile.SetSprite(TileArt.TileIcons[_selectedIconIndex]);
            return;
        }

        // Icons in a level count from 1, as 0 is an empty cell. With palette index 2 chosen, a
        // cell holding 5 becomes 3, and a cell holding 3 becomes 0.
        int chosen = _selectedIconIndex + 1;
        int icon = tile.TypeId == chosen ? 0 : chosen;
        // For an empty cell the index is -1, which finds no palette tile and so changes no count.
        // The same holds below when the cell is being emptied.
        _iconTiles.ElementAtOrDefault(tile.TypeId - 1)?.ChangeCnt(-1);
        _iconTiles.ElementAtOrDefault(icon - 1)?.ChangeCnt(+1);
        // Writes the level and the tile together. It must follow the counts, which still need the
        // old TypeId.
        tile.SetTile(tile.Id, Level[tile.Id] = icon, tile.Size.X);
    }

    public void OptionPanel(bool show)
    {
        // Opening fills the fields from the level, so entries left over from an earlier visit are
        // lost.
        if (show)
        {
            view.m_InputLayer.Text = $"{Level.Layers.Length}";
            view.m_InputRow.Text = $"{Level.MaxRow}";
            view.m_InputColumn.Text = $"{Level.MaxColumn}";
            view.m_OptionPanel.Show();
            return;
        }

        view.m_OptionPanel.Hide();
        // The grid is rebuilt only after a change of size, however the panel was closed.
        if (_optionChanged)
            LoadLevel();
        _optionChanged = false;
    }

    /// <summary>Another size empties the level. Entries that give no level change nothing.</summary>
    public void SaveOptions()
    {
        var (layers, rows, columns) = (NumberIn(view.m_InputLayer), NumberIn(view.m_InputRow), NumberIn(view.m_InputColumn));
        // With at least one layer, rows and columns must be at least 1 as well. For 8 rows and 5
        // columns, 5 layers pass and 6 are refused; text that is no number reads as 0 and is
        // refused too.
        if (layers < 1 || layers > Math.Min(rows, columns) || Math.Max(rows, columns) > LongestSide)
        {
            Tell($"Up to {LongestSide} rows and columns, and no more layers than either");
            return;
        }

        // The same size again keeps the tiles.
        if ((layers, rows, columns) != (Level.Layers.Length, Level.MaxRow, Level.MaxColumn))
        {
            Level.Reset(layers, rows, columns);
            _optionChanged = true;
        }
        // Comes after the flag is set, because closing the panel is what acts on it.
        OptionPanel(show: false);
    }

    public void LevelVisibility(bool show)
    {
        if (show)
        {
            view.Preview.Show();
            view.m_LevelViewerTransform.Show(new TileBoard(Level));
        }
        else
        {
            view.Preview.Hide();
            view.m_LevelViewerTransform.Clear();
        }
    }

    /// <summary>The level goes to the clipboard, from where its maker pastes it into the file of levels.</summary>
    public void SaveLevel()
    {
        if (_loadedLevelIndex < 0)
        {
            Log.Info("Level in not loaded yet");
            Tell("Load a level first");
            return;
        }

        int number = NumberIn(view.m_InputNewLevelIndex);
        if (number < 1)
        {
            Tell("Give the level a number");
            return;
        }

        Level.Name = $"Level {number}";
        // Must happen before the level is written, so that the text has no empty rows.
        Level.DropEmptyRows();
        Desktop.Clipboard = LevelText.Write(Level);
        Log.Info($"Level {number} Saved");
        Tell($"Level {number} is on the clipboard");
        Level = Level.CopyLevel();
        LevelsSaved++;
    }

    protected override void OnStarted()
    {
        view.m_SelectedTile.SetSprite(TileArt.TileIcons[_selectedIconIndex]);
        view.m_LevelDropdown.Options = [.. Levels.Select(level => level.Name)];
        for (int icon = 0; icon < TileArt.TileIcons.Count; icon++)
        {
            var tile = new Tile { Name = $"Icon {icon + 1}", Tapped = TappedOnATile };
            // The id counts from 0 and serves as index into TileIcons; the type counts from 1, as
            // in a level.
            tile.SetTile(icon, icon + 1, size: -1);
            _iconTiles.Add(view.m_IconHolderTransform.Add(tile));
        }

        view.m_LayerDropdown.Changed += _ => LayerChanged();
        view.EditButton.Clicked += EditLevel;
        view.OptionsButton.Clicked += () => OptionPanel(show: true);
        view.CloseOptionsButton.Clicked += () => OptionPanel(show: false);
        view.SaveOptionsButton.Clicked += SaveOptions;
        view.PreviewButton.Clicked += () => LevelVisibility(show: true);
        view.ClosePreviewButton.Clicked += () => LevelVisibility(show: false);
        view.SaveButton.Clicked += SaveLevel;
        BackKey.Register(view.m_OptionPanel, BackRank.Dialog, () => OptionPanel(show: false));
        BackKey.Register(view.Preview, BackRank.Dialog, () => LevelVisibility(show: false));
        // The frame rate is shared by the whole program, so OnDestroyed puts it back to the
        // maximum when the editor closes.
        Clock.FrameRate = EditorFrameRate;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clock.FrameRate = Clock.MaxFrameRate;
    }

    /// <summary>0 for anything but a whole number.</summary>
    static int NumberIn(TextField input) => int.TryParse(input.Text, out int number) ? number : 0;

    static void Tell(string words) => ToastNotification.Instance?.Show(words, true, 3);
}
