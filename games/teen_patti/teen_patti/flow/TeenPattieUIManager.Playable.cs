namespace TeenPattie;

// What the table tells a program that plays it.
public sealed partial class TeenPattieUIManager : IPlayable
{
    /// <summary>The turns of all seats, since a hand goes on when the person has packed.</summary>
    public int Progress { get; private set; }

    /// <summary>The pots that were paid.</summary>
    public int RoundsFinished { get; private set; }

    public IEnumerable<Gesture> SensibleMoves() => Gesture.Taps(LeadsOn);

    bool LeadsOn(Node node)
    {
        if (node == bidPanel.packBtn)
            return !Person.IsBlind && teenPattieGame.CategoryOf(PersonsSeat) == HandCategory.HighCard;
        if (node == Table.SeeCardsButton)
            return IsPersonsTurn;
        return node is Button && new Node[] { bidPanel, StartPanel, SideShowPanel, RewardPanel, InfoPanel }.Any(node.IsWithin);
    }
}
