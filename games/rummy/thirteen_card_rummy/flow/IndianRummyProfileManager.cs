/*
 * Gives each bot a portrait and a name from the list that fits it. Both lists are a stock that
 * shrinks with each call, so a portrait and a matching name must be left.
 */
using Tavo.Kit;

namespace IndianRummy;

public sealed record IndianRummyUIAvatar(Sprite avatar, bool isMale);

public sealed record IndianRummyProfile(string name, Sprite avatar);

/// <summary>Deals the bots their faces and names, each only once.</summary>
public sealed class IndianRummyProfileManager : Singleton<IndianRummyProfileManager>
{
    public readonly List<IndianRummyUIAvatar> UIAvatarList =
        [.. Portraits.People.Select(face => new IndianRummyUIAvatar(face, Portraits.Men.Contains(face)))];

    /// <summary>
    /// Remove takes out just one occurrence, so a repeated name could otherwise be dealt twice.
    /// </summary>
    public readonly List<string> maleNames = [.. BotNames.All.men.Distinct()], femaleNames = [.. BotNames.All.women.Distinct()];

    public static IndianRummyProfileManager? instance => Instance;

    /// <param name="personsFace">No bot wears it.</param>
    public IndianRummyProfile GetProfile(Sprite? personsFace = null)
    {
        // Done before the pick, so the person's portrait can't be drawn.
        UIAvatarList.RemoveAll(entry => entry.avatar == personsFace);
        var face = Take(UIAvatarList);
        return new(Take(face.isMale ? maleNames : femaleNames), face.avatar);
    }

    static T Take<T>(List<T> items)
    {
        var item = Chance.Pick(items);
        items.Remove(item);
        return item;
    }
}
