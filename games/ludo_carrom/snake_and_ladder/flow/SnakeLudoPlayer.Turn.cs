/*
 * Plays one seat's turn as a chain of delayed steps and callbacks. PlayerTurn offers the die,
 * ButtonInput lets it tumble, and GetDiceNumber asks the match for the number and the outcome. A
 * valid roll goes on to PlayerMove and Move, which hop square by square and may end in a climb, a
 * slide or the finish; other rolls go straight to NextPlayerTurn. The match settles the outcome
 * before the pawn moves, so the animation follows a result that is already fixed.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoUI;
using static SnakeLudo.SnakeLudoGameManager;
using static SnakeLudo.SnakeLudoPoint;

namespace SnakeLudo;

// A seat's turn on the screen: waiting, rolling, stepping, climbing and sliding.
sealed partial class SnakeLudoPlayer
{
    const float RollSeconds = .8f, FaceSeconds = .5f, StepSeconds = .2f, HopHeight = 24, RestSeconds = .3f, LongRestSeconds = .5f;

    /// <summary>The share of the waiting ring that drains in a second.</summary>
    const float timeSpeed = .08f;

    const int LastSquareWithoutAds = 10;

    SnakeLudoGameManager GameManager = null!;
    Picture platePawn = null!;
    /// <summary>
    /// True from the start of a turn until its roll begins, so that a turn is rolled once.
    /// </summary>
    bool awaitsRoll;

    public SeatPlate Plate { get; private set; } = null!;

    /// <summary>None until it has entered the board.</summary>
    public SnakePawn? Pawn { get; private set; }

    /// <summary>The name of its colour, if the picker has given it one.</summary>
    public string PlayerName { get; private set; } = "";

    public int DiceNumber { get; private set; }

    RaceTable Table => GameManager.Table;

    /// <summary>
    /// Must run before any turn, as it sets the manager and the plate. Call it once per player:
    /// another call would add a second pawn picture and a second click handler.
    /// </summary>
    public void SitDown(SnakeLudoGameManager manager, SeatPlate plate)
    {
        (GameManager, Plate) = (manager, plate);
        platePawn = plate.AddDetail(new Picture(Pieces.Pawn(plate.Colour)) { Size = new(40, 50) });
        plate.RollButton.Clicked += ButtonInput;
    }

    public void BeadSelection(PlayerColour beadSprite, string playerName) =>
        (Plate.Colour, platePawn.Sprite, PlayerName) = (beadSprite, Pieces.Pawn(beadSprite), playerName);

    public void PlayerTurn()
    {
        awaitsRoll = true;
        Table.ShowTurn(Plate);
        Plate.Die.Offer();
        // The die takes taps from a human alone; a computer player rolls when its wait runs out.
        Plate.TakesRoll = !AI;
        if (AI)
        {
            Table.TellTurn(Plate, "Rolling the die");
            WaitingActive();
            return;
        }

        Table.TellTurn(Plate, moveActive ? "Tap your die to roll" : "Tap your die: a one brings your pawn onto the board");
        GameManager.AudioPlay(Clips.turn);
    }

    /// <summary>
    /// The random start value varies the computer's pace. The wait ends in ButtonInput, the same
    /// way in as a tap.
    /// </summary>
    public void WaitingActive() => Plate.Wait(Chance.Range(.85f, 1f), timeSpeed, ButtonInput);

    public void ButtonInput()
    {
        // Taps after the first, or outside the player's turn, end here.
        if (!awaitsRoll)
            return;

        awaitsRoll = Plate.TakesRoll = false;
        Plate.Die.Tumble(RollSeconds);
        GameManager.AudioPlay(Clips.dice);
        GameManager.After(RollSeconds, GetDiceNumber);
    }

    /// <summary>
    /// A start of 0 means the pawn is not on the board, so there is no square to take it from. The
    /// pawn is created on the first entry, at the pawn on the plate, and kept for later moves.
    /// </summary>
    public void PlayerMove(int from)
    {
        Pawn ??= GameManager.GamePlay.AddPawn(Plate.Colour, platePawn.DesignPosition);
        if (from > 0)
            gameBoard[from].RemovePlayer(Pawn.View);
        Pawn.View.Layer = BoardPawn.MovingLayer;
        Pawn.View.Resize(1, .1f);
        Move(from, to: from + DiceNumber);
        // The test uses the first square of the move: from 9 it is 10 and no ad is asked for, from
        // 10 it is 11 and one may be.
        if (from + 1 > LastSquareWithoutAds && AdManager.Instance is { } ads && ads.LoadInterstitialAd())
            ads.ShowInterstitialAdIfAllowed();
    }

    void GetDiceNumber()
    {
        // Kept before Play settles the roll, because the hops must begin where the pawn stands on
        // the screen.
        int from = currentPoint;
        var outcome = GameManager.Match.Play(DiceNumber = GameManager.Match.Roll());
        Plate.Die.Show(DiceNumber);
        Table.TellRoll(Plate, DiceNumber, outcome switch
        {
            RollOutcome.NeedsOne => "It takes a one to enter the board",
            RollOutcome.Overshoots => $"It takes exactly {remPoint} to reach {SnakeLudoBoard.LastSquare}",
            RollOutcome.ThirdOne => "The third one in a row ends the turn",
            _ => DiceNumber == 1 ? "A one gives another roll" : $"On to {from + DiceNumber}",
        });
        // The face of the die stays visible for half a second before the pawn moves or the turn
        // passes.
        GameManager.After(FaceSeconds, outcome == RollOutcome.Moves ? () => PlayerMove(from) : NextPlayerTurn);
    }

    /// <summary>
    /// Calls itself after each hop until from equals to. Square 3 with a roll of 2 gives Move(3,
    /// 5), Move(4, 5) and Move(5, 5), and the last of these decides how the move ends. The last
    /// square is tested before the snakes and ladders.
    /// </summary>
    void Move(int from, int to)
    {
        GameManager.AudioPlay(Clips.move);
        if (from < to)
            Pawn!.View.Hop(SnakeLayout.Middle(from + 1), HopHeight, StepSeconds, () => Move(from + 1, to));
        else if (to == SnakeLudoBoard.LastSquare)
            FinishMovement();
        else if (gameBoard[to].pointType == PointType.none)
            EndTurn(RestSeconds);
        else
            NextPointMove(gameBoard[to]);
    }

    void NextPointMove(SnakeLudoPoint point)
    {
        bool climbs = point.pointType == PointType.Ladder;
        Table.Tell(Plate, climbs ? "Up the ladder!" : "Down the snake!", $"From {point.Square} to {point.nextPoint}");
        GameManager.AudioPlay(climbs ? Clips.ladder : Clips.snake);
        if (climbs)
        {
            Pawn!.Climb(point.Waypoints, () => EndTurn(LongRestSeconds));
            return;
        }

        GameManager.GamePlay.Bite(point.Square);
        Pawn!.Slide(point.Waypoints, () => EndTurn(LongRestSeconds));
    }

    /// <summary>
    /// Ends without NextPlayerTurn, because FinishPlayer schedules the next turn itself.
    /// </summary>
    void FinishMovement()
    {
        ComeToRest();
        Plate.Die.Hide();
        Pawn!.View.JumpForJoy();
        GameManager.GamePlay.ThrowPetals(Plate.Colour);
        GameManager.FinishPlayer(this);
    }

    void EndTurn(float restSeconds)
    {
        ComeToRest();
        GameManager.After(restSeconds, NextPlayerTurn);
    }

    /// <summary>
    /// Puts the pawn back on the normal layer and adds it to the square at currentPoint. After a
    /// ladder or a snake that is the far end, not the square where the hops stopped.
    /// </summary>
    void ComeToRest()
    {
        var view = Pawn!.View;
        view.Layer = 0;
        view.Land();
        gameBoard[currentPoint].AddPlayer(view);
    }

    /// <summary>
    /// The die is hidden before the turn passes, since a player who rolls again is offered the same
    /// die at once.
    /// </summary>
    void NextPlayerTurn()
    {
        Plate.Die.Hide();
        GameManager.PlayerTurn();
    }
}
