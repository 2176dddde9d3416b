using Tavo.Kit;
using VELTO_KIT;

namespace ZandolMatch3;

public enum CardVisualBackState_Ext { SIMPLE, DEFAULT }

/// <summary>The kit's face at the size of a cell, whose back may be a skin from the store.</summary>
public sealed class ZI_CardVisualExtended : CardVisual
{
    public const float Width = 91;
    public static readonly Vector2 BoardSize = CardArt.Size * Width / CardArt.Size.X;

    Sprite? skin, kitBack;

    public ZI_CardVisualExtended() => Size = BoardSize;

    public CardVisualBackState_Ext CurrentBackSideState
    {
        get;
        set
        {
            kitBack ??= BackImage;
            BackImage = (field = value) == CardVisualBackState_Ext.SIMPLE ? skin : kitBack;
        }
    } = CardVisualBackState_Ext.DEFAULT;

    /// <summary>Where the last drag was pressed, in world units.</summary>
    public Vector2 PressPoint { get; private set; }

    /// <param name="_cardBackConfig">True asks for the kit's back, as does a missing picture.</param>
    public void UpdateBackImage(Sprite? _cardBackSprite, bool _cardBackConfig)
    {
        skin = _cardBackSprite ?? skin;
        bool showsSkin = _cardBackSprite != null && !_cardBackConfig;
        CurrentBackSideState = showsSkin ? CardVisualBackState_Ext.SIMPLE : CardVisualBackState_Ext.DEFAULT;
    }

    protected override void OnBeginDrag(PointerEvent pointer)
    {
        PressPoint = Screen.ToWorld(pointer.PressPosition);
        base.OnBeginDrag(pointer);
    }
}
