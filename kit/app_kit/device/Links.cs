using TavoKit.Utility;

/// <summary>Opens the app's web pages, and tells the player when that could not be done.</summary>
public static class Links
{
    const float AddressSeconds = 5;

    public static void Open(string address)
    {
        if (address == "")
            ToastNotification.Instance?.Show("This page is not available");
        else if (!Desktop.Open(address))
            ToastNotification.Instance?.Show(address, duration: AddressSeconds);
    }
}
