using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>
/// The pot: chips fly in and pile up in stacks over a pill with the sum, and are swept to the winner. It only shows, and
/// counts nothing. Scale the node for a smaller heap.
/// </summary>
public sealed class PotHeap : Node
{
    const float ChipWidth = 66, FlightArc = 46;
    const int TallestStack = 7, Handful = 7;

    static readonly Vector2 chipSize = new(ChipWidth, ChipWidth * .68f);

    // From the back to the front, y up.
    static readonly Vector2[] spots =
    [
        new(-26, 30), new(30, 28), new(-78, 16), new(82, 14), new(4, -4),
        new(-52, -8), new(58, -12), new(-98, -20), new(100, -24), new(-14, -36),
    ];

    public readonly ChipPool Pool = new();
    public readonly Pill Sum = new("0", Ramp.Peacock) { Icon = Signs.Coin, Size = new(116, 52), Position = new(0, -78) };

    readonly Node[] stacks;
    readonly Node arriving = new("Arriving"), leaving = new("Leaving");

    public PotHeap()
    {
        stacks = [.. spots.Select(spot => Add(new ChipStack { Position = spot }))];
        Children = [Sum, arriving, leaving, Pool];
    }

    /// <summary>The chips that lie here or are on their way in.</summary>
    public int Count => Chips.Count();

    public bool IsSweeping => leaving.Children.Count > 0;

    IEnumerable<Node> Chips => stacks.SelectMany(stack => stack.Children).Concat(arriving.Children);

    public void ShowSum(int amount)
    {
        if (Sum.Text != Numbers.Grouped(amount))
            Sum.Pop();
        Sum.Text = Numbers.Grouped(amount);
    }

    /// <summary>Flies a chip from a node anywhere on the table onto one of the stacks.</summary>
    /// <param name="face">A <see cref="Pieces.LyingChip(int)"/>.</param>
    public Tween Throw(Sprite face, Node from, float seconds) => Throw(Pool.Take(), face, from, seconds);

    /// <summary>The same with a chip that was taken from <see cref="Pool"/>.</summary>
    public Tween Throw(Picture chip, Sprite face, Node from, float seconds)
    {
        (chip.Sprite, chip.Size, chip.Scale) = (face, chipSize, Vector2.One);
        arriving.Add(chip).DesignPosition = from.DesignPosition;
        var start = chip.Position;
        var stack = ChooseStack();

        // The stack may grow while the chip is in the air.
        return chip.Animate(seconds, share => chip.Position =
            Vector2.Lerp(start, stack.Position + TopOf(stack), share) + new Vector2(0, FlightArc * float.SinPi(share)))
            .OnComplete(() => Land(chip, stack));
    }

    /// <summary>Flies in a handful of chips for an amount. The last of them lands after <paramref name="seconds"/>.</summary>
    public void Throw(int amount, Node from, float seconds)
    {
        var chips = Pieces.ChipsFor(amount, Handful);
        foreach (var (turn, chip) in chips.Index())
            Throw(Pieces.LyingChip(chip), from, seconds * (1 - .07f * (chips.Count - 1 - turn)));
    }

    /// <summary>Flies chips from the front of the heap to a node, and calls back when the last has arrived.</summary>
    /// <param name="seconds">The chips take these times in turn.</param>
    /// <param name="share">Of the chips that are here: for two winners first a half, then all.</param>
    public void Sweep(Node to, IReadOnlyList<float> seconds, float share = 1, Action? arrived = null)
    {
        var swept = Chips.Reverse().Take((int)MathF.Ceiling(Count * share)).ToList();
        var longest = 0f;
        foreach (var (turn, chip) in swept.Index())
        {
            var flight = seconds[turn % seconds.Count];
            longest = MathF.Max(longest, flight);
            chip.KillTweens();
            chip.SetParent(leaving);
            chip.SendToBack();
            chip.MoveDesignTo(to.DesignPosition, flight).SetEase(Ease.InOutQuad).OnComplete(() => Pool.Return(chip));
        }
        this.Sequence().AppendPause(longest).OnComplete(arrived);
    }

    /// <summary>Takes the chips off the table at once.</summary>
    public void Clear() => Chips.Concat(leaving.Children).ToList().ForEach(Pool.Return);

    protected override void OnCreated() => Sprite.Warm(Pieces.ChipValues.Select((_, index) => Pieces.LyingChip(index)), chipSize);

    static Vector2 TopOf(Node stack) => new(0, stack.Children.Count * ChipWidth * Pieces.ChipThickness);

    /// <summary>The heap grows from its middle, so that even a few chips make one. Of two stacks the lower is taken.</summary>
    Node ChooseStack()
    {
        var inUse = stacks.OrderBy(stack => stack.Position.Length()).Take(1 + 2 * Count / 3).ToList();
        return new[] { Chance.Pick(inUse), Chance.Pick(inUse) }.MinBy(stack => stack.Children.Count)!;
    }

    void Land(Node chip, Node stack)
    {
        if (stack.Children.Count == TallestStack)
            Pool.Return(stack.Children[^1]);
        var top = TopOf(stack);
        stack.Add(chip).Position = top;
    }

    /// <summary>Casts the shadow of the chips that it holds.</summary>
    sealed class ChipStack : Node
    {
        protected override void Draw(Painter painter)
        {
            if (Children.Count > 0)
                painter.Ellipse(5, 9, 35, 19, Palette.Shadow.WithAlpha(.34f));
        }
    }
}
