using Tavo.Kit;
using VELTO_KIT;

namespace ThreeTwoFive;

/// <summary>The screen side of two-three-five. Its scores come as those of the person, the right and the left seat.</summary>
public sealed class ThreeTwoFiveUIManager() : ScoredTableUI("Voror Iro Vavi")
{
    /// <summary>By seat.</summary>
    public required IReadOnlyList<SeatMarks> Marks;

    public required ThreeTwoFiveTrumpSelector TrumpSelector;
    public required TTFTurnNotifier TurnNotifier;
    public required TTFExchangeNotifier ExchangeNotifier;
    public required Button Okey;

    Action? okeyAction;

    public void BeginMatch() => PrepareBoards();

    public void SetPlayersScore(float cs, float rs, float ls) => SetPlayersScore(cs, 0, ls, rs);

    public void SetPlayersTotalScore(float cs, float rs, float ls) => SetPlayersTotalScore(cs, 0, ls, rs);

    public void SetScoreInScoreBoard(float cs, float rs, float ls) => SetScoreInScoreBoard(cs, -1, ls, rs);

    public void SetScoreBoardRoundText(int currentRound, int maxRound)
    {
        Corners.Line = ScoreBoard.Heading = $"Round {currentRound}/{maxRound}";
        Progress++;
    }

    /// <summary>The turn has no time limit, so the face only glows.</summary>
    public override void SetTurnIndicator(bool state)
    {
        TurnNotifier.Notify(state ? "Your Turn" : "", state);
        AvatarOf(0).Loader.ShowGlow(state);
        Progress++;
    }

    /// <summary>By name, since the seat has come to the top of the table.</summary>
    public void AskToPull(int debtor)
    {
        ShowExchangeNotice($"Pull from {NameOf(debtor)}");
        ExchangeNotifier.Down(true);
    }

    public void AskToGive(int debtor)
    {
        ShowExchangeNotice($"Give to {NameOf(debtor)}");
        ExchangeNotifier.Up(true);
    }

    /// <summary>A bot's pull asks nothing of the person, who only learns why cards change hands.</summary>
    public void AnnouncePull(int puller, int debtor)
    {
        HideExchangeNotice();
        Table.Banner.Announce($"{NameOf(puller)} pulls from {(debtor == 0 ? "you" : NameOf(debtor))}", Signs.Swap);
    }

    public void HideExchangeNotice()
    {
        ShowExchangeNotice("");
        ExchangeNotifier.Up(false);
        ExchangeNotifier.Down(false);
    }

    public void ShowOkey(Action finishCallback)
    {
        okeyAction = finishCallback;
        Okey.PopIn();
    }

    public void OnOkeyClick()
    {
        var action = okeyAction;
        (okeyAction, Okey.Active) = (null, false);
        action?.Invoke();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Okey.Active = false;
        Okey.Clicked += OnOkeyClick;
    }

    // The side that faces the table is the target's.
    protected override bool IsStarOnLeft(int seat) => !base.IsStarOnLeft(seat);

    protected override bool LeadsOn(Node node) => node.IsWithin(TrumpSelector) && node is Button || base.LeadsOn(node);

    void ShowExchangeNotice(string message)
    {
        ExchangeNotifier.Notify(message, message != "");
        AvatarOf(0).Loader.ShowGlow(message != "");
        Progress++;
    }
}
