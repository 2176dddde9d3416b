/*
 * Holds which bodies are unlocked and which one is worn, both as indices into the fixed table
 * bodyReferences. The state lives in memory: Load takes it from SaveLoad and Save writes it back,
 * while unlocking and selecting change it without saving. Titles, prices and flags are worked out
 * anew from table and state at each read of bodyData.
 */
namespace Huntsman2D;

enum WeaponType { None, Shuriken }

/// <summary>The bodies, which coins unlock one after the other, and the one that is worn.</summary>
sealed class ShopData
{
    /// <summary>
    /// Saved files refer to bodies by their position here, so reordering would change what a player
    /// owns. Art.OfBody builds the picture's name from the title in lower case, so a new title
    /// needs pictures to match.
    /// </summary>
    public static readonly BodyReferences[] bodyReferences =
    [
        new("Shadow", 0, WeaponType.None, Card: Ramp.Green, Suit: Ramp.Ink),
        new("Bamboo", 100, WeaponType.None, Card: Ramp.Blue, Suit: Ramp.Green),
        new("Fox", 200, WeaponType.Shuriken, Card: Ramp.Teal, Suit: Ramp.Orange),
        new("Panda", 300, WeaponType.None, Card: Ramp.Pink, Suit: Ramp.Ink),
        new("Tiger", 450, WeaponType.None, Card: Ramp.Purple, Suit: Ramp.Gold),
        new("Peacock", 600, WeaponType.Shuriken, Card: Ramp.Orange, Suit: Ramp.Teal),
        new("Tin", 850, WeaponType.None, Card: Ramp.Red, Suit: Ramp.Slate),
        new("Raja", 1200, WeaponType.Shuriken, Card: Ramp.Navy, Suit: Ramp.Red),
    ];

    static readonly PerRun<ShopData> shared = new(() => new ShopData());

    public int currentSelectedBody, nextCharIndex;
    /// <summary>
    /// Starts with body 0, because ShopSaveData.IsSound wants it in first place.
    /// </summary>
    public List<int> unlockedIndices = [0];

    public readonly record struct BodyData(string title, int requiredCoinToUnlock, bool isUnlocked, bool isSelected);

    public sealed record BodyReferences(string Title, int Price, WeaponType weaponType, Ramp Card, Ramp Suit);

    public static ShopData Shared => shared.Value;

    /// <summary>Titles and prices are always the shipped ones, whatever a saved file says.</summary>
    public BodyData[] bodyData =>
    [
        .. bodyReferences.Select((body, index) =>
            new BodyData(body.Title, body.Price, unlockedIndices.Contains(index), index == currentSelectedBody)),
    ];

    public BodyReferences Selected => bodyReferences[currentSelectedBody];

    /// <summary>-1 when every body is unlocked.</summary>
    public int GetNextUnlockableCharacterIndex() => nextCharIndex = Array.FindIndex(bodyData, body => !body.isUnlocked);

    /// <summary>
    /// Does not look for duplicates; an index added twice would make the saved record fail IsSound.
    /// </summary>
    public void AddToUnlockedList(int index) => unlockedIndices.Add(index);

    /// <summary>
    /// The index must be an unlocked one, or the saved record fails IsSound.
    /// </summary>
    public void SelectBody(int index) => currentSelectedBody = index;

    /// <summary>Takes the whole balance: coins beyond the price are not carried over.</summary>
    public void UnlockBody(int index)
    {
        SaveLoad.SetCoinAmount(0);
        AddToUnlockedList(index);
    }

    /// <summary>
    /// Reaches beyond the shop: level progress, coins and the lesson's flag go too.
    /// </summary>
    public void Reset()
    {
        (currentSelectedBody, unlockedIndices) = (0, [0]);
        SaveLoad.DeleteAllSavedData();
    }

    public void Save() => SaveLoad.SaveShopData(currentSelectedBody, bodyData, unlockedIndices);

    /// <summary>
    /// Without a usable record the present state stays as it is.
    /// </summary>
    public void Load()
    {
        if (SaveLoad.LoadShopData() is { } saved)
            (currentSelectedBody, unlockedIndices) = (saved.currentSelectedBody, saved.unlockedIndices);
    }
}
