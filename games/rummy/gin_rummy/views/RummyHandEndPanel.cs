/*
 * Keeps two hand rows, a tray for laid-off cards and the next-hand button in one panel that
 * RummyUiManager drives. The rows are indexed by playerIndex, although the bot's is drawn on top.
 * The tray and its caption stay empty and hidden until AddLaidOff brings the first card.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace Rummy;

/// <summary>The end of a hand: the bot's cards above the person's, what was laid off, and the way to the next hand.</summary>
public sealed class RummyHandEndPanel : Panel
{
    /// <summary>
    /// With a row height of 208, the bot's row is centred at 168 + 104 = 272 and the person's at
    /// 168 + 312 + 14 = 494, which leaves 14 between them.
    /// </summary>
    const float Width = 1400, RowsTop = 168, FootMiddle = 670;

    /// <summary>The person's, then the bot's.</summary>
    public readonly RummyHandRow[] Rows =
    [
        new() { Place = Place.Top.Down(RowsTop + 1.5f * RummyHandRow.Height + 14) },
        new() { Place = Place.Top.Down(RowsTop + .5f * RummyHandRow.Height) },
    ];

    /// <summary>
    /// Stays hidden while the score is shown; RummyUiManager pops it in only if the match goes on.
    /// </summary>
    public readonly Button nextRoundButton = new("Next hand", Ramp.Green, Signs.Play)
    {
        Size = new(360, 92),
        Place = Place.Top.Down(FootMiddle),
        Active = false,
    };

    readonly Stall stall = new("", Ramp.Blue) { Size = new(Width, 762), Place = Place.Centre.Down(38) };
    readonly List<LooseCard> laidOff = [];
    readonly Label laidOffCaption = new("Laid off", TextStyle.Caption(24)) { Place = Place.At(110, FootMiddle), Active = false };
    readonly OpenHand PlayerMatchingTran = new(new RackSteps(CardWidth: 80, Step: 36, Room: 300)) { Place = Place.At(290, FootMiddle) };

    public RummyHandEndPanel() : base(PanelClip.Fade)
    {
        Silent = true;

        // The table's corner buttons stay within reach.
        Veil.CatchesTouches = false;
        Body.Add(stall).Add(new Node("Hands")
        {
            FillsParent = true,
            Children =
            [
                Caption("Gain", RummyHandRow.GainX),
                Caption("Loose", RummyHandRow.PointsX),
                Caption("Total", RummyHandRow.TotalX),
                .. Rows,
                laidOffCaption,
                PlayerMatchingTran,
                nextRoundButton,
            ],
        });
    }

    public string Title
    {
        set => stall.Title = value;
    }

    public void AddLaidOff(LooseCard face, float seconds)
    {
        laidOff.Add(face);
        laidOffCaption.Active = true;
        // Lays the whole tray again, so the earlier cards make room for the new one.
        PlayerMatchingTran.Lay([laidOff], seconds);
    }

    static Label Caption(string text, float x) => new(text, TextStyle.Caption(22)) { Place = Place.Top.Down(RowsTop - 20).Right(x) };
}
