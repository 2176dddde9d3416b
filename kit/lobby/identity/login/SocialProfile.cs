/*
 * Fetches the player's name and picture address in one request; the private records mirror the
 * nesting of the JSON reply.
 */
namespace IdentityAndSocial;

/// <summary>The player's name and picture at the social network.</summary>
sealed record SocialProfile(string Name, string PictureUrl)
{
    const string GraphPath = "me?fields=id,name,picture.width(256).height(256)";

    /// <summary>
    /// Calls either done or failed. A missing name is a failure, while a missing picture, at
    /// whatever level, gives an empty address.
    /// </summary>
    public static void Request(Action<SocialProfile> done, Action<string> failed) => Services.SocialLogin.Get(GraphPath, result =>
    {
        if (!result.Succeeded)
            failed(result.Error);
        else if (Records.TryFromJson<Reply>(result.RawResult, out var reply) && reply.name != null)
            done(new SocialProfile(reply.name, reply.picture?.data?.url ?? ""));
        else
            failed("The reply is not a profile");
    });

    sealed record Reply(string? name, ReplyPicture? picture);

    sealed record ReplyPicture(ReplyPictureData? data);

    sealed record ReplyPictureData(string? url);
}
