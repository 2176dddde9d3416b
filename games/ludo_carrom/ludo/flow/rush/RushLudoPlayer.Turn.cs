using Tavo.Kit;
using TavoUI;
using static Ludo.LudoAudioManager;
using static Ludo.RushLudoGameManager;

namespace Ludo;

// A seat's turn on the screen: waiting, rolling, choosing a bead.
sealed partial class RushLudoPlayer
{
    const float BotSeconds = 1, RollSeconds = .8f;
    const string LastMoveLine = "Time is up: tap a pawn for the last move";

    /// <summary>The share of the waiting ring that drains in a second.</summary>
    const float timeSpeed = .08f;

    /// <summary>The rest between the end of a move and the next turn.</summary>
    public const float PauseSeconds = .3f;

    RushCorner ScoreTran = null!;

    public RushLudoGameManager GameManager { get; private set; } = null!;

    public SeatPlate Plate { get; private set; } = null!;

    /// <summary>The name of its colour, if the picker has given it one.</summary>
    public string PlayerNames { get; private set; } = "";

    public int DiceNumber { get; private set; }

    /// <summary>Only now may it roll, whoever asks: the button, the ring or the bot.</summary>
    public bool AwaitsRoll { get; private set; }

    bool IsOnline => GameManager.gameType == GameType.Online;

    RaceTable Table => GameManager.Table;

    public void SitDown(RushLudoGameManager manager, SeatPlate plate, RushCorner corner)
    {
        (GameManager, Plate, ScoreTran) = (manager, plate, corner);
        plate.RollButton.Clicked += ButtonInput;
    }

    public void BeadSelection(PlayerColour beadSprite, string playerName) => (Plate.Colour, PlayerNames) = (beadSprite, playerName);

    public void PlaceBeads()
    {
        foreach (var bead in beadList)
            bead.SetInit(GameManager.gameBoard.AddBead(Plate.Colour, bead.currentPoint));
    }

    public void PlayerTurn()
    {
        AwaitsRoll = true;
        Table.ShowTurn(Plate);
        Table.RollArrow.Active = playerNo == 0 && GameManager.gameType == GameType.Computer;
        Plate.Die.Offer();
        Plate.TakesRoll = !AI || playerNo == 0;
        string line = GameManager.againTurn ? "Tap your die to roll again" : "Tap your die to roll";
        Table.TellTurn(Plate, Plate.TakesRoll ? line : "Rolling the die");
        if (IsOnline)
            WaitingActive();
        else if (AI)
            GameManager.After(BotSeconds, StartRoll);
    }

    /// <summary>The computer rolls early in the ring; a person who lets nearly all of it go is put on auto-play.</summary>
    public void WaitingActive()
    {
        float timeLimit = playerNo > 0 ? Chance.Range(.85f, 1f) : AI ? Chance.Range(.75f, .95f) : .1f;
        Plate.Wait(timeLimit, timeSpeed, () =>
        {
            if (playerNo == 0)
                GameManager.ShowAutoPlay(AI = true);
            StartRoll();
        });
    }

    public void ButtonInput()
    {
        if (playerNo == 0)
            LeaveAutoPlay();
        StartRoll();
    }

    public void LeaveAutoPlay() => GameManager.ShowAutoPlay(AI = false);

    public bool GetFillAmount() => Plate.RingFill > .05f;

    /// <summary>Plays a number as if the die had shown it.</summary>
    public void Play(int diceNumber)
    {
        Plate.Die.Show(DiceNumber = diceNumber);
        if (!GameManager.Match.Roll(diceNumber))
        {
            Table.TellRoll(Plate, diceNumber, "The third six in a row ends the turn");
            GameManager.After(PauseSeconds, NextPlayerTurn);
        }
        else if (AI)
        {
            Table.TellRoll(Plate, diceNumber, diceNumber == 6 ? "A six gives another roll" : "On the hunt");
            AI_Decision(diceNumber, GameManager.Match.Ring).BeadMove(diceNumber);
        }
        else
        {
            Table.TellRoll(Plate, diceNumber, GameManager.isGamePlay ? "Tap one of your four pawns" : LastMoveLine);
            GameManager.ActiveStarWeel(beadList);
        }
    }

    /// <summary>The match waits for this seat's move, which a person must be told.</summary>
    public void TellTimeIsUp()
    {
        if (beadList[0].View.IsOffered)
            Table.TellRoll(Plate, DiceNumber, LastMoveLine);
        else if (Plate.TakesRoll)
            Table.TellTurn(Plate, "Time is up: tap your die for the last move");
    }

    public void Pick(RushLudoBead picked)
    {
        beadList.ForEach(bead => bead.SetActiveButton(false));
        picked.BeadMove(DiceNumber);
    }

    public void NextPlayerTurn()
    {
        Plate.Die.Hide();
        GameManager.PlayerTurn();
    }

    /// <param name="pos">None before the first kill.</param>
    public void SetScore(int? pos) => ScoreTran.Show(pos, KillCount);

    void StartRoll()
    {
        if (!AwaitsRoll)
            return;

        AwaitsRoll = Plate.TakesRoll = Table.RollArrow.Active = false;
        Plate.StopWaiting();
        Plate.Die.Tumble(RollSeconds);
        RushLudoAudioManager.instance?.AudioPlay(Clips.dice_roll);
        GameManager.After(RollSeconds, GetDiceNumber);
    }

    void GetDiceNumber() => Play(Chance.Range(1, 7));
}
