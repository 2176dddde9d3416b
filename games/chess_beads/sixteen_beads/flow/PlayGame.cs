using TavoUI;
using SixteenBeads.tenzo_16AI;
using UserProfile;
using static SixteenBeads.GameData;

namespace SixteenBeads;

/// <summary>The board in play: it hands moves to the rules and shows what they answer, turn after turn.</summary>
public sealed partial class PlayGame : SingletonNode<PlayGame>
{
    const float HandOverSeconds = .2f;

    public Sprite player1Bead = BeadArt.TopBead, player2Bead = BeadArt.BottomBead;
    public Colour Player1BeadTopColor = Ramp.Navy.Base, Player2BeadTopColor = Ramp.Red.Base;

    /// <summary>Where the beads fly that the top and the bottom side capture: to their plates in the header.</summary>
    public Vector2 m_Top = new(70, 610), m_Bottom = new(-70, 610);

    /// <summary>Lies on the wood, under markers and beads.</summary>
    public readonly Node Effects = new("Effects");

    readonly Node m_IndicatorParent = new("Markers");
    readonly Node m_BeadParent = new("Beads");
    readonly Picture m_BeadIndicator = new(BeadArt.Landing, "Landing") { Active = false };

    public PlayGame()
    {
        Size = BoardLayout.Size;
        Children = [new Picture(BeadArt.Board), m_BeadIndicator, Effects, m_IndicatorParent, m_BeadParent];
    }

    /// <summary>The steps and jumps made since the scene was loaded.</summary>
    public int MovesShown { get; private set; }

    static GameManager Manager => GameManager.Instance!;

    static BoardGameHeader Header => BoardGameHeader.Instance!;

    /// <summary>The top side's plate.</summary>
    static BoardGameProfile Player1Profile => Header.OpponentProfile;

    /// <summary>The bottom side's plate.</summary>
    static BoardGameProfile Player2Profile => Header.PlayerProfile;

    static IEnumerable<BeadScript> LivingBeads => allBead.Where(bead => bead.isAlive);

    bool IsHandOverPending => HasCall(ChangePlayer);

    /// <summary>Starts a game in the mode that <see cref="gameMood"/> holds. The computer plays its best at any level.</summary>
    public void StartPlay(int level = 0)
    {
        Halt();
        AI16Beads.StartAI(new AiCallback(this), DifficultyLevel.HARD);
        ResetData();
        Player1Profile.SetScore("0");
        Player2Profile.SetScore("0");
        DrawBoard();
        SetBeadIndicators();
        SetPlayerProfiles();

        // A dry run, so that the computer's code is not first compiled while a bead is sliding.
        if (IsAgainstComputer)
            Thinking.GetMoveReport(tenzo_16AI.Player.TOP);
    }

    public void OnLeaveGamePlayScreen()
    {
        Halt();
        Header.ProfileSetActive(false);
    }

    protected override void OnCreated() => StoreData();

    void StoreData()
    {
        foreach (int point in BoardLayout.Points)
            positions[point] = BoardLayout.PositionOf(point);

        allBead.Clear();
        pointIndicators.Clear();
        for (int index = 0; index < BoardLayout.Directions; index++)
            pointIndicators.Add(m_IndicatorParent.Add(new PointIndicatorScript(this)));
    }

    /// <summary>Nothing that one game has begun may reach into the next.</summary>
    void Halt()
    {
        CancelCalls();
        StopRoutines();
        m_BeadParent.KillTweensBelow();
        ResetIndicators(isBeadIndicator: true);
        Unpick();
    }

    void DrawBoard()
    {
        m_BeadParent.DestroyChildren();
        allBead.Clear();
        foreach (byte point in BoardLayout.Points.Where(point => MathAI.ToBead(point) != Data.Empty))
        {
            var bead = MathAI.ToBead(point) == Data.Top
                ? new BeadScript(this, point, PlayerType.Enemy, player1Bead)
                : new BeadScript(this, point, PlayerType.Player, player2Bead);
            allBead.Add(m_BeadParent.Add(bead));

            // A ripple from the middle outwards.
            bead.Pop(.2f).SetDelay(positions[point].Length() / 1200);
        }
    }

