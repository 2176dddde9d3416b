/*
 * Drives a CardPool through simulated input and layout, and checks where its faces end up and
 * which cards it reports as chosen. The constructor shows the pool beside a CardBuilder, and a
 * test then calls Deal to fill it and let the faces settle. Cards picked by input arrive in
 * chosen, while hand holds the dealt cards to compare them with.
 */
using VELTO_KIT;

namespace Tavo.Tests.CardKit;

public sealed class CardPoolTests : SceneTest
{
    readonly CardPool pool = new() { poolStyle = PoolStyle.ROUNDED };
    readonly List<ICard> chosen = [];
    List<ICard> hand = [];

    public CardPoolTests() => Driver.Show(new Node { Children = [new CardBuilder(), pool] }, Orientation.Landscape);

    [Theory]
    [InlineData(13, -391, -31, 10)]
    [InlineData(5, -131, -3, 10)]
    [InlineData(2, -33, 0, 10)]
    [InlineData(1, 0, 0, 0)]
    public void TheFirstCardOfAFan(int count, float x, float y, float tilt)
    {
        // Face 0 is the leftmost of the fan, so its x moves out as the count grows: 0 for one
        // card, -33 for two, -391 for thirteen.
        Deal(count);
        var face = pool.RevealedCards[0];
        Assert.Equal((x, y, tilt), (MathF.Round(face.Position.X), MathF.Round(face.Position.Y), MathF.Round(face.Rotation)));
    }

    [Theory]
    [InlineData(PoolStyle.STRAIGHT, 4)]
    [InlineData(PoolStyle.ROUNDED, 0)]
    public void OnlyARowCallsBackAndOnceForEachFace(PoolStyle style, int expected)
    {
        Deal(4);
        var calls = 0;
        pool.poolStyle = style;
        // The second layout starts at once, while the first is still under way. The four callbacks
        // of the row must neither get lost nor come twice because of it.
        pool.UpdateRevealedCardPosition(false, () => calls++);
        pool.UpdateRevealedCardPosition();
        Driver.Wait(1);
        Assert.Equal(expected, calls);
    }

    [Theory]
    [InlineData(39, false)]
    [InlineData(41, true)]
    public void ADraggedCardIsPlayedOnlyWhenLetGoHighEnough(float height, bool isPlayed)
    {
        Deal(3);
        pool.GetPlayedCardsFromPlayerInput(chosen.AddRange, dragToPlay: true);

        var grip = new Vector2(-50, 60);
        Driver.Press(grip);
        // The card first goes up by 200 and then back down, so only the height at release can
        // decide: at 39 it returns to 0 and nothing is chosen, at 41 it is played and stays there.
        Driver.Move(grip + new Vector2(0, 200));
        Driver.Move(grip + new Vector2(0, height));
        Driver.Release(grip + new Vector2(0, height));
        Driver.Wait(1);

        Assert.Equal(isPlayed ? [hand[1]] : [], chosen);
        Assert.Equal(isPlayed ? height : 0, pool.RevealedCards[1].Position.Y, .01f);
    }

    [Theory]
    [InlineData(true, -50, -35, .1f)]
    [InlineData(true, -50, -35, .4f)]
    [InlineData(false, -50, -35, .4f)]
    [InlineData(true, 9, 16, .4f)]
    public void AClickThatSlipsALittleStillPlaysItsCard(bool dragToPlay, float from, float to, float held)
    {
        Deal(3);
        pool.GetPlayedCardsFromPlayerInput(chosen.AddRange, dragToPlay);

        // The pointer slips by 15 or 7 sideways and 5 down between press and release. That must
        // still count as a click on the middle card, with dragging enabled or not.
        Driver.Press(new Vector2(from, 60));
        Driver.Move(new Vector2(to, 55));
        Driver.Wait(held);
        Driver.Release(new Vector2(to, 55));

        Assert.Equal([hand[1]], chosen);
    }

    [Fact]
    public void OnlyAnAllowedCardIsChosenAndOnlyOne()
    {
        Deal(3);
        pool.AllowOnly([hand[0], hand[1]]);
        pool.GetPlayedCardsFromPlayerInput(chosen.AddRange, dragToPlay: true);

        var dimmed = pool.RevealedCards[2];
        // Card 2 is not allowed, so neither the tap nor the drag may choose it. Card 0 is then
        // taken, and card 1, though allowed, comes too late because the choice is already made.
        Driver.Tap(dimmed);
        Driver.Drag(dimmed.DesignPosition, new Vector2(0, 300));
        Driver.Tap(pool.RevealedCards[0]);
        Driver.Tap(pool.RevealedCards[1]);

        Assert.Equal([hand[0]], chosen);
    }

    [Fact]
    public void ACardPlayedDuringALayoutStaysOnTheTableUntilItIsTakenAway()
    {
        Deal(1);
        pool.target.Position = new Vector2(0, 300);
        var face = pool.RevealedCards[0];

        pool.UpdateRevealedCardPosition();
        // Played without waiting for the layout just started, so the face must end at the target
        // and not in its place in the fan.
        pool.PlayCards(hand, null);
        Driver.Wait(1);
        Assert.Equal((pool.target.Position, false), (face.Position, face.Flipped));

        pool.TakeAwayPlayedCards(pool.TakeAwayPoint, null);
        Driver.Wait(1.1f);
        Assert.False(face.IsAlive);
        Assert.Empty(pool.InstantiatedCards);
    }

    [Fact]
    public void TheFacesFollowANewOrderAlsoInHowTheyOverlap()
    {
        Deal(5);
        hand.Reverse();
        pool.SyncRevealedCards(hand);

        Assert.Equal(hand.Select(card => pool.InstantiatedCards[card]), pool.RevealedCards);
        // The order among the pool's children must change along with the list, or the faces would
        // overlap in the old order.
        Assert.Equal(pool.RevealedCards, pool.Children.OfType<CardVisual>());
    }

    [Fact]
    public void ACardOfNoValueGetsNoFace() =>
        Assert.Throws<ArgumentOutOfRangeException>(() => CardBuilder.instance!.BuildCard(new PlainCard { Value = 1 }));

    /// <summary>
    /// Takes the first cards of an unshuffled pack, so hand[i] is known to each test. The second of
    /// waiting lets the faces arrive before positions are read or pressed.
    /// </summary>
    void Deal(int count)
    {
        hand = Card.Pack<PlainCard>()[..count];
        pool.AddCardsInPool(hand);
        pool.RevealAllCardsFromQueue();
        pool.UpdateRevealedCardPosition();
        Driver.Wait(1);
    }
}
