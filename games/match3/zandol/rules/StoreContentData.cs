namespace ZandolMatch3;

public enum StoreContentState { SELECTED, NOT_SELECTED, LOCKED, COMMING_SOON }

/// <summary>One skin of the store.</summary>
public sealed class StoreContentData
{
    public StoreContentState ContentState;
    public string Caption = "";

    // Not public, so that it stays out of the saved record.
    internal Sprite? ContentVisual;
}

/// <summary>A ground, with the picture of its tile.</summary>
public sealed class BGContentPair
{
    public StoreContentData storeContentData = new();

    internal Sprite? bgContentIcon;
}

public sealed class BGContentPairSaving
{
    public List<BGContentPair?>? datas;
}

public sealed class StoreContentDataSaving
{
    public List<StoreContentData?>? datas;
}
