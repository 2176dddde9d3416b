namespace TavoKit.UI;

/// <summary>A row of the settings: a sign, a word and a switch. A click anywhere on it flips the switch.</summary>
public class ToggleButton : PaperRow
{
    readonly Switch control;
    Action? updateEvent;

    public ToggleButton(string text, Sprite sign)
    {
        Size = new(500, 84);
        Add(new Picture(sign) { Size = new(44), Place = Place.LeftEdge.Right(44), Tint = Ramp.Blue.Shade });
        Add(new Label(text, TextStyle.OnCream(27)) { Pivot = new(0, .5f), Place = Place.LeftEdge.Right(84) });
        control = Add(new Switch(text) { Place = Place.RightEdge.Left(72), OnChange = _ => updateEvent?.Invoke() });
        CatchesTouches = true;
        Touch.Clicked += _ => control.Click();
    }

    public bool value => control.IsOn;

    /// <summary>For a switch whose listener plays a sound of its own.</summary>
    public bool Silent
    {
        init => control.Silent = value;
    }

    /// <summary>Flips the value and tells the listener, as a click does.</summary>
    public void OnToggleClicked()
    {
        SetValue(!value);
        updateEvent?.Invoke();
    }

    /// <summary>Makes <paramref name="_action"/> the only listener.</summary>
    public void AddEventListener(Action _action) => updateEvent = _action;

    /// <summary>Tells nobody.</summary>
    public void SetValue(bool _val) => control.IsOn = _val;
}
