using IdentityAndSocial;

namespace Tavo.Kit;

/// <summary>What tables and boards show of the person. Each part is absent until the profile is ready and has it.</summary>
public static class SignedInPlayer
{
    public static string? Name => PlayerProfile.SignedIn?.DisplayName is { Length: > 0 } name ? name : null;

    public static Sprite? Picture => PlayerProfile.SignedIn?.ProfilePicture;
}
