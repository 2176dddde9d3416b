/*
 * Pays a placed card and then lets the turn go on. CheckForScore gets the lines of the cell,
 * DoMatchAnimation calls itself from the spotlight's callback with one line fewer each time, and
 * CheckForExtraBonus adds what their number earns. The finish callback is handed down the whole
 * chain and runs at its end, also when there is no line at all.
 */
using Tavo.Kit;

namespace ZandolMatch3;

// A card that has landed is paid line by line, and then for their number.
public sealed partial class ZI_Player
{
    const float ExtraBonusAfterSeconds = .1f;

    public void CheckForScore(ZI_Board? _board, Placement? _cardDataNCellTuple, Action? _finishCallback)
    {
        if (_board == null || _cardDataNCellTuple is not { Cell: var cell })
            throw new InvalidOperationException("Game Aborting!");
        var lines = _board.GetPossibleMatches(cell.RowIndex, cell.ColumnIndex, false);
        DoMatchAnimation(lines.Count, ZI_Utility.GetTotalMatchesBonus(lines), lines, _finishCallback);
    }

    /// <summary>Shows and pays the lines from the last to the first.</summary>
    public void DoMatchAnimation(int _totalMatchCount, int _totalBonus, List<Matches> _allMatches, Action? _finishCallback)
    {
        // The pattern splits off the last line and puts the rest into a new list, so the caller's
        // list stays whole. An empty list doesn't match, which ends the recursion.
        if (_allMatches is not [.. var others, var line])
        {
            ZI_Mask.instance?.Hide(noAnimation: false);
            CheckForExtraBonus(_totalMatchCount, _totalBonus, _finishCallback);
            return;
        }
        ZI_Mask.instance?.Show(noAnimation: false);
        ZI_SoundUtility.PlayCardPass();
        // With three lines Bid gets 2, then 4, then 6, because the total stays 3 while the list
        // shrinks.
        Sounds.Bid(2 + 2 * (_totalMatchCount - _allMatches.Count)).Play();
        uIManager.Table.Spotlight.Show(line, () =>
        {
            Score += (int)line.bonus;
            Sounds.Coin.Play();
            DoMatchAnimation(_totalMatchCount, _totalBonus, others, _finishCallback);
        });
        uIManager.NotifyMatch((line.bonus, _totalBonus), NotifyType.SIMPLE, null);
    }

    public void CheckForExtraBonus(int _totalMatchCount, int _totalBonus, Action? _finishCallback)
    {
        int extra = ZI_Utility.GetExtraBonus(_totalMatchCount, _totalBonus);
        // Without an extra the turn ends at once; otherwise the callback waits until the extra is
        // paid, so the next turn starts from the full score.
        if (extra == 0)
        {
            _finishCallback?.Invoke();
            return;
        }
        After(ExtraBonusAfterSeconds, () =>
        {
            if (IsPerson)
                ZI_SoundUtility.PlayWin();
            uIManager.NotifyMatch((MatchBonus.ZERO, extra), NotifyType.SPECIAL, () =>
            {
                Score += extra;
                Sounds.Coin.Play();
                _finishCallback?.Invoke();
            });
        });
    }
}
