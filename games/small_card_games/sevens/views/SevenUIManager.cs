/*
 * Turns the events of a sevens match into what the screen shows, on top of the boards that
 * ScoredTableUI keeps. The round moves the glow from seat to seat, the seats ask for the call, the
 * pass button and the bubbles, and the game and the match send in results. Each result supplies
 * both a row of penalties and the running totals.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Sevens;

/// <summary>The screen side of sevens: whose turn it is, the passes, and the boards.</summary>
public sealed class SevenUIManager() : ScoredTableUI("Viroz Iz Irivo")
{
    public required SuitTrays Trays;
    public required Button m_PassButton;

    /// <summary>Of seats 1, 2 and 3.</summary>
    public required IReadOnlyList<PassIcon> m_PassIconList;

    public static SevenUIManager? instance => SceneManager.FindAll<SevenUIManager>().FirstOrDefault();

    protected override bool LowestLeads => true;

    /// <summary>The totals after a game, in seat order.</summary>
    public static float[] TotalsOf(GameData result) => [.. result.extraDataOfAllPlayers!.Values];

    public void BeginMatch() => PrepareBoards();

    public void ShowGameNumber(int number) => Corners.Line = $"Game {number} of {SevenDB.GAME_LENGTH}";

    public void ShowSeatToPlay(int? seatToPlay)
    {
        // With null no seat matches, so every glow goes out; AnnounceOut relies on this.
        for (var seat = 0; seat < AvatarPos.Count; seat++)
            AvatarOf(seat).Loader.ShowGlow(seat == seatToPlay);
        Progress++;
    }

    public void ShowIndicator(string _msg)
    {
        Table.TurnSign.Call.Text = _msg;
        SetTurnIndicator(true);
    }

    public void HideIndicator() => SetTurnIndicator(false);

    public void ShowPassBtn(Action _action)
    {
        // Clicked gathers handlers, so one left from an earlier pass would run its old action as
        // well.
        m_PassButton.RemoveAllListeners();
        m_PassButton.Clicked += () =>
        {
            // Stops the pop-in or the pulse before the button is hidden, so that neither carries
            // over into its next showing.
            m_PassButton.KillTweens();
            m_PassButton.Active = false;
            _action();
        };
        m_PassButton.PopIn().OnComplete(() => m_PassButton.Pulse());
    }

    /// <param name="_index">A bot's seat.</param>
    public void PassIconVisible(int _index, bool _flag)
    {
        // Seat 1 has icon 0. Seat 0, the person, has no icon and must not be passed in.
        var icon = m_PassIconList[_index - 1];
        icon.Active = _flag;
        if (!_flag)
            return;

        icon.PopIn();
        Sounds.PieceDown.Play();
    }

    /// <summary>Without it, a person who holds another seven wonders at having to pass.</summary>
    public void AnnounceOpening() => Table.Banner.Announce("The 7 of hearts opens", Signs.Cards);

    public void AnnounceOut(int seat)
    {
        ShowSeatToPlay(null);
        Table.Banner.Announce(seat == 0 ? "You are out first!" : $"{NameOf(seat)} is out first", Signs.Cards);
        if (seat == 0)
            Sounds.Homecoming.Play();
    }

    /// <summary>Adds a game's row to the board, and writes the totals after it.</summary>
    public void AddEntry(GameData _gd) =>
        ShowScoredGame([.. _gd.scoreOfAllPlayers.Values.Select(penalty => (float)penalty)], TotalsOf(_gd));

    public void ShowScoreboard(GameData _gd, Action _onOkayBtnClick)
    {
        // The row goes in first, so the board already holds this game when it is shown.
        AddEntry(_gd);
        ShowPlayersScore(_onOkayBtnClick);
    }

    public void ShowFinalScoreboard(bool _isWin, GameData _gd) => ShowFinalScores(TotalsOf(_gd), _isWin);

    protected override void OnStarted()
    {
        base.OnStarted();
        ScoreBoard.Heading = "Lowest score wins";
        SceneRenderer.Warm([m_PassButton, .. m_PassIconList]);
    }

    protected override bool LeadsOn(Node node) => node == m_PassButton || base.LeadsOn(node);
}
