/*
 * Runs the turns of one match. InitializeBoard makes the match, connects the listeners and takes
 * the first turn. After that OnStrike notes the strike, OnLateFrame watches for the board to rest,
 * and OnStrikeEnd has the match judge it, raises the news and calls TakeTurn again until the game
 * is over. mHasStriked marks a strike being watched and AwaitsStrike a turn without one yet; both
 * are false while a potted striker is left to be seen.
 */
using TavoUI;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace CARROM;

/// <summary>Leads a match from turn to turn: waits for the strike and for the board to rest, and tells the news.</summary>
public sealed partial class BoardManager : Singleton<BoardManager>
{
    /// <summary>The least that a strike lasts, and how long a pocketed striker is left to be seen.</summary>
    const float ShortestStrikeSeconds = 1, PottedStrikerSeconds = .4f;

    public required BoardView m_GameBoard;
    public required UIManager m_UIManager;
    public required Node m_GamePlay;

    /// <summary>Starts a match of <see cref="m_GameType"/> without the menu.</summary>
    public bool m_DirectSimulation;
    public CarromGameType m_GameType;
    public int m_MaxTimeAllowed = 2;

    bool mHasStriked;
    float mTimePassedAfterStrike;

    /// <summary>Each with the type of the match and the player who struck; <see cref="OnGameOver"/> names the winner.</summary>
    public static event Action<CarromGameType, int>? OnFoul, OnRedPot, OnRedCovered, OnRedCoverFailed, OnGameOver, OnStrikerPot;

    /// <summary>Never raised: a turn has no time limit.</summary>
    public static Action<CarromGameType, int>? OnTurnTimeOut, OnRedCoverFailedDueToTimeOut;

    public static event Action<CarromPlayer>? OnTurnChange;

    public static BoardManager? instance => Instance;

    public static CarromPlayer? currentPlayer => instance is { HasMatch: true } board ? board.Match.Current : null;

    public bool HasMatch { get; private set; }

    /// <summary>Only once <see cref="HasMatch"/>.</summary>
    public CarromMatch Match { get; private set; } = null!;

    /// <summary>
    /// CarromPlayable tells one strike from the next by this count, and keeps its planned shot
    /// until it changes.
    /// </summary>
    public int StrikesMade { get; private set; }

    public bool AwaitsStrike { get; private set; }

    public Striker m_Striker => m_GameBoard.Striker;

    /// <summary>One match for each load of the scene.</summary>
    public void InitializeBoard(CarromGameType type)
    {
        (m_GameType, Match, HasMatch) = (type, new(type), true);
        MakeBoard();
        // The players must listen before TakeTurn raises OnTurnChange below, or a computer that
        // begins would not hear of its turn.
        foreach (var player in Match.m_AllPlayers)
            OnTurnChange += player.OnTurnChange;

        m_UIManager.InitializeWithTimeOut(m_MaxTimeAllowed);
        UIManager.OnSliderMove += OnSliderMove;
        UIManager.OnSliderMove += m_Striker.MoveViaSlider;
        OnTurnTimeOut += OnTurnTimeOutEnd;
        Striker.OnStrike += OnStrike;
        m_Striker.Pulled += m_UIManager.ShowPull;
        m_GamePlay.Active = true;
        TakeTurn();
    }

    public void TakeTurn()
    {
        if (Match.mIsGameOver)
            return;

        // The match goes first, because listeners are given Match.Current and MakeStrikeRequest
        // turns away any id but the current one.
        Match.TakeTurn();
        (mHasStriked, AwaitsStrike) = (false, true);
        AudioManager.Play(AudioType.STRIKER_BACK_TO_RESET);
        m_Striker.CancelStriking();
        m_Striker.ReturnToBaseline();
        // Read after the return to the baseline, so that the meter shows where the striker now
        // stands.
        m_UIManager.SetStrikeMeter(Match.mCurrentPlayerID, m_Striker.Percentage);
        AudioManager.Play(AudioType.TURN_CHANGE);
        OnTurnChange?.Invoke(Match.Current);
        CheckStrikerSpot();
    }

