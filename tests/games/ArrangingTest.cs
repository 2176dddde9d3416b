using NineCardGame;
using VELTO_KIT;

namespace Tavo.Tests;

/// <summary>What the tests of ruzido and nine card share. Cards are written as in <see cref="TestCards"/>.</summary>
public abstract class ArrangingTest : AppTest
{
    protected static ArrangingUI Ui => SceneManager.Find<ArrangingUI>()!;

    protected static List<NineCard> Pack() => [.. NineCardDeck.NewPack().Cast<NineCard>()];

    protected static List<NineCard> Hand(string cards)
    {
        var pack = Pack().ToDictionary(card => TestCards.Text(card));
        List<NineCard> hand = [.. cards.Split(' ').Select(word => pack[word])];
        ArrangingUtil.RefreshIndexPerHand(hand);
        return hand;
    }

    /// <summary>The sets, parted by commas, as played from seat 0 on.</summary>
    protected static RoundData RoundOf(string sets) => RoundOf(sets.Split(", ").Select(Hand));

    protected static RoundData RoundOf(IEnumerable<List<NineCard>> sets) =>
        new() { playedCards = new(sets.Select((set, seat) => KeyValuePair.Create(seat, set.ToList<ICard>()))) };

    /// <summary>The names go by ranges of value, so classes that all get their right names do not overlap.</summary>
    protected static void AssertEveryHandHasItsClass(ArrangingUtil.SetValue valueOf)
    {
        var pack = Pack();
        var hands = from a in Enumerable.Range(0, 52) from b in Enumerable.Range(0, a) from c in Enumerable.Range(0, b)
                    select new[] { pack[a], pack[b], pack[c] };
        Assert.All(hands, hand => Assert.Equal(NameOf(hand), ArrangingUtil.GetNameByCombo(valueOf(hand))));
        Assert.Equal([48, 52, 720, 1096, 3744, 16440], hands.CountBy(NameOf).Select(name => name.Value).Order());

        static string NameOf(NineCard[] hand)
        {
            int[] ranks = [.. hand.Select(card => card.Rank).Distinct().Order()];
            var isColor = hand.DistinctBy(card => card.CardType).Count() == 1;
            return ranks switch
            {
                [_] => "Troy",
                [_, _] => "Pair",
                _ when ranks[2] - ranks[0] == 2 || ranks is [2, 3, 14] => isColor ? "Color-Run" : "Run",
                _ => isColor ? "Color" : "High-Card",
            };
        }
    }

    /// <summary>Plays a deal on paper. Seat 0 commits its cards as they come; no arrangement may lose one.</summary>
    protected static List<RoundData> PlayOnPaper(int seats, int cardsEach, Func<List<NineCard>, bool, List<NineCard>> arrange)
    {
        var pack = Pack();
        Util.Shuffle(pack);
        var hands = pack.Chunk(cardsEach).Take(seats).Select((dealt, seat) =>
        {
            var hand = arrange([.. dealt], seat == 0);
            Assert.Equal(dealt.OrderBy(card => card.ColorRank), hand.OrderBy(card => card.ColorRank));
            return ArrangingUtil.SetsOf(hand);
        }).ToList();
        return [.. hands[0].Select((_, round) => RoundOf(hands.Select(sets => sets[round])))];
    }

    /// <summary>The faces as they stand on the screen, from the left.</summary>
    protected static List<NineCard> ShownHand() => [.. Ui.Hand.Cards.OrderBy(card => Ui.Hand.FaceOf(card).DesignPosition.X)];

    protected void WaitToArrange()
    {
        Hurry(() => Ui.Hand.IsArranging);
        Driver.Wait(.6f);
    }

    protected void Press(string button)
    {
        Driver.Tap(button);
        Driver.Wait(.5f);
    }

    /// <summary>Flicks a card to a little beyond another slot.</summary>
    protected void Carry(int from, int to)
    {
        var faces = ShownHand().ConvertAll(Ui.Hand.FaceOf);
        var grip = Screen.ToDesign(HitTest.FindPointOn(faces[from])!.Value);
        var way = faces[to].DesignPosition - faces[from].DesignPosition + new Vector2(15 * Math.Sign(to - from), 20);
        Driver.Perform(Gesture.Drag(grip, grip + way) with { Seconds = .05f });
        Driver.Wait(.3f);
    }

    /// <summary>After each of many random acts the plates name what stands over them; Play then commits just those cards.</summary>
    protected void AssertPlayCommitsWhatIsShown(
        string[] buttons, ArrangingUtil.SetValue valueOf, Func<List<NineCard>, List<NineCard>> order)
    {
        var count = Ui.Hand.Cards.Count;
        for (var act = 0; act < 24; act++)
        {
            if (act % 2 == 0)
                Press(Chance.Pick(buttons));
            else
                Carry(Chance.Range(0, count), Chance.Range(0, count));

            var plates = SceneManager.FindAll<GroupPlate>().Where(plate => plate.IsShown).Select(plate => plate.Says.Text);
            Assert.Equal(ArrangingUtil.SetsOf(ShownHand()).Select(set => ArrangingUtil.GetNameByCombo(valueOf(set))), plates);
        }

        var sets = ArrangingUtil.SetsOf(order(Hand(TestCards.Text(ShownHand()))));
        Driver.Tap("Play");
        foreach (var set in sets)
        {
            Hurry(() => Ui.Middle.SetOf(0).Count > 0);
            Assert.Equal(set.Select(card => $"CARD_{card.ColorRank}").Order(), Ui.Middle.SetOf(0).Select(face => face.Name).Order());
            Hurry(() => Ui.Middle.SetOf(0).Count == 0);
        }
    }

    protected static void Hurry(Func<bool> until)
    {
        for (var steps = 0; !until(); steps++)
        {
            Assert.True(steps < 2000, "The table stands still");
            Engine.Step(.1f);
        }
    }
}
