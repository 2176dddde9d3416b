using Tavo.Kit;
using VELTO_KIT;

namespace Spades;

/// <summary>The screen side of spades: two teams, the blind-nil question, and a score board and settings of its own.</summary>
public sealed class SpadesUIManager() : TrumpTableUI(exitName: null, MIN_CALL_VALUE, openingBid: 2)
{
    public const string MY_TAG_NAME = "spades_ui_manager";
    public const int MIN_CALL_VALUE = SpadesRules.Nil;

    public required NilBidPanel m_NilBidPanel;
    public required SpadesScoreBoard TeamBoard;
    public required BasicSettingsPanel SettingsPanel;

    protected override string BidRule => "Your bid and your partner's count together";

    protected override TablePanel GameBoard => TeamBoard;

    public override void RegisterPlayers(List<TrumpPlayer> pList)
    {
        base.RegisterPlayers(pList);
        MarkTeams();
        TeamBoard.SetSeats([.. pList.Select(seat => AvatarOf(seat.indexInPlayerPool))]);
    }

    public override void ShowGameNumber(int number) => Corners.Line = $"Game {number}, to {SpadesRules.WinningTotal}";

    public override void ShowSettings() => SettingsPanel.LoadSettingsPanel();

    public override void ShowScoreOfPlayers()
    {
        if (!TeamBoard.IsOpen)
            TeamBoard.Show(onClose: null);
    }

    public void ShowBlindNilBidPanel(Action<bool> answer) => m_NilBidPanel.Show(isBlind =>
    {
        Progress++;
        answer(isBlind);
    });

    /// <summary>Adds the game's row to the board, and writes its team's total on every seat's plate.</summary>
    public void ShowScoredGame(GameData result, List<SpadesTally> tallies)
    {
        TeamBoard.AddEntry(result, SpadesRules.MatesOf(0, tallies), SpadesRules.MatesOf(1, tallies));
        for (var seat = 0; seat < playerList.Count; seat++)
            AvatarOf(seat).ScoreText.Text = Written(result.TotalOf(SpadesRules.TeamOf(seat)).Points);
    }

    /// <summary>Shows the board at the end of a game, and calls back when the person closes it.</summary>
    public void ShowTeamScores(Action done)
    {
        RoundsFinished++;
        TeamBoard.Show(done);
    }

    /// <param name="scores">Person, top, left, right.</param>
    public void ShowFinalScoreBoard(float[] scores, bool won)
    {
        SetScoreInScoreBoard(scores[0], scores[1], scores[2], scores[3]);
        ShowScoreBoard(won);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        m_NilBidPanel.Warm();
        SettingsPanel.Warm();
    }

    protected override bool LeadsOn(Node node) =>
        node == m_NilBidPanel.m_NoButton || node == TeamBoard.ContinueButton || base.LeadsOn(node);
}
