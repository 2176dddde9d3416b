/*
 * Runs one page of the store. The choice is held twice, as an index in the preferences and as the
 * SELECTED state of one item, and Mark brings both and the tiles into line. Load comes first, to
 * take the saved states into Items; after that a click ends in a message, in Select, or in a
 * reward video that leads to Select.
 */
using TavoKit.Utility;

namespace ZandolMatch3;

/// <summary>One page of the store: its skins, their tiles, and the one that is in use.</summary>
sealed class StoreShelf
{
    /// <summary>
    /// Items, Icons and Tiles go together by index. There may be more tiles than items, and those
    /// read "Coming soon", but at least one item is needed because the selection falls back to
    /// index 0.
    /// </summary>
    public required IReadOnlyList<StoreContentData> Items { get; init; }
    public required IReadOnlyList<Sprite?> Icons { get; init; }
    public required IReadOnlyList<ZI_StoreContent> Tiles { get; init; }

    /// <summary>The preference that holds the index of the skin in use.</summary>
    public required string SelectionKey { get; init; }

    /// <summary>The saved entries in catalogue order; none while there is no record.</summary>
    public required Func<IEnumerable<StoreContentData?>?> ReadRecord { get; init; }
    public required Action WriteRecord { get; init; }

    public int SelectedIndex
    {
        // A missing or outdated index counts as 0: with five items, a stored 7 gives the first.
        get => Preferences.GetInt(SelectionKey) is var index && index >= 0 && index < Items.Count ? index : 0;
        private set => Preferences.SetInt(SelectionKey, value);
    }

    /// <summary>Setting a picture that the shelf doesn't have changes nothing.</summary>
    public Sprite? Selected
    {
        get => Items[SelectedIndex].ContentVisual;
        // The current index is the default of the search, so an unknown picture just writes the
        // same index again.
        set => SelectedIndex = Enumerable.Range(0, Items.Count).FirstOrDefault(index => Items[index].ContentVisual == value, SelectedIndex);
    }

    public void Load()
    {
        var saved = ReadRecord();
        foreach (var (item, entry) in Items.Zip(saved ?? []))
        {
            // The item then keeps the state it has in the catalogue.
            if (entry == null || !Enum.IsDefined(entry.ContentState))
                continue;
            item.ContentState = entry.ContentState;
            // The record overrules the stored index. If several entries claim to be selected, the
            // last one wins.
            if (item.ContentState == StoreContentState.SELECTED)
                Selected = item.ContentVisual;
        }
        Mark(SelectedIndex);
        // Written only after Mark, so that the first record already contains the selected skin.
        if (saved == null)
            WriteRecord();
    }

    public void Click(ZI_StoreContent tile)
    {
        int index = Tiles.ToList().IndexOf(tile);
        switch (tile.ContentState)
        {
            case StoreContentState.COMMING_SOON:
                ToastNotification.Instance?.Show("Content Coming soon!");
                break;
            // Stands ahead of the cases that use index, so a tile from another shelf never reaches
            // Select with -1.
            case var _ when index < 0:
                ToastNotification.Instance?.Show("Content Unknown!");
                break;
            case StoreContentState.SELECTED:
                ToastNotification.Instance?.Show("Already Selected!");
                break;
            case StoreContentState.NOT_SELECTED:
                Select(index);
                break;
            // Any other state has to be earned. Select turns it into SELECTED, and a later choice
            // turns that into NOT_SELECTED, so the skin stays unlocked.
            default:
                ZI_Store.ShowRewardAd(status =>
                {
                    if (RewardAd.Announce(status, "Content Unlocked!"))
                        Select(index);
                });
                break;
        }
    }

    void Select(int index)
    {
        Mark(index);
        WriteRecord();
        Tiles[index].Pop(.05f);
    }

    /// <summary>Leaves exactly one skin selected, whatever a record said, and brings the tiles in line.</summary>
    void Mark(int selected)
    {
        // Clearing comes before setting, or choosing the skin already in use would leave none
        // selected.
        foreach (var item in Items.Where(item => item.ContentState == StoreContentState.SELECTED))
            item.ContentState = StoreContentState.NOT_SELECTED;
        Items[selected].ContentState = StoreContentState.SELECTED;
        SelectedIndex = selected;
        foreach (var (index, tile) in Tiles.Index())
        {
            var item = Items.ElementAtOrDefault(index);
            tile.ContentVisual.Sprite = Icons.ElementAtOrDefault(index);
            tile.ContentState = item?.ContentState ?? StoreContentState.COMMING_SOON;
            tile.Caption = item?.Caption ?? "Coming soon";
        }
    }
}
