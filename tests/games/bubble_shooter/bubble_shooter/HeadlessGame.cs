/*
 * Drives the rules of the bubble shooter without scene or input, for tests to build on. A
 * constructor builds the field from level data or row text; Put then sets a bubble straight into a
 * cell, while Shoot sends it along an aimed path. Both settle what pops and falls and end with
 * Complete, which moves the grid. PlayToTheEnd repeats Shoot with aims that come from the planner
 * or from chance. As listener of its field the game keeps the stock of boosters in State.
 */
using BubbleShooter;

namespace Tavo.Tests.Bubbles;

/// <summary>A level of the bubble shooter on its rules alone: every shot flies and ends at once.</summary>
sealed class HeadlessGame : IFieldListener
{
    /// <summary>
    /// Indexed by the number of a BubbleColor, as Signs is by that of a BubbleType, so both must
    /// follow the order of their enum. The blank at 0 is trimmed away in TextOf.
    /// </summary>
    const string ColorLetters = " rgbyps";

    static readonly string[] Signs = ["", "-", "=", "", "O", "D", "@", "~", "%", "*"];

    public HeadlessGame(LevelData level)
    {
        Field = new BubbleField(State, this);
        Field.Build(level);
        Field.HolderY = Field.FirstHolderY;
    }

    /// <param name="rows">Parted by "/"; a short row is filled up with empty cells.</param>
    public HeadlessGame(string rows) : this(Level(rows)) { }

    public Database State { get; } = new();

    public BubbleField Field { get; }

    public int Score => Field.Score.currentLevelScore;

    public bool IsWon => Field.StoreExistingColors() == 0;

    /// <summary>In the form that the constructor takes.</summary>
    public string Text => string.Join(" / ", Enumerable.Range(0, State.maxRow + 1)
        .Select(row => string.Join(' ', Field.Row(row).Select(TextOf)).TrimEnd('.', ' ')));

    /// <summary>
    /// Eleven dots are appended and eleven cells taken, so a short row is filled up and a longer
    /// one cut off.
    /// </summary>
    public static LevelData Level(string rows, int shots = 30) => LevelText.ReadAll(
        $"level 1 shots {shots} stars 1000 2000 3000 full 3000\n" + string.Join('\n', rows.Split('/').Select(row =>
            string.Join(' ', row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Concat(Enumerable.Repeat(".", 11)).Take(11)))))[0];

    /// <summary>
    /// There is no lower bound: using a bomb from an empty stock leaves -1, which tests read as one
    /// spent.
    /// </summary>
    public void SetBombCount(bool _isAdded) => State._bombCount += _isAdded ? 1 : -1;

    public void SetFireCount(bool _isAdded) => State._fireBallCount += _isAdded ? 1 : -1;

    /// <summary>A shot that comes to rest in a cell, however it got there.</summary>
    public void Put(BubbleColor color, int row, int column, ShootBubbleType type = ShootBubbleType.NORMAL)
    {
        (State.shootBubbleType, State.shootingBubbleColor) = (type, color);
        // No flight takes place here, so the shot is taken off the counter by hand.
        State.currentLevelBubbleCounter--;
        Field.SetActiveNewBubble(color, Field[row, column]);
        Resolve(Field[row, column]);
        Complete();
    }

    public FlightState Shoot(BubbleColor color, Vector2 aim, ShootBubbleType type = ShootBubbleType.NORMAL)
    {
        State.shootBubbleType = type;
        var path = new ShotPath(Field);
        Assert.True(path.AimAt(aim));
        var flight = new ShotFlight(Field, path.ProgressFireBubble(), color);
        var end = FlightState.Flying;
        while (end == FlightState.Flying)
            end = flight.OnKeepMoving();

        // A burnt-out fire ball has no cell to resolve, so the bubbles it left hanging are dropped
        // directly. A flight that ends otherwise without a placed bubble goes straight on to
        // Complete.
        if (end == FlightState.BurntOut)
            Drop(Field.EndFireBall());
        else if (flight.Placed is { } cell)
            Resolve(cell);
        Complete();
        return end;
    }

    /// <param name="carelessShare">Of the shots, which go anywhere.</param>
    public void PlayToTheEnd(Random chance, float carelessShare = 0, Action? afterEachShot = null)
    {
        var (colors, planner) = (new ShotColors(Field, chance), new ShotPlanner(Field));
        while (State.currentLevelBubbleCounter > 0 && colors.Advance())
        {
            var (aim, worth) = chance.NextSingle() < carelessShare ? (ShotPlanner.AimPoint(chance.Range(-80f, 80)), -9) : Choose();
            // Boosters go to shots whose worth is below that of a pop, bombs first.
            var type = worth >= ShotPlanner.PopWorth ? ShootBubbleType.NORMAL
                : State._bombCount > 0 ? ShootBubbleType.BOMB
                : State._fireBallCount > 0 ? ShootBubbleType.FIRE
                : ShootBubbleType.NORMAL;
            Shoot(colors.Current, aim, type);
            afterEachShot?.Invoke();
        }

        (Vector2, float) Choose()
        {
            var (held, waiting) = (planner.Best(colors.Current), planner.Best(colors.Next));
            // A tie keeps the held colour, and with a single shot left there is no swap.
            if (waiting.Worth <= held.Worth || State.currentLevelBubbleCounter < 2)
                return held;

            colors.Swap();
            return waiting;
        }
    }

    static string TextOf(BubbleCell cell) => !cell.IsOccupied ? "." : cell.Bubble.Look switch
    {
        var (type, color, second, count) =>
            $"{ColorLetters[(int)color]}{ColorLetters[(int)second]}".Trim() + Signs[(int)type] + (count > 0 ? $"{count}" : ""),
    };

    void Resolve(BubbleCell cell)
    {
        var outcome = cell.StartCheckingMatch();
        if (outcome.BlackHole != null)
            Field.Empty(cell);
        else if (outcome.Falling is { } falling)
            Drop(falling);
    }

    void Drop(List<BubbleCell> falling)
    {
        // The cells are emptied before EndDrop, which is told just how many fell and may earn a
        // bomb for them.
        falling.ForEach(cell => Field.Empty(cell));
        Field.EndDrop(falling.Count);
    }

    /// <summary>
    /// A null from CompleteShoot leaves the grid where it is.
    /// </summary>
    void Complete() => Field.HolderY = Field.CompleteShoot() ?? Field.HolderY;
}
