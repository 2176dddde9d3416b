/*
 * Hands out the icons of the interface. Most properties look up a symbol each time they are read,
 * through Glyph in the signs sheet or Emblem in the emblems sheet; the sheets keep what they have
 * loaded, so repeated reads are cheap. The chip, the dealer's badge and the medals are drawn in
 * code instead, the latter two with lettering from Engraved.
 */
namespace Tavo.Kit;

/// <summary>The small pictures on buttons and plates: white glyphs that take any tint, then coloured emblems.</summary>
public static class Signs
{
    /// <summary>
    /// The string is the symbol's id in the SVG, in lower case with hyphens, as in "arrow-left" for
    /// ArrowLeft. The compiler does not check it, so rename a symbol in both places.
    /// </summary>
    public static Sprite Back => Glyph("back");
    public static Sprite Next => Glyph("next");
    public static Sprite Up => Glyph("up");
    public static Sprite ArrowLeft => Glyph("arrow-left");
    public static Sprite ArrowRight => Glyph("arrow-right");
    public static Sprite ArrowUp => Glyph("arrow-up");
    public static Sprite Close => Glyph("close");
    public static Sprite Tick => Glyph("tick");
    public static Sprite Plus => Glyph("plus");
    public static Sprite Minus => Glyph("minus");
    public static Sprite Play => Glyph("play");
    public static Sprite Skip => Glyph("skip");
    public static Sprite Settings => Glyph("settings");
    public static Sprite Menu => Glyph("menu");
    public static Sprite Sort => Glyph("sort");
    public static Sprite Home => Glyph("home");
    public static Sprite Search => Glyph("search");
    public static Sprite Restart => Glyph("restart");
    public static Sprite Undo => Glyph("undo");
    public static Sprite Swap => Glyph("swap");
    public static Sprite Share => Glyph("share");
    public static Sprite Send => Glyph("send");
    public static Sprite Rules => Glyph("rules");
    public static Sprite Hint => Glyph("hint");
    public static Sprite Info => Glyph("info");
    public static Sprite Warning => Glyph("warning");
    public static Sprite Sound => Glyph("sound");
    public static Sprite Music => Glyph("music");
    public static Sprite Vibration => Glyph("vibration");
    public static Sprite Chat => Glyph("chat");
    public static Sprite Smile => Glyph("smile");
    public static Sprite Profile => Glyph("profile");
    public static Sprite Players => Glyph("players");
    public static Sprite Pad => Glyph("pad");
    public static Sprite Lock => Glyph("lock");
    /// <summary>
    /// The white star for tinting; GoldStar is the coloured one, from the other sheet.
    /// </summary>
    public static Sprite Star => Glyph("star");
    public static Sprite Heart => Glyph("heart");
    public static Sprite Gift => Glyph("gift");
    public static Sprite Chart => Glyph("chart");
    public static Sprite Edit => Glyph("edit");
    public static Sprite Exit => Glyph("exit");
    public static Sprite Download => Glyph("download");
    public static Sprite Clock => Glyph("clock");
    public static Sprite Eye => Glyph("eye");
    public static Sprite Blind => Glyph("blind");
    public static Sprite Cards => Glyph("cards");
    public static Sprite Dice => Glyph("dice");
    public static Sprite Token => Glyph("token");
    public static Sprite Video => Glyph("video");
    public static Sprite Globe => Glyph("globe");

    public static Sprite Coin => Emblem("coin");
    /// <summary>
    /// Passes no label, so the chip's face stays plain.
    /// </summary>
    public static Sprite Chip => Pieces.Chip(Ramp.Red);
    public static Sprite Crown => Emblem("crown");
    public static Sprite GoldStar => Emblem("gold-star");

    /// <summary>Marks a wild card.</summary>
    public static Sprite Wild => Emblem("wild");

    /// <summary>The pointing hand of lessons and hints.</summary>
    public static Sprite Hand => Emblem("hand");

    /// <summary>The gold arrow over a piece that may move.</summary>
    public static Sprite Pointer => Emblem("pointer");

    /// <summary>The badge of the seat that deals.</summary>
    public static Sprite Dealer { get; } = Sprite.Drawn(new Vector2(100), painter =>
    {
        // The badge goes first, because the letter is painted over it.
        painter.Draw(Emblem("dealer-badge"));
        painter.Text("D", 50, 50, Engraved(50, Palette.BlackSuit));
    });

    /// <summary>Gold, silver or bronze with the number of the place, 1 to 3.</summary>
    public static Sprite Medal(int place) => Sprite.Drawn(place, new Vector2(48), static (painter, place) =>
    {
        // Slate serves as silver and wood as bronze. Everything except 1 and 2 takes the last
        // case, so keeping to 1 to 3 is up to the caller.
        var metal = place switch { 1 => Ramp.Gold, 2 => Ramp.Slate, _ => Ramp.Wood };
        painter.Medal(new Vector2(24), 21.5f, metal);
        // The digit takes the deep tone of the medal's own metal, so it follows the switch above
        // without a second choice of colour.
        painter.Text(place.ToString(), 24, 24, Engraved(23, metal.Deep));
    }, bleed: 6);

    static Sprite Glyph(string name) => Sheet.Signs[name];

    /// <summary>
    /// A symbol is searched for in this one sheet only, so one that moves between the two SVG files
    /// needs the other helper.
    /// </summary>
    static Sprite Emblem(string name) => Sheet.Emblems[name];

    /// <summary>
    /// Shared by the dealer's letter and the medals' digits, so a change here alters both. The size
    /// is in the units of the sprite: 50 on a badge of 100 and 23 on a medal of 48 are each about
    /// half.
    /// </summary>
    static TextStyle Engraved(float size, Colour colour) => new(size, colour, FontWeight.ExtraBold) { Puff = .03f };
}
