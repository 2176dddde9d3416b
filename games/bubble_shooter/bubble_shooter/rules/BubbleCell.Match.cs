/*
 * Works out what a shot does once it rests in this cell. StartCheckingMatch lets a neighbouring
 * black hole take precedence; otherwise it gathers the matching cells, hits them, counts the
 * streak and gives water and counter bubbles their turn. The returned ShotOutcome tells the caller
 * what is left, either a swallowed shot or bubbles that have lost their hold. Lists, counters and
 * the kind of shot live in the shared State, and Listener is told of each event worth showing.
 */
namespace BubbleShooter;

/// <summary>What is left to do for a shot. With neither member it has ended quietly.</summary>
/// <param name="BlackHole">Swallows the shot, whose cell is still occupied.</param>
/// <param name="Falling">What has lost its hold after a match, perhaps nothing; still in the grid.</param>
readonly record struct ShotOutcome(BubbleCell? BlackHole = null, List<BubbleCell>? Falling = null);

// What follows when a shot has come to rest in this cell.
sealed partial class BubbleCell
{
    public const int SmallestMatch = 3, StreakForFireBall = 8;

    public BubbleCell? BlackHoleBeside =>
        Neighbours.FirstOrDefault(cell => cell.Bubble is { Active: true, bubbleType: BubbleType.BLACK_HOLE });

    bool IsBomb => State.shootBubbleType == ShootBubbleType.BOMB;

    public ShotOutcome StartCheckingMatch()
    {
        // The flag spares the search among the neighbours in levels without a black hole.
        if (!State.isBlackHoleExist || BlackHoleBeside is not { } hole)
            return CheckForMatchAndDropBubbles_AfterShoot();

        Listener.Reacted(BubbleType.BLACK_HOLE);
        // A swallowed bomb is used up without a blast. The streak is left as it was, since
        // CountStreak is not called on this path.
        if (IsBomb)
            Listener.SetBombCount(false);
        ActionForCounterBubble();
        ActionForWaterBubble();
        return new(BlackHole: hole);
    }

    ShotOutcome CheckForMatchAndDropBubbles_AfterShoot()
    {
        // These lists still hold the cells of the previous shot, so they are emptied before the
        // search begins.
        var matching = State.matchingBubbles;
        matching.Clear();
        State.shakeBubbleList.Clear();
        State.totalDestroyedBubblesForCurrentShoot = 0;

        var first = GetAllMatchedBubbleAndStoreUnmatchedBubbles();
        // The first ring includes this cell itself, so a count of one means that no neighbour of a
        // matching kind was touched. A bomb goes on regardless.
        if (!IsBomb && first.Count(cell => Database.firstHitMatchingType.Contains(cell.Bubble.bubbleType)) <= 1)
            return EndQuietly(wobbles: first.Count <= 1);

        // A match spreads as far as its colour goes, a blast one step beyond the first ring.
        matching.AddRange(first);
        // For a match the count is read anew on each pass, so the list is also the queue of cells
        // still to be searched. For a bomb the limit stays at the first ring, which adds one more
        // ring and stops. The search must leave out cells already listed, or a match would never
        // finish spreading.
        for (int index = 0; index < (IsBomb ? first.Count : matching.Count); index++)
            matching.AddRange(matching[index].GetAllMatchedBubbleAndStoreUnmatchedBubbles());
        if (IsBomb)
        {
            Listener.SetBombCount(false);
            Listener.Blasted(this);
        }
        State.shakeBubbleList.ForEach(Listener.Wobbled);

        // A bomb hits what it reached even when that is fewer than three cells, but then it counts
        // as a miss for the streak and for water.
        bool pops = matching.Count >= SmallestMatch;
        if (pops || IsBomb)
            ActionForMatchingBubble();
        CountStreak(pops);
        if (!pops)
            ActionForWaterBubble();
        ActionForCounterBubble();
        // Looked up last, when the hits have already taken bubbles out and so decided what still
        // has a hold.
        return new(Falling: grid.ActivityForHangingBubbles());
    }

    /// <summary>
    /// The neighbours wobble only when the shot found no company of its colour. The default result
    /// has neither member set, which tells the caller that nothing remains to be done.
    /// </summary>
    ShotOutcome EndQuietly(bool wobbles)
    {
        foreach (var neighbour in wobbles ? Neighbours : [])
            Listener.Wobbled(neighbour);
        CountStreak(pops: false);
        ActionForWaterBubble();
        ActionForCounterBubble();
        return default;
    }

    List<BubbleCell> GetAllMatchedBubbleAndStoreUnmatchedBubbles() =>
        grid.ActiveSameColorBubbleCells(State.shootingBubbleColor, NeighbourGroupIndexList(addSelected: true));

