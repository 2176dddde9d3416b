/*
 * Builds a section of buttons that lead out of the lobby, two to a row. Offer collects them first,
 * because their number decides the rows, the height and whether the section shows at all. The
 * conditions are read only here, while the menu is built.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>The ways out of the lobby, under the last games. Only those that lead somewhere are offered.</summary>
sealed class MoreMenu : Node
{
    const float Width = 720, ButtonHeight = 84;

    public MoreMenu(bool hasOnlineGames, bool offersCrossPromotion)
    {
        List<Button> buttons = [];
        Offer(hasOnlineGames, "Multiplayer", Ramp.Green, Signs.Globe, MenuButtonType.MULTIPLAYER);
        Offer(NewRateUs.IsOffered, "Rate us", Ramp.Purple, Signs.Star, MenuButtonType.RATE_US);
        Offer(LobbyLinks.GroupPage != "", "Join our group", Ramp.Blue, Signs.Players, MenuButtonType.JOIN_FB);
        Offer(offersCrossPromotion, "Get Kestrel", Ramp.Orange, Signs.Download, MenuButtonType.DOWNLOAD_KESTREL);

        Add(new SectionHeading("More"));
        float y = GameMenu.HeadingRoom;
        // Three buttons make a row of two and a row of one; passing the row's own length gives the
        // last button the full width. The height is then 70 + 2 * 102 = 274.
        foreach (var row in buttons.Chunk(2))
        {
            foreach (var (column, button) in row.Index())
                Add(button).Box = TileGrid.Cell(new(0, y, Width, ButtonHeight), column, row.Length);
            y += ButtonHeight + 18;
        }
        Size = new(Width, y);
        Active = buttons.Count > 0;

        void Offer(bool leadsSomewhere, string text, Ramp ramp, Sprite sign, MenuButtonType type)
        {
            if (leadsSomewhere)
                buttons.Add(new Button(text, ramp, sign) { TextSize = 27, Components = [new MenuButton(type)] });
        }
    }
}
