/*
 * Plays the computer's turn as a chain of timed steps. MakeStrikeRequest starts one ticker, which
 * runs Wander; that starts the other, which slides the striker to its spot, pulls and strikes.
 * BoardManager.OnFrame advances both tickers.
 */
using Tavo.Kit;

namespace CARROM;

/// <summary>The computer's pace, in seconds.</summary>
public sealed record FakeDelayData(float minValue, float initialDelayMax, float fakeDelayMax, float shotDelayMax);

// The computer plays its shot as a person would: it waits, tries a few spots, settles and pulls.
public sealed partial class BoardManager
{
    /// <summary>
    /// minValue is the floor of both later delays, so neither of their maxima should be below it.
    /// </summary>
    public FakeDelayData m_FakeDelayData = new(minValue: .35f, initialDelayMax: .5f, fakeDelayMax: .7f, shotDelayMax: .9f);

    readonly Ticker mAiShotTicker = new(), mAiShotFakerTicker = new();

    public void MakeStrikeRequest(int id, Vector2 strikerPos, Vector2 shotDirection, float strength)
    {
        if (id != Match.mCurrentPlayerID)
            return;

        var pace = m_FakeDelayData;
        float initialDelay = Chance.Range(.8f * pace.initialDelayMax, pace.initialDelayMax);
        float fakeDelay = Chance.Range(pace.minValue, pace.fakeDelayMax);
        float shotDelay = Chance.Range(pace.minValue, pace.shotDelayMax);
        mAiShotFakerTicker.RunAfter(initialDelay, Wander);

        void Wander()
        {
            m_Striker.shouldCheckPositionValidity = true;
            m_Striker.AnimateToRandomPositions(Chance.Range(0, 3), fakeDelay, null);
            // This needs the second ticker, because the first clears its own action once Wander
            // returns. At the longest, the wait is .7 + .135 seconds and the slide .405.
            mAiShotTicker.RunAfter(fakeDelay + .15f * shotDelay, () => m_Striker.AnimateToPosition(strikerPos, .45f * shotDelay, Pull));
        }

        void Pull() => m_Striker.AnimateStrikerDragArea(shotDirection, () => m_Striker.Strike(shotDirection, strength, 0));
    }
}
