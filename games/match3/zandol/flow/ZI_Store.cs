/*
 * Joins two shelves, grounds and card backs, to one screen with two tabs. Each StoreShelf gets its
 * items, tiles, selection key and the two functions that read and write its record; clicks,
 * selection and loading are passed on to it. OnStarted connects tiles and tabs and loads both
 * shelves, while Init shows the screen and loads them again. CurrentState picks the page that is
 * seen.
 */
using VELTO_KIT;

namespace ZandolMatch3;

public enum StoreState { NONE, CARD_PANEL, THEME_PANEL }

/// <summary>The grounds and card backs that the person has unlocked and chosen.</summary>
public sealed class ZI_Store : Singleton<ZI_Store>
{
    public const string BGContentKey = "StoreBGContentsKEY", CARDContentKey = "StoreCARDContentsKEY";

    readonly StoreShelf grounds, backs;

    public ZI_Store(StoreScreen screen, List<BGContentPair> AllBackgroundsStates, List<StoreContentData> AllCardsStates)
    {
        PanelRoot = screen;
        // ConvertAll keeps the order, so entry i of Items and entry i of Icons come from the same
        // pair. The record holds whole pairs, so reading picks the item out of each. ReadRecord
        // gives null if there is no record, and a null entry for a pair that is null.
        grounds = new()
        {
            Items = AllBackgroundsStates.ConvertAll(pair => pair.storeContentData),
            Icons = AllBackgroundsStates.ConvertAll(pair => pair.bgContentIcon),
            Tiles = screen.AllBackgroundContents,
            SelectionKey = "BGSkin",
            ReadRecord = () => PlayerSettings.Load<BGContentPairSaving>(BGContentKey)?.datas?.Select(pair => pair?.storeContentData),
            WriteRecord = () => PlayerSettings.Save(BGContentKey, new BGContentPairSaving { datas = [.. AllBackgroundsStates] }),
        };
        // The record of the backs holds the items themselves, so it is read without a conversion.
        // Its keys have to differ from those of the grounds, or one shelf would overwrite the
        // other.
        backs = new()
        {
            Items = AllCardsStates,
            Icons = AllCardsStates.ConvertAll(item => item.ContentVisual),
            Tiles = screen.AllCardContents,
            SelectionKey = "CardSkin",
            ReadRecord = () => PlayerSettings.Load<StoreContentDataSaving>(CARDContentKey)?.datas,
            WriteRecord = () => PlayerSettings.Save(CARDContentKey, new StoreContentDataSaving { datas = [.. AllCardsStates] }),
        };
    }

    public static ZI_Store? instance => Instance;

    public StoreScreen PanelRoot { get; }

    public Sprite? SelectedBGSkin { get => grounds.Selected; set => grounds.Selected = value; }

    public Sprite? SelectedCardSkin { get => backs.Selected; set => backs.Selected = value; }

    public int SelectedCardSkinValue => backs.SelectedIndex;

    public StoreState CurrentState
    {
        get;
        set
        {
            field = value;
            // A page is hidden only by the other page's state: CARD_PANEL gives themes false and
            // cards true, THEME_PANEL the reverse, and NONE shows both.
            PanelRoot.ShowPages(themes: value != StoreState.CARD_PANEL, cards: value != StoreState.THEME_PANEL);
        }
    }

    public static void ShowRewardAd(Action<RewardAdStatus>? ondone) => RewardAd.Show(ondone);

    public void Init()
    {
        PanelRoot.Active = true;
        Load();
    }

    public void BGContentClickSintner(ZI_StoreContent tile) => grounds.Click(tile);

    public void CARDContentClickSintner(ZI_StoreContent tile) => backs.Click(tile);

    public void CardPanelBtnClick() => CurrentState = StoreState.CARD_PANEL;

    public void ThemePanelBtnClick() => CurrentState = StoreState.THEME_PANEL;

    protected override void OnStarted()
    {
        // In this mode the tiles and tabs stay unconnected and nothing is loaded at the start; a
        // call of Init still loads.
        if (ZI_GameManager.TavoMode)
            return;
        // Connected here and not in Init, because handlers add up: with a repeated Init one click
        // would run several times.
        foreach (var tile in grounds.Tiles)
            tile.OnContentClick += BGContentClickSintner;
        foreach (var tile in backs.Tiles)
            tile.OnContentClick += CARDContentClickSintner;
        PanelRoot.ThemeTab.Clicked += ThemePanelBtnClick;
        PanelRoot.CardTab.Clicked += CardPanelBtnClick;
        Load();
    }

    void Load()
    {
        grounds.Load();
        backs.Load();
        // Set through the property, so that each load also turns the screen back to the themes
        // page.
        CurrentState = StoreState.THEME_PANEL;
    }
}
