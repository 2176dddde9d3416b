/*
 * Shows the auction as four bubbles, kept in one array whose index is the seat. Writing, gilding
 * and swelling are separate calls, so a new bid changes its text without moving the gold.
 */
namespace VavavuZido;

/// <summary>A bubble at each seat for what it has said in the auction. The standing bid is gold.</summary>
public sealed class BidStrip : Node
{
    /// <summary>
    /// In seat order: bottom, right, top, left.
    /// </summary>
    public readonly Speech[] bidTextList =
    [
        BubbleAt(272, 800, tail: new(-68, 18)),
        BubbleAt(1484, 520, tail: new(0, 46)),
        BubbleAt(1098, 72, tail: new(-82, 0)),
        BubbleAt(116, 520, tail: new(0, 46)),
    ];

    public BidStrip()
    {
        FillsParent = true;
        Active = false;
        Children = bidTextList;
    }

    /// <summary>
    /// Below zero means nothing said yet, 0 to 15 a pass, and 16 or more the bid itself.
    /// </summary>
    public void Write(int seat, int call) =>
        bidTextList[seat].Text = call < 0 ? "--" : call < VavavuZidoRules.LowestBid ? "PASS" : $"{call}";

    public void MarkHolder(int holder)
    {
        // Seats.Nobody matches no bubble and so clears the gold.
        foreach (var (seat, bubble) in bidTextList.Index())
            bubble.Gold = seat == holder;
    }

    public void Swell(int seat)
    {
        var bubble = bidTextList[seat];
        bubble.KillTweens();
        bubble.ScaleTo(1.35f, .25f).OnComplete(() => bubble.ScaleTo(1, .2f).SetDelay(.35f));
    }

    static Speech BubbleAt(float x, float y, Vector2 tail) =>
        new("--") { Place = Place.At(x, y), Size = new(104, 60), TextSize = 29, Tail = tail };
}
