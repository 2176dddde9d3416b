/*
 * Lays out the wide featured tile, with text at the left and a banner or the plain icon at the
 * right. The base class calls LayOut whenever style, size or label changes, so positions are
 * worked out there from the current game and label. LayOutTitle breaks and shrinks the name to
 * fit.
 */
using System.Globalization;

namespace TavoLobbyV2;

/// <summary>The large tile: the game's title and "Play" at the left, a scene of its pieces at the right.</summary>
public sealed class FeaturedGameButton : GameButton
{
    public static readonly Vector2 TileSize = new(524, 256);

    const float TextLeft = 26, TitleWidth = 236;
    /// <summary>
    /// The height is the tile's 256 less the Lip of 12.
    /// </summary>
    static readonly Vector2 SceneSize = new(340, 244);

    readonly Node sceneWindow = new("Scene") { ClipsChildren = true, ClipRadius = 32 };
    readonly PlayPlate play = new() { Place = Place.At(TextLeft + 80, 202) };

    public FeaturedGameButton() : base(TileSize)
    {
        (Radius, Lip, IsPlayerCountActive) = (32, 12, true);
        // The index is read while the icon is still a child of Face, so the window takes its place
        // beneath the texts.
        Face.Add(sceneWindow).Index = IconImage.Index;
        sceneWindow.Add(IconImage);
        Face.Add(play);
        AddComponent(new ButtonEffect(ButtonEffect.ButtonEffectType.ROTATION));
    }

    public override void SetPlayerCount(long count)
    {
        // ToTitleCase leaves words in capitals alone, hence the lowering first: CARD with 1500
        // gives "Card, 1.5K Played", and with 0 just "Card".
        string category = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(Category.ToString().ToLowerInvariant());
        SetCategorieText(count > 0 ? $"{category}, {ConvertPlayerCount(count)} Played" : category);
    }

    protected override void LayOut()
    {
        sceneWindow.Box = new(0, 0, Size.X, SceneSize.Y);
        if (Game?.Banner is { } scene)
        {
            // With the banner in place of the game's icon, the base class's hover tilt does not
            // apply.
            IconImage.Sprite = scene;
            IconImage.Box = new(Size.X - SceneSize.X, 0, SceneSize.X, SceneSize.Y);
        }
        else
        {
            PlaceIcon(new(Size.X - 138, 122), 204);
        }

        LayOutTitle();
        CategorieText.Ramp = Ramp;
        // Place takes the middle, so half the width is added: a label 100 wide is centred at 76
        // and starts at 26.
        CategorieText.Place = Place.At(TextLeft + CategorieText.Size.X / 2, 148);
        play.StandOn(Ramp);
    }

    /// <summary>As large as its room allows: one word on one line, more on two, the first rather the longer.</summary>
    void LayOutTitle()
    {
        string title = Game?.DisplayName.ToUpperInvariant() ?? "";
        string[] words = title.Split(' ');
        // "CRAZY EIGHTS ONLINE" breaks after EIGHTS, as a longest line of 12 beats 13. Reverse
        // tries long first lines first, and MinBy keeps the first of equals. One word, or no game,
        // gives no pairs and falls back to words.
        string[] lines = Enumerable.Range(1, words.Length - 1).Reverse()
            .Select(cut => new[] { string.Join(' ', words[..cut]), string.Join(' ', words[cut..]) })
            .MinBy(pair => pair.Max(line => line.Length)) ?? words;

        var style = TextStyle.Lettered(lines.Length == 1 ? 70 : 46, Ramp) with { OutlineWidth = .1f, LineHeight = 1.04f };
        float widest = lines.Max(line => TextBlock.Measure(line, style));
        // Only ever shrinks: a single word measuring 472 goes from 70 to 35. The inner Max avoids
        // dividing by zero for an empty title.
        NameText.Style = style with { Size = MathF.Floor(style.Size * MathF.Min(1, TitleWidth / MathF.Max(1, widest))) };
        NameText.Text = string.Join('\n', lines);
        NameText.Align = TextAlign.Left;
        NameText.Box = new(TextLeft + 2, CategorieText.Active ? 22 : 36, TitleWidth + 20, 110);
    }
}
