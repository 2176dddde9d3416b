/*
 * Lays out the puzzle screen and hands its nodes to the PuzzleGameManager, which then shows, hides
 * and fills them. PuzzlePlayable gets the same manager, so a program that plays the game goes by
 * the state that the player sees. The result nodes start inactive and wait until an answer is
 * judged right.
 */
using Tavo.Kit;

namespace TrickyPuzzle;

public sealed class TrickyPuzzlesScene : Scene
{
    protected override Node Build()
    {
        var header = new LevelHeader();
        var stall = new PuzzleStall { Place = Place.At(360, 482) };
        var pad = new AnswerPad();
        // Has the same box as the pad's Submit button, which goes out of sight with the pad once
        // the puzzle is solved, so move both together.
        var next = new Button("Next", Ramp.Green, Signs.Play) { Box = new(24, 1166, 672, 90), TextSize = 36, Lip = 10, Active = false };
        var right = new Node("Right")
        {
            Place = Place.At(360, 994),
            Active = false,
            Children = [new Wreath(120), new Picture(PuzzleArt.Marker(isRight: true)) { Position = new(0, 5) }],
        };

        var allSolved = new Ribbon($"All {PuzzleText.Made.Count} puzzles solved!", Ramp.Purple, width: 560)
        {
            Place = Place.At(360, 1100),
            Active = false,
        };

        // Its top edge lies behind the stall, from where the petals fall.
        var winEffect = new Node("WinEffect")
        {
            Box = new(0, 780, 720, 428),
            Active = false,
            Children = [new WinnerLight(380), new Confetti()],
        };

        var game = new PuzzleGameManager
        {
            Puzzles = PuzzleText.Made,
            header = header,
            stall = stall,
            pad = pad,
            ResultRight = right,
            m_WinEffect = winEffect,
            NextButton = next,
            allSolved = allSolved,
        };

        return new Node("TrickyPuzzles")
        {
            Children = [new Background(360, 480, 600), winEffect, stall, pad, right, allSolved, next, header],
            Components = [game, new PuzzlePlayable(game)],
        };
    }
}