    public void OnStrikeEnd()
    {
        m_Striker.Halt();
        // Read before the match judges the strike, so that the news names the player who struck.
        int player = Match.mCurrentPlayerID;
        var outcome = Match.OnStrikeEnd();
        // A red covered by the winning strike goes to the UIManager in place of OnRedCovered.
        var redNews = outcome.Red switch
        {
            RedNews.Potted => OnRedPot,
            RedNews.Covered => outcome.Winner == null ? OnRedCovered : m_UIManager.OnRedCoveredAtGameEnd,
            RedNews.CoverFailed => OnRedCoverFailed,
            _ => null,
        };
        redNews?.Invoke(m_GameType, player);
        if (outcome.IsFoul)
            OnFoul?.Invoke(m_GameType, player);

        if (outcome.Winner is { } winner)
        {
            bool againstComputer = m_GameType == CarromGameType.VS_AI;
            new MatchOutcome(winner, againstComputer).Report(againstComputer ? GameModes.GMODE_1P : GameModes.GMODE_2P);
            OnGameOver?.Invoke(m_GameType, winner);
        }
        // Reached after a win too, where TakeTurn stops at its check of mIsGameOver.
        TakeTurn();
    }

    public Vector2 GetBoardSize() => m_GameBoard.Size;

    /// <summary>
    /// The shorter side sets the scale: an upright screen 1080 wide gives 1.5, a landscape one 960
    /// high gives .75.
    /// </summary>
    public void ResizeUIs() => m_GameBoard.Scale = new(Screen.IsLandscape ? Screen.Size.Y / 1280 : Screen.Size.X / 720);

    protected override void OnStarted()
    {
        Pointer.MultiTouch = false;
        ResizeUIs();
        if (m_DirectSimulation)
            FrontUIManager.instance?.StartGame(m_GameType == CarromGameType.PVP ? GameModes.GMODE_2P : GameModes.GMODE_1P, m_GameType);
    }

    /// <summary>
    /// There is no match while the menu is up, hence the null check.
    /// </summary>
    protected override void OnPhysicsStep() => Match?.Step();

    protected override void OnFrame()
    {
        mAiShotTicker.Advance();
        mAiShotFakerTicker.Advance();
        if (m_Striker.shouldCheckPositionValidity)
            CheckStrikerSpot();
    }

    protected override void OnLateFrame()
    {
        if (!mHasStriked)
            return;

        mTimePassedAfterStrike += Clock.Delta;
        bool strikerPotted = Match.Striker.mIsPot;
        // A board that rests after .6 seconds is still watched until 1 has passed. A potted
        // striker lifts that limit, but the pieces must rest all the same.
        if (!Match.IsAtRest || !(strikerPotted || mTimePassedAfterStrike > ShortestStrikeSeconds))
            return;

        (mHasStriked, mTimePassedAfterStrike) = (false, 0);
        // mHasStriked is already false, so the frames during this wait cannot end the same strike
        // twice.
        if (strikerPotted)
            After(PottedStrikerSeconds, OnStrikeEnd);
        else
            OnStrikeEnd();
    }

    protected override void OnDestroyed()
    {
        // Static events outlive the scene; left filled, they would call the old match's listeners
        // after a reload.
        OnFoul = OnRedPot = OnRedCovered = OnRedCoverFailed = OnGameOver = OnStrikerPot = null;
        OnTurnTimeOut = OnRedCoverFailedDueToTimeOut = null;
        OnTurnChange = null;
        CarromPlayer.ForgetListeners();
        Striker.ForgetListeners();
    }

    void CheckStrikerSpot()
    {
        bool isValid = Match.IsStrikerSpotValid;
        m_Striker.ValidateStrikerPosition(isValid);
        // On the computer's turn ShowRoom is given true whatever the check found, while the
        // striker still gets the real answer.
        m_UIManager.ShowRoom(isValid || Match.Current.mIsAI);
    }

    void OnStrike()
    {
        StrikesMade++;
        (mHasStriked, AwaitsStrike) = (true, false);
        m_Striker.Lock();
        AudioManager.Play(AudioType.STRIKER_SHOOT);
    }

    /// <summary>
    /// Added ahead of MoveViaSlider, so the flag is set before the striker moves. OnFrame then
    /// checks the spot on a person's turn.
    /// </summary>
    void OnSliderMove(float share) => m_Striker.shouldCheckPositionValidity = !Match.Current.mIsAI;

    void OnTurnTimeOutEnd(CarromGameType type, int id)
    {
        m_Striker.Halt();
        TakeTurn();
    }
}
