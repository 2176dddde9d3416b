using VELTO_KIT;

namespace ZoroVozazo;

/// <summary>One seat of the call bridge table, the person's or a bot's.</summary>
public sealed class ZoroVozazoPlayer(ZorovozazoUIManager ui) : TrumpPlayer(ui)
{
    /// <summary>The sum of the finished games, a whole number.</summary>
    public float total;

    protected override int CalculateCall() => TrumpPlay.CalculateCall(distributedCards, ZoroVozazoRules.LowestBid, Chance.Source);

    protected override List<ICard> LegalCards(List<RoundData> finishedTricks, RoundData trick) =>
        ZoroVozazoRules.LegalCards(distributedCards, finishedTricks, trick);

    protected override ICard ChooseAsBot(List<RoundData> finishedTricks, RoundData trick) =>
        ZoroVozazoUtility.ChooseCard(distributedCards, finishedTricks, trick, ZoroVozazoRules.WantsTricks(Call, winCount));
}
