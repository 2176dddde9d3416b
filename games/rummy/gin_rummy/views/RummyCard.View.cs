using VELTO_KIT;
using Suit = VELTO_KIT.CardType;

namespace Rummy;

// The card on the screen.
public sealed partial class RummyCard
{
    static readonly Suit[] printedSuits = [Suit.SPADE, Suit.DIAMOND, Suit.CLUB, Suit.HEART];

    public float moveTime = .5f;

    public LooseCard Face { get; private set; } = null!;

    /// <summary>Whether a touch on the card would do anything now.</summary>
    public bool inputActive => Face.AnswersTaps;

    public RummyDeck? DeckManager { get; private set; }

    public void setDeckManager(RummyDeck deckManager) => (DeckManager, Face) = (deckManager, NewFace(deckManager.Closed));

    public LooseCard NewFace(Node parent) => LooseCard.Build(printedSuits[cardTypeIndex], cardValue, parent);

    public void ShowCard(bool _isShow) => Face.ShowFace(_isShow);

    /// <param name="pos">On the screen, from its middle.</param>
    public void Move(Vector2 pos, float _time) => Face.Slide(Face.Parent!.DesignToLocal(pos), _time);

    public void MoveWithCallBack(Vector2 position, Action _callback)
    {
        Move(position, moveTime);
        Face.After(moveTime, _callback);
    }

    public void SetLayer(int _layer) { }
}
