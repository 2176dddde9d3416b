using VELTO_KIT;

namespace CallBreak;

/// <summary>One seat of the call break table, the person's or a bot's.</summary>
public sealed class CallBreakPlayer(CallBreakGame game, CallbreakUIManager ui) : TrumpPlayer(ui)
{
    /// <summary>For each finished game, the tricks taken above the bid.</summary>
    public readonly List<int> extraPoints = [];

    /// <summary>Exact, so that equal totals tie.</summary>
    public decimal total;

    protected override bool SpadesMustBeBroken => false;

    CallbreakUIManager Ui => (CallbreakUIManager)uiManager;

    /// <summary>Enters a finished game and answers what it adds to the total.</summary>
    public decimal AddGame(int score, int extra)
    {
        var points = CallBreakRules.Points(score, extra);
        extraPoints.Add(extra);
        total += points;
        return points;
    }

    protected override int CalculateCall() => TrumpPlay.CalculateCall(distributedCards, CallBreakRules.LowestBid, Chance.Source);

    protected override List<ICard> LegalCards(List<RoundData> finishedTricks, RoundData trick) =>
        CallBreakRules.LegalCards(distributedCards, trick);

    protected override ICard ChooseAsBot(List<RoundData> finishedTricks, RoundData trick) =>
        CallBreakUtility.ChooseCard(distributedCards, finishedTricks, trick);

    protected override void ExposeBid(Action done) => Ui.ExposeBid(indexInPlayerPool, done, game.isTvMatch, game.hasWaitTime);

    protected override void Think(Action done)
    {
        if (!game.isTvMatch || !game.hasWaitTime)
        {
            done();
            return;
        }

        Ui.ShowAvatarLoad(indexInPlayerPool);
        After(Chance.Range(.5f, 2f), () =>
        {
            Ui.HideAvatarLoad(indexInPlayerPool);
            done();
        });
    }
}
