/*
 * Shows one bid in three ways, as text on a medal, as a slider position and as a highlighted
 * number, and lets the person change it with buttons or the slider. ShowBid updates all three, and
 * GetBid reads the bid back from the medal's text. Init must set the range before Ask opens the
 * panel, because the buttons clamp to the slider's ends. Ask binds the four buttons and hands over
 * the bid after closing.
 */
using System.Globalization;
using Tavo.Kit;

/// <summary>Lets the person choose a bid, with the hand in sight below. It knows no rules.</summary>
public class BidPanel : TablePanel
{
    const float Width = 600, TicksWidth = 472, TickWidth = 40, SliderY = 336, PulseSeconds = .2f;

    static readonly TextStyle ChosenTick = TextStyle.OnCream(21, FontWeight.ExtraBold);
    static readonly TextStyle OtherTick = new(21, Colour.Hex(0xA07B4E));

    public readonly Button plusBtn = new(Signs.Plus, Ramp.Blue, 84) { Name = "Plus", Place = Place.At(Width - 112, 216) };
    public readonly Button minusBtn = new(Signs.Minus, Ramp.Blue, 84) { Name = "Minus", Place = Place.At(112, 216) };
    public readonly Button hintBtn = new(Signs.Hint, Ramp.Purple) { Name = "Hint", Box = new(40, 404, 88, 78) };
    public readonly Button confirmBtn = new("Bid", Ramp.Green, Signs.Tick) { Box = new(142, 404, Width - 182, 78), TextSize = 31 };
    public readonly Slider m_BidSlider = new("BidSlider")
    {
        // Tall enough to take a click on the numbers below the track.
        Size = new(TicksWidth + 22, 96),
        Place = Place.At(Width / 2, SliderY),
        WholeSteps = true,
        ShowsTicks = true,
    };

    /// <summary>The shown bid is the panel's only record of it.</summary>
    public readonly Medal bidEditText = new(radius: 80) { Place = Place.At(Width / 2, 213) };

    /// <summary>The numbers under the slider, in bid order.</summary>
    public readonly List<Label> Bidbits = [];

    readonly Node m_BidbitsHolder = new("Ticks") { Size = new(TicksWidth, 30), Place = Place.At(Width / 2, SliderY + 41) };
    readonly Pill note = new("", Ramp.Peacock) { Size = new(Width - 120, 36), Place = Place.Bottom, Active = false };

    public BidPanel() : base(new Stall("Your bid", Ramp.Green) { Size = new(Width, 524), Place = Place.Centre.Up(72) })
    {
        Modal = false;
        Zoom = .92f;
        foreach (var part in new[] { minusBtn, plusBtn, m_BidbitsHolder, m_BidSlider, hintBtn, confirmBtn, bidEditText, note })
            Stall.Add(part);
        m_BidSlider.Changed += _ => OnSliderUpdated();
        m_BidSlider.Touch.Released += _ => OnSliderPointerUp();
    }

    public event Action? OnSliderPointerUpEvent;

    /// <summary>What a bid is worth at this table, in one line on the panel's lower edge.</summary>
    public string Note
    {
        set => (note.Text, note.Active) = (value, true);
    }

    /// <summary>Sets the range of bids, both ends included, and shows the lowest.</summary>
    public void Init(int _min, int _max)
    {
        m_BidSlider.Min = _min;
        m_BidSlider.Max = _max;

        m_BidbitsHolder.DestroyChildren();
        Bidbits.Clear();
        // For bids 0 to 13 the step is 472 / 13, about 36.3. A single bid divides by 1, since a
        // step of 472 / 0 would be infinite and leave its label without a valid place.
        float step = TicksWidth / Math.Max(1, _max - _min);
        for (int bid = _min; bid <= _max; bid++)
        {
            // The pivot is on the label's left edge, so moving it back by half its width centres
            // the number on its step: the first label starts at -20 and has its middle at 0.
            Bidbits.Add(m_BidbitsHolder.Add(new Label(Written(bid))
            {
                Size = new(TickWidth, 30),
                Pivot = new(0, .5f),
                Place = Place.LeftEdge.Right(step * (bid - _min) - TickWidth / 2),
            }));
        }
        // Follows the loop because ShowBid highlights one of the labels just built.
        ShowBid(_min);
    }

