/*
 * Turns the events of the board, the players and the striker into what is shown around the table.
 * InitializeSelf hooks the handlers up, and they then follow the rhythm of a turn: OnTurnChange
 * unlocks a meter and writes the hint, OnStrike locks the meters, the rule events put up notices
 * through Announce, and OnGameOver fills the end panel and opens it after a delay. In the other
 * direction, a moved meter is passed on through OnSliderMove. The hint's line depends on advice,
 * foulReason and isPulling, which carry over from one call to the next.
 */
using Tavo.Kit;
using TavoUI;

namespace CARROM;

/// <summary>All round the board: the meters, the plates, the hint, the notices and the end panel.</summary>
public class UIManager : Singleton<UIManager>
{
    public const string RED_POT_MSG = "Cover Now!", RED_POT_SUB = "Pot your own puck to cover red!";
    public const string COMPUTER_RED_POT_MSG = "Red is potted!", COMPUTER_RED_POT_SUB = "The computer must cover it";
    public const string RED_COVER_MSG = "Nice!", RED_COVER_SUB = "Red is covered!";
    public const string RED_COVER_FAIL_MSG = "Red Cover Failed!", RED_COVER_FAIL_SUB = "";
    public const string FOUL_MSG = "Foul!", FOUL_MSG_SUB = "";
    public const string TIME_OUT = "Time out!", TIME_OUT_SUB = "Please strike within given time!";

    const string HowToStrike = "Place the striker with the slider, then pull it back and let go";
    const string HowToLetGo = "Let go to strike, or return to the striker to cancel";
    const string NoRoom = "No room here: slide the striker off the puck";
    const string StrikerFell = "The striker fell into a pocket", RedWasLeft = "The last puck fell before red was covered";
    const float NoticeSeconds = 2, EndPanelSeconds = 1, WaitingOpacity = .6f;

    /// <summary>A loser with no more pieces left than this was close.</summary>
    const int CloseMargin = 3;

    public required BoardGameFrame frame;
    public required StrikeMeter[] m_BarSliders;
    public required PuckBadge[] m_RedPucks;
    public required Notify m_NotifyPanel;
    public required Bubble hint;

    /// <summary>
    /// The line chosen for this turn, kept so that ShowRoom can bring it back once a warning or a
    /// pull is over.
    /// </summary>
    string advice = HowToStrike;
    /// <summary>
    /// Set by OnStrikerPot or OnFoul and null otherwise. OnTurnChange shows it in place of the
    /// usual advice and clears it, so it lasts for one turn.
    /// </summary>
    string? foulReason;
    bool isPulling;

    /// <summary>The meter's value, from 0 at the left to 1 at the right.</summary>
    public static event Action<float>? OnSliderMove;

    public static UIManager? instance => Instance;

    public float mMaxTimeAllowedPerPlayer { get; private set; }

    static BoardManager Board => BoardManager.instance!;

    /// <summary>
    /// The single number fills both axes, so -1 turns the box by half a circle, towards player 1 at
    /// the top.
    /// </summary>
    public static Vector2 GetNotifyBoxScale(CarromGameType type, int i) => new(type == CarromGameType.PVP && i == 1 ? -1 : 1);

    /// <summary>
    /// The board, player and striker events are static, so a second call would make each handler
    /// run twice per event.
    /// </summary>
    public virtual void InitializeSelf()
    {
        BoardManager.OnGameOver += OnGameOver;
        BoardManager.OnTurnChange += OnTurnChange;
        BoardManager.OnFoul += OnFoul;
        BoardManager.OnRedPot += OnRedPot;
        BoardManager.OnRedCovered += OnRedCovered;
        BoardManager.OnTurnTimeOut += OnTurnTimeOut;
        BoardManager.OnRedCoverFailed += OnRedCoverFailed;
        BoardManager.OnRedCoverFailedDueToTimeOut += OnRedCoverFailedDueToTimeOut;
        BoardManager.OnStrikerPot += OnStrikerPot;
        CarromPlayer.OnScoreUpdate += UpdateScore;
        Striker.OnStrike += OnStrike;
        foreach (var meter in m_BarSliders)
            meter.Changed += OnSliderValueChanged;
    }