    void SetPlayerProfiles()
    {
        Header.ProfileSetActive(true);
        if (IsAgainstComputer)
            Header.SeatComputer();
        else
            Header.SeatTwoPeople();
        ProfileManager.Instance?.GetProfile(ProfileType.RANDOM_PROFILE, profile =>
        {
            if (profile?.Photo is { } photo)
                Player1Profile.SetProfile(photo, isDefault: false);
            if (IsAgainstComputer && profile?.Name is [_, ..] name)
                Player1Profile.SetName(name);
        });
        Player1Profile.Piece = player1Bead;
        Player2Profile.Piece = player2Bead;
        Player1Profile.SetIndicatorColor(Player1BeadTopColor);
        Player2Profile.SetIndicatorColor(Player2BeadTopColor);
    }

    /// <summary>Starts the turn of the side that the rules have to move; without a move it has lost.</summary>
    void SetBeadIndicators()
    {
        bool isTop = Database.isTopPlayerTurn;
        Player1Profile.SetBorderColor(isTop ? Player1BeadTopColor : Colour.White);
        Player2Profile.SetBorderColor(isTop ? Colour.White : Player2BeadTopColor);
        Header.ShowTurn(isTop ? 1 : 0);
        NewProfileManager.Insance?.ChangePlayerBorder(isTop, isTop ? Player1BeadTopColor : Player2BeadTopColor);

        moveableBeads.Clear();
        moveableBeads.AddRange(MathAI.MoveAbleBeads(BeadAction.MOVE, Database.SideToMove));
        moveableBeads.AddRange(MathAI.MoveAbleBeads(BeadAction.CUT, Database.SideToMove));
        ShineBeads(stop: false);
        if (moveableBeads.Count == 0)
            Manager.GameOver(isTopPlayerWin: !isTop);
    }

    static void ShineBeads(bool stop)
    {
        foreach (var bead in LivingBeads)
        {
            if (stop)
                bead.StopShine();
            else
                bead.ShineIt();
        }
    }

    /// <summary>Hides the landing marker, or else the targets.</summary>
    void ResetIndicators(bool isBeadIndicator)
    {
        if (isBeadIndicator)
            m_BeadIndicator.Active = false;
        else
            pointIndicators.ForEach(target => target.Active = false);
    }

    void ShowMove(BeadScript bead, byte to)
    {
        MovesShown++;
        ClearMoveLine();
        Manager.DrawLineIndicate(positions[bead.beadIndex], positions[to], 0);
        bead.GoTo(to, MathAI.IsCutMove(bead.beadIndex, to)).OnComplete(() => sixtnbds_AudioManager.instance?.PlayLanding());
    }

    /// <summary>Also drops a clearing that is still due: it would take away the lines drawn next.</summary>
    void ClearMoveLine()
    {
        CancelCalls(ClearMoveLine);
        Manager.ClearLindeIndicate();
    }

    void NextPlayer() => After(HandOverSeconds, ChangePlayer);

    void ChangePlayer()
    {
        EndTurn();
        if (!IsAgainstComputer)
            return;

        Manager.ShowKillText();
        AI16Beads.ThinkNewMove();
    }

    void EndTurn()
    {
        moveSameBead = false;
        countKill = 0;
        currentPlayer = currentPlayer == PlayerType.Player ? PlayerType.Enemy : PlayerType.Player;
        After(MoveTime, ClearMoveLine);
        SetSelectedBeadIndicator(show: false);
    }

    sealed class AiCallback(PlayGame board) : I16BeadsCallback
    {
        public void GameOver(bool isTopPlayerLose) => Manager.GameOver(isTopPlayerWin: !isTopPlayerLose);

        public void Move(byte[] movePoints)
        {
            aiMovePoints.Clear();
            aiMovePoints.AddRange(movePoints);
            board.StartAIMove();
        }

        public void ContinueMove(List<int> moveablePoints)
        {
            moveSameBead = true;
            board.MoveSameBead(moveablePoints);
        }

        public void CutBead(int beadIndex)
        {
            countKill++;
            countKillForText++;
            board.CutBeadActivity(beadIndex, isAICut: false);
        }

        public void NextPlayer()
        {
            board.NextPlayer();
            board.SetBeadIndicators();
        }
    }
}
