/*
 * Shows who asks for a side show, with a countdown and two buttons. Ask fills the panel and opens
 * it, but the panel decides nothing itself: its owner listens to the buttons, rewrites TimeText as
 * the seconds pass and closes it.
 */
using Tavo.Kit;

namespace TeenPattie;

/// <summary>A bot's request for a side show. It stands above the person's cards, which stay in sight.</summary>
public sealed class SideShowQuestion : TablePanel
{
    const float Width = 560;

    public readonly Label Text = new("", TextStyle.OnCream(27)) { Wrap = true, Align = TextAlign.Left, Box = new(172, 144, 250, 108) };
    public readonly Medal TimeText = new(radius: 44) { Place = Place.At(Width - 80, 198) };
    public readonly Button RejectButton = new("Reject", Ramp.Red, Signs.Close) { Box = new(36, 276, 226, 80) };
    public readonly Button AcceptButton = new("Accept", Ramp.Green, Signs.Tick) { Box = new(280, 276, 244, 80) };

    readonly Portrait face = new(null, 104) { Place = Place.At(96, 198) };
    readonly TurnRing ring = new(52);

    public SideShowQuestion() : base(new Stall("Side show", Ramp.Green) { Size = new(Width, 400), Place = Place.At(800, 318) })
    {
        Modal = false;
        face.Add(ring);
        foreach (var part in new Node[] { face, Text, TimeText, RejectButton, AcceptButton })
            Stall.Add(part);
    }

    /// <summary>
    /// The seconds set both the first text and the ring's run; later texts must come from the
    /// caller.
    /// </summary>
    public void Ask(string question, Sprite? asking, int seconds)
    {
        (Text.Text, face.Sprite, TimeText.Text) = (question, asking, $"{seconds}s");
        ring.Run(seconds);
        Present();
    }

    /// <summary>
    /// While the question is open, the back key clicks Reject, so it takes the same path as the
    /// button.
    /// </summary>
    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, RejectButton.Click, () => IsOpen);
}
