namespace Tavo.Kit;

/// <summary>One gift on offer, with its price.</summary>
public sealed class GiftButton : Pressable
{
    readonly Picture picture;
    readonly Label price = new("", TextStyle.Caption(20) with { Weight = FontWeight.ExtraBold });
    readonly Row priceLine;
    readonly StateMachine idle;

    /// <param name="gift">Its index among <see cref="Gifts.All"/>, which is also the name of its idle state.</param>
    public GiftButton(int gift) : base($"Gift{gift}")
    {
        Size = new(104, 118);
        PressScale = .94f;
        Add(new PaperRow { FillsParent = true, Radius = 20 });
        picture = Add(new Picture(Gifts.All[gift].Flying) { Size = new(78), Place = Place.Top.Down(46) });
        var coin = new Picture(Signs.Coin) { Size = new(22) };
        priceLine = Add(new Row { Gap = 4, Place = Place.Bottom.Up(19), Children = [coin, price] });
        Price = "";
        idle = AddComponent(new StateMachine(
            new AnimationState("Still"),
            new AnimationState(gift.ToString(), 2.4f, Sway) { Loops = true }));

        void Sway(float share) => picture.Rotation = 5 * float.SinPi(2 * share + gift / 3f);
    }

    /// <summary>Empty for a gift that is free.</summary>
    public string Price
    {
        get => price.Text;
        set => (price.Text, priceLine.Active) = (value, value.Length > 0);
    }

    public void Play(string state) => idle.Play(state);

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        picture.Scale = new(1 + .12f * HoverShare);
    }
}
