using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>News that stops the table until the person has read it. The message may hold colour tags.</summary>
public class MessagePanel : Panel
{
    public readonly Button OkBtn = new("OK", Ramp.Green, Signs.Tick) { Size = new(300, 92), Place = Place.Bottom.Up(86) };

    readonly Stall stall = new("", Ramp.Purple) { Size = new(760, 500) };

    // On a night plate, where bright colours can be read.
    readonly Label message = new("", TextStyle.Plain(30)) { Size = new(616, 170), Wrap = true, Rich = true };

    public MessagePanel()
    {
        stall.Add(new Plate { Bright = true, Box = new(44, Stall.ContentTop + 4, 672, 196), Children = [message] });
        stall.Add(OkBtn);
        Body.Add(stall);
    }

    public string Title => stall.Title;

    public string Message => message.Text;

    /// <summary>A new message takes the place of the one that is shown.</summary>
    public void Showpanel(string title, string msg, string[] btnArray, Action? fadeInCallBack = null)
    {
        stall.Title = title;
        message.Text = msg;
        OkBtn.Active = btnArray.Contains("OK");
        Open(fadeInCallBack);
    }

    public void HidePanel(Action? fadeOutCallBack = null) => Close(() =>
    {
        OkBtn.Active = false;
        fadeOutCallBack?.Invoke();
    });

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, OkBtn.Click, () => IsOpen && OkBtn.Active);
}
