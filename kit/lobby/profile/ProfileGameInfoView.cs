/*
 * Shows one game's name, plays and counts as a pressable row. The Game is fixed at construction,
 * while the Tally is replaced from outside whenever results change; the lower-case properties just
 * read through to these two. Apart from the badge, the content is painted in Draw and not built
 * from labels, so Reads has to answer for the painted words.
 */
using IdentityAndSocial;
using Game = TavoKit.GameManagementSystem.Game;

namespace NewProfileMenu;

/// <summary>One game on the profile page; a press opens its leaderboard.</summary>
public sealed class ProfileGameInfoView : Pressable, IWorded
{
    /// <summary>The middles of the columns of wins, losses and draws.</summary>
    internal const float WinsX = 356, LossesX = 454, DrawsX = 552;

    const float TextLeft = 94, NameWidth = 216, NumberWidth = 76;

    static readonly Shape Chevron = Shape.Parse("M597 33L607 42L597 51");

    public ProfileGameInfoView(Game game) : base($"Results of {game.DisplayName}")
    {
        Game = game;
        Size = new(624, 82);
        PressScale = .97f;
        Add(new GameBadge { Game = game, Box = new(12, 8, 64, 64) });
    }

    public Game Game { get; }

    public string gameId => Game.Id;

    public Tally Tally { get; set; }

    public Sprite? gameIcon => Game.Icon;
    public string gameName => Game.DisplayName;
    public int play => Tally.Plays;
    public int win => Tally.Wins;
    public int lose => Tally.Losses;
    public int draw => Tally.Draws;

    string PlaysLine => $"{Numbers.Grouped(play)} played";

    bool IWorded.Reads(string text) => text == gameName || text == PlaysLine;

    protected override void Draw(Painter painter)
    {
        painter.Kept(Area, 0, bleed: 1, static (painter, box, _) =>
        {
            painter.PaperRow(box);
            painter.Stroke(Chevron, Colour.Hex(0xB98550), 5);
        });
        if (HoverShare > 0)
            painter.Fill(Area, 22, Colour.White.WithAlpha(.3f * HoverShare));

        painter.Text(gameName, TextLeft, 29, TextStyle.OnCream(25, FontWeight.ExtraBold), TextAlign.Left, NameWidth);
        painter.Text(PlaysLine, TextLeft, 58, TextStyle.SecondOnCream(18), TextAlign.Left, NameWidth);
        DrawCount(painter, win, WinsX, Ramp.Green.Shade);
        DrawCount(painter, lose, LossesX, Palette.Negative);
        DrawCount(painter, draw, DrawsX, Ramp.Slate.Shade);
    }

    static void DrawCount(Painter painter, int count, float x, Colour colour)
    {
        // A count of zero leaves its column blank.
        if (count > 0)
            painter.Text($"{count}", x, 42, new TextStyle(30, colour, FontWeight.ExtraBold), maxWidth: NumberWidth);
    }
}
