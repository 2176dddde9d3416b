/*
 * Builds a still scene from the game's own sprites and start position, in which only one loose
 * bead moves. The constructor places everything; OnStarted sets the leaps going.
 */
using Tavo.Kit;
using SixteenBeads.tenzo_16AI;

namespace SixteenBeads;

/// <summary>The menu's picture: a tilted board set up for a game, and a red bead that keeps leaping for joy beside it.</summary>
public sealed class MenuToys : Node
{
    const float BoardScale = .54f, BoardTilt = -9;

    readonly Picture leaper = Bead(BeadArt.BottomBead, new Vector2(-222, -188), 140);

    public MenuToys()
    {
        var board = new Picture(BeadArt.Board) { Scale = new(BoardScale), Rotation = BoardTilt, Position = new(0, -4) };
        foreach (int point in BoardLayout.Points.Where(point => Data.newBoard[point] != Data.Empty))
        {
            var bead = board.Add(Bead(BeadArt.BeadOf(Data.newBoard[point]), BoardLayout.PositionOf(point), 86));
            // The bead inherits the board's tilt of -9, and turning it by 9 sets it upright again.
            bead.Rotation = -BoardTilt;
        }

        Picture[] loose = [Bead(BeadArt.TopBead, new(236, -148), 96), Bead(BeadArt.TopBead, new(188, -222), 124), leaper];
        // Each shadow comes just before its bead, so it lies beneath it. It is a separate picture
        // and stays on the ground during a leap.
        Children = [board, .. loose.SelectMany(bead => new[] { ShadowOf(bead), bead })];
    }

    protected override void OnStarted() =>
        Every(2.4f, () => leaper.JumpTo(leaper.Position, 56, .5f).SetEase(Ease.Linear), firstAfter: .7f);

    static Picture Bead(Sprite sprite, Vector2 position, float size) => new(sprite) { Position = position, Size = new(size) };

    static Picture ShadowOf(Picture bead) => new(BeadMarks.Shadow)
    {
        Position = bead.Position + bead.Size * new Vector2(.05f, -.25f),
        Size = bead.Size * .95f,
        Tint = Palette.Shadow,
    };
}
