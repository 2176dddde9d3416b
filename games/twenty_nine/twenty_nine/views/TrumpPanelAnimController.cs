/*
 * Lays out four suit buttons with two wide ones beneath, and turns a press into a TNCardType.
 * ShowPanel hands the callback to the base class's Ask; a press goes through TrumpButtonClick to
 * Answer, which is also open to callers that choose without a press.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>The person's choice of the trump: a suit, the seventh card, or the joker for none.</summary>
public sealed class TrumpPanelAnimController : QuestionPanel<TNCardType>
{
    /// <summary>
    /// A wide button spans two suits and their gap, 2 * 143 + 16 = 302, so both rows fill the same
    /// 620 between the margins.
    /// </summary>
    const float Margin = 36, Gap = 16, SuitWidth = 143, WideWidth = 2 * SuitWidth + Gap;

    public readonly Button SpadeBtn, DiamondBtn, ClubBtn, HeartBtn, SeventhBtn, JokerBtn;

    public TrumpPanelAnimController() : base("Choose the trump", new(2 * (Margin + WideWidth) + Gap, 436), middleY: 408)
    {
        SpadeBtn = AddSuit(Suit.Spade, column: 0);
        DiamondBtn = AddSuit(Suit.Diamond, column: 1);
        ClubBtn = AddSuit(Suit.Club, column: 2);
        HeartBtn = AddSuit(Suit.Heart, column: 3);
        SeventhBtn = AddWide("7th card", "Leave it to luck", Ramp.Blue, CardArt.Back(), TNCardType.SEVENTH, column: 0);
        JokerBtn = AddWide("Joker", "No trump", Ramp.Purple, CardArt.Joker(red: true), TNCardType.NONE, column: 1);
    }

    public void ShowPanel(Action<TNCardType> TrumpSelectedAction) => Ask(TrumpSelectedAction);

    public void TrumpButtonClick(TNCardType _btnVal) => Answer(_btnVal);

    /// <summary>
    /// The click casts the Suit straight to a TNCardType, so both enums must keep the same number
    /// for each suit; a change of order in one would make a button answer with another suit.
    /// </summary>
    Button AddSuit(Suit suit, int column) => Stall.Add(new Button("", Ramp.Cream)
    {
        Name = $"{suit}",
        Box = new(Margin + column * (SuitWidth + Gap), 140, SuitWidth, 138),
        Content = [new Picture(CardArt.Emblem(suit)) { Size = new(88), Position = new(0, 5) }],
        OnClick = () => TrumpButtonClick((TNCardType)suit),
    });

    Button AddWide(string text, string caption, Ramp ramp, Sprite card, TNCardType trump, int column) => Stall.Add(new Button(text, ramp)
    {
        Box = new(Margin + column * (WideWidth + Gap), 298, WideWidth, 96),
        Caption = caption,
        TextSize = 32,
        Indent = 62,
        Content = [new Picture(card) { Size = new(50, 70), Place = Place.At(54, 43), Rotation = 8 }],
        OnClick = () => TrumpButtonClick(trump),
    });
}
