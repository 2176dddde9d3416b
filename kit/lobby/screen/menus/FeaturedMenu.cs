namespace TavoLobbyV2;

/// <summary>The row of large tiles, which lean while it is dragged and come to rest one at a time.</summary>
public sealed class FeaturedMenu : GameMenu
{
    const float Gap = 18;

    /// <summary>Above and below the tiles, for their near edge as they lean.</summary>
    const float LeaningRoom = 18;

    readonly List<ButtonEffect> _buttonEffectList = [];

    public FeaturedMenu() : base(MenuType.FEATURED_GAMES)
    {
        Active = false;
        OnButtonEffectAdd += AddButtonEffect;

        var strip = AddStrip();
        strip.SnapStep = FeaturedGameButton.TileSize.X + Gap;
        strip.ClipsChildren = false;
        strip.Touch.DragBegan += _ => Lean(0);
        strip.Touch.Dragged += pointer => Lean(pointer.Delta.X);
        strip.Touch.DragEnded += _ => Lean(0);
    }

    public void AddButtonEffect(ButtonEffect buttonEffect) => _buttonEffectList.Add(buttonEffect);

    public void UpdateSize()
    {
        int count = GetGameButtonList().Count;
        var tile = count > 1 ? FeaturedGameButton.TileSize : FeaturedGameButton.TileSize with { X = Width - 2 * TileGrid.Margin };
        Size = new(Width, LeaningRoom + tile.Y + TileGrid.ShadowRoom);
        Content.LayOutRow(LeaningRoom, tile, Size.Y, Gap);
        Active = count > 0;
    }

    void Lean(float pointerX)
    {
        foreach (var effect in _buttonEffectList)
            effect.RotationUpdate(pointerX);
    }
}
