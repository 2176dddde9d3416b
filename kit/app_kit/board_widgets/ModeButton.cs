using Tavo.Kit;

namespace TavoUI;

/// <summary>One way to play a game: the two faces that will play, then the words.</summary>
public sealed class ModeButton : Button
{
    readonly Portrait person = new(null, 80) { Place = Place.At(82, 52) };

    public ModeButton(string text, Ramp ramp, Sprite opponent) : base(text, ramp)
    {
        Size = new(592, 112);
        Radius = 28;
        TextSize = 31;
        Indent = 171;
        Content = [new Portrait(opponent, 80) { Place = Place.At(136, 52) }, person];
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        person.Sprite = SignedInPlayer.Picture;
    }
}
