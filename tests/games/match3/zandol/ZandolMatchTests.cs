/*
 * Plays the card match through taps and drags, and checks turns, hints, scores and chips. Most
 * tests open the game with Begin, which returns once the person may drag; a test that wants no
 * tutorial has to set its flag before that. The full match is checked against Referee, which keeps
 * its own copy of the laid cards and works out allowed moves and points apart from the game.
 */
using ZandolMatch3;

namespace Tavo.Tests;

public sealed class ZandolMatchTests : ZandolTest
{
    static bool ShowsHint => Loop.uIManager.Table.Hint.Children.Count > 0;

    [Fact]
    public void TheTutorialAcceptsOnlyItsOwnMovesAndComesOnce()
    {
        // Both drags must be refused: after them and 30 seconds of waiting there are still the
        // four opening cards, the first turn and the hint.
        Begin();
        Drag(slot: 1, 4, 3);
        Drag(slot: 0, 0, 0);
        Driver.Wait(30);
        Assert.Equal((4, 1, true), (Board.CloseCells.Count(), Loop.TurnsBegun, ShowsHint));

        List<(int, int)> scores = [];
        foreach (var (slot, row, column) in new[] { (0, 4, 3), (2, 3, 1), (1, 2, 1) })
        {
            // Scores are noted before each drag, so the list holds the standing at the start of
            // each of the three turns, and the 600 checked below comes after the last drag.
            scores.Add((Person.Score, Bot.Score));
            Drag(slot, row, column);
            AwaitTurn();
        }
        Assert.Equal([(0, 0), (60, 40), (160, 50)], scores);
        Assert.Equal((600, false, true), (Person.Score, ShowsHint, Driver.CanTap("Assist")));

        Driver.TapAndSettle("Settings");
        Driver.TapAndSettle("Restart");
        Driver.TapAndSettle("Close");
        AwaitTurn();
        Assert.False(ShowsHint);
        // The corner cell refused during the tutorial is accepted now that the restarted match
        // runs without it.
        Drag(slot: 1, 0, 0);
        Driver.Wait(1);
        Assert.True(Board[new(0, 0)].IsHasCard());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 3)]
    [InlineData(3, 1)]
    public void AMatchFillsTheBoardWithTheBotsBestMovesAndTrueScores(int seed, int timeOutEvery)
    {
        // The flag and the seed have to be set before Begin, because the match is dealt while the
        // game opens. The referee comes after it, since it copies the cards lying at that moment.
        // Seat and hand start with the person because the first turn has already begun when the
        // turn observer is added.
        SkipTutorial();
        Chance.Seed(seed);
        Begin();
        var referee = new Referee(Board);
        var (seat, hand) = (Person, Person.GetCards());
        Dictionary<ZI_Player, int> due = new() { [Person] = 0, [Bot] = 0 };
        Loop.OnPlayCardObserver += next => (seat, hand) = (next, next.GetCards());
        int placements = 0, misses = 0;
        Board._OnCardPlacedObservers += cell =>
        {
            // Allows has to run before Place, as it judges the move against the board without the
            // new card. Just the bot's moves are judged, while points are added up for both seats.
            var (place, card) = (new M3_CELLS(cell.RowIndex, cell.ColumnIndex), cell.CardData!.Card);
            if (seat == Bot && !referee.Allows([.. hand.Select(held => held.Card)], card, place))
                misses++;
            due[seat] += referee.Place(card, place);
            placements++;
        };

        for (int turn = 1; !IsOver; turn++)
        {
            // The target may be any open cell, touching a card or not. With 0 the person drags in
            // each turn, with 3 the third, sixth and so on are left to the clock, and with 1 all
            // of them are.
            var anywhere = Chance.Pick(Board.Grid.OpenCells);
            if (timeOutEvery == 0 || turn % timeOutEvery != 0)
                Drag(turn % HandHolder.Slots, anywhere.row, anywhere.column);
            Driver.Until(() => !Person.IsDeciding, within: ZI_Player.TurnSeconds);
            Driver.Until(() => IsOver || Person.AwaitsDrag);
            Driver.Wait(.5f);
        }

        // The 26 placements and the four opening cards make thirty, a full grid of five by six.
        // Equal scores count as the person's win in the chips too.
        Assert.Equal((26, 0, due[Person], due[Bot]), (placements, misses, Person.Score, Bot.Score));
        Assert.Equal(Person.Score >= Bot.Score ? 3400 : 3000, Chips);
    }

    [Fact]
    public void ATieIsThePersonsWin()
    {
        Begin();
        Driver.Do(() => Loop.uIManager.BookResult([40, 40]));
        Driver.Do(() => Loop.uIManager.ShowScore(Loop.m_AllPlayers));

        Assert.Equal((true, 3400), (Driver.Shows("You win!"), Chips));
    }

    [Theory]
    [InlineData(14.3f)]
    [InlineData(15)]
    public void ATimeOutSendsADraggedCardAndItsHintHome(float heldUntil)
    {
        SkipTutorial();
        Begin();
        Driver.Tap("Assist");
        Assert.True(ShowsHint);
        var card = Person.GetCardByHolderIndex(0)!.Node;
        var (home, beside) = (card.DesignPosition, new Vector2(-340, 0));

        // The rows hold the card for 14.1 and 14.8 seconds. One second after the gesture the turn
        // must have passed to the bot in both cases, with the card back within one unit of its
        // place.
        Driver.Perform(Gesture.Drag(home, beside) with { Hold = heldUntil - .2f });
        Driver.Wait(1);

        Assert.Equal((true, false, false), (Bot.IsDeciding, Person.AwaitsDrag, ShowsHint));
        Assert.True(Vector2.Distance(home, card.DesignPosition) < 1);
    }

    [Fact]
    public void ThePlainHintsMarkCardAndCellInThePersonsFirstTwoTurnsOnly()
    {
        // The steps of Begin are spelled out here because the marker and its hint controller must
        // be in place before Escape lets the match go on to the first turn.
        SkipTutorial();
        Driver.OpenGame("zandol");
        Driver.Settle();
        var marker = Loop.uIManager.Table.Add(new Picture(TableArt.Aim));
        Loop.Node.AddComponent(new ZI_HintController { m_Board = Board, m_GamePlayLoop = Loop, m_BoardHight = marker });
        Driver.Key(Key.Escape);

        for (int turn = 0; turn < 2; turn++)
        {
            AwaitTurn();
            var slot = Assert.Single(Person.All4CardAnchorsHighlights, highlight => highlight.Active);
            var cell = Assert.Single(Board.EdgeCells, edge => Vector2.Distance(edge.DesignPosition, marker.DesignPosition) < 1);
            Assert.True(marker.Active);
            Driver.Drag(slot.DesignPosition, cell.DesignPosition);
            Driver.Wait(1);
            Assert.Equal((true, false, false), (cell.IsHasCard(), marker.Active, slot.Active));
        }
        // The third turn must leave the marker hidden.
        AwaitTurn();
        Assert.False(marker.Active);
    }

    [Fact]
    public void RulesOpenedAgainStartNothing()
    {
        Begin();
        var grid = Board.Grid;
        Driver.TapAndSettle("Settings");
        Driver.TapAndSettle("Rules");
        Driver.Key(Key.Escape);
        Driver.Wait(3);

        // A newly started match would bring another grid, so the same object shows that closing
        // the rules left the running match alone.
        Assert.Same(grid, Board.Grid);
    }

    void Begin()
    {
        Driver.OpenGame("zandol");
        Driver.Settle();
        Driver.Key(Key.Escape);
        AwaitTurn();
    }

    /// <summary>The rules once more, written without the game's tables.</summary>
    sealed class Referee(ZI_Board board)
    {
        readonly Dictionary<M3_CELLS, ZI_Card> laid = board.Grid.CloseCells.ToDictionary(cell => cell, cell => board.Grid[cell]!);

        public bool Allows(ZI_Card[] hand, ZI_Card card, M3_CELLS cell)
        {
            // The played cell is added because it is no longer open when the placement is
            // reported. Touching a card diagonally is enough to count as an edge cell.
            var edge = board.Grid.OpenCells.Append(cell)
                .Where(open => laid.Keys.Any(full => Math.Abs(full.row - open.row) <= 1 && Math.Abs(full.column - open.column) <= 1))
                .ToList();
            // The played card must reach the best sum that the hand can make on any edge cell.
            // When several cards reach it, the first in the hand is required; when the best is 0,
            // any card will do.
            int best = hand.Max(held => edge.Max(open => Lines(held, open).Sum()));
            return edge.Contains(cell) && Lines(card, cell).Sum() == best
                && (best == 0 || card == hand.First(held => edge.Any(open => Lines(held, open).Sum() == best)));
        }

        public int Place(ZI_Card card, M3_CELLS cell)
        {
            // One line pays its worth, while several pay their sum times one more than their
            // number: lines of 20 and 40 give 60 * 3 = 180.
            var lines = Lines(card, cell);
            laid[cell] = card;
            return lines.Sum() * (lines.Count > 1 ? lines.Count + 1 : 1);
        }

        /// <summary>
        /// On each of four axes, three windows of three cells contain the played cell, starting two
        /// before it, one before it or on it. Empty places and places off the board yield null,
        /// which OfType drops, so such a window has fewer than three cards and falls out.
        /// </summary>
        List<int> Lines(ZI_Card card, M3_CELLS cell) =>
        [
            .. from axis in new (int Across, int Up)[] { (1, 0), (0, 1), (1, 1), (1, -1) }
               from first in Enumerable.Range(-2, 3)
               let three = Enumerable.Range(first, 3)
                   .Select(step => new M3_CELLS(cell.row + step * axis.Across, cell.column + step * axis.Up))
                   .Select(place => place == cell ? card : laid.GetValueOrDefault(place))
                   .OfType<ZI_Card>()
                   .ToList()
               where three.Count == 3 && Worth(three) > 0
               select Worth(three),
        ];

        static int Worth(List<ZI_Card> three)
        {
            // Three different values that span two are consecutive, as in 11, 12, 13. An ace is
            // 14, so ace, two, three needs its own pattern, and king, ace, two is no run. The
            // order of the cases matters: equal values come before runs, and one suit before a
            // pair.
            int[] values = [.. three.Select(card => card.Value).Distinct().Order()];
            bool oneSuit = three.All(card => card.CardType == three[0].CardType);
            bool run = values is [2, 3, 14] || (values.Length == 3 && values[2] - values[0] == 2);
            return values.Length == 1 ? 100 : run ? (oneSuit ? 60 : 40) : oneSuit ? 20 : values.Length == 2 ? 10 : 0;
        }
    }
}
