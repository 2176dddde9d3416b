/*
 * Proves that the made puzzles can be solved in one way only, and plays them in the scene.
 * Solutions finds the values of the pictures from the lines alone, using Pictures, ValueOf and
 * LeftSide, and the test compares them with the stored values and answer. The scene tests type
 * into the pad's field, by key, by button or through Send, and check when an answer counts.
 */
using Tavo.Kit;
using TrickyPuzzle;

namespace Tavo.Tests.TrickyPuzzles;

public sealed class PuzzleRulesTests
{
    /// <summary>
    /// Uniqueness is shown for whole values from 0 to this one. A puzzle needing a larger value
    /// would have no solution here and fail.
    /// </summary>
    const int LargestValue = 99;

    [Fact]
    public void TheLinesOfEachPuzzleAllowOnlyItsValuesAndAnswer()
    {
        Assert.Equal(80, PuzzleText.Made.Count);
        Assert.All(PuzzleText.Made, puzzle =>
        {
            var lines = puzzle.puzzleLines;
            Assert.Equal([false, false, false, true], lines.Select(line => line.Asks));
            // The asking line has no result element, so one is added to bring it to the same
            // length as the others.
            Assert.All(lines, line => Assert.InRange(line.puzzleElems.Count + (line.Asks ? 1 : 0), 3, 4));
            Assert.All(lines.SelectMany(Pictures), name => Assert.True(Sprite.Exists(PuzzleArt.Thing(name).Name)));
            Assert.InRange(puzzle.answer, 0, 999);

            var solution = Assert.Single(Solutions(puzzle));
            Assert.Equal(puzzle.answer, LeftSide(lines[^1], solution));
            Assert.All(lines.SelectMany(line => line.puzzleElems), relation =>
                Assert.Equal(relation.puzzleElemData.value, ValueOf(relation.puzzleElemData, solution)));
        });
    }

    /// <summary>Tries every value for one picture after the other, and never looks at the values that they have.</summary>
    static List<Dictionary<string, int>> Solutions(Puzzle puzzle)
    {
        List<string> pictures = [.. puzzle.puzzleLines.SelectMany(Pictures).Distinct()];
        // A line is filed under the latest of its pictures, so it is checked as soon as that one
        // has a value and wrong guesses are dropped early. Without this, the search would try 100
        // values for each picture in full combination.
        var decidedBy = puzzle.puzzleLines.Where(line => !line.Asks).ToLookup(line => Pictures(line).Max(pictures.IndexOf));
        Dictionary<string, int> guess = [];
        List<Dictionary<string, int>> solutions = [];
        Try(0);
        return solutions;

        void Try(int picture)
        {
            if (picture == pictures.Count)
            {
                // The guess is copied, since the search goes on changing the same dictionary.
                solutions.Add(new(guess));
                return;
            }

            for (int value = 0; value <= LargestValue; value++)
            {
                guess[pictures[picture]] = value;
                // Pictures further on may still hold values from an earlier branch, but no line
                // filed here reads them. A picture that completes no line lets all its values
                // pass.
                if (decidedBy[picture].All(line => LeftSide(line, guess) == ValueOf(line.puzzleElems[^1].puzzleElemData, guess)))
                    Try(picture + 1);
            }
        }
    }

    static IEnumerable<string> Pictures(PuzzleLine line) =>
        line.puzzleElems.Select(relation => relation.puzzleElemData).Where(element => !element.showText).Select(element => element.sprite);

    static int ValueOf(PuzzleElementData element, Dictionary<string, int> guess) =>
        element.showText ? element.value : guess[element.sprite];

    static double LeftSide(PuzzleLine line, Dictionary<string, int> guess)
    {
        // The term waits until a plus or minus follows, so that products and quotients bind first:
        // 2 + 3 × 4 keeps sum 2, turns term 3 into 12 and gives 14. Doubles keep fractions, and a
        // division by zero yields a value that equals no whole number instead of throwing.
        double sum = 0, term = 0;
        var sign = Arithmetics.PLUS;
        foreach (var (element, next) in line.puzzleElems)
        {
            double value = ValueOf(element, guess);
            (sum, term) = sign switch
            {
                Arithmetics.PLUS => (sum + term, value),
                Arithmetics.MINUS => (sum + term, -value),
                Arithmetics.MULTIPLICATION => (sum, term * value),
                Arithmetics.DIVISION => (sum, term / value),
                _ => (sum, term),
            };
            // The operator belongs to the element before it and acts on the next one. After any
            // other sign the totals stay, which keeps the result element of a line out of its left
            // side.
            sign = next;
        }
        return sum + term;
    }
}

public sealed class PuzzleSceneTests() : BoardGameTest("tricky_puzzles")
{
    static PuzzleGameManager Game => SceneManager.Find<PuzzleGameManager>()!;

    static string Typed => Game.pad.UserInput.Text;

    static string Answer => $"{Game.CurrentPuzzle!.answer}";

    [Fact]
    public void PadAndKeyboardFillOneFieldExceptUnderADialog()
    {
        // The letter is ignored, and the field is full after three digits, so 4 and 5 are dropped.
        Driver.Type("1x");
        Driver.Tap("Key 2");
        Driver.Type("34");
        Driver.Tap("Key 5");
        Assert.Equal("123", Typed);

        Driver.Tap("Erase");
        Driver.Key(Key.Escape);
        Driver.Settle();
        // With the dialog open, neither the digit nor Enter may reach the pad.
        Driver.Type("7");
        Driver.Key(Key.Enter);
        Choose("No");
        Assert.Equal(("12", false), (Typed, Game.pad.ShowsWrong));
    }

    [Fact]
    public void AnswersCountNeitherUnderTheWrongMarkerNorTwice()
    {
        Send("999");
        // The wrong marker from 999 is still up, so even the right answer is ignored. After 1.1
        // seconds the field is empty again.
        Send(Answer);
        Assert.False(Game.IsSolved || Driver.CanTap("Next"));
        Driver.Wait(1.1f);
        Assert.Equal(("", 0), (Typed, Game.LevelNum));

        Send(Answer);
        // A second check of the solved puzzle must not move on twice, or Next would show the third
        // puzzle instead of the second.
        Game.CheckAnswer();
        Driver.Wait(1);
        Choose("Next");
        Assert.Same(PuzzleText.Made[1], Game.CurrentPuzzle);
    }

    [Fact]
    public void TheLastPuzzleStaysWhenTheAppEndsAfterIt()
    {
        Game.LevelNum = 79;
        Driver.Do(GameShell.ReloadScene);
        Driver.Settle();
        Send(Answer);
        // The stored number is now one past the last index, and opening the game with it must
        // still find a puzzle.
        Assert.Equal(80, Preferences.GetInt(PuzzleGameManager.LevelKey));

        Driver.Restart();
        Driver.StartApp();
        Open();
        Assert.Same(PuzzleText.Made[^1], Game.CurrentPuzzle);
    }

    void Send(string answer)
    {
        Game.pad.UserInput.Text = answer;
        Driver.Key(Key.Enter);
    }
}
