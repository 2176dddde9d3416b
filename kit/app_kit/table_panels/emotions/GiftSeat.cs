namespace Tavo.Kit;

/// <summary>What gifts do at a seat: the newest unfolds over the picture, and stays beside it as a badge.</summary>
public sealed class GiftSeat : Node
{
    const float BadgeAfterSeconds = .1f, ShowSeconds = 3, FadeSeconds = .3f;

    readonly Picture unfolded = new() { Size = new(132), Active = false };
    readonly Picture badge = new() { Size = new(54), Position = new(54, -26) };
    Sequence? showing;

    public GiftSeat() => Children = [badge, unfolded];

    /// <summary>The last gift received.</summary>
    public int? Badge { get; private set; }

    public bool IsUnfolding => unfolded.Active;

    public void Receive(int gift)
    {
        showing?.Kill();
        unfolded.Sprite = Gifts.All[gift].Arrived;
        unfolded.Opacity = 1;
        unfolded.Active = true;
        unfolded.Pop(.35f);
        Petals.Burst(this, default, 10);
        Sounds.Pop(gift).Play();

        showing = this.Sequence()
            .InsertCall(BadgeAfterSeconds, () => (Badge, badge.Sprite) = (gift, Gifts.All[gift].Flying))
            .Insert(BadgeAfterSeconds + ShowSeconds - FadeSeconds, unfolded.FadeTo(0, FadeSeconds))
            .AppendCall(() => unfolded.Active = false);
    }
}