    /// <summary>
    /// Opens on <paramref name="opening"/>, with minus, plus and hint held to the range, and closes with the person's one answer.
    /// </summary>
    public void Ask(int opening, int hint, Action<int> answer)
    {
        ApplyMinusBtn(() => ShowBid(InRange(GetBid() - 1)));
        ApplyPlusBtn(() => ShowBid(InRange(GetBid() + 1)));
        ApplyHintBtn(() => ShowBid(InRange(hint)));
        ApplyConfirmBtn(() =>
        {
            // Unbinding comes first, so a second press while the panel closes cannot answer again.
            // The bid outlives the closing, as it is read from the medal's text.
            confirmBtn.RemoveAllListeners();
            HidePanel();
            answer(GetBid());
        });
        ShowBid(opening);
        ShowPanel();
    }

    public void ApplyMinusBtn(Action _action) => Bind(minusBtn, _action);

    public void ApplyPlusBtn(Action _action) => Bind(plusBtn, _action);

    public void ApplyConfirmBtn(Action _action) => Bind(confirmBtn, _action);

    /// <summary>
    /// The pulse runs after the given action, so it plays on the bid that the hint has just set.
    /// </summary>
    public void ApplyHintBtn(Action _action) => Bind(hintBtn, _action + PulseBid);

    /// <summary>
    /// Replaces every earlier listener. The action runs when the slider is let go, not at each step
    /// of a drag.
    /// </summary>
    public void ApplySliderChange(Action _action) => OnSliderPointerUpEvent = _action;

    public void OnSliderPointerUp() => OnSliderPointerUpEvent?.Invoke();

    public void OnSliderUpdated() => ShowBid((int)m_BidSlider.Value);

    /// <summary>
    /// Null counts as 0 and shows Nil, while text that is no whole number throws, "Nil" included.
    /// </summary>
    public void ApplyBidText(string? _str) => ShowBid(Convert.ToInt32(_str, CultureInfo.InvariantCulture));

    /// <summary>
    /// "Nil" does not parse and so comes back as 0, the bid it is shown for.
    /// </summary>
    public int GetBid() => int.TryParse(bidEditText.Text, CultureInfo.InvariantCulture, out int bid) ? bid : 0;

    public void ShowPanel()
    {
        hintBtn.Interactable = true;
        Present();
    }

    public void HidePanel() => Close();

    public void disableGameobject() => Hide();

    static string Written(int bid) => bid.ToString(CultureInfo.InvariantCulture);

    static void Bind(Button button, Action action)
    {
        button.RemoveAllListeners();
        button.Clicked += action;
    }

    /// <summary>
    /// With a range of 0 to 13, plus on 13 asks for 14 and gets 13. Math.Clamp throws if the upper
    /// end is below the lower.
    /// </summary>
    int InRange(int bid) => Math.Clamp(bid, (int)m_BidSlider.Min, (int)m_BidSlider.Max);

    void ShowBid(int bid)
    {
        bidEditText.Text = bid == 0 ? "Nil" : Written(bid);
        // Compares with the written number and not the medal's text, so a bid of 0 highlights "0"
        // while the medal says "Nil".
        foreach (var tick in Bidbits)
            tick.Style = tick.Text == Written(bid) ? ChosenTick : OtherTick;
        m_BidSlider.Value = bid;
    }

    void PulseBid()
    {
        // A repeated hint drops the running pulse, so that two do not pull on the scale together.
        // The new one still ends at a scale of 1.
        bidEditText.KillTweens();
        bidEditText.Sequence().Append(bidEditText.ScaleTo(1.5f, PulseSeconds)).Append(bidEditText.ScaleTo(1, PulseSeconds));
    }
}
