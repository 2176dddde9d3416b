/*
 * Models a post that rises out of a fixed socket. Show places all the moving parts from one
 * height: the shaft is stretched, while the bands and the cap with its light keep their distance
 * from the top.
 */
using static ParkMaster.Toy;

namespace ParkMaster;

/// <summary>As much of a blocker's post as stands above the road: what lay below would shine through it.</summary>
sealed class PostView : Node3
{
    const float Flush = .08f;

    static readonly Solid[] Socket = [Drum(.36f, .08f, .03f, Ramp.Ink).Moved(0, .03f, 0)];
    static readonly Solid[] Shaft = [Drum(.25f, 1, .03f, Ramp.White).Lined(.8f).Moved(0, .5f, 0)];
    static readonly Solid[] Band = [Drum(.26f, .16f, .02f, Ramp.Red).Inlaid()];
    static readonly Solid[] Cap = [Drum(.21f, .1f, .05f, Ramp.Slate).Lined(.7f)];
    static readonly Solid[] Light =
        [Drum(.22f, .12f, .05f, Ramp.Red with { Light = Ramp.Red.Base, Glow = Ramp.Red.Light }) with { Finish = SolidFinish.Glow }];
    static readonly float[] BandDepths = [.2f, .54f];

    readonly Node3 shaft = new("Shaft") { Solids = Shaft }, cap = new("Cap") { Solids = Cap };
    readonly Node3[] bands = [new("Band") { Solids = Band }, new("Band") { Solids = Band }];

    public PostView()
    {
        Solids = Socket;
        Children = [shaft, .. bands, cap];
        cap.Add(Glow);
    }

    public Node3 Glow { get; } = new("Glow") { Solids = Light, Active = false };

    /// <summary>
    /// At 0 the top is at .08 and both bands would lie below ground, so they are hidden. At .5 the
    /// top is at .58: the first band shows at .38, the second, at .04, stays hidden.
    /// </summary>
    public void Show(float risen)
    {
        float top = Flush + risen;
        // The shaft is one unit high and stands on its node's origin, so the scale is its height
        // and its foot stays put.
        shaft.Scale = new(1, top, 1);
        cap.Position = new(0, top + .03f, 0);
        for (int i = 0; i < bands.Length; i++)
            (bands[i].Position, bands[i].Active) = (new(0, top - BandDepths[i], 0), top - BandDepths[i] > .1f);
    }
}
