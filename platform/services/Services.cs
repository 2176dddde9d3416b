namespace Tavo.Platform;

/// <summary>
/// The services that live on a phone or at a vendor. Each starts as a local stand-in that answers on a later frame,
/// on the main thread; a real one, or a test's own, takes its place by assignment until the engine stops.
/// </summary>
public static class Services
{
    static readonly PerRun<Chosen> chosen = new(() => new Chosen());

    public static IAdNetwork Ads { get => chosen.Value.Ads; set => chosen.Value.Ads = value; }

    public static IAnalytics Analytics { get => chosen.Value.Analytics; set => chosen.Value.Analytics = value; }

    public static IAttribution Attribution { get => chosen.Value.Attribution; set => chosen.Value.Attribution = value; }

    public static IBackend Backend { get => chosen.Value.Backend; set => chosen.Value.Backend = value; }

    public static IJavaBridge Bridge { get => chosen.Value.Bridge; set => chosen.Value.Bridge = value; }

    public static INotifications Notifications { get => chosen.Value.Notifications; set => chosen.Value.Notifications = value; }

    public static IRemoteSettings RemoteSettings { get => chosen.Value.RemoteSettings; set => chosen.Value.RemoteSettings = value; }

    public static ISharing Sharing { get => chosen.Value.Sharing; set => chosen.Value.Sharing = value; }

    public static ISocialLogin SocialLogin { get => chosen.Value.SocialLogin; set => chosen.Value.SocialLogin = value; }

    public static IVibrator Vibrator { get => chosen.Value.Vibrator; set => chosen.Value.Vibrator = value; }

    sealed class Chosen
    {
        public IAdNetwork Ads = new HouseAds();
        public IAnalytics Analytics = new LocalAnalytics();
        public IAttribution Attribution = new LocalAttribution();
        public IBackend Backend = new LocalBackend();
        public IJavaBridge Bridge = new DesktopBridge();
        public INotifications Notifications = new SilentNotifications();
        public IRemoteSettings RemoteSettings = new LocalRemoteSettings();
        public ISharing Sharing = new ClipboardSharing();
        public ISocialLogin SocialLogin = new LocalSocialLogin();
        public IVibrator Vibrator = new StillVibrator();
    }
}
