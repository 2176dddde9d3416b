/*
 * Holds one leaderboard entry for the subclasses that draw it. Show copies the entry, settles the
 * portrait and calls Refresh; Reset returns to the empty state and calls it too. Both raise the
 * request number, which tells a picture for the present entry from a late one.
 */
using IdentityAndSocial;
using Tavo.Kit;

namespace NewProfileMenu;

/// <summary>One player on a leaderboard.</summary>
public abstract class LbPlayerInfoView : Node, IWorded
{
    /// <summary>
    /// A shorter link isn't taken for a picture's address, and a local portrait is tried first.
    /// </summary>
    const int ShortestLink = 6;

    int requestNumber;

    protected LbPlayerInfoView(Portrait portrait) => Portrait = Add(portrait);

    public Portrait Portrait { get; }

    public string playerName { get; private set; } = "";

    public int win { get; private set; }

    /// <summary>From 1; 0 while the view is empty.</summary>
    public int rank { get; private set; }

    public string profilePicLink { get; private set; } = "";

    public bool IsOwn { get; private set; }

    /// <param name="downloader">Runs the picture's download, which must go on while the page is hidden.</param>
    public void Show(BackendBoardEntry entry, bool isOwn, SceneObject downloader)
    {
        // The view is reused while downloads run. If this is request 4 and a Reset makes the
        // number 5, the answer to 4 no longer matches and is dropped.
        int request = ++requestNumber;
        (playerName, profilePicLink, IsOwn) = (entry.DisplayName, entry.AvatarUrl, isOwn);
        (win, rank) = (entry.StatValue, entry.Position + 1);
        Portrait.Sprite = profilePicLink.Length >= ShortestLink ? null
            : isOwn ? Portraits.Default
            : Avatars.Of(entry.AccountId, playerName);
        // Comes before the download, so name and rank don't wait for the picture.
        Refresh();
        if (Portrait.Sprite != null)
            return;

        downloader.StartRoutine(Avatars.Download(profilePicLink, reply =>
        {
            if (request == requestNumber)
                Portrait.Sprite = reply.Picture;
        }));
    }

    public void Reset()
    {
        requestNumber++;
        (playerName, win, rank, profilePicLink, IsOwn) = ("", 0, 0, "", false);
        Portrait.Sprite = null;
        Refresh();
    }

    /// <summary>
    /// The rank check keeps an empty view, whose name is "", from matching an empty text.
    /// </summary>
    bool IWorded.Reads(string text) => rank > 0 && text == playerName;

    /// <summary>Gold, silver and bronze; none from the fourth on.</summary>
    protected static Ramp? MetalOf(int rank) => rank switch
    {
        1 => Ramp.Gold,
        2 => Ramp.Slate,
        3 => Ramp.Wood,
        _ => null,
    };

    protected abstract void Refresh();
}
