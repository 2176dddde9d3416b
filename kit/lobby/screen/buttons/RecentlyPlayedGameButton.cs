/*
 * Arranges a low game tile with its own layout in place of the base one, and adds a play sign once
 * the tile is wide enough.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>A low tile: the icon beside the name.</summary>
public sealed class RecentlyPlayedGameButton : GameButton
{
    public const float Height = 100;

    const float TextLeft = 96, RoomyWidth = 300;

    readonly Picture playSign = new(Signs.Play) { Size = new(34), Place = Place.RightEdge.Left(36).Up(4) };

    public RecentlyPlayedGameButton() : base(new(LiteGameButton.TileSize.X, Height))
    {
        Lip = 8;
        NameText.Wrap = true;
        NameText.Align = TextAlign.Left;
        Face.Add(playSign);
    }

    protected override void LayOut()
    {
        bool isRoomy = playSign.Active = Size.X >= RoomyWidth;
        PlaceIcon(new(52, 48), 72);
        NameText.Style = TextStyle.Outlined(isRoomy ? 26 : 21, Ramp) with { LineHeight = 1.15f };
        // A tile 252 wide leaves 252 - 96 - 10 = 146 for the name; one of 340 leaves 176, which
        // ends short of the play sign.
        NameText.Box = new(TextLeft + (isRoomy ? 8 : 0), 12, Size.X - TextLeft - (isRoomy ? 68 : 10), 68);
    }
}
