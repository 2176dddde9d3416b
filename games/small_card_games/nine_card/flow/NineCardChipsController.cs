using Tavo.Kit;

namespace NineCardGame;

/// <summary>Takes the antes and pays the pot. It writes both counts down, but every table opens with a full purse.</summary>
public sealed class NineCardChipsController : Singleton<NineCardChipsController>
{
    /// <summary>An ante flies as a handful of chips; each is this much of the flight ahead of the next.</summary>
    const float ChipLead = .1f;

    static readonly Ramp[] colours = [Ramp.Red, Ramp.Blue, Ramp.Gold, Ramp.Green, Ramp.Purple];

    public readonly NineCardChips Counts = new();

    public required NineCardPot Pot;

    /// <summary>Where the chips come from and go to, by seat.</summary>
    public required IReadOnlyList<Node> Seats;

    /// <summary>Seconds of a flight, and from one seat's ante to the next.</summary>
    public float m_ChipTravelAnimDuration = .4f;

    public static NineCardChipsController? instance => Instance;

    public void BringChipsToTable(Action _callback)
    {
        Pot.Swell(false, 0);
        ThrowAnte(0, _callback);
    }

    public void ShowWinnerOfCurrentGame(int winnerIndex)
    {
        if (winnerIndex == 0)
            Pot.ShowWinnings(Counts.m_LastGameChipCount);
        Counts.PayOut(winnerIndex);
        UpdateChipText();
        UpdatePlayerChipCountText();
        Pot.Heap.Sweep(Seats[winnerIndex], [.. colours.Select((_, chip) => FlightOf(chip))]);
        Sounds.Coin.Play();
    }

    public void UpdateChipText()
    {
        Pot.ShowPot(Counts.m_LastGameChipCount);
        SaveChipCount();
    }

    public void UpdatePlayerChipCountText()
    {
        Pot.ShowPurse(Counts.m_PlayerChipCount);
        SaveChipCount();
    }

    public void RefreshChips()
    {
        Counts.m_LastGameChipCount = 0;
        SaveChipCount();
    }

    public void SaveChipCount()
    {
        Preferences.SetInt(NineCardConstants.NINE_CARD_PLAYER_COIN_SAVE_KEY, Counts.m_PlayerChipCount);
        Preferences.SetInt(NineCardConstants.NINE_CARD_TABLE_COIN_SAVE_KEY, Counts.m_LastGameChipCount);
    }

    protected override void OnStarted() => SaveChipCount();

    float FlightOf(int chip) => m_ChipTravelAnimDuration * (1 - chip * ChipLead);

    void ThrowAnte(int seat, Action allPaid)
    {
        foreach (var (chip, colour) in colours.Index())
            Pot.Heap.Throw(Pieces.LyingChip(colour), Seats[seat], FlightOf(chip));

        After(m_ChipTravelAnimDuration, () =>
        {
            Counts.TakeAnte(seat);
            UpdateChipText();
            UpdatePlayerChipCountText();
            Sounds.Chip.Play();
            if (seat < Seats.Count - 1)
            {
                ThrowAnte(seat + 1, allPaid);
                return;
            }

            Pot.Swell(true, m_ChipTravelAnimDuration);
            allPaid();
        });
    }
}
