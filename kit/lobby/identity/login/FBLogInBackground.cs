/*
 * Fills a framed window with four strips of four pictures that drift upwards without end. The
 * constructor builds the strips with portraits. OnStarted then sizes the window and swaps in game
 * icons as far as there are games, so the remaining places keep their portraits. The FBLogInIcon
 * on each strip moves it.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;

namespace IdentityAndSocial;

/// <summary>A window on the night in which the games' icons rise in strips.</summary>
public sealed class FBLogInBackground : Node
{
    const int Strips = 4, IconsInStrip = 4;
    const float StripHeight = 108, IconStep = 112, IconSize = 92, RimWidth = 3;

    readonly Node window;

    public FBLogInBackground()
    {
        window = Add(new Node("Window") { ClipsChildren = true });
        for (int strip = 0; strip < Strips; strip++)
            window.Add(Strip(strip));
    }

    protected override void OnStarted()
    {
        // An object initializer sets Size after the constructor has run, so the window can't be
        // sized earlier. A box of 520 by 216 leaves 514 by 210.
        window.Size = Size - new Vector2(2 * RimWidth);
        var images = window.Children.SelectMany(strip => strip.Children).Cast<Picture>().ToList();
        foreach (var (image, game) in images.Zip(GameManager.Instance?.AllGames ?? []))
            image.Sprite = game.Icon ?? image.Sprite;
        Sprite.Warm(images.Select(image => image.Sprite!), new Vector2(IconSize));
    }

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, 0, Surfaces.SlabBleed, static (painter, box, _) => painter.NightPlate(box));

    static Node Strip(int index)
    {
        // The limits are 216 and -216, a travel of four strip heights, so a strip that jumps back
        // lands one height below the lowest and the rows stay evenly spaced.
        const float Limit = Strips * StripHeight / 2;
        var strip = new Node("Strip")
        {
            Position = new((index % 2 - .5f) * IconStep / 3, StripHeight * (.2f - index)),
            Components = [new FBLogInIcon { m_MoveSpeed = 28, m_TopPosLimit = Limit, m_DownPosLimit = -Limit }],
        };
        for (int place = 0; place < IconsInStrip; place++)
        {
            strip.Add(new Picture(Portraits.People[(index * IconsInStrip + place) * 7 % Portraits.People.Count])
            {
                Size = new(IconSize),
                Position = new((place - (IconsInStrip - 1) / 2f) * IconStep, 0),
            });
        }
        return strip;
    }
}
