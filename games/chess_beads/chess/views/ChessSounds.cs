/*
 * Chooses a clip for each of the game's events, either one that Own loads from the chess sound
 * file or a shared one from Sounds, and sends it through Play to the AudioManager.
 */
using Tavo.Kit;
using TavoUI;

namespace ChessGame;

static class ChessSounds
{
    static readonly SoundClip select = Own("select"), check = Own("check"), mate = Own("mate"), promotion = Own("promotion");

    public static void Select() => Play(select);

    public static void Refused() => Play(Sounds.Refused);

    public static void PieceDown() => Play(Sounds.PieceDown);

    public static void Capture() => Play(Sounds.Capture);

    public static void Check(bool isMate) => Play(isMate ? mate : check);

    public static void Promotion() => Play(promotion);

    /// <summary>
    /// Whatever is neither a win nor a loss sounds as a draw.
    /// </summary>
    public static void End(BoardGameResult result) => Play(result switch
    {
        BoardGameResult.Win => Sounds.MatchWon,
        BoardGameResult.Lose => Sounds.MatchLost,
        _ => Sounds.MatchDrawn,
    });

    /// <summary>
    /// Without an AudioManager instance the request is dropped silently.
    /// </summary>
    static void Play(SoundClip clip) => AudioManager.instance?.PlayAudioClip(clip);

    static SoundClip Own(string name) => SoundClip.Load("games/chess_beads/chess/sounds/chess.sound", name);
}
