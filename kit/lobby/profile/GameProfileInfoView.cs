/*
 * Shows one game's icon beside the player's totals in it, and keeps no copy of either: Show hands
 * them to two child views, and the properties read them back from there. Until the first Show the
 * name is empty and the icon is null.
 */
using IdentityAndSocial;
using Game = TavoKit.GameManagementSystem.Game;

namespace NewProfileMenu;

/// <summary>The head of a game's page: its icon and the player's totals in it.</summary>
public sealed class GameProfileInfoView : Plate
{
    readonly GameBadge badge = new() { Box = new(14, 8, 62, 62) };
    readonly TallyView totals = new(29) { Box = new(91, 0, 568, 82), HidesNoDraws = true };

    public GameProfileInfoView()
    {
        Radius = 26;
        Add(badge);
        Add(totals);
    }

    public Sprite? gameIconPic => badge.Game?.Icon;
    public string gameName => badge.Game?.DisplayName ?? "";
    public int totalPlay => totals.Tally.Plays;
    public int win => totals.Tally.Wins;
    public int lose => totals.Tally.Losses;
    public int draw => totals.Tally.Draws;

    public void Show(Game game, Tally tally) => (badge.Game, totals.Tally) = (game, tally);
}
