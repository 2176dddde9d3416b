/*
 * Lays out one game tile in two ways, chosen by its width. The constructor adds the description
 * and the play plate once; each layout then shows or hides them, lets the base class place a small
 * tile, and on a wide one replaces that placement with its own.
 */
namespace TavoLobbyV2;

/// <summary>The tile of the rows, the grids and the search. With a row to itself it also says what its game is.</summary>
public sealed class LiteGameButton : GameButton
{
    public static readonly Vector2 TileSize = new(214, 226);

    const float BannerWidth = 500, TextLeft = 256;

    readonly Label description = new() { Align = TextAlign.Left, Wrap = true };
    readonly PlayPlate play = new();

    public LiteGameButton() : base(TileSize)
    {
        IsPlayerCountActive = true;
        Face.Add(description);
        Face.Add(play);
        LayOut();
    }

    protected override void LayOut()
    {
        // The default width of 214 falls short of 500 and keeps the base layout.
        bool isBanner = Size.X >= BannerWidth;
        description.Active = play.Active = isBanner;
        NameText.Align = isBanner ? TextAlign.Left : TextAlign.Centre;
        base.LayOut();
        if (!isBanner)
            return;

        // A tile 680 wide leaves 680 - 256 - 24 = 400 for the words.
        float width = Size.X - TextLeft - 24;
        PlaceIcon(new(132, 108), 176);
        NameText.Style = TextStyle.Outlined(44, Ramp);
        NameText.Box = new(TextLeft, 18, width, 62);
        description.Text = Game?.Description ?? "";
        description.Style = TextStyle.Plain(21) with { DropColour = Ramp.Deep, LineHeight = 1.2f };
        description.Box = new(TextLeft, 78, width - 40, 54);
        CategorieText.Place = Place.At(TextLeft + CategorieText.Size.X / 2, 168);
        play.StandOn(Ramp);
        play.Place = Place.At(Size.X - 24 - play.Size.X / 2, 168);
    }
}
