/*
 * Gives the game's events their sounds: select, check, mate and promotion are clips that Own loads
 * from the chess sound file, the others come from the shared Sounds, and result.Sound() chooses
 * the clip for an ending.
 */
using Tavo.Kit;
using TavoUI;

namespace ChessGame;

static class ChessSounds
{
    static readonly SoundClip select = Own("select"), check = Own("check"), mate = Own("mate"), promotion = Own("promotion");

    public static void Select() => select.Play();

    public static void Refused() => Sounds.Refused.Play();

    public static void PieceDown() => Sounds.PieceDown.Play();

    public static void Capture() => Sounds.Capture.Play();

    public static void Check(bool isMate) => (isMate ? mate : check).Play();

    public static void Promotion() => promotion.Play();

    public static void End(BoardGameResult result) => result.Sound().Play();

    static SoundClip Own(string name) => SoundClip.Load("games/chess_beads/chess/sounds/chess.sound", name);
}