    /// <summary>
    /// Assigning null drops whoever listens to OnSliderMove, so listeners have to subscribe after
    /// this call.
    /// </summary>
    public void InitializeWithTimeOut(int tout) => (mMaxTimeAllowedPerPlayer, OnSliderMove) = (tout, null);

    /// <summary>
    /// An index without a meter is ignored.
    /// </summary>
    public void SetStrikeMeter(int i, float val) => m_BarSliders.ElementAtOrDefault(i)?.Value = val;

    public void OnSliderValueChanged(float value) => OnSliderMove?.Invoke(value);

    public virtual void OnTurnChange(CarromPlayer player)
    {
        frame.Header.ShowTurn(player.mPlayerID);
        foreach (var (id, meter) in m_BarSliders.Index())
        {
            bool hasTurn = id == player.mPlayerID;
            // On the computer's turn its meter is interactable but not active, and the other one
            // is neither.
            meter.Active = hasTurn && !player.mIsAI;
            meter.Interactable = hasTurn;
            frame.Header.ProfileOf(id).Opacity = hasTurn ? 1 : WaitingOpacity;
        }

        // A foul's reason wins over the advice. The chosen line is stored in advice as it is
        // shown, because ShowRoom writes it again later.
        hint.Say(TitleFor(player), advice = foulReason ?? AdviceFor(player));
        foulReason = null;
    }

    /// <summary>Says why the striker can't be pulled for as long as it lies on a piece.</summary>
    public void ShowRoom(bool hasRoom) => hint.Line = !hasRoom ? NoRoom : isPulling ? HowToLetGo : advice;

    public void ShowPull(bool isOn)
    {
        // Set before ShowRoom, which reads isPulling to choose between the text on letting go and
        // the turn's advice.
        isPulling = m_NotifyPanel.IsSheer = isOn;
        ShowRoom(true);
    }

    /// <summary>
    /// The meters stay locked until the next OnTurnChange frees the one whose turn it is.
    /// </summary>
    public void OnStrike()
    {
        foreach (var meter in m_BarSliders)
            meter.Interactable = false;
    }

    /// <summary>The plate's number counts the pucks alone: the covered red lies beside them.</summary>
    public void UpdateScore(int index, int score)
    {
        // The score holds one point for the cover: five pucks and a covered red make 6, and the
        // plate shows 5. The match marks the cover before it updates the scores, so the flag is
        // already up to date here.
        int red = Board.Match.m_AllPlayers[index].mIsRedCovered ? 1 : 0;
        frame.Header.ProfileOf(index).SetScore($"{score - red}");
    }

    public void OnFoul(CarromGameType type, int id)
    {
        Announce(type, id, FOUL_MSG, FOUL_MSG_SUB, Ramp.Red, CarromArt.Striker);
        // A foul has two causes. If the striker fell, OnStrikerPot has already left its reason,
        // which stays; a null here means that the last puck went before red.
        foulReason ??= RedWasLeft;
    }

    public void OnRedPot(CarromGameType type, int id)
    {
        var (title, text) = IsComputer(id) ? (COMPUTER_RED_POT_MSG, COMPUTER_RED_POT_SUB) : (RED_POT_MSG, RED_POT_SUB);
        Announce(type, id, title, text, Ramp.Purple, CarromArt.Red);
    }

    public void OnRedCovered(CarromGameType type, int id)
    {
        Announce(type, id, RED_COVER_MSG, RED_COVER_SUB, Ramp.Green, CarromArt.Red);
        m_RedPucks[id].ShowCover();
    }

    public void OnRedCoveredAtGameEnd(CarromGameType type, int i) => m_RedPucks[i].ShowCover();

    public void OnRedCoverFailed(CarromGameType type, int id) => Announce(type, id, RED_COVER_FAIL_MSG, RED_COVER_FAIL_SUB, Ramp.Red);

    public void OnTurnTimeOut(CarromGameType type, int id) => Announce(type, id, TIME_OUT, TIME_OUT_SUB, Ramp.Red);

    public void OnRedCoverFailedDueToTimeOut(CarromGameType type, int id) => Announce(type, id, RED_COVER_FAIL_MSG, TIME_OUT_SUB, Ramp.Red);

