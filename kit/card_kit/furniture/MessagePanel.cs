using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>News of a seat that stops the table until the person has read it. The message may hold colour tags.</summary>
public class MessagePanel : Panel
{
    public readonly Button OkBtn = new("OK", Ramp.Green, Signs.Tick) { Size = new(300, 92), Place = Place.Bottom.Up(86) };

    readonly Stall stall = new("", Ramp.Blue) { Size = new(840, 520) };
    readonly Portrait face = new(diameter: 140) { Place = Place.At(108, 90) };
    readonly Label name = new("", TextStyle.Plain(26, FontWeight.ExtraBold)) { Box = new(18, 166, 180, 36) };
    readonly Confetti confetti = new() { Active = false };

    // On a night plate, where bright colours can be read.
    readonly Label message = new("", TextStyle.Plain(30))
    {
        Box = new(212, 14, 516, 188),
        Align = TextAlign.Left,
        Wrap = true,
        Rich = true,
    };

    public MessagePanel()
    {
        stall.Add(new Plate { Bright = true, Box = new(44, Stall.ContentTop + 4, 752, 216), Children = [face, name, message] });
        stall.Add(OkBtn);
        Body.Add(confetti);
        Body.Add(stall);
    }

    public string Message => message.Text;

    /// <summary>Shows beside the next message whom it is about.</summary>
    public void Feature(AvatarUI seat, bool celebrates)
    {
        face.Sprite = seat.AvatarImage.Sprite;
        name.Text = seat.AvatarName.Text;
        confetti.Active = celebrates;
    }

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
