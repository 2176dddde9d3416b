/*
 * Sets out a puzzle's lines on the shelves and later reveals their values. Show clears
 * PuzzleHolder and fills it through ShowLine, which leaves behind the flower in question and a
 * hidden tag for each thing in valueTags; ShowAnswer and RefuseAnswer work on these, so Show comes
 * first. The stall itself doesn't change with the puzzle and is kept in a cached drawing beneath
 * the lines.
 */
using Tavo.Kit;

namespace TrickyPuzzle;

/// <summary>Four shelves under a striped roof, one for each line. Every line ends at the same place.</summary>
sealed class PuzzleStall : Node
{
    const int Shelves = 4;
    const float FirstShelf = 178, ShelfStep = 148, LineEnd = 568, Step = 83, ThingSize = 116, ArriveDelay = .025f, TagDelay = .05f;

    readonly Node PuzzleHolder = new("Lines") { FillsParent = true };
    readonly List<Badge> valueTags = [];
    Picture? question;
    int arrivals;

    public PuzzleStall()
    {
        Size = new(636, 632);
        Children = [new Drawing(PaintStall) { FillsParent = true, Cached = true, Bleed = 50 }, PuzzleHolder];
    }

    public void Show(Puzzle puzzle)
    {
        PuzzleHolder.DestroyChildren();
        valueTags.Clear();
        // Restarts the stagger, or the new puzzle's nodes would wait behind the count of the old
        // ones.
        arrivals = 0;
        foreach (var (shelf, line) in puzzle.puzzleLines.Index())
            ShowLine(line, FirstShelf + shelf * ShelfStep);
    }

    /// <summary>The flower turns green with the answer, and each thing shows what it stood for.</summary>
    public void ShowAnswer(int answer)
    {
        // Ends the flower's running tweens first, so that the pop doesn't compete with the pulse.
        question?.KillTweens(complete: true);
        question?.Sprite = PuzzleArt.Flower($"{answer}", Ramp.Green);
        question?.Pop(.25f);
        foreach (var (index, tag) in valueTags.Index())
            tag.PopIn().SetDelay(TagDelay * index);
    }

    public void RefuseAnswer() => question?.Refuse();

    void ShowLine(PuzzleLine line, float shelfY)
    {
        // Counts back from the right end, where the flower or the last element stands. Three
        // elements start at 568 - 2 * 83 * 3 = 70 if the line asks, and the flower takes 568;
        // otherwise they start at 236 and the third is at 568.
        float x = LineEnd - 2 * Step * (line.puzzleElems.Count - (line.Asks ? 0 : 1));
        foreach (var (element, sign) in line.puzzleElems)
        {
            if (element.showText)
                Stand(new Picture(PuzzleArt.Price(element.value)), x, shelfY);
            else
                Stand(Thing(element), x, shelfY + 5);
            if (sign != Arithmetics.NONE)
                Arrive(new Picture(PuzzleArt.Sign(sign), $"{sign}") { Place = Place.At(x + Step, shelfY - 58) });
            x += 2 * Step;
        }

        if (!line.Asks)
            return;

        question = new Picture(PuzzleArt.Flower("?", Ramp.Gold), "Question");
        Stand(question, x, shelfY);
        question.Pulse();
    }

    Picture Thing(PuzzleElementData element)
    {
        var tag = new Badge($"{element.value}", Ramp.Green, radius: 24) { Place = Place.BottomRight.Left(24).Up(18), Active = false };
        valueTags.Add(tag);
        return new Picture(PuzzleArt.Thing(element.sprite), element.sprite) { Size = new(ThingSize), Children = [tag] };
    }

    void Stand(Picture thing, float x, float shelfY)
    {
        thing.Pivot = new(.5f, 0);
        thing.Place = Place.At(x, shelfY - 3);
        Arrive(thing);
    }

    /// <summary>
    /// Nodes appear in the order of the calls, each .025 s after the one before.
    /// </summary>
    void Arrive(Node node) => PuzzleHolder.Add(node).PopIn().SetDelay(ArriveDelay * arrivals++);

    static void PaintStall(Painter painter, Rect box)
    {
        var lamplight = Brush.Vertical(Colour.Hex(0xFFE27A, .25f), Colour.Hex(0xFFD03A, .6f));
        painter.Draw(Grounds.Board(box.Size));
        painter.Lattice(box, Ramp.Wood.Base.WithAlpha(.07f));
        for (int shelf = 0; shelf < Shelves; shelf++)
        {
            float top = FirstShelf + shelf * ShelfStep;
            // Goes by position, not by the line's equal sign: the lit, thicker shelf is the
            // fourth, so a puzzle's asking line belongs there.
            bool asks = shelf == Shelves - 1;
            if (asks)
                painter.Fill(box with { Y = top - 130, Height = 132 }, lamplight);
            else
                painter.Fill(box with { Y = top + 14, Height = 18 }, Colour.Hex(0x8A5A28, .2f));
            PuzzleArt.PaintShelf(painter, new Rect(-22, top, box.Width + 44, asks ? 32 : 18));
        }
        Stall.PaintRoof(painter, new Rect(-22, -44, box.Width + 44, 44), Ramp.Purple);
    }
}