    /// <summary>No notice yet: the foul gets its own when the board is at rest.</summary>
    public void OnStrikerPot(CarromGameType type, int id) => hint.Say(hint.Title, foulReason = StrikerFell);

    public void OnGameOver(CarromGameType type, int winner)
    {
        var outcome = new MatchOutcome(winner, type == CarromGameType.VS_AI);
        var players = Board.Match.m_AllPlayers;
        AudioManager.Play(outcome.Result == BoardGameResult.Lose ? AudioType.LOSE_SOUND : AudioType.WIN_SOUND);
        FrontUIManager.instance?.CountEnd(outcome.Points);

        // Works because a match has exactly two players, 0 and 1.
        var loser = players[1 - winner];
        // The winner has no pucks left in either case. The loser has none only when one strike
        // cleared both colours, and then the covered red picks the winner.
        frame.EndPanel.Line = loser.mPawnLeft == 0
            ? "All pucks are potted, so red decides"
            : $"All nine {ColourOf(players[winner])} pucks are potted";
        // With 3 pucks left the loser was close, with 4 not.
        frame.EndPanel.WasClose = loser.mPawnLeft <= CloseMargin;
        foreach (var (id, badge) in m_RedPucks.Index())
            frame.Header.ProfileOf(id).Winnings = badge.Pucks;
        hint.Say(frame.EndPanel.Line);
        After(EndPanelSeconds, () => frame.ShowEnd(outcome));
    }

    public void GotoLobby() => GameShell.CloseGame();

    public void PlayAgain() => FrontUIManager.instance?.OnRestartGame();

    public void ConfirmationPanelSystem() => frame.AskToExit();

    protected override void OnCreated() => InitializeSelf();

    /// <summary>
    /// These are the ramps that the notices pass to Announce; a new one there belongs in this list
    /// too.
    /// </summary>
    protected override void OnStarted() => m_NotifyPanel.Warm(Ramp.Red, Ramp.Purple, Ramp.Green);

    /// <summary>
    /// The event is static and would otherwise keep its listeners after this component is gone.
    /// </summary>
    protected override void OnDestroyed() => OnSliderMove = null;

    static bool IsComputer(int id) => Board.Match.m_AllPlayers[id].mIsAI;

    static string ColourOf(CarromPlayer player) => player.mMyType == PawnType.WHITE ? "white" : "black";

    /// <summary>The gesture, unless the red piece needs a word.</summary>
    static string AdviceFor(CarromPlayer player) => Board.Match.mRedCoverStatus switch
    {
        RedCoverType.PENDING when player.mIsAI => "It needs a black puck to cover red",
        _ when player.mIsAI => "It plays the black pucks, you the white ones",
        RedCoverType.PENDING => $"Pot a {ColourOf(player)} puck now to cover red",
        RedCoverType.NOT_COVERED when player.mPawnLeft == 1 => "Pot red before your last puck",
        _ => HowToStrike,
    };

    /// <summary>People are told their colour until they have scored.</summary>
    string TitleFor(CarromPlayer player)
    {
        // Only a person playing the computer is addressed as you; two people at one board are told
        // apart by name.
        bool isAlone = Board.m_GameType == CarromGameType.VS_AI && !player.mIsAI;
        string name = frame.Header.ProfileOf(player.mPlayerID).PlayerName;
        if (Board.Match.IsExtraStrike)
            return isAlone ? "Strike again!" : $"{name} strikes again";

        string turn = isAlone ? "Your turn" : $"{name}'s turn";
        // The score can drop back to 0 when a foul returns a puck, and then the colour is named
        // again. Example: "Your turn: pot the white pucks".
        return player is { mIsAI: false, score: 0 } ? $"{turn}: pot the {ColourOf(player)} pucks" : turn;
    }

    void Announce(CarromGameType type, int id, string title, string text, Ramp ramp, Sprite? emblem = null)
    {
        m_NotifyPanel.Dress(ramp, emblem);
        m_NotifyPanel.NotifyNow(title, text, NoticeSeconds);
        // Set for each notice, since both players share the panel and a half turn made for player
        // 1 would otherwise stay for player 0.
        m_NotifyPanel.Scale = GetNotifyBoxScale(type, id);
    }
}
