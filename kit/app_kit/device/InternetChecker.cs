/// <summary>Looks once a second whether the internet can be reached, and announces every change.</summary>
public sealed class InternetChecker : Component
{
    const float CheckSeconds = 1;
    const float ProbeTimeOut = 5;

    /// <summary>Called with the new state. The state starts as false, so a first false is not announced.</summary>
    public Action<bool>? OnInternetAvailable;

    bool IsChecking;

    /// <summary>The first checker that was created.</summary>
    public static InternetChecker? Instance { get => field is { IsAlive: true } ? field : null; private set; }

    public bool m_InternetAvailable { get; private set; }

    public bool InternetAvailable => m_InternetAvailable;

    /// <summary>One probe. Without a probe page, or when it fails, the system's own word on the network counts.</summary>
    public IEnumerable<Wait> CheckInternetConnection(Action<bool> callback)
    {
        bool answered = false;
        if (AppSettings.Text("internetProbeUrl") is { Length: > 0 } page)
        {
            var probe = Http.Get(page, new HttpOptions { TimeOut = ProbeTimeOut });
            yield return Wait.For(probe);
            answered = probe.Result.Status is > 0 and < 400;
        }
        callback(answered || Device.IsReachable);
    }

    protected override void OnCreated()
    {
        Instance ??= this;
        Every(CheckSeconds, InternetAvailableCheck, realTime: true);
    }

    void InternetAvailableCheck()
    {
        if (!Device.IsReachable)
        {
            Note(false);
        }
        else if (!IsChecking)
        {
            IsChecking = true;
            StartRoutine(CheckInternetConnection(isAvailable =>
            {
                IsChecking = false;
                Note(isAvailable);
            }));
        }
    }

    void Note(bool isAvailable)
    {
        if (isAvailable == m_InternetAvailable)
            return;

        m_InternetAvailable = isAvailable;
        OnInternetAvailable?.Invoke(isAvailable);
    }
}
