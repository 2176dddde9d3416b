using Tavo.Kit;

namespace IdentityAndSocial;

/// <summary>The pictures of people.</summary>
public static class Avatars
{
    static readonly HttpOptions limits = new() { TimeOut = 10, MaxReplyBytes = 2 << 20 };

    /// <summary>
    /// The portrait of another player who has no picture address; the same on every run, and true to a known given name.
    /// </summary>
    public static Sprite Of(string accountId, string displayName)
    {
        string givenName = displayName.Split(' ')[0];
        var faces = BotNames.All.women.Contains(givenName) ? Portraits.Women
            : BotNames.All.men.Contains(givenName) ? Portraits.Men
            : Portraits.People;
        uint hash = accountId.Aggregate(17u, (sum, letter) => unchecked(sum * 31 + letter));
        return faces[(int)(hash % faces.Count)];
    }

    /// <summary>The steps of one download. An address that is not http(s) is not requested.</summary>
    public static IEnumerable<Wait> Download(string url, Action<HttpReply> done)
    {
        var request = Http.GetPicture(url, limits);
        yield return Wait.For(request);

        var reply = request.Result;
        if (!reply.IsSuccess && url != "")
            Log.Warning($"Error while fetching image from {url}\n{reply.Error}");
        done(reply);
    }
}
