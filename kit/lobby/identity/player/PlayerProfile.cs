/*
 * Holds the signed-in player's data and announces its changes through OnProfileUpdated. A finished
 * login fills the values, marks the profile ready, announces ALL and then starts the picture's
 * download, which is announced separately. Results and leaderboards go to the back end through
 * Session, which is empty unless the profile is ready. SignOut clears the tokens and the ready
 * mark but leaves the other values in place.
 */
using Tavo.Kit;

namespace IdentityAndSocial;

/// <summary>
/// The names are sent to the back end as text, such as "WIN", so renaming a member changes the
/// report.
/// </summary>
public enum GameResultStatus { WIN, LOSE, DRAW }

/// <summary>
/// The signed-in player, as the rest of the app sees them. Its values outlast a sign-out: ask <see cref="IsProfileReady"/>.
/// </summary>
public sealed class PlayerProfile : Singleton<PlayerProfile>
{
    public const string LOGOUT_KEY_PRESSED = "fb_logut_pressed";

    const string ResultFunction = "UpdateGameResult", AccountResultsKey = "account_has_results";
    const int HallOfFameSize = 10, NeighbourhoodSize = 20;

    Routine? pictureDownload;

    /// <summary>Raised without a record when there is no profile to be had: after a failed login and after a sign-out.</summary>
    public event EventHandler<PlayerProfileUpdateArgs?>? OnProfileUpdated;

    public static PlayerProfile? instance => Instance;

    /// <summary>The profile while it is ready; none for a guest.</summary>
    public static PlayerProfile? SignedIn => Instance is { IsProfileReady: true } ? Instance : null;

    /// <summary>Whether the account that was last signed in keeps results, which a guest doesn't see.</summary>
    public static bool LastAccountHasResults => Preferences.GetInt(AccountResultsKey) > 0;

    public bool IsProfileReady { get; private set; }

    public string BackendId { get; private set; } = "";

    public BackendSession? AuthenticationContext { get; private set; }

    public string SessionTicket { get; private set; } = "";

    public string DisplayName { get; private set; } = "";

    public string ProfilePictureUrl { get; private set; } = "";

    public Sprite? ProfilePicture { get; private set; }

    public string CountryCode { get; private set; } = "";

    public int Age { get; private set; }

    public SexType Sex { get; private set; }

    public List<GameStat> AllGameStats { get; private set; } = [];

    public List<GameConfig> GameConfigPool { get; private set; } = [];

    /// <summary>
    /// AuthenticationContext outlasts a sign-out, so requests take their session from here and stop
    /// when the profile is not ready.
    /// </summary>
    BackendSession? Session => IsProfileReady ? AuthenticationContext : null;

    /// <summary>
    /// Gives null for a game outside the pool. LeaderBoardHandler uses this to choose the guest
    /// results that the account can take.
    /// </summary>
    public GameConfig? ConfigOf(string gameId) => GameConfigPool.Find(config => config.GameId == gameId);

    /// <summary>The completion hears whether the back end accepted the result.</summary>
    public void UpdateGameResult(string gameId, GameResultStatus status, Action<bool>? onComplete = null)
    {
        if (Session is not { } session)
        {
            Refuse("PlayerProfile is not available/ready!");
        }
        else if (ConfigOf(gameId) == null)
        {
            Refuse($"Game Id {gameId} does not exist is allowed game pool");
        }
        else
        {
            string report = Records.ToJson(new { GameId = gameId, Status = status.ToString() });
            Services.Backend.RunFunction(session, ResultFunction, report, Take, Fail);
        }

        void Take(FunctionResult result)
        {
            // The reply carries the game's new totals. An error from the function and a reply that
            // can't be read both count as not accepted.
            if (result.Error != null || !Records.TryFromJson<GameStat>(result.Json, out var totals))
            {
                onComplete?.Invoke(false);
                return;
            }

            // Somebody else may have signed in while the result was under way.
            if (session.AccountId == BackendId)
                Keep(totals);
            // The completion hears true even if the totals were not kept, because the back end did
            // take the result. It runs before the listeners are told.
            onComplete?.Invoke(true);
            Announce(new(PlayerProfileUpdateType.GAME_STAT, [totals.GameName]));
        }

        void Fail(BackendError error)
        {
            Log.Warning(error.Report);
            onComplete?.Invoke(false);
        }

        void Refuse(string reason)
        {
            Log.Error(reason);
            onComplete?.Invoke(false);
        }
    }

