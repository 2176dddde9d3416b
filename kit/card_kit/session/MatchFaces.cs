using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>Whoever goes on with a match meets the players that it began with.</summary>
public static class MatchFaces
{
    /// <summary>The faces of the match, in seat order. A new match keeps those that the table has now.</summary>
    public static List<(Sprite? Picture, string Name)> KeepIn(IGameData record)
    {
        var faces = new List<(Sprite?, string)>();
        if (ProfileLoader.instance is not { } profiles)
            return faces;

        for (var seat = 0; seat < profiles.allProfiles.Count; seat++)
        {
            if (record.AllPlayerAvatarIndices.TryAdd(seat, profiles.GetPictureIndexInAllAvatars(seat)))
                record.AllPlayerAvatarNames[seat] = profiles.GetNameByIndex(seat);

            var picture = profiles.GetSpriteInAllAvatarsByIndex(record.AllPlayerAvatarIndices[seat]) ?? profiles.GetProfilePicByIndex(seat);
            faces.Add(seat == 0 ? (SignedInPlayer.Picture ?? picture, "You") : (picture, record.AllPlayerAvatarNames[seat]));
        }
        return faces;
    }
}
