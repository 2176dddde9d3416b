using VELTO_KIT;

namespace ZoroVozazo;

/// <summary>The screen side of call bridge, which tells the first game's rule until the person's first card.</summary>
public sealed class ZorovozazoUIManager() : TrumpTableUI("call bridge", MIN_CALL_VALUE, openingBid: MIN_CALL_VALUE)
{
    public const string MY_TAG_NAME = "zorovozazo_ui_manager";
    public const int MIN_CALL_VALUE = ZoroVozazoRules.LowestBid;

    static readonly Rect InTheMiddle = new(460, 296, 680, 84);
    static readonly Rect Aside = new(1100, 132, 352, 106);

    public required BasicMessageBox messageBox;

    bool hasBids;

    protected override string BidRule => "Take exactly your bid, or one trick more";

    public override void ShowGameNumber(int number)
    {
        hasBids = ZoroVozazoRules.HasBids(number - 1);
        Corners.Line = $"Game {number}, to {ZoroVozazoRules.WinningTotal}";
    }

    public override void ShowTricks()
    {
        if (hasBids)
            RevealAllBid();
        else
            RevealAllWins();
    }

    public override void SetTurnIndicator(bool state)
    {
        base.SetTurnIndicator(state);
        if (!state)
            ShowMsgBox(false);
    }

    /// <summary>Adds the game's row to the board, and shows the seats' totals as they stand.</summary>
    public void ShowScoredGame(Dictionary<int, int> scores) => ShowScoredGame(
        [.. playerList.Select(seat => scores[seat.indexInPlayerPool])],
        [.. playerList.Cast<ZoroVozazoPlayer>().Select(seat => seat.total)]);

    public void ShowMsgBox(bool state)
    {
        if (state)
            messageBox.ShowMessage();
        else
            messageBox.HideMessage();
    }

    /// <summary>Shows the rule, clear of the cards that lie in the middle of a resumed game.</summary>
    public void PlaceMessage(bool isMiddleFree)
    {
        messageBox.Box = isMiddleFree ? InTheMiddle : Aside;
        ShowMsgBox(true);
    }
}
