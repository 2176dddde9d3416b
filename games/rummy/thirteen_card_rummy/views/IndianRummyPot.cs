using Tavo.Kit;
using VELTO_KIT;

namespace IndianRummy;

/// <summary>The pot, small enough to lie between the piles.</summary>
public sealed class IndianRummyPot : Node
{
    const float HeapScale = .58f, ChipGap = .04f;
    const int ChipsInOneFee = 5;

    readonly PotHeap heap = new() { Scale = new(HeapScale) };

    public IndianRummyPot()
    {
        Add(heap);
        Add(heap.Sum).Position = new(0, -70);
    }

    public void Show(int total) => heap.ShowSum(total);

    /// <summary>A seat's fee flies in, chip after chip.</summary>
    public void Collect(Node seat, float seconds, Action landed)
    {
        for (var chip = 0; chip < ChipsInOneFee; chip++)
            heap.Throw(Pieces.LyingChip(chip), seat, seconds - chip * ChipGap);
        After(seconds, () =>
        {
            Sounds.Chip.Play();
            landed();
        });
    }

    public void PayOut(Node seat, float seconds, Action landed)
    {
        // The way to the person leads over the rack.
        BringToFront();
        heap.Sweep(seat, [seconds, seconds - 2 * ChipGap, seconds - 4 * ChipGap], arrived: () =>
        {
            heap.Sum.FadeTo(0, .2f);
            Petals.Burst(seat, Vector2.Zero, count: 12, scale: 1.4f);
            Sounds.Coin.Play();
            landed();
        });
    }
}
