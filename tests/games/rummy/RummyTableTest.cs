using VELTO_KIT;

namespace Tavo.Tests.Rummies;

/// <summary>What the tests of both rummies share. Cards are written "10S QH": the corner label, then the suit.</summary>
public abstract class RummyTableTest : AppTest
{
    const string Suits = "SDCH";

    static readonly string[] labels = ["Jk", "A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

    public static IEnumerable<(int Suit, int Value)> Read(string cards) => cards.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(word => word == "Jk" ? (Suits.Length, 0) : (Suits.IndexOf(word[^1]), Array.IndexOf(labels, word[..^1])));

    public static string Write(int suit, int value) => value == 0 ? labels[0] : labels[value] + Suits[suit];

    /// <summary>Moves these cards to the top of a pile, so that they are drawn in this order.</summary>
    protected static void PutOnTop<TCard>(List<TCard> pile, string cards, Func<TCard, string> write)
    {
        List<TCard> top = [];
        foreach (var word in cards.Split(' '))
        {
            top.Insert(0, pile.First(card => write(card) == word));
            pile.Remove(top[0]);
        }
        pile.AddRange(top);
    }

    protected static Vector2 PointOn(CardVisual face) => Screen.ToDesign(HitTest.FindPointOn(face)!.Value);

    /// <summary>Drops the table as it stands and opens a new one, before its deal.</summary>
    protected static void Reopen(int seed)
    {
        var scene = SceneManager.ActiveScene!;
        SceneManager.Unload(scene);
        Chance.Seed(seed);
        SceneManager.Load(scene.Path);
    }

    /// <summary>Carries a card so that its middle ends on a point, and waits until all lies still.</summary>
    protected void Carry(CardVisual face, Vector2 to)
    {
        var grip = PointOn(face);
        Driver.Perform(Gesture.Drag(grip, to + grip - face.DesignPosition) with { Seconds = .5f });
        Driver.Wait(.35f);
    }

    /// <summary>Makes the table's sensible moves at a hurried pace until a round has ended.</summary>
    protected void PlayToTheEnd(Action afterEachStep)
    {
        var table = SceneManager.Find<IPlayable>()!;
        for (var steps = 0; table.RoundsFinished == 0; steps++)
        {
            Assert.True(steps < 20_000, "The game does not end");
            if (table.SensibleMoves().ToList() is [_, ..] moves)
                Driver.Perform(Chance.Pick(moves));
            Clock.TimeScale = 5;
            Engine.Step(.1f);
            Clock.TimeScale = 1;
            afterEachStep();
        }
    }
}
