namespace CARROM;

/// <summary>A player's colour on their plate. It steps aside for the red piece once they have covered it.</summary>
public sealed class PuckBadge : Node
{
    const float PuckSize = 34, AloneX = 70, AsideX = 50, RedX = 88;

    readonly Picture own, red;
    readonly int outwards;

    public PuckBadge(PawnType colour, bool isLeft)
    {
        outwards = isLeft ? 1 : -1;
        Place = Place.Centre.Down(16);
        own = Add(new Picture(CarromArt.Of(colour)) { Size = new(PuckSize), Position = new(outwards * AloneX, 0) });
        red = Add(new Picture(CarromArt.Red) { Size = new(PuckSize), Position = new(outwards * RedX, 0), Active = false });
    }

    public bool ShowsCover => red.Active;

    public IReadOnlyList<Sprite> Pucks => ShowsCover ? [own.Sprite!, red.Sprite!] : [own.Sprite!];

    public void ShowCover()
    {
        own.MoveXTo(outwards * AsideX, .2f);
        red.PopIn();
        Petals.Burst(this, red.Position, scale: .6f);
    }
}
