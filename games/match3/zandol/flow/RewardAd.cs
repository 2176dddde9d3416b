using TavoKit.Utility;

namespace ZandolMatch3;

public enum RewardAdStatus { FORCE_CLOSED, FULLY_WATCHED, NOT_AVAILABLE }

/// <summary>The video that the wheel and the store ask for. None is shown: it counts as watched at once.</summary>
static class RewardAd
{
    public static void Show(Action<RewardAdStatus>? done) => done?.Invoke(RewardAdStatus.FULLY_WATCHED);

    /// <summary>Tells the player how it went; true when the reward is due.</summary>
    public static bool Announce(RewardAdStatus status, string success)
    {
        var (text, sign) = status switch
        {
            RewardAdStatus.FULLY_WATCHED => (success, ToastSign.Success),
            RewardAdStatus.NOT_AVAILABLE => ("Ad Not Available!", ToastSign.Failure),
            _ => ("Please Try Again!", ToastSign.Failure),
        };
        ToastNotification.Instance?.Show(text, sign: sign);
        return status == RewardAdStatus.FULLY_WATCHED;
    }
}
