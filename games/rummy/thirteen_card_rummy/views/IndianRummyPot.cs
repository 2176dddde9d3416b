using Tavo.Kit;

namespace IndianRummy;

/// <summary>The pot between the piles: three stacks that grow with each fee, over the sum.</summary>
public sealed class IndianRummyPot : Node
{
    const float ChipWidth = 64;
    const int ChipsInOneFee = 2;

    static readonly Vector2[] stacks = [new(-34, 0), new(34, -2), new(0, -22)];

    static readonly Ramp[] colours =
        [Ramp.Red, Ramp.Blue, Ramp.Gold, Ramp.Red, Ramp.Green, Ramp.Purple, Ramp.Gold, Ramp.Green, Ramp.Gold, Ramp.Purple];

    readonly Node heap = new("Heap") { Children = [.. stacks.Select(foot => new Node("Stack") { Position = foot })] };
    readonly Pill totalChipsText = new("0", Ramp.Peacock) { Size = new(104, 50), Icon = Signs.Coin, Position = new(0, -78) };
    int chips;

    public IndianRummyPot() => Children = [heap, totalChipsText];

    public void Show(int total)
    {
        totalChipsText.Text = $"{total}";
        totalChipsText.Pop(.15f);
    }

    /// <summary>A chip flies in from a seat.</summary>
    public void Collect(Node seat, Node air, float seconds, Action landed)
    {
        var moveChip = air.Add(Chip(colours[chips]));
        moveChip.DesignPosition = seat.DesignPosition;
        moveChip.MoveDesignTo(DesignPosition, seconds).OnComplete(() =>
        {
            moveChip.Destroy();
            for (var count = 0; count < ChipsInOneFee; count++)
                AddChip();
            AudioManager.instance?.PlayAudioClip(Sounds.Chip);
            landed();
        });
    }

    /// <summary>The whole heap flies to the winner.</summary>
    public void PayOut(Node seat, Node air, float seconds, Action landed)
    {
        heap.SetParent(air);
        heap.MoveDesignTo(seat.DesignPosition, seconds).OnComplete(() =>
        {
            heap.ScaleTo(0, .2f);
            totalChipsText.FadeTo(0, .2f);
            Petals.Burst(air, heap.Position, count: 12, scale: 1.4f);
            AudioManager.instance?.PlayAudioClip(Sounds.Coin);
            landed();
        });
    }

    static Picture Chip(Ramp colour) => new(Pieces.LyingChip(colour)) { Size = new(ChipWidth) };

    void AddChip()
    {
        var stack = heap.Children[chips % stacks.Length];
        stack.Add(Chip(colours[chips++])).Position = new(0, (stack.Children.Count - 1) * ChipWidth * Pieces.ChipThickness);
    }
}
