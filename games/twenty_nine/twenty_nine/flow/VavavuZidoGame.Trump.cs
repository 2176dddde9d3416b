using VELTO_KIT;

namespace VavavuZido;

// The hidden trump, its reveal and the marriage.
public sealed partial class VavavuZidoGame
{
    const float RevealSeconds = 2.25f, NoTrumpSeconds = 1.5f;

    /// <summary>The bid before the marriage moved it.</summary>
    int lastHB;

    public bool hasTrumpShown { get; private set; }

    public int marriageHolderIndex { get; private set; } = Seats.Nobody;

    /// <summary>The bidder's opponents were dealt no trump; the reveal brings it to light.</summary>
    public bool noTrumpInATeam { get; private set; }

    public bool hasMarriage => marriageHolderIndex != Seats.Nobody;

    /// <summary>Calls back when play may go on, which it does not when the reveal dismisses the game.</summary>
    public void RevealTrump(int caller, Action _callback)
    {
        hasTrumpShown = true;
        uiManager.ShowTrumpReveal(caller);
        Bidder.AddSeventhCardBackAgain();
        if (noTrumpInATeam)
        {
            After(NoTrumpSeconds, () => Dismiss(VavavuZidoStrings.OpponentsWithoutTrump));
            return;
        }

        marriageHolderIndex = AllSeats.FindIndex(seat => seat.HasMarriagePairInTrump(TrumpSuit));
        if (hasMarriage)
        {
            lastHB = highestBid;
            highestBid = VavavuZidoRules.BidAfterMarriage(lastHB, Seats.AreTeam(marriageHolderIndex, highestBidder));
        }

        After(RevealSeconds, () =>
        {
            SetInfoInUI();
            if (hasMarriage)
                ShowMarriage(VavavuZidoStrings.BidAfterMarriage(lastHB, highestBid), _callback);
            else
                _callback();
        });
    }

    void ShowMarriage(string newBid, Action done)
    {
        CommonCardGameAudioClipDB.Play(clips => Seats.IsTopDown(marriageHolderIndex) ? clips.MATCH_WIN : clips.LOSE_MATCH);
        uiManager.ShowMarriageIcon(marriageHolderIndex);
        uiManager.ShowMarriagePanel(VavavuZidoStrings.Marriage(marriageHolderIndex), newBid, done, _hasInput: false);
    }

    void AssignTrumpCard()
    {
        uiManager.TrumpSuitPos.Lay(TrumpSuit, hasTrumpShown);
        SetTopBidderIndication();
    }

    bool OpponentHasTrump(int _pindex) =>
        Seat(Seats.Before(_pindex)).HasTrumpCard(TrumpSuit) || Seat(Seats.After(_pindex)).HasTrumpCard(TrumpSuit);

    void AnyTeamSideoutInTrumpCheck() => noTrumpInATeam = TrumpSuit != CardType.NONE && !OpponentHasTrump(highestBidder);
}
