/*
 * Counts the steps of an in-app update as statistics rows and keeps its progress in the disk cache
 * between calls. UpdateStart handles the prompts and their answers, UpdateStatus the messages of
 * the download and the install. Both change the FLEXIBLE entry of the same cache section, and both
 * count through CountUpdate.
 */
namespace QV;

// The progress messages of the store's in-app update, turned into statistics.
public sealed partial class QVSDK
{
    const string UpdateSection = "QVIAU";
    const string Flexible = "FLEXIBLE";
    const string Immediate = "IMMEDIATE";

    public void UpdateStart(string mode)
    {
        var cache = DiskCacheHandler.getInstance();
        switch (mode)
        {
            case Flexible:
                CountUpdate("popup", "in_app_update", "soft", "show");
                cache.UpdateData(UpdateSection, Flexible, "ustarted");
                break;
            case Immediate:
                CountUpdate("popup", "in_app_update", "hard", "show");
                cache.UpdateData(UpdateSection, Immediate, "started");
                break;
            case "RELOAD":
                CountUpdate("popup", "in_app_reload", "soft", "show");
                break;
            // Either answer counts the popup as hidden, then a yes or no button, and deletes the
            // stored progress so that "rstarted" does not outlive the reload prompt.
            case "RELOADSTARTED" or "RELOADCANCELLED":
                CountUpdate("popup", "in_app_reload", "soft", "hide");
                CountUpdate("button", mode == "RELOADSTARTED" ? "yes" : "no", "soft", "in_app_reload");
                cache.deleteSectionEntry(UpdateSection, Flexible);
                break;
            default:
                CountUpdate("debug", "in_app_update", "wrong_mode", "");
                break;
        }
    }

    public void UpdateStatus(string msg)
    {
        var cache = DiskCacheHandler.getInstance();
        var progress = cache.Value(UpdateSection, Flexible, "");
        // The stored progress has to match exactly; the plain "ustarted" from UpdateStart does
        // not. Deleting the entry keeps the next download message from counting the button again.
        if (msg == "UpdateDownloading" && progress == "ustartedpopuphidden")
        {
            CountUpdate("button", "update", "soft", "in_app_update");
            cache.deleteSectionEntry(UpdateSection, Flexible);
        }
        else if (msg == "UpdateDownloaded")
        {
            cache.UpdateData(UpdateSection, Flexible, "rstarted");
            CountUpdate("debug", "completed", "soft", "in_app_update");
        }

        // This row comes on top of those counted above, so "UpdateDownloaded" counts "completed"
        // and then "install_start". A failure may carry details: "UpdateFailed 7" matches no named
        // case, its first word makes the class "soft", and the whole message becomes the kingdom.
        // Any other unknown message is "generic".
        var (counter, kingdom, classs, family) = msg switch
        {
            "UpdateDownloading" => ("debug", msg, "soft", "in_app_update"),
            "UpdateDownloaded" => ("debug", "install_start", "soft", "in_app_update"),
            "UpdateCancelled" => ("button", "not_now", "soft", "in_app_update"),
            "UpdateInstalling" => ("debug", "update", "soft", "in_app_reload"),
            "UpdateInstalled" => ("debug", "completed", "soft", "in_app_reload"),
            "UpdatePending" => ("debug", "Pending", "soft", "in_app_update_reload"),
            _ => ("debug", msg, msg.Split(' ')[0] == "UpdateFailed" ? "soft" : "generic", "in_app_update"),
        };
        CountUpdate(counter, kingdom, classs, family);
        QVLogger.info(Module, msg);
    }

    /// <summary>
    /// The phylum stays empty and the path of the active scene goes in as genus, null when there is
    /// no such scene. While statistics are not running, sendStats does nothing.
    /// </summary>
    static void CountUpdate(string counter, string kingdom, string classs, string family) =>
        Utility.sendStats(counter, 1, kingdom, "", classs, family, SceneManager.ActiveScene?.Path);
}
