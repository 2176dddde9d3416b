using Tavo.Kit;
using TavoUI;
using static Ludo.LudoAudioManager;

namespace Ludo;

// A seat's turn on the screen: its die, its roll, and the pawn that moves.
sealed partial class LudoPlayer
{
    const float ComputerSeconds = .5f;

    LudoGameManager game = null!;

    public LudoPlayerProfile m_PlayerProfile { get; private set; } = null!;

    public SeatPlate Plate => m_PlayerProfile.Plate;

    public LudoDiceRoll DiceRoll => m_PlayerProfile.m_DiceRoll;

    public List<LudoPawn> playablePawns { get; private set; } = [];

    /// <summary>Fixed when the turn begins; the die only shows it.</summary>
    public int currentDiceNumber { get; set; }

    /// <summary>The seat waits for its roll.</summary>
    public bool turnActive { get; private set; }

    public bool IsPerson => mPlayerType == PlayerType.CLIENT;

    public PlayerColour Colour => ColourOf(mColorTpye);

    public static PlayerColour ColourOf(ColorType type) => type switch
    {
        ColorType.RED => PlayerColour.Red,
        ColorType.YELLOW => PlayerColour.Yellow,
        ColorType.GREEN => PlayerColour.Green,
        _ => PlayerColour.Blue,
    };

    public void SitDown(LudoGameManager manager, SeatPlate plate)
    {
        (game, plate.Colour, plate.Active) = (manager, Colour, true);
        m_PlayerProfile = new(plate);
        plate.RollButton.Clicked += DiceRollPass;
    }

    public void PlayerTurn(int diceNumber)
    {
        (turnActive, currentDiceNumber) = (true, diceNumber);
        game.Table.ShowTurn(Plate);
        DiceRoll.DiceRollShow();
        Plate.TakesRoll = IsPerson;
        if (!IsPerson)
        {
            game.Table.TellTurn(Plate, "Rolling the die");
            game.After(ComputerSeconds, DiceRollPass);
            return;
        }

        bool needsSix = pawns.TrueForAll(pawn => pawn.mStatus == LudoPawn.PawnStatus.DEATH);
        string line = game.Match.PlaysAgain ? "Tap your die to roll again" : "Tap your die to roll";
        game.Table.TellTurn(Plate, needsSix ? "Tap your die: a six brings a pawn out" : line);
        game.ClientTurn(true);
        LudoAudioManager.instance?.AudioPlay(Clips.your_turn);
    }

    public void DiceRollPass()
    {
        if (!turnActive)
            return;

        turnActive = Plate.TakesRoll = false;
        LudoAudioManager.instance?.AudioPlay(Clips.dice_roll);
        game.ClientTurn(false);
        DiceRoll.DiceRoll(currentDiceNumber, () => Play(currentDiceNumber), shown: TellRoll);
    }

    public void Play(int diceNumber)
    {
        playablePawns = game.Match.Roll(diceNumber);
        if (playablePawns.Count == 0)
            game.NextPlayer();
        else if (!IsPerson)
            game.Board.PawnMove(diceNumber, AiPawnSelection(playablePawns, diceNumber, game.Match.Board.GetOpponentPawns(this)));
        else if (playablePawns is [var only])
            game.Board.PawnMove(diceNumber, only);
        else
            game.Board.ActivePawns(playablePawns);
    }

    public void PlayerTurnEnd() => DiceRoll.DiceRollHide();

    public void PlayerWin(int posIndex) => m_PlayerProfile.SetPlayerPos(posIndex);

    public void PawnKiller() => game.Chat.ShowEmoji(this, EmojiState.KILL);

    public void PawnDeath() => game.Chat.ShowEmoji(this, EmojiState.DEATH);

    public void PawnDestinationReached() => game.Chat.ShowEmoji(this, EmojiState.HOME);

    public void PawnInSafeArea() => game.Chat.ShowEmoji(this, EmojiState.SAFE);

    /// <summary>Said while the face shows, before the number is played: a turn without a move passes at once.</summary>
    void TellRoll()
    {
        bool isSix = currentDiceNumber == 6;
        game.Table.TellRoll(Plate, currentDiceNumber, pawns.Count(pawn => pawn.CanMove(currentDiceNumber)) switch
        {
            _ when isSix && sixDiceCounter == MostSixes => "The third six in a row ends the turn",
            0 => "No pawn can move",
            > 1 when IsPerson => isSix ? "Tap a ringed pawn, then roll again" : "Tap a ringed pawn to move it",
            _ => isSix ? "A six gives another roll" : "On the way home",
        });
    }
}
