/*
 * Names the three ways a match can end and gives each its sound; whatever is neither won nor lost
 * sounds as a draw.
 */
using Tavo.Kit;

namespace TavoUI;

public enum BoardGameResult { Win, Lose, Draw }

public static class BoardGameResults
{
    public static SoundClip Sound(this BoardGameResult result) => result switch
    {
        BoardGameResult.Win => Sounds.MatchWon,
        BoardGameResult.Lose => Sounds.MatchLost,
        _ => Sounds.MatchDrawn,
    };
}
