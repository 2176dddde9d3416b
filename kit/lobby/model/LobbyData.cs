namespace TavoLobbyV2;

/// <summary>What the lobby remembers from run to run.</summary>
public sealed class LobbyData
{
    public const int ChoiceSlots = 7;
    public const int RecentSlots = 6;

    public bool CardSeeAllActive;
    public bool BoardSeeAllActive;
    public bool CasualSeeAllActive;

    /// <summary>One entry for each slot: a game's id, empty when never filled, or absent when emptied.</summary>
    public List<string?> ChoiceGameIdList = [];

    public List<string> FeaturedGameIdList = [];

    /// <summary>The newest first.</summary>
    public List<string> RecentlyGameIdList = [];

    public List<string> CardGameIdList = [];
    public List<string> BoardGameIdList = [];
    public List<string> CasualGameIdList = [];

    public void NotePlayed(string gameId) =>
        RecentlyGameIdList = [.. RecentlyGameIdList.Prepend(gameId).Distinct().Take(RecentSlots)];

    /// <summary>
    /// Takes the document's rows, of which only the featured one follows it for good. Even a reset leaves the player's own
    /// lists alone: the choices and the recently played.
    /// </summary>
    internal void Take(LobbyJsonData document, bool isFirst)
    {
        if (isFirst || document.categoryReset)
        {
            Refill(CardGameIdList, document.card);
            Refill(BoardGameIdList, document.board);
            Refill(CasualGameIdList, document.casual);
            Refill(FeaturedGameIdList, document.feature);
        }
        else if (!FeaturedGameIdList.ToHashSet().SetEquals(document.feature ?? []))
        {
            Refill(FeaturedGameIdList, document.feature);
        }
    }

    /// <summary>Each game stands in a list once. A choice that repeats an earlier one leaves its slot empty.</summary>
    internal void DropRepeats()
    {
        foreach (var list in new[] { FeaturedGameIdList, RecentlyGameIdList, CardGameIdList, BoardGameIdList, CasualGameIdList })
        {
            HashSet<string> seen = [];
            list.RemoveAll(id => !seen.Add(id));
        }

        HashSet<string> chosen = [];
        ChoiceGameIdList = [.. ChoiceGameIdList.Take(ChoiceSlots).Select(id => string.IsNullOrEmpty(id) || chosen.Add(id) ? id : null)];
    }

    static void Refill(List<string> list, List<string>? ids)
    {
        list.Clear();
        list.AddRange(ids?.Distinct() ?? []);
    }

    internal bool HasAllLists() => this is
    {
        ChoiceGameIdList: not null,
        FeaturedGameIdList: not null,
        RecentlyGameIdList: not null,
        CardGameIdList: not null,
        BoardGameIdList: not null,
        CasualGameIdList: not null,
    };
}
