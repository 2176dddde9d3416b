using Tavo.Kit;
using TavoKit.Analytics;
using VELTO_KIT;
using static IndianRummy.IndianRummyComboUI;

namespace IndianRummy;

/// <summary>The labels under the person's groups, and the end of the game.</summary>
public sealed class IndianRummyUIManager : Singleton<IndianRummyUIManager>
{
    const float ReportSeconds = 1.5f, PayOutSeconds = .5f, BoardSeconds = 2;

    public readonly IndianRummyGameOverMenu GameOverMenu = new(CancelButtonPass, GameShell.CloseGame, CancelButtonPass);
    public readonly List<IndianRummyComboUI> ComboList = [];

    public required SeatedTable Table;
    public required Rack Rack;
    public required IndianRummyPot Pot;
    public IndianRummyGameManager game = null!;

    /// <summary>The seats from the lowest score to the highest, once the game is over.</summary>
    public List<IndianRummyPlayer> playerScoresList = [];

    readonly List<float> comboPosXList = [];
    readonly List<int> comboCardCounts = [];

    readonly Node WinGO = new Picture(Signs.Crown) { Size = new(76), Rotation = 26, Position = new(-30, 44) };

    public static IndianRummyUIManager? instance => Instance;

    public int winPlayerIndex => playerScoresList[0].playerIndex;

    bool IsWon => winPlayerIndex == 0;

    public static void CancelButtonPass() => GameShell.ReloadScene();

    public void SettingButtonPass() => Table.ShowSettings();

    public void BackToLobby() => Table.AskToExit();

    public void AllComboHide()
    {
        comboPosXList.Clear();
        comboCardCounts.Clear();
        ComboList.ForEach(label => label.Hide());
    }

    public void AddComboCardCount(int cardCount) => comboCardCounts.Add(cardCount);

    public void AddComboPosX(float posX) => comboPosXList.Add(posX);

    /// <summary>Shows nothing while the groups have no places, as during a drag.</summary>
    public void ShowCombo(List<ComboType> comboTypes)
    {
        if (comboTypes.Count != comboPosXList.Count || comboTypes.Count != comboCardCounts.Count)
            return;

        while (ComboList.Count < comboTypes.Count)
            ComboList.Add(Rack.Plates.Add(new IndianRummyComboUI()));
        foreach (var (index, type) in comboTypes.Index())
            ComboList[index].ShowCombo(comboPosXList[index], comboCardCounts[index], type, Rack.Layout);
    }

    /// <summary>As soon as a seat has won. The board follows when the turn that was running has ended.</summary>
    /// <param name="playerList">In seat order, which decides between equal scores.</param>
    public void BookResult(List<IndianRummyPlayer> playerList)
    {
        Rank(playerList);
        if (IsWon)
            game.menu.KeepPot(game.totalChips);
        MatchStats.End("rummy", game.MatchId, IsWon ? 1 : -1);
        IndianRummyAnalytics.MatchCompleteWithPositionAndTotalPlayer(winPlayerIndex, playerScoresList.Count);
    }

    public void ShowScoreBoard(List<IndianRummyPlayer> playerList)
    {
        Rank(playerList);
        if (IsWon)
            game.menu.ChipsUpdate(game.totalChips);
        After(ReportSeconds, SystemAnalyticsHandler.OnLeadComplete);

        var winner = playerScoresList[0].Avatar;
        winner.Add(WinGO).PopIn();
        winner.Add(new WinnerLight(150)).SendToBack();
        SceneRenderer.Warm(GameOverMenu);
        Pot.PayOut(winner, PayOutSeconds, () => After(BoardSeconds, GameOverShow));
    }

    void Rank(List<IndianRummyPlayer> playerList) => playerScoresList = [.. playerList.OrderBy(seat => seat.Score)];

    void GameOverShow()
    {
        WinGO.Active = Rack.Active = game.menu.Active = false;

        // The cut joker would peep out between the board's two halves.
        game.Deck.Closed.Active = game.Deck.Open.Active = false;
        GameOverMenu.Open(playerScoresList, game.totalChips);
    }
}
