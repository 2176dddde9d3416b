using Tavo.Kit;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>The person's row of buttons, which also keeps the stake. It decides nothing: each button runs what it was given.</summary>
public sealed class TeenPattieBidSystem : ButtonRow
{
    public const string SideShowText = "SIDE\nSHOW";

    const float HideSeconds = .4f, ShowWidth = 170;

    public readonly Button packBtn = Plain("Pack", Ramp.Red, ShowWidth);
    public readonly Button minusBtn = Square("Minus", Signs.Minus);
    public readonly Button confirmBtn = Main("Chaal", Ramp.Green);
    public readonly Button plusBtn = Square("Plus", Signs.Plus);
    public readonly Button sideShowBtn = ShowButton("Side show", SideShowText);
    public readonly Button showBtn = ShowButton("Show", "SHOW");

    /// <summary>Holds the side show's place in slate while there is none to ask for.</summary>
    public readonly Button dummyBtn = ShowButton("No side show", SideShowText);

    public TeenPattieBidSystem()
    {
        Children = [packBtn, minusBtn, confirmBtn, plusBtn, sideShowBtn, showBtn, dummyBtn];
        dummyBtn.Interactable = showBtn.Active = false;
        SetBidButtons(true);
        Init();
    }

    /// <summary>The stake: what the seat that bet last has put in, blind or seen as it was.</summary>
    public int playerBid { get; private set; } = Betting.Boot;

    /// <summary>The two lines on the green button.</summary>
    public string bidEditText
    {
        get => $"{confirmBtn.Caption}\n{confirmBtn.Text}";
        private set => (confirmBtn.Caption, confirmBtn.Text) = value.Split('\n') is [var word, var amount] ? (word, amount) : ("", value);
    }

    public void Init()
    {
        Hide();
        deactivatePanel();
    }

    public void SetCurrentChaal(int amount) => playerBid = amount;

    public int GetCurrentChaal() => playerBid;

    public void SetBidUI(int bid, TeenPattiePlayer clientPlayer) => bidEditText =
        (clientPlayer.IsDouble ? "DOUBLE\n" : clientPlayer.IsBlind ? "BLIND\n" : "CHAAL\n") + (bid == 0 ? "Nil" : Numbers.Grouped(bid));

    public void ApplyBidText(string text, TeenPattiePlayer clientPlayer) => SetBidUI(int.Parse(text), clientPlayer);

    public void SetBidEditText(string text, int amount) => bidEditText = text + (amount == 0 ? playerBid : amount);

    /// <summary>0 unless the label is a bare number.</summary>
    public int GetBid() => int.TryParse(bidEditText, out var bid) ? bid : 0;

    public void SetBidButtons(bool state)
    {
        plusBtn.Active = minusBtn.Active = confirmBtn.Active = dummyBtn.Active = packBtn.Active = state;
        sideShowBtn.Active = !state;
    }

    public void SetShowBtnState(bool toggle) => showBtn.Active = toggle;

    public void SetSideShowBtnState(bool toggle) => sideShowBtn.Active = toggle;

    public void SetDummyBtn(bool state) => dummyBtn.Active = state;

    /// <summary>With a price it looks like the green button: the name small above the amount.</summary>
    public void SetTextOnSideShowBtn(string name, int price = 0)
    {
        Write(sideShowBtn, price == 0 ? name : Numbers.Grouped(price));
        sideShowBtn.Caption = price == 0 ? "" : name;
    }

    public void ApplyMinusBtn(Action action) => Bind(minusBtn, action);

    public void ApplyPlusBtn(Action action) => Bind(plusBtn, action);

    public void ApplyConfirmBtn(Action action) => Bind(confirmBtn, action);

    public void ApplyPackBtn(Action action) => Bind(packBtn, action);

    public void ApplyShowBtn(Action action) => Bind(showBtn, action);

    public void ApplySlideShowBtn(Action action) => Bind(sideShowBtn, action);

    public void ShowPanel()
    {
        CancelCalls();
        Active = true;
    }

    /// <summary>Gives the row the time to slide out first.</summary>
    public void HidePanel() => After(HideSeconds, deactivatePanel);

    public void deactivatePanel() => Active = false;

    static Button ShowButton(string name, string text)
    {
        var button = Plain(name, Ramp.Blue, ShowWidth);
        Write(button, text);
        return button;
    }

    static void Write(Button button, string text) => (button.Text, button.TextSize) = (text, text.Contains('\n') ? 22 : 29);

    static void Bind(Button button, Action action)
    {
        button.RemoveAllListeners();
        button.Clicked += action;
    }
}
