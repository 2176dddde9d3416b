using VELTO_KIT;

namespace TeenPattie;

/// <summary>Hands out the table's chips and takes them back.</summary>
public sealed class BidCoinManager(ChipPool coinHolder) : Singleton<BidCoinManager>
{
    public Picture GetTempCoin() => coinHolder.Take();

    public void RemoveTempCoin(Node coin) => coinHolder.Return(coin);

    protected override void OnCreated() => coinHolder.Template = () => new TeenPattieChip();
}
