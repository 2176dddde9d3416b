using Tavo.Kit;
using TavoUI;

namespace Ludo;

/// <summary>The classic board in its theme, with all that moves on it.</summary>
sealed class LudoBoardView : Picture
{
    const float PawnHeight = 60, SpotScale = 1.5f;

    static readonly Sprite spot = Sprite.Drawn(new Vector2(30), painter => painter.Circle(15, 15, 15, Colour.White));

    readonly Node trail = new("Trail");
    readonly PawnLayer pawns = new();

    public LudoBoardView()
    {
        Size = new(RaceTable.BoardSide);
        Children = [trail, pawns, Soul];
        Sprite.Warm([spot], SpotScale * spot.Size);
    }

    public CaptureEffect Soul { get; } = new();

    public Colour TrailColour { get; set; }

    public BoardPawn AddPawn(PlayerColour colour, Vector2 position) =>
        pawns.Add(new BoardPawn(colour, PawnHeight, LudoLayout.Square) { Position = position });

    /// <summary>A spot of the mover's colour swells on a square that it has touched, and fades away.</summary>
    public void MarkTrail(Vector2 position)
    {
        var mark = trail.Add(new Picture(spot) { Tint = TrailColour.WithAlpha(.55f), Position = position, Scale = Vector2.Zero });
        mark.Sequence().Append(mark.ScaleTo(SpotScale, .3f)).Append(mark.ScaleTo(0, .2f)).OnComplete(mark.Destroy);
    }
}
