namespace NineCardGame;

/// <summary>The person's chips and the pot. The bots' purses have no bottom, and are not counted.</summary>
public sealed class NineCardChips
{
    public const int FullPurse = 300;

    public int m_PlayerChipCount = FullPurse;

    /// <summary>The pot. A drawn game leaves it for the next.</summary>
    public int m_LastGameChipCount;

    /// <summary>Each seat's ante.</summary>
    public int m_PerRoundChipDistribution = 5;

    /// <summary>A person who has paid the last chip gets a full purse.</summary>
    public void TakeAnte(int seat)
    {
        m_LastGameChipCount += m_PerRoundChipDistribution;
        if (seat != 0)
            return;

        m_PlayerChipCount -= m_PerRoundChipDistribution;
        if (m_PlayerChipCount < 1)
            m_PlayerChipCount = FullPurse;
    }

    public void PayOut(int winner)
    {
        if (winner == 0)
            m_PlayerChipCount += m_LastGameChipCount;
        m_LastGameChipCount = 0;
    }
}
