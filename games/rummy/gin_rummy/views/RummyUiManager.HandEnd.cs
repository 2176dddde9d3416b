/*
 * Runs the end of a hand as a chain of delayed steps. ShowEndCards opens the panel and lays out
 * both hands, ScoreUpdate follows after half a second with the gains, and nextRoundActive 1.5
 * seconds later with the loose points. From there either the final scoreboard opens, or, after
 * another half second, the next-hand button appears and the gain flies to the total. ShowLayOffs
 * is a separate entry that waits for the hands to be laid out.
 */
using Tavo.Kit;
using TavoKit.Analytics;
using VELTO_KIT;

namespace Rummy;

// From a call to the next hand: both hands laid open, the lay-offs, the score and the result.
public sealed partial class RummyUiManager
{
    const float ShowSeconds = .5f, ResultDelay = 1.5f, GainFlightSeconds = 1;

    public readonly RummyCallBanner rummyOppCall = new();
    public readonly RummyHandEndPanel GameOverMenu = new();
    public readonly RummyFinalScoreBoard m_FinalScoreboard = new();

    /// <summary>
    /// Turns true about 2 seconds after ShowEndCards if the match is decided, and about 2.5 seconds
    /// after it if another hand follows.
    /// </summary>
    public bool IsResultShown { get; private set; }

    public static void ReloadGame() => GameShell.ReloadScene();

    public void RummyOppCall(int _matchConut)
    {
        rummyOppCall.Show(_matchConut == RummyHand.Size ? "Gin" : "Knock", player1.Avatar);
        Sounds.Capture.Play();
    }

    /// <summary>
    /// Needs a caller in the game, because the title is read from it, and both hands already split
    /// into end groups, because the rows read MeldsAtEnd.
    /// </summary>
    public void ShowEndCards()
    {
        var caller = game.Caller!;
        GameOverMenu.Title = (caller.AI, caller.AllmatchCardList.Count >= RummyHand.Size) switch
        {
            (false, false) => "You knock",
            (false, true) => "You have gin",
            (true, false) => $"{caller.Avatar.AvatarName.Text} knocks",
            (true, true) => $"{caller.Avatar.AvatarName.Text} has gin",
        };
        GameOverMenu.Open();
        ComboDeactive();
        Controls.Active = false;
        game.rummyPlayers.ForEach(ShowPlayerCard);
        Rack.FadeTo(0, MoveSeconds);
        After(ShowSeconds, ScoreUpdate);
    }

    /// <summary>The cards move when both hands lie still.</summary>
    public void ShowLayOffs(List<LayOff> layOffs) =>
        After(ShowSeconds, () => layOffs.ForEach(layOff => PlayerSameCard(layOff.Card, layOff.Beside, layOff.GoesFirst)));

    public void DelayPlayerSamePosUpdate() => PlayerSamePosUpdate(GameOverMenu.Rows[1]);

    static void PlayerSamePosUpdate(RummyHandRow row) => row.CardPositionUpdate(ShowSeconds);

    void ShowPlayerCard(RummyPlayer player)
    {
        var row = GameOverMenu.Rows[player.playerIndex];
        // Score must already contain Gain here, so the difference is the total before this hand: a
        // score of 45 with a gain of 12 shows 33 until the gain has flown over.
        row.ShowSeat(player.Avatar.AvatarImage.Sprite, player.Score - player.Gain);

        // With the cards that are about to be laid off.
        row.ShowGroups(player.MeldsAtEnd.ConvertAll(FacesOf), FacesOf(player.HasGin ? [] : player.playableCardList), ShowSeconds);

        static List<LooseCard> FacesOf(List<RummyCard> cards) => cards.ConvertAll(card => card.Face);
    }

    /// <summary>The card stays, dimmed, where it was; one copy joins the bot's meld and one the tray of lay-offs.</summary>
    void PlayerSameCard(RummyCard rummyCard, RummyCard targetCard, bool firstSibling)
    {
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEAL);
        // Each call of Copy makes a new face, since the meld and the tray each need their own; the
        // target is found by its original face, which the row holds.
        GameOverMenu.Rows[1].AddToMeld(Copy(), targetCard.Face, firstSibling);
        PlayerSamePosUpdate(GameOverMenu.Rows[1]);
        GameOverMenu.AddLaidOff(Copy(), ShowSeconds);
        rummyCard.Face.SetDisabled(true);

        LooseCard Copy()
        {
            // Starts with the parent, position and scale of the original, so that the copy sets
            // off from where that card lies.
            var copy = rummyCard.NewFace(rummyCard.Face.Parent!);
            (copy.Position, copy.Scale) = (rummyCard.Face.Position, rummyCard.Face.Scale);
            copy.ShowFace(true);
            return copy;
        }
    }

    void ScoreUpdate()
    {
        foreach (var seat in game.rummyPlayers)
        {
            SetScoreText(seat.playerIndex, seat.Gain);
            seat.scoreUpdate();
        }
        After(ResultDelay, nextRoundActive);
    }

    void SetScoreText(int playerIndex, int _score) =>
        GameOverMenu.Rows[playerIndex].ShowGain($"{(playerIndex == 0 ? "You" : "Opponent")} \n{_score}", isWinner: _score > 0);

    /// <summary>
    /// Counts what is left after the lay-offs, so the dimmed cards still in the row are not in this
    /// number.
    /// </summary>
    void SetEndScoreData(int playerIndex) => GameOverMenu.Rows[playerIndex].ShowPoints(game.rummyPlayers[playerIndex].totalPoint);

    void nextRoundActive()
    {
        SetEndScoreData(0);
        SetEndScoreData(1);
        if (game.isYouWin != RummyGameManager.Undecided)
        {
            IsResultShown = true;
            SystemAnalyticsHandler.OnLeadComplete();
            GameOverMenu.Close();
            // Must come before SetTitle, which reads names and pictures from Seats.
            m_FinalScoreboard.Seats = Table.Avatars;
            m_FinalScoreboard.SetTitle(game.isYouWin);
            return;
        }

        After(ShowSeconds, () =>
        {
            IsResultShown = true;
            GameOverMenu.nextRoundButton.PopIn();
            EndScoreAnim();
        });
    }

    void EndScoreAnim()
    {
        // At most one seat has a gain: 12 loose points against 30 give 18 and 0. In a tie both
        // have 0, the choice falls on player0, and FlyGainToTotal returns at once.
        var winner = player1.Gain > 0 ? player1 : player0;
        GameOverMenu.Rows[winner.playerIndex].FlyGainToTotal(winner.Gain, winner.Score, GainFlightSeconds);
    }
}
