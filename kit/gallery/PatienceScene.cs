/*
 * Sets up a patience table from made-up piles to show how columns cope with growing length. Build
 * fills the piles, wraps them in column views and a screen, wires the two buttons, and leaves the
 * card faces to a delayed call.
 */
using VELTO_KIT;
using VELTO_KIT.Patience;

namespace Tavo.Kit.Gallery;

/// <summary>The tray of a patience with ever longer piles, which close up and then shrink. Hint and Scores answer.</summary>
public sealed class PatienceScene : Scene
{
    /// <summary>
    /// Face-up cards per pile, by position; the leading 0 goes with the pile that Skip(1) leaves
    /// empty.
    /// </summary>
    static readonly int[] FaceUpCounts = [0, 1, 4, 6, 8, 10, 13, 17, 22, 30];

    const int FaceDownCount = 4;

    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build()
    {
        var piles = Pile.Row("Pile ", FaceUpCounts.Length);
        foreach (var (pile, faceUp) in piles.Zip(FaceUpCounts).Skip(1))
        {
            // Pile 1 gets 4 + 1 cards: indexes 0 to 3 face down, 4 face up. Ranks fall from 13 to
            // 1, then start again.
            pile.AddRange(Enumerable.Range(0, FaceDownCount + faceUp).Select(index =>
                new PatienceCard { CardType = Card.Suits[index % 4], Rank = 13 - index % 13, FaceUp = index >= FaceDownCount }));
        }

        var table = new PatienceTable(piles.Select(pile => new ColumnView(pile, 2.5f + 145 * pile.Number, 142, 132, bottom: 736)));
        var line = new ScoreLine(new(520, 22, 560, 78), 20, 30);
        var screen = new PatienceScreen(new(34, 126, 1532, 620), 14, line, new(457, 776, 686, 104), table, new(0, "The game's rules."));
        line.Show(604, 435, 98);
        screen.Panels.scoreBoardPanel.Fill(new() { gamePlayed = 42, gameLost = 15, highScore = 645 });
        screen.Scores.Clicked += screen.Panels.scoreBoardPanel.ShowPanel;
        screen.Hint.Clicked += () =>
        {
            // The ghosts glide to the empty first pile.
            table.Ghosts.Carry(table[piles[2]], FaceDownCount + 1);
            table.Ghosts.GlideTo(table[piles[0]]);
        };
        screen.After(0, () =>
        {
            foreach (var card in piles.SelectMany(pile => pile))
                table.BuildFace(card);
            table.Prepare();
        });
        return screen;
    }
}
