/*
 * Gives the tests of a patience their tools and two tests that run for each game derived from it.
 * A test sets up piles with Arrange, acts through Tap, Drag or Press, which wait until the table
 * is at rest, and compares piles and counters as text. The shared tests throw random acts and
 * hurried new deals at the game, then check that no card is lost and that the faces match the
 * piles.
 */
using VELTO_KIT.Patience;

namespace Tavo.Tests.Solitaires;

/// <summary>A patience in the real app, dealt and at rest.</summary>
public abstract class PatienceTest<TGame> : BoardGameTest where TGame : PatienceGame
{
    protected PatienceTest(string name) : base(name) => AwaitRest();

    protected static TGame Game => SceneManager.Find<TGame>()!;

    protected static PatienceTable Table => Game.Table;

    protected static (int Score, int Moves) Counters => (Game.uiManager.GetScoreValue(), Game.uiManager.moveValue);

    /// <summary>The cards from the lowest up; those that lie face down stand in lower case.</summary>
    protected static string Text(Pile pile) =>
        string.Join(' ', pile.Select(card => card.FaceUp ? TestCards.Text(card) : TestCards.Text(card).ToLowerInvariant()));

    [Fact]
    public void RandomActsAtRandomTimesLoseNoCardAndCanAllBeUndone()
    {
        // The environment variable sets how many games are played, 4 if it is missing. The game
        // number is also the seed of the acts.
        var games = int.Parse(Environment.GetEnvironmentVariable("TAVO_PATIENCE_GAMES") ?? "4");
        for (var seed = 0; seed < games; seed++)
        {
            // The layout is noted with no steps left to undo, the state to which the undoing at
            // the end must return.
            UndoEverything();
            var (dealt, cards) = (Layout(), Table.Piles.Sum(pile => pile.Count));
            var whim = new Random(seed);
            for (var act = 0; act < 200 && !Game.HasEnded; act++)
            {
                Act(whim);
                // Waiting 0 to 13 frames lets many acts fall into the middle of an animation.
                Driver.Frames(whim.Next(14));
                Assert.Equal(cards, Table.Piles.Sum(pile => pile.Count));
                // The sum alone would miss a card that is lost while another is there twice.
                Assert.Equal(cards, Table.Piles.SelectMany(pile => pile).Distinct().Count());
            }

            AwaitRest();

            // The cards of a won game have left their piles to parade.
            if (!Game.IsGameWin())
            {
                AssertFacesInStep();
                Game.inputManager.GrantPlayable();
                UndoEverything();
                AssertFacesInStep();
                Assert.Equal(dealt, Layout());
            }
            NewGame();
        }
    }

    [Fact]
    public void ANewGameOnTheSameTableEndsTheDealBeforeIt()
    {
        var cards = Table.Piles.Sum(pile => pile.Count);
        Driver.Do(Game.CreateGame);
        // Half a second leaves the first deal under way when the second begins. As many faces as
        // cards means that none is left over from the first.
        Driver.Wait(.5f);
        Driver.Do(Game.CreateGame);
        AwaitRest();

        Assert.Equal((cards, cards), (Table.Piles.Sum(pile => pile.Count), Table.FindAll<PatienceFace>().Count()));
        AssertFacesInStep();
    }

    /// <summary>Puts the named cards on piles, and all others on <paramref name="rest"/>, face down.</summary>
    protected void Arrange(Pile rest, params (Pile Pile, string Cards)[] piles)
    {
        // All cards go to the rest first, so each named card can be found there. Naming a card
        // twice fails, because it has already left.
        foreach (var pile in Table.Piles.Where(pile => pile != rest))
            pile.Pass(0, rest);
        rest.ForEach(card => card.FaceUp = false);
        foreach (var (pile, cards) in piles)
        {
            foreach (var word in cards.Split(' '))
            {
                var card = rest.First(card => TestCards.Text(card) == word.ToUpperInvariant());
                // The case of the first letter decides the side: c5 lies face down, C5 face up.
                card.FaceUp = char.IsUpper(word[0]);
                rest.Remove(card);
                pile.Add(card);
            }
        }

        // The piles were changed directly, so the faces must catch up before a gesture can aim at
        // them.
        Table.ShowSides(0);
        Table.Follow(0);
        Driver.Frames();
    }

