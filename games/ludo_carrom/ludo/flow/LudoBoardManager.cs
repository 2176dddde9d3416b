using Tavo.Kit;
using static Ludo.LudoAudioManager;

namespace Ludo;

/// <summary>Carries out a move on the screen, from the touch on a pawn to the next turn.</summary>
sealed class LudoBoardManager : Singleton<LudoBoardManager>
{
    public required LudoBoardView View;
    public required Picture gamePlayBackroundImage, boardBackroundImage;
    public required LudoEffects Effects;
    public LudoGameManager Game = null!;

    List<LudoPawn> offered = [];

    public static LudoBoardManager? instance => Instance;

    public LudoPoint[] points => Game.Match.Board.points;

    public List<LudoPawn> pawns => Game.Match.Board.pawns;

    public int GetLastPointIndex() => LudoBoard.lastPointIndex;

    public Vector2 GetPointPosition(int pointIndex) => LudoLayout.Point(pointIndex);

    public void PawnInit(int position, LudoPlayer player)
    {
        foreach (var (spot, pawn) in player.pawns.Index())
            pawn.Init(this, View.AddPawn(player.Colour, LudoLayout.YardSpot(position, spot)));
    }

    public void PawnPointPositionUpdate(int pointIndex) => points[pointIndex].PawnPosUpdate();

    public void RemovePawn(int pointIndex, LudoPawn pawn)
    {
        points[pointIndex].RemovePawn(pawn);
        PawnPointPositionUpdate(pointIndex);
    }

    public void ActivePawns(List<LudoPawn> playable) => (offered = playable).ForEach(pawn => pawn.SetInputActive(true));

    public void DeactivePawns() => offered.ForEach(pawn => pawn.SetInputActive(false));

    public void PawnInput(LudoPawn pawn)
    {
        DeactivePawns();
        PawnMove(pawn.mPlayer.currentDiceNumber, pawn);
    }

    public void PawnMove(int diceNumber, LudoPawn pawn)
    {
        SetColorMoveEffect(pawn);
        int steps = Game.Match.Lift(pawn, diceNumber);
        PawnPointPositionUpdate(pawn.pointIndex);
        pawn.Move(steps);
    }

    public void PawnMoveEnd(int pointIndex, LudoPawn pawn)
    {
        var (player, landing) = (pawn.mPlayer, Game.Match.Land(pawn));
        pawn.SetLayer(points[pointIndex].layerNo);
        PawnPointPositionUpdate(pointIndex);
        if (pawn.isSafePoint && player.IsPerson)
            LudoAudioManager.instance?.AudioPlay(Clips.pawn_safe);
        if (landing.EnteredSafeArea)
            player.PawnInSafeArea();
        if (landing.IsHome)
            DestinationReached(pawn);
        if (landing.Finishes)
            Game.AddWiner(player);

        if (landing.Captured is { } captured)
            Capture(player, captured, pointIndex);
        else
            Game.NextPlayer();
    }

    public void DestinationReached(LudoPawn pawn)
    {
        var player = pawn.mPlayer;
        Effects.PlayGutiReachParticle(pawn.View.Position, Pieces.RampOf(player.Colour));
        pawn.View.JumpForJoy();
        player.m_PlayerProfile.ShowPawnsHome(LudoBoard.PawnsPerSeat - player.pawns.Count);
        player.PawnDestinationReached();
        Sounds.Homecoming.Play(Volume);
    }

    public void SetColorMoveEffect(LudoPawn pawn) => View.TrailColour = Pieces.RampOf(pawn.mPlayer.Colour).Base;

    public void UpdateMoveEffect(Vector2 position) => View.MarkTrail(position);

    public void SoulActive(int pointIndex, PlayerColour colour) => View.Soul.Play(GetPointPosition(pointIndex), colour);

    public void SoulDeactive() => View.Soul.Stop();

    public void SetBoardTheme(Sprite board, Sprite playBackground, Sprite? boardBackground)
    {
        (View.Sprite, gamePlayBackroundImage.Sprite) = (board, playBackground);
        (boardBackroundImage.Sprite, boardBackroundImage.Active) = (boardBackground, boardBackground != null);
    }

    /// <summary>Every yard is part of the board's picture.</summary>
    public void ShowPawnHolder(int position, bool isShown) { }

    void Capture(LudoPlayer player, LudoPawn captured, int pointIndex)
    {
        var table = Game.Table;
        table.Tell(player.Plate, $"{table.Who(player.Plate)} captured a pawn!", "A capture gives another roll");
        SoulActive(pointIndex, captured.mPlayer.Colour);
        LudoAudioManager.instance?.AudioPlay(Clips.pawn_kill);
        player.PawnKiller();
        captured.Kill(pointIndex, () =>
        {
            Game.NextPlayer();
            captured.mPlayer.PawnDeath();
        });
    }
}