    void CountStreak(bool pops)
    {
        // A miss clears the streak. A bomb that pops leaves it unchanged, and so does any pop once
        // the level has given all its fire balls.
        if (!pops)
            State._popbubbleSequence = 0;
        else if (!IsBomb && State._giftFireBallCountPerLevel < BubbleField.GiftsPerLevel)
            State._popbubbleSequence++;

        // The eighth pop in a row takes the streak from 7 to 8, which gives one fire ball and
        // starts again from 0.
        if (State._popbubbleSequence >= StreakForFireBall)
        {
            State._popbubbleSequence = 0;
            State._giftFireBallCountPerLevel++;
            Listener.SetFireCount(true);
            Listener.Gifted(ShootBubbleType.FIRE);
        }
        Listener.StreakChanged();
    }

    void ActionForMatchingBubble()
    {
        State.totalDestroyedBubblesForCurrentShoot += State.matchingBubbles.Count;
        // The kinds are copied before the hits, because a hit may turn a chained or slimy bubble
        // into another kind and the reaction below would be missed.
        var kinds = State.matchingBubbles.ConvertAll(cell => cell.Bubble.bubbleType);
        foreach (var cell in State.matchingBubbles)
            cell.Hit(IsBomb);

        // One reaction is reported per shot. Chains of either sort come before slime and share a
        // single signal.
        if (kinds.Contains(BubbleType.CHAINED) || kinds.Contains(BubbleType.DOUBLE_CHAINED))
            Listener.Reacted(BubbleType.DOUBLE_CHAINED);
        else if (kinds.Contains(BubbleType.SLIME))
            Listener.Reacted(BubbleType.SLIME);
    }

    /// <param name="isBlast">A bomb or fire takes slime and ice off, where a match pops them.</param>
    void Hit(bool isBlast)
    {
        // Order matters for ice, as the blast case has to stand before the general one. Diamonds
        // and black holes match no case and stay untouched, though they are counted as matched.
        switch (Bubble.bubbleType)
        {
            case BubbleType.CHAINED or BubbleType.DOUBLE_CHAINED:
                Change(static bubble => bubble.UpdateChainAfterHit());
                break;
            case BubbleType.WATER_BUBBLE:
                Change(static bubble => bubble.WaterToNormalBubble());
                break;
            case BubbleType.SLIME when isBlast:
                Change(static bubble => bubble.SlimeOrIceToNormalBubble());
                break;
            case BubbleType.ICE when isBlast:
                Thaw();
                break;
            case BubbleType.ICE:
                // The neighbours are dealt with while this cell still holds its ice bubble; the
                // next line destroys it.
                grid.IceNeighbourBeforeNormal(this);
                grid.DestroyBubbleWithPerticle(this);
                break;
            case not (BubbleType.DIAMOND or BubbleType.BLACK_HOLE):
                grid.DestroyBubbleWithPerticle(this);
                break;
        }
    }

    bool Thaw()
    {
        Change(static bubble => bubble.SlimeOrIceToNormalBubble());
        // One hit need not be enough to make ice normal. The neighbours are affected only by the
        // hit that does.
        bool thawed = Bubble.bubbleType == BubbleType.NORMAL;
        if (thawed)
            grid.IceNeighbourBeforeNormal(this);
        return thawed;
    }

    /// <summary>Each water bubble wets one neighbour, once.</summary>
    void ActionForWaterBubble()
    {
        if (!State.isWaterBubbleExist)
            return;

        // The list is complete before any neighbour is wetted, so a bubble that becomes water now
        // does not spread until a later shot.
        var springs = State.activeBubbleList
            .FindAll(cell => cell.Bubble is { bubbleType: BubbleType.WATER_BUBBLE, isDoIWaterOther: false });
        if (springs.Count > 0)
            Listener.Reacted(BubbleType.WATER_BUBBLE);
        foreach (var spring in springs)
        {
            // A spring without a suitable neighbour keeps its flag unset and tries again after a
            // later shot.
            if (HelperMethods.GetActiveSingleColorNormalBubble(spring.Neighbours) is not { } wetted)
                continue;

            wetted.Change(static bubble => bubble.SetBubbleCharacter(BubbleType.WATER_BUBBLE));
            spring.Bubble.isDoIWaterOther = true;
        }
    }

    /// <summary>Counters that have not scrolled into sight yet wait.</summary>
    void ActionForCounterBubble()
    {
        if (!State.isCounterBubbleExist)
            return;

        Listener.Reacted(BubbleType.COUNTER_BUBBLE);
        // If maxRow were 20 and 12 rows were shown, the limit would be 8 and the counters from row
        // 9 on would tick.
        int limit = State.maxRow - BubbleField.NumberOfRowToshow;
        // Reading from the end and stopping at the first row within the limit works only while
        // activeBubbleList is in ascending order of rows.
        foreach (var cell in Enumerable.Reverse(State.activeBubbleList).TakeWhile(cell => cell.Row > limit))
            cell.Change(static bubble => bubble.UpadateCounterBubbleNumber());
    }
}
