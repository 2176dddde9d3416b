namespace VELTO_KIT;

/// <summary>A seat that bids.</summary>
public interface IPlayerCall
{
    int Call { get; set; }

    void BidCall(Action onCallComplete);
}
