using Tavo.Kit;
using VELTO_KIT;

namespace NineCardGame;

/// <summary>The heap of chips with its sum at the head of the table, and the person's purse beside the seat.</summary>
public sealed class NineCardPot : Node
{
    const float SwollenScale = 1.1f;

    public readonly PotHeap Heap = new() { Place = Place.At(800, 106), Scale = new(.66f) };
    public readonly Pill m_ChipText = Amount(0, new(96, 44));
    public readonly Pill m_PlayerChipText = Amount(NineCardChips.FullPurse, new(132, 48));

    readonly Node sum = new("Sum") { Place = Place.At(800, 164) };

    public NineCardPot()
    {
        Heap.Sum.Active = false;
        sum.Add(m_ChipText);
        m_PlayerChipText.Place = Place.At(386, 828);
        FillsParent = true;
        Children = [m_PlayerChipText, Heap, sum];
    }

    public void ShowPot(int chips) => Show(m_ChipText, chips);

    public void ShowPurse(int chips) => Show(m_PlayerChipText, chips);

    public void ShowWinnings(int chips) => GainNote.Show(this, m_PlayerChipText, chips, lift: 56);

    /// <summary>The sum is a little larger once all have paid.</summary>
    public void Swell(bool isFull, float seconds) => sum.ScaleTo(isFull ? SwollenScale : 1, seconds);

    static Pill Amount(int chips, Vector2 size) => new($"{chips}", Ramp.Peacock) { Icon = Signs.Coin, Size = size };

    static void Show(Pill pill, int chips)
    {
        if (pill.Text != $"{chips}")
            pill.Pop();
        pill.Text = $"{chips}";
    }
}
