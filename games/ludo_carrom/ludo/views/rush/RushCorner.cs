/*
 * Shows a seat's kill count and rank medal on a slab in the seat's colour. Colour restyles the
 * count, Show updates the numbers, and Draw chooses between the colour's mark and the caption by
 * whether the count has a text yet. That text is empty until the first Show, which is how an empty
 * seat is told from one with zero kills.
 */
using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>A seat's corner of the board with its kills and its rank. An empty seat's shows only its mark.</summary>
sealed class RushCorner : Node
{
    const float MedalInset = 78;

    static readonly Ramp[] metals = [Ramp.Gold, Ramp.Slate, Ramp.Wood, Ramp.Cream];

    readonly Label kills = new() { Position = new(0, 10) };
    readonly Medal rank = new(radius: 27) { Active = false };

    public RushCorner(int seat)
    {
        Size = new(4 * LudoLayout.RushSquare);
        // A yard on the diagonal normalises to about (±.71, ±.71). The root of two brings that
        // back to ±1, so the medal sits 78 from the centre along both axes, then 2 higher.
        rank.Position = Vector2.Normalize(LudoLayout.RushYard(seat)) * MathF.Sqrt(2) * MedalInset + new Vector2(0, 2);
        Children = [kills, rank];
    }

    public PlayerColour Colour
    {
        get;
        set
        {
            var ramp = Pieces.RampOf(field = value);
            var enamel = Brush.Vertical(ramp.Light, ramp.Base);
            kills.Style = TextStyle.Outlined(84, ramp) with { Fill = enamel, OutlineWidth = .05f, Drop = .04f };
        }
    }

    /// <summary>
    /// A null place leaves the medal as it is. Otherwise it must run from 1 to 4, because it
    /// indexes the metals, and a repeated place returns early so that the medal does not pop in
    /// again.
    /// </summary>
    public void Show(int? place, int killCount)
    {
        if (kills.Text != $"{killCount}")
            kills.Pop(.35f);
        kills.Text = $"{killCount}";
        if (place is not { } number || rank.Text == $"{number}")
            return;

        (rank.Text, rank.Ramp) = ($"{number}", metals[number - 1]);
        rank.PopIn();
    }

    /// <summary>
    /// The painting is static and sees just the tuple, so anything else it should depend on has to
    /// be added there.
    /// </summary>
    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Colour, IsTaken: kills.Text != ""), bleed: 0, static (painter, box, look) =>
        {
            var (ramp, slab, middle) = (Pieces.RampOf(look.Colour), box.Grown(-2), box.Centre - new Vector2(0, 2));
            painter.Fill(slab, 18, ramp.Shade);
            painter.Fill(slab with { Height = slab.Height - 5 }, 18, Brush.Vertical(ramp.Light, ramp.Base));
            painter.Doily(middle, box.Width * .38f, ramp);
            if (look.IsTaken)
                painter.Text("Kills", middle.X, middle.Y + 48, TextStyle.Caption(20) with { Weight = FontWeight.ExtraBold });
            else
                painter.Tinted(Pieces.Mark(look.Colour), middle, 96, ramp.Light);
        });
}
