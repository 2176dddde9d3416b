/*
 * Fills the profile page and the game page from the account, the guest results and the leaderboard
 * service. FillProfilePage merges the results and sets the tallies on the rows; FillGamePage reads
 * them back from the row of the viewed game, so it has to run after it. Rows live in the model's
 * allGameInfo, one for each game id. Leaderboards arrive through a callback, and a running request
 * number tells the current answer from outdated ones.
 */
using IdentityAndSocial;
using TavoKit.GameManagementSystem;
using TavoKit.Utility;
using static NewProfileMenu.ProfileMenuModel;

namespace NewProfileMenu;

// What the two pages show.
public sealed partial class ProfileMenuController
{
    /// <summary>A board that comes sooner than this needs no announcing.</summary>
    const float SlowBoardSeconds = .25f;

    string currentViewGameId = "";
    LeaderboardType viewedType;
    int boardRequestNumber;

    public void GamePlayedPass(string gameId)
    {
        // Opens a game only from a resting profile page, and only if it has a row, because
        // FillGamePage and MoveMenu look the id up without a check.
        if (IsProfileMenuMove || model.menuState is MenuState.main or MenuState.game || !model.allGameInfo.ContainsKey(gameId))
            return;

        (currentViewGameId, viewedType) = (gameId, LeaderboardType.HALL_OF_FAME);
        FillGamePage();
        MoveMenu(MenuState.game, isBack: false);
    }

    public void LeaderboardTypeButtonPass(LeaderboardType type)
    {
        // Reached from the tabs and from FillGamePage, so the tab is also switched on here in
        // code.
        viewedType = type;
        ShowLeaderboard(currentViewGameId, type);
        (type == LeaderboardType.HALL_OF_FAME ? model.hallOfFameLeaderboardButton : model.globalLeaderboardButton).IsOn = true;
    }

    /// <summary>The account's results, with those from guest play that it has not taken yet.</summary>
    static OrderedDictionary<string, Tally> ResultsByGameId()
    {
        OrderedDictionary<string, Tally> results = [];
        foreach (var stat in SignedIn?.AllGameStats ?? [])
            results[$"{stat.GameId}"] = Tally.Of(stat);
        // Guest results add to the account's: 10 plays and 2 as a guest make 12. Games known only
        // from guest play start from an empty tally and come last, and the rows keep this order.
        foreach (var (gameId, tally) in GuestResults.ByGameId)
            results[gameId] = results.GetValueOrDefault(gameId) + tally;
        return results;
    }

    void FillProfilePage()
    {
        if (SignedIn is { } profile)
        {
            model.profileInfo.playerName = profile.DisplayName;
            model.profileInfo.countryCode = profile.CountryCode;
            model.profileInfo.profilePic = profile.ProfilePicture;
            (model.logOutButton.Text, model.logOutButton.Ramp) = ("Log Out", Ramp.Blue);
        }
        else
        {
            model.profileInfo.ShowGuest();
            (model.logOutButton.Text, model.logOutButton.Ramp) = ("Log In", Ramp.Green);
        }
        ProfileButtonImageSet(SignedIn?.ProfilePicture);

        List<ProfileGameInfoView> played = [];
        foreach (var (gameId, tally) in ResultsByGameId())
        {
            // Games without a play are passed over before RowOf, so no row is made for them.
            if (tally.Plays < 1 || RowOf(gameId) is not { } row)
                continue;

            row.Tally = tally;
            played.Add(row);
        }
        model.playerProfileMenu.ShowGames(played);
    }

    ProfileGameInfoView? RowOf(string gameId)
    {
        if (model.allGameInfo.TryGetValue(gameId, out var known))
            return known;

        // A miss is not stored, so a game that turns up in the list later is found on the next
        // fill.
        if (GameManager.Instance?.AllGames.FirstOrDefault(game => game.Id == gameId) is not { } game)
        {
            Log.Warning("Game ID :  " + gameId + "   Info Not Found  ");
            return null;
        }

        return model.allGameInfo[gameId] = new ProfileGameInfoView(game) { OnClick = () => GamePlayedPass(gameId) };
    }

    void FillGamePage()
    {
        var row = model.allGameInfo[currentViewGameId];
        model.gameProfile.Show(row.Game, row.Tally);
        LeaderboardTypeButtonPass(viewedType);
    }

    /// <summary>A login does, and so does the last result of the game that was under way.</summary>
    bool ChangesViewedBoard(PlayerProfileUpdateArgs? update) => update?.UpdateType switch
    {
        PlayerProfileUpdateType.ALL => true,
        PlayerProfileUpdateType.GAME_STAT => !GuestResults.ByGameId.ContainsKey(currentViewGameId)
            && SignedIn?.ConfigOf(currentViewGameId)?.GameName == update.NameOfGamesToUpdateStat?.FirstOrDefault(),
        _ => false,
    };

    void ShowLeaderboard(string gameId, LeaderboardType type)
    {
        // Counted up before the branches, so an answer still on its way is dropped even if the
        // player has since logged out.
        int request = ++boardRequestNumber;
        var view = model.leaderboard;
        view.Reset(withPodium: type == LeaderboardType.HALL_OF_FAME);
        CancelCalls(AnnounceLoading);

        if (SignedIn is not { } profile)
        {
            view.ShowInvitation();
        }
        else if (profile.ConfigOf(gameId)?.LeaderBoardNames is [var boardName, ..])
        {
            // Set up before the request, so that Take can cancel it even if the answer comes at
            // once.
            After(SlowBoardSeconds, AnnounceLoading);
            profile.GetLeaderBoard(gameId, boardName, type, Take);
        }
        else
        {
            view.ShowNotFound();
        }

        void Take(LeaderBoardResult? board)
        {
            // If request 5 is answered after request 6 began, 5 is ignored. This check stands
            // before CancelCalls, or the old answer would silence the new request's announcement.
            if (request != boardRequestNumber || !IsAlive)
                return;

            CancelCalls(AnnounceLoading);
            if (board is { Entries.Count: > 0 })
                view.Show(board, profile.BackendId, this);
            else
                view.ShowNotFound();
        }
    }

    void AnnounceLoading() => ToastNotification.Instance?.Show("Load Leaderboard", true, 1);
}