    /// <summary>The completion gets none when there is no such board or it can't be read.</summary>
    public void GetLeaderBoard(string gameId, string boardName, LeaderboardType type, Action<LeaderBoardResult?> onComplete)
    {
        if (Session is not { } session)
        {
            Log.Error("PlayerProfile is not ready/available!");
            onComplete(null);
            return;
        }

        // The board must be listed for the game; otherwise the completion gets null without a
        // request.
        if (ConfigOf(gameId) is not { } config || !config.LeaderBoardNames.Contains(boardName))
        {
            onComplete(null);
            return;
        }

        // The board "Weekly" of a game named "Rummy" becomes "Rummy_Weekly".
        string statistic = $"{config.GameName}_{boardName}";
        if (type == LeaderboardType.HALL_OF_FAME)
            Services.Backend.GetLeaderboard(session, statistic, 0, HallOfFameSize, Take, Fail);
        else if (type == LeaderboardType.GLOBAL)
            Services.Backend.GetLeaderboardAroundPlayer(session, statistic, NeighbourhoodSize, Take, Fail);
        else if (type == LeaderboardType.FRIEND)
            Services.Backend.GetFriendLeaderboardAroundPlayer(session, boardName, NeighbourhoodSize, Take, Fail);

        void Take(BackendBoard board) => onComplete(new LeaderBoardResult(board.Entries, board.NextReset));

        void Fail(BackendError error)
        {
            onComplete(null);
            Log.Warning(error.Report);
        }
    }

    /// <summary>Gives the back end the picture's present address, for the next login.</summary>
    public void UpdateProfilePicture()
    {
        if (Session is not { } session)
            return;

        SocialProfile.Request(
            social => Services.Backend.SetAvatarUrl(
                session, social.PictureUrl, () => Log.Info("Profile Picture updated"), error => Log.Warning(error.Report)),
            error => Log.Warning("Graph Api Error while updating profile picture\n" + error));
    }

    /// <summary>
    /// The order matters: the download is stopped so that no picture is announced after the
    /// sign-out, and the ready mark falls before the announcement, so that listeners who ask
    /// SignedIn find nobody.
    /// </summary>
    public void SignOut()
    {
        Preferences.SetInt(LOGOUT_KEY_PRESSED, 1);
        Services.SocialLogin.LogOut();
        AuthenticationDataManager.Get().SetToken("");
        pictureDownload?.Stop();
        IsProfileReady = false;
        Announce(null);
    }

    protected override void OnStarted() => AuthenticationManager.Instance?.OnAuthenticationFinish += OnAuthenticationFinish;

    protected override void OnDestroyed() => AuthenticationManager.Instance?.OnAuthenticationFinish -= OnAuthenticationFinish;

    void OnAuthenticationFinish(object? sender, AuthenticationEventArgs login)
    {
        // LoginAttempt sends start-up data with a success and leaves it out of a failure.
        if (login.StartupData is not { } data)
        {
            Announce(null);
            return;
        }

        // Another account must not appear with the previous player's face. The same account keeps
        // its picture until the new download is done.
        if (login.BackendId != BackendId)
            ProfilePicture = null;
        (BackendId, AuthenticationContext, SessionTicket) = (login.BackendId, login.AuthenticationContext, login.SessionTicket);
        (DisplayName, ProfilePictureUrl, CountryCode) = (data.DisplayName, data.AvatarUrl, data.CountryCode);
        (Age, Sex) = (data.Age, (SexType)data.Sex);
        (AllGameStats, GameConfigPool) = (data.GameStats, data.GamePool);
        // Set after the values and before the announcement, since LeaderBoardHandler answers ALL
        // by asking SignedIn and reading the game pool.
        IsProfileReady = true;
        NoteResults();
        Announce(new(PlayerProfileUpdateType.ALL));

        // A download still running from an earlier login could otherwise deliver its picture late,
        // over the new one.
        pictureDownload?.Stop();
        pictureDownload = StartRoutine(Avatars.Download(ProfilePictureUrl, TakePicture));
    }

    void TakePicture(HttpReply reply)
    {
        // The server answered but refused the address, so the back end is given a fresh one. The
        // picture stays as it was and nothing is announced.
        if (reply.Outcome == HttpOutcome.ErrorStatus)
        {
            UpdateProfilePicture();
            return;
        }

        // Without a picture of their own, players keep the face that they had as guests.
        ProfilePicture = reply.Outcome == HttpOutcome.NoAddress ? Portraits.Default : reply.Picture;
        Announce(new(PlayerProfileUpdateType.PROFILE_PICTURE));
    }

    /// <summary>
    /// Totals are matched by game name and replace the old ones whole; a game played for the first
    /// time is added.
    /// </summary>
    void Keep(GameStat totals)
    {
        int index = AllGameStats.FindIndex(stat => stat.GameName == totals.GameName);
        if (index < 0)
            AllGameStats.Add(totals);
        else
            AllGameStats[index] = totals;
        NoteResults();
    }

    /// <summary>
    /// Kept in the preferences, so LastAccountHasResults can be asked after a sign-out or before
    /// the next login. Totals with no plays give 0.
    /// </summary>
    void NoteResults() => Preferences.SetInt(AccountResultsKey, AllGameStats.Exists(stat => Tally.Of(stat).Plays > 0) ? 1 : 0);

    void Announce(PlayerProfileUpdateArgs? update) => OnProfileUpdated?.Invoke(this, update);
}
