/*
 * Draws one place of a leaderboard as a strip with rank, portrait, name and wins. The base class
 * calls Refresh whenever an entry is set or cleared; it hides a row without a rank and decides
 * whether a medal shows, and Draw goes by that decision.
 */
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>A player in a row on the paper; the own row is gold.</summary>
sealed class LeaderboardRow : LbPlayerInfoView
{
    public const float Height = 74;

    const float Middle = 36, RankX = 44;

    readonly Medal rankBg = new(radius: 24) { Place = Place.At(RankX, Middle) };

    public LeaderboardRow() : base(new Portrait(diameter: 60) { Place = Place.At(116, Middle) })
    {
        Size = new(624, Height);
        Add(rankBg);
    }

    protected override void Refresh()
    {
        Active = rank > 0;
        // Ranks 1 to 3 have a metal. For the others the medal is hidden, so the gold fallback
        // below only fills a ramp that isn't seen.
        rankBg.Active = MetalOf(rank) != null;
        (rankBg.Text, rankBg.Ramp) = ($"{rank}", MetalOf(rank) ?? Ramp.Gold);
    }

    protected override void Draw(Painter painter)
    {
        var strong = IsOwn ? TextStyle.OnGold(27) : TextStyle.OnCream(27, FontWeight.ExtraBold);
        painter.Kept(Area, IsOwn, bleed: 1, static (painter, box, isOwn) => painter.PaperRow(box, isOwn));
        // The medal already carries the number, so it is written here only when there is none.
        if (!rankBg.Active)
            painter.Text($"{rank}", RankX, Middle, IsOwn ? strong : strong with { Colour = Palette.Caption }, maxWidth: 68);
        painter.Text(playerName, 164, Middle, IsOwn ? strong : TextStyle.OnCream(27), TextAlign.Left, maxWidth: 330);
        painter.Text($"{win}", 598, Middle, strong with { Size = 29 }, TextAlign.Right, maxWidth: 92);
    }
}
