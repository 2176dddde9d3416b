/*
 * Lets the person choose a raise by stepping, sliding or short cut, and keeps the label, coin and
 * slider in line with it. The steppers and short cuts go through RaisePanelOnClick and the slider
 * through OnSlid; both change the RaiseAmount, then call ShowAmount to redraw from it. Open hands
 * in a new RaiseAmount and the pot for each turn, and Amount holds the result.
 */
using Tavo.Kit;

namespace PokerCardGame;

/// <summary>How much to raise: steps, a slider and three short cuts. It grows out of the button below it.</summary>
public sealed class RaisePanel : Paper
{
    const float Width = 372, CloseSeconds = .12f, CoinSize = 40;

    readonly Label m_betAmount = new("", TextStyle.OnCream(46, FontWeight.ExtraBold)) { Box = new(142, 22, 130, 62) };
    readonly Picture coin = new(Signs.Coin) { Size = new(CoinSize) };
    readonly Label m_betMinima = new("", TextStyle.Caption(20)) { Align = TextAlign.Left, Box = new(26, 170, 150, 28) };
    readonly Label m_betMaxima = new("", TextStyle.Caption(20)) { Align = TextAlign.Right, Box = new(Width - 196, 170, 170, 28) };
    readonly Slider m_betSlider = new("Raise amount") { Box = new(34, 104, Width - 68, 64) };

    int pot;
    /// <summary>
    /// True while ShowAmount moves the slider itself, so that OnSlid doesn't take this for the
    /// person's hand.
    /// </summary>
    bool isMovingSlider;

    public RaisePanel()
    {
        (Plain, Size, Pivot, Place) = (true, new(Width, 322), new(0, 0), Place.At(1020, 780));
        m_betSlider.Changed += OnSlid;
        Children =
        [
            Stepper("Less", Signs.Minus, x: 20, direction: -1),
            Stepper("More", Signs.Plus, x: Width - 92, direction: 1),
            coin,
            m_betAmount,
            m_betSlider,
            m_betMinima,
            m_betMaxima,
            ShortCut(0, "Half pot", Ramp.Purple, () => pot / 2),
            ShortCut(1, "Full pot", Ramp.Purple, () => pot),
            ShortCut(2, "All-in", Ramp.Red, () => Amount.Max),
        ];
    }

    /// <summary>
    /// Starts with a smallest raise only, so that it is never null before the first Open.
    /// </summary>
    public RaiseAmount Amount { get; private set; } = new(RaiseAmount.Min);

    public void Open(RaiseAmount amount, int potNow)
    {
        (Amount, pot, Interactive) = (amount, potNow, true);
        m_betMinima.Text = "Min " + Numbers.Grouped(RaiseAmount.Min);
        m_betMaxima.Text = "Max " + Numbers.Grouped(amount.Max);
        ShowAmount();
        this.KillTweens();
        this.PopIn(.2f);
    }

    public void Close()
    {
        // Touch ends at once, though the panel stays Active until it has shrunk. UIManager's back
        // key checks both flags for this reason.
        Interactive = false;
        this.KillTweens();
        this.ScaleTo(0, CloseSeconds).OnComplete(() => Active = false);
    }

    /// <summary>Sets the amount, or without <paramref name="setValue"/> takes it a step up (1) or down (-1).</summary>
    public void RaisePanelOnClick(int value, bool setValue)
    {
        if (setValue)
            Amount.Set(value);
        else
            Amount.Nudge(value);
        ShowAmount();
    }

    Button Stepper(string name, Sprite sign, float x, int direction) => new(sign, Ramp.Blue, 72)
    {
        Name = name,
        Box = new(x, 20, 72, 72),
        OnClick = () => RaisePanelOnClick(direction, setValue: false),
    };

    /// <summary>
    /// The amount is a function because the buttons are built once, while the pot and Amount change
    /// with each Open. It is worked out at the press.
    /// </summary>
    Button ShortCut(int place, string text, Ramp ramp, Func<int> wanted) => new(text, ramp)
    {
        Box = new(19 + 115 * place, 214, 104, 72),
        TextSize = 21,
        OnClick = () => RaisePanelOnClick(wanted(), setValue: true),
    };

    void OnSlid(float share)
    {
        if (isMovingSlider)
            return;

        // Slide keeps the share as it is and rounds only the amount, so the slider stays under the
        // finger.
        Amount.Slide(share);
        ShowAmount();
    }

    void ShowAmount()
    {
        m_betAmount.Text = Numbers.Grouped(Amount.Value);
        // Puts the coin 4 to the left of the text, so the text must be set first. A text 100 wide
        // moves it (100 + 40) / 2 + 4 = 74 from the label's middle.
        coin.Position = m_betAmount.Position - new Vector2((m_betAmount.Block.Width + CoinSize) / 2 + 4, 0);
        // Slider positions are rounded to hundredths, so reading one back could change the amount:
        // 3,500 of 30,300 stands at .12, which gives 3,636 and then 3,650.
        isMovingSlider = true;
        m_betSlider.Value = Amount.Slider;
        isMovingSlider = false;
    }
}
