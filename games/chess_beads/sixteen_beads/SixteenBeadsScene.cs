/*
 * Builds the node tree of the game and hands the parts to each other: the frame gets the board,
 * header, menu and end panel, and the manager gets the frame, the board and the effect nodes it
 * will show and hide. Sprites are warmed first, so that they are ready before play.
 */
using Tavo.Kit;
using TavoUI;

namespace SixteenBeads;

public sealed class SixteenBeadsScene : Scene
{
    protected override Node Build()
    {
        Sprite.Warm([BeadArt.Board, BeadMarks.MayMove, BeadArt.Glow, BeadMarks.Target, BeadArt.CaptureTarget, BeadArt.Landing]);
        Sprite.Warm([BeadArt.TopBead, BeadArt.BottomBead], new Vector2(BeadArt.BeadSize));

        var header = new BoardGameHeader();
        var board = new PlayGame { Place = Place.At(360, 700) };
        var menu = new BoardGameMenu("Sixteen Beads", Ramp.Blue) { Toys = [new MenuToys { Place = Place.At(360, 556) }] };
        var endPanel = new BoardGameGameOver();
        var frame = new BoardGameFrame { ExitName = "sixteen beads", Table = board, Header = header, Menu = menu, EndPanel = endPanel };

        // The glow and the lines hang under the board's Effects because they are placed by
        // GameData.positions, which count from the middle of the board. There is one line per
        // direction, and DrawLineIndicate ignores an index beyond that.
        var manager = new GameManager
        {
            Order = 1,
            frame = frame,
            m_GameBoardPos = board,
            m_LineImgs = [.. Enumerable.Range(0, BoardLayout.Directions).Select(_ => board.Effects.Add(MoveLine()))],
            m_BeadGlow = board.Effects.Add(new Picture(BeadArt.Glow, "Glow") { Active = false }),
            m_DoubleKillText = board.Add(KillText("Double capture!", Ramp.Green)),
            m_TripleKillText = board.Add(KillText("Triple capture!", Ramp.Purple)),
            m_MultiKillText = board.Add(KillText("Mega capture!", Ramp.Orange)),
        };

        return new Node("SixteenBeads")
        {
            // Captured beads fly over the header.
            Children = [new Background(360, 660), header, board, menu, endPanel],
            Components =
            [
                new sixtnbds_AudioManager(),
                new NewProfileManager { m_PlayerCanvasGroup = header.PlayerProfile, m_OpponentCanvasGroup = header.OpponentProfile },
                frame,
                manager,
                new BeadsPlayable(manager),
            ],
        };
    }

    static Drawing MoveLine() => new(BeadMarks.PaintRod, "Line");

    /// <summary>
    /// Starts inactive, and is warmed at KillTextScale because that is the size at which
    /// ShowKillText lets it rest.
    /// </summary>
    static Lettering KillText(string words, Ramp ramp)
    {
        var text = new Lettering(words, ramp, 100) { Size = new(860, 130), Position = new(0, 400), Active = false };
        text.Warm(GameManager.KillTextScale);
        return text;
    }
}
