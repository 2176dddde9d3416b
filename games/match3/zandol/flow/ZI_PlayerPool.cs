/*
 * Fills the seats at the start of a match: the first gets the person's name and picture, every
 * other one the opponent's, and each is dealt its cards from the same deck.
 */
using Tavo.Kit;

namespace ZandolMatch3;

public sealed class ZI_PlayerPool : Component
{
    /// <summary>The person comes first.</summary>
    public required IReadOnlyList<ZI_Player> m_AllPlayers;
    public required ZI_Profile profile;
    /// <summary>
    /// Initialize4Players copies it to the seats, so it has to be set before that call.
    /// </summary>
    public bool FirstTime;

    public void Initialize4Players(ZI_Deck _deck)
    {
        ZM3Console.Out("ZM3PlayerPool", "Initialize4Players()");
        Sounds.Deal.Play();
        foreach (var (index, seat) in m_AllPlayers.Index())
        {
            seat.Node.Active = true;
            seat.Node.Opacity = 0;
            seat.Node.FadeTo(1, .2f);
            seat.AddProfilePhoto(index == 0 ? profile.ClientPic : profile.opponentPic);
            seat.AddPlayerName(index == 0 ? profile.ClientName : profile.opponentName);
            seat.Add4Cards(_deck);
            seat.FirstTime = FirstTime;
        }
    }

    protected override void OnCreated()
    {
        foreach (var seat in m_AllPlayers)
            seat.Node.Active = false;
    }
}