    protected void Tap(Pile pile) => Perform(Table.TapOn(pile));

    protected void Drag(Pile pile, int index, Pile target) => Perform(Table.DragOf(pile, index, target));

    protected void Press(string button) => Perform(Gesture.Tap(SceneManager.FindAll<Button>().Last(one => one.Name == button)));

    protected void NewGame()
    {
        var old = Game;
        Driver.Do(old.ReloadScene);
        // The old game may still be found for a while, so wait until it is gone and another has
        // taken its place.
        Driver.Until(() => !old.IsAlive && SceneManager.Find<TGame>() != null);
        AwaitRest();
    }

    protected void ShowScoresAfterRestartOfTheApp()
    {
        Driver.Restart();
        Driver.StartApp();
        Open();
        AwaitRest();
        Press("Scores");
        Assert.True(Driver.Shows("Shortest time"));
    }

    protected void AwaitRest()
    {
        // A game that has ended need not become free for input again, so either state will do.
        Driver.Until(() => Game.inputManager.IsFree || Game.HasEnded);
        Driver.Wait(1);
    }

    static string Layout() => string.Join('\n', Table.Piles.Select(Text));

    static void AssertFacesInStep()
    {
        foreach (var pile in Table.Piles)
        {
            foreach (var (index, card) in pile.Index())
            {
                var (face, spot) = (Table.FaceOf(card), Table[pile].SpotOf(index));
                Assert.Equal((card.Value, card.CardType, !card.FaceUp), (face.Value, face.CardType, face.Flipped));
                Assert.True(Vector2.Distance(spot.Position, face.Position) < .1f, $"{card} is astray from {pile.Name}");
                Assert.Equal((spot.Scale, 0), (face.Scale, face.Rotation));
                // A card higher in the pile must also be drawn above the one below it.
                Assert.True(index == 0 || face.Index > Table.FaceOf(pile[index - 1]).Index);
            }
        }
    }

    void Perform(Gesture gesture)
    {
        Driver.Perform(gesture);
        AwaitRest();
    }

    void UndoEverything()
    {
        // Undo is clicked until no step is left, as a single click may take back just one step or
        // come during an animation. The button is enabled each time, so that its state cannot stop
        // the loop.
        Driver.Until(() =>
        {
            Game.Screen.Undo.Interactable = true;
            Game.Screen.Undo.Click();
            return Game.undoManager.Steps == 0;
        }, within: 600);
        AwaitRest();
    }

    void Act(Random whim)
    {
        var piles = Table.Piles.Where(pile => !pile.IsEmpty).ToList();
        var (pile, target) = (whim.Pick(piles), whim.Pick([.. Table.Piles]));
        // Takes one of the top three cards, or the lowest if the pile is shorter.
        var drag = Table.DragOf(pile, Math.Max(0, pile.TopIndex - whim.Next(3)), target);
        // Of 20 numbers, 0 to 2 give a hint, an undo and an undo during a drag, 3 to 5 a tap, 6 to
        // 8 a drag between any two piles, and the other 11 a sensible move, so that games get
        // somewhere.
        switch (whim.Next(20))
        {
            case 0:
                Game.Screen.Hint.Click();
                break;
            case 1:
                Game.Screen.Undo.Click();
                break;
            case 2:
                // The undo comes while the card is held, and the card is let go only afterwards.
                Driver.Press(drag.From);
                Driver.Move(drag.To);
                Game.Screen.Undo.Click();
                Driver.Release(drag.To);
                break;
            case < 6:
                Driver.Perform(Table.TapOn(target));
                break;
            case < 9:
                Driver.Perform(drag);
                break;
            default:
                if (Game.SensibleMoves().ToList() is [_, ..] moves)
                    Driver.Perform(whim.Pick(moves));
                break;
        }
    }
}
