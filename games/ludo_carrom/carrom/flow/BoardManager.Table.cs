/*
 * Joins the match to what is seen, heard and felt of it. MakeBoard subscribes to the match's
 * events: knocks go to OnHit, falls to Pot or PotStriker, and returned pawns to their own view.
 * The public methods only pass their call on to Match, so they need a match to have been made.
 */
using static VibrationSystem;

namespace CARROM;

// The table: the ways to it, and what is seen, heard and felt of it.
public sealed partial class BoardManager
{
    /// <summary>The speed, in world units a second, at which a piece's knock is loudest.</summary>
    const float LoudestPawnSpeed = 30;

    public Vector2 SearchForValidStrikerPosition(
        float startPosY, out bool isValidPosFound, float? leftBoundary = null, float? rightBoundary = null, float? prefX = null) =>
        Match.SearchForValidStrikerPosition(startPosY, out isValidPosFound, leftBoundary, rightBoundary, prefX);

    public bool IsCollidingAt(Vector2 position, float touchThreshold = 0) => Match.IsCollidingAt(position, touchThreshold);

    public void CommitFoul(PawnType pawnType, int totalCount) => Match.CommitFoul(pawnType, totalCount);

    public void Ressurect(int id) => Match.Ressurect(id);

    public void RessurectStriker() => Match.RessurectStriker();

    public void UpdateAlivePawnCountForPlayers() => Match.UpdateAlivePawnCountForPlayers();

    public Pawn? GetPawnViaId(int id) => Match.GetPawnViaId(id);

    void MakeBoard()
    {
        // The board is given the match before any handler can ask it for the view of a piece.
        m_GameBoard.Show(Match);
        Match.Table.Hit += OnHit;
        Match.Returned += pawn => m_GameBoard.ViewOf(pawn).Return();
        Match.Fell += (puck, potPos) =>
        {
            if (puck is Pawn pawn)
                Pot(pawn, potPos);
            else
                PotStriker(potPos);
        };
    }

    void Pot(Pawn pawn, Vector2 potPos)
    {
        VibrationSystem.instance?.Vibrate(DurationType.MINIMAL);
        AudioManager.Play(AudioType.POT);
        m_GameBoard.ViewOf(pawn).Fall(CarromArt.HoleOf(potPos));
    }

    void PotStriker(Vector2 potPos)
    {
        VibrationSystem.instance?.Vibrate(DurationType.MEDIUM);
        AudioManager.Play(AudioType.POT);
        m_Striker.Fall(CarromArt.HoleOf(potPos));
        // Raised while the strike is still running, so the current player is the one who struck.
        // News of the red waits for OnStrikeEnd.
        OnStrikerPot?.Invoke(m_GameType, Match.mCurrentPlayerID);
    }

    void OnHit(Disc one, Disc? other, float closingSpeed)
    {
        // The striker may be either of the two, so both are checked; it then makes the sound
        // itself. No other disc means a knock against the side.
        if (one is not Pawn pawn || other == Match.Striker)
            m_Striker.SoundHit(other == null ? AudioType.SIDE_COLLISION : AudioType.STRIKER_PAWN_COLLISION);
        else if (other is Pawn second)
            AudioManager.Play(AudioType.PAWN_TO_PAWN, MathF.Max(pawn.WorldSpeed, second.WorldSpeed) / LoudestPawnSpeed);
        else
            AudioManager.Play(AudioType.SIDE_COLLISION, pawn.WorldSpeed / LoudestPawnSpeed);
    }
}
