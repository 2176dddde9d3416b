namespace VELTO_KIT;

/// <summary>What the person is to do: a gold call over the rack, and above the piles a quiet line that names the gesture.</summary>
public sealed class TableCall : Node
{
    readonly Pill call = new("", Ramp.Gold) { Size = new(212, 46), Place = Place.At(800, 466), Active = false };
    readonly Label hint = new("", TextStyle.Plain(22) with { Colour = Palette.SecondText }) { Place = Place.At(800, 164) };

    public TableCall()
    {
        FillsParent = true;
        Children = [call, hint];
    }

    /// <summary>An empty text leaves its part away.</summary>
    public void Say(string words, string gesture = "")
    {
        hint.Text = gesture;
        if (words == call.Text)
            return;

        call.KillTweens();
        (call.Text, call.Active) = (words, words != "");
        if (call.Active)
            call.Pop().OnComplete(() => call.Pulse());
    }
}
