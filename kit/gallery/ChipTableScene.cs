/*
 * Shows a five-seat table for chip games with its pot, meter, speech and refill panel, driven by
 * three buttons instead of a game. Bet throws a chip from every seat and sets off the signs of a
 * running hand; Sweep sends the pot to seat 3 and marks that seat as the winner; Offer opens the
 * refill panel. The pot and the halo carry their state from one click to the next.
 */
using VELTO_KIT;

namespace Tavo.Kit.Gallery;

/// <summary>The table of the games for chips without a game, and a button for each thing that it can show.</summary>
public sealed class ChipTableScene : Scene
{
    readonly PotHeap pot = new() { Place = Place.At(800, 410) };
    readonly StrengthMeter meter = new(5) { Place = Place.At(470, 652) };
    readonly TableSpeech dealerSays = new(Vector2.UnitX) { Place = DealerStand.AtRight };
    readonly RefillPanel refill = new(10000);
    /// <summary>
    /// Table and halo are made in Build, and Bet and Sweep use them without a check, so neither may
    /// run before it.
    /// </summary>
    FiveSeatTable table = null!;
    WinnerHalo halo = null!;

    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build()
    {
        table = new(Felt.Emerald, null, [new(), new(), new(), new(), new()], DealerStand.Deck)
        {
            Furniture = [new DealerStand(), new CardPack { Place = Place.At(576, 150) }, pot, meter],
        };
        // The halo is tied to avatar 3, the seat to which Sweep sends the chips and the message;
        // change all three together.
        halo = new WinnerHalo(table.Avatars[3]);
        refill.YesButton.Clicked += refill.HidePanel;
        refill.NoButton.Clicked += refill.HidePanel;

        var bet = ButtonRow.Main("Bet", Ramp.Green);
        var (sweep, offer) = (ButtonRow.Plain("Sweep", Ramp.Blue), ButtonRow.Plain("Offer", Ramp.Purple));
        (bet.Caption, bet.Text) = ("BET", "300");
        // Bet is attached through the repeating component and not through Clicked, so it has to
        // bear being run again and again in one hold.
        bet.AddComponent(new HoldToRepeat(Bet));
        sweep.Clicked += Sweep;
        offer.Clicked += refill.ShowPanel;
        return new Node("ChipTable") { Children = [table, dealerSays, new ButtonRow { Children = [sweep, bet, offer] }, refill] };
    }

    void Bet()
    {
        foreach (var (seat, avatar) in table.Avatars.Index())
        {
            pot.Throw(Pieces.LyingChip(Chance.Range(0, Pieces.ChipValues.Count)), avatar, .6f);
            table.Bets[seat].Show("300", 1.3f);
            avatar.ShowWord("Call", Ramp.Blue);
        }
        halo.IsShown = false;
        // This follows the loop because the loop has just shown "Call" at this seat too.
        table.Avatars[4].ShowOut("Fold");
        table.Avatars[0].Loader.StartLoad(20);
        // The sum is worked out from the pot's count, 300 for each, so a count of 5 shows 1500.
        pot.ShowSum(300 * pot.Count);
        meter.Light(Chance.Range(1, 6));
        dealerSays.Say("Place your bets", 2);
    }

    void Sweep()
    {
        // The sum drops to 0 only in the arrival callback, so the old figure stays while the chips
        // travel.
        pot.Sweep(table.Seats[3], [.5f, .7f, .9f], arrived: () => pot.ShowSum(0));
        halo.IsShown = true;
        table.Messages[3].Say("A saying that is long takes two lines", 3, gold: true);
    }
}
