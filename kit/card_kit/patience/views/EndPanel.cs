/*
 * Builds the closing board of a game from a row of figures, optional note lines and two buttons,
 * one reloading the scene and one closing the game. The caller sets Figures and the texts of
 * Notes, then calls Open with a title; Hide puts the board away. Winning or losing is fixed at
 * construction and passed to the board each time.
 */
using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>How a game stood at its end.</summary>
public readonly record struct GameFigures(int Score, float Seconds, int Moves);

/// <summary>Covers a patience that is won or lost, and offers only a new game or the menu.</summary>
public sealed class EndPanel : Node
{
    const float Width = 620, Margin = 36, NoteHeight = 40, NoteFoot = 6;

    readonly bool isWon;
    readonly FigureCells cells = new(Width - 2 * Margin, "Score", "Time", "Moves");
    readonly OutcomeBoard board;

    public EndPanel(bool isWon, int noteCount = 0)
    {
        (this.isWon, FillsParent) = (isWon, true);
        cells.Place = Place.Top.Down(cells.Size.Y / 2);
        // Three captions make one row 92 high, so notes start at 104; two notes give the board's
        // content a height of 104 + 2 * 46 = 196.
        var notesTop = cells.Size.Y + FigureCells.Gap;
        Notes = [.. Enumerable.Range(0, noteCount).Select(Note)];

        var lines = new Node("Figures") { Size = new(Width, notesTop + noteCount * (NoteHeight + NoteFoot)), Children = [cells, .. Notes] };
        board = Add(new OutcomeBoard(lines, GameShell.ReloadScene, GameShell.CloseGame, again: "New game") { Silent = true });

        Label Note(int row) => new("", TextStyle.OnCream(26)) { Box = new(0, notesTop + row * NoteHeight, Width, NoteHeight) };
    }

    public GameFigures Figures
    {
        get;
        set
        {
            field = value;
            cells.Fill(Numbers.Grouped(value.Score), PatienceHud.GetTimeString(value.Seconds), Numbers.Grouped(value.Moves));
        }
    }

    /// <summary>Lines under the figures.</summary>
    public IReadOnlyList<Label> Notes { get; }

    public void Prepare(string title) => board.Prepare(isWon, title, SignedInPlayer.Picture);

    public void Open(string title)
    {
        board.Open(isWon, title, SignedInPlayer.Picture);
        // The count runs up to the score held now, so Figures must be set before this call; a lost
        // game keeps the text already filled in.
        if (isWon)
            cells[0].CountUp(0, Figures.Score);
    }

    public void Hide() => board.Hide();
}
