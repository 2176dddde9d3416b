using IdentityAndSocial;

namespace Tavo.Kit;

/// <summary>What tables and boards show of the person. Each part is absent until the profile is ready and has it.</summary>
public static class SignedInPlayer
{
    public static string? Name => Ready?.DisplayName is { Length: > 0 } name ? name : null;

    public static Sprite? Picture => Ready?.ProfilePicture;

    static PlayerProfile? Ready => PlayerProfile.instance is { IsProfileReady: true } profile ? profile : null;
}
