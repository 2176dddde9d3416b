namespace CARROM;

// A player's part in a match that is shown.
public sealed partial class CarromPlayer
{
    public void OnTurnChange(CarromPlayer player)
    {
        if (player != this || !mIsAI)
            return;

        var shot = GetShot(Chance.Source);
        BoardManager.instance?.MakeStrikeRequest(mPlayerID, shot.StrikerPos, shot.Direction, shot.Strength);
    }
}
