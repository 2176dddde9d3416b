namespace Tavo.Platform;

public enum AdPosition { Top, Bottom }

public readonly record struct AdSize(int Width, int Height)
{
    /// <summary>As wide as the screen, at the height that the network likes.</summary>
    public static AdSize Adaptive => default;
}

public sealed class AdError(string message, bool isNoFill = false) : EventArgs
{
    public string Message => message;

    /// <summary>Nothing went wrong; the network has no ad to give.</summary>
    public bool IsNoFill => isNoFill;
}

public sealed class AdReward(string type, int amount) : EventArgs
{
    public string Type => type;

    public int Amount => amount;
}

public interface IAdNetwork
{
    void Initialize(Action done);

    IBannerAd CreateBanner(string unitId, AdSize size, AdPosition position);

    IAd CreateInterstitial(string unitId);

    IRewardedAd CreateRewarded(string unitId);
}

/// <summary>An ad is loaded, then shown. Showing a full-screen ad uses it up.</summary>
public interface IAd
{
    event EventHandler? Loaded;
    event EventHandler<AdError>? FailedToLoad;
    event EventHandler? Opening;
    event EventHandler? Closed;

    bool IsLoading { get; }

    bool IsLoaded { get; }

    void Load();

    void Show();
}

/// <summary>A banner's <see cref="IAd.Opening"/> and <see cref="IAd.Closed"/> tell of the page behind a tap on it.</summary>
public interface IBannerAd : IAd
{
    AdSize Size { get; }

    AdPosition Position { get; set; }

    void Destroy();
}

/// <summary>Notices come in the order opening, earned reward (unless the player left early), closed.</summary>
public interface IRewardedAd : IAd
{
    event EventHandler<AdError>? FailedToShow;
    event EventHandler<AdReward>? EarnedReward;
}
