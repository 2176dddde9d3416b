/*
 * Keeps one set of buttons under string keys and shows, for each message, those that the caller
 * names. Showpanel sets the texts and the buttons before it opens the panel, and HidePanel closes
 * it. Listeners are set apart from that, through AddListenerToBtns.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>A message with any of the table's buttons under it.</summary>
public sealed class VavavuZidoCommonPanel : TablePanel
{
    readonly Label Message = new("", TextStyle.OnCream(26)) { Wrap = true, Box = new(44, Stall.ContentTop, 812, 120) };
    readonly Dictionary<string, Button> buttons = new()
    {
        ["DOUBLE"] = new("Double", Ramp.Blue),
        ["REDOUBLE"] = new("Redouble", Ramp.Blue),
        ["SET"] = new("Full set", Ramp.Blue),
        ["SINGLE"] = new("Single hand", Ramp.Blue),
        ["SHOW"] = new("Show", Ramp.Purple),
        ["OK"] = new("OK", Ramp.Green),
        ["CANCEL"] = new("Cancel", Ramp.Red),
    };

    public VavavuZidoCommonPanel() : base(new Stall("", Ramp.Blue) { Size = new(900, 400) })
    {
        Stall.Add(Message);
        Stall.Add(new Row { Gap = 14, Place = Place.Bottom.Up(80), Children = [.. buttons.Values] });
    }

    public void Showpanel(string _title, string _msg, string[] _btnArray, Action? _fadeInCallBack = null)
    {
        (Stall.Title, Message.Text) = (_title, _msg);
        // Each button is set on or off, so none is left over from the message before. A name that
        // matches no key, case included, is passed over without an error.
        foreach (var (name, button) in buttons)
            button.Active = _btnArray.Contains(name);
        Open(_fadeInCallBack);
    }

    public void HidePanel(Action? _fadeOutCallBack = null) => Close(_fadeOutCallBack);

    public void AddListenerToBtns(Action _listener)
    {
        // OK and CANCEL share one listener, which isn't told which of them was pressed.
        foreach (var button in new[] { buttons["OK"], buttons["CANCEL"] })
        {
            // Clearing first makes a second call replace the listener rather than add to it.
            button.RemoveAllListeners();
            button.Clicked += _listener;
        }
    }
}
