using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>The place of a pile, pressed into the felt. It says where each of the pile's cards lies: here, squared up.</summary>
public class PileView : Node
{
    /// <param name="x">Of the middle.</param>
    /// <param name="top">Of the upper edge, from the top of the screen.</param>
    public PileView(Pile pile, float x, float top, float width) : base(pile.Name)
    {
        Pile = pile;
        Box = new(x - width / 2, top, width, width * Spot.HeightPerWidth);
    }

    public Pile Pile { get; }

    /// <summary>Shows faintly in the hollow, like <see cref="Letter"/>.</summary>
    public Sprite? Sign { get; init; }

    public string Letter { get; init; } = "";

    public Spot Base => new(Position, Size.X);

    /// <summary>Where one more card would come to lie.</summary>
    public virtual Spot NextSpot => SpotOf(Pile.Count);

    public virtual Spot SpotOf(int index) => Base;

    protected override void Draw(Painter painter)
    {
        painter.Draw(CardArt.Hollow, Area);
        painter.Fade(.36f);
        if (Sign != null)
            painter.Draw(Sign, Area.Centre, Size.X * .55f);
        if (Letter.Length > 0)
            painter.Text(Letter, Area.Centre.X, Area.Centre.Y, new TextStyle(Size.X * .58f, Colour.White, FontWeight.ExtraBold));
    }
}
