using IdentityAndSocial;
using TavoKit.Analytics;

/// <summary>Books the end of each match: at the back end, or on the device until a guest logs in.</summary>
public sealed class LeaderBoardHandler : Component
{
    bool isHandingOver;

    /// <param name="status">The player's finishing position; 0 is a draw.</param>
    public void SetLeaderBoard(string id, int status)
    {
        var result = status switch
        {
            0 => GameResultStatus.DRAW,
            1 => GameResultStatus.WIN,
            _ => GameResultStatus.LOSE,
        };

        if (PlayerProfile.SignedIn is not { } profile)
        {
            GuestResults.Add(id, result);
            return;
        }

        profile.UpdateGameResult(id, result, success =>
        {
            Log.Info($"Result Updated {success}");
            ProfileToastNotification.instance?.UpdateResultNotify(success);
        });
    }

    protected override void OnStarted()
    {
        SystemAnalyticsHandler.UpdateLeaderboard += SetLeaderBoard;
        PlayerProfile.instance?.OnProfileUpdated += OnProfileUpdated;
    }

    protected override void OnDestroyed()
    {
        SystemAnalyticsHandler.UpdateLeaderboard -= SetLeaderBoard;
        PlayerProfile.instance?.OnProfileUpdated -= OnProfileUpdated;
    }

    void OnProfileUpdated(object? sender, PlayerProfileUpdateArgs? update)
    {
        if (update?.UpdateType == PlayerProfileUpdateType.ALL)
            HandOverGuestResults();
    }

    /// <summary>One after the other. What the back end does not take waits for the next login.</summary>
    void HandOverGuestResults()
    {
        if (isHandingOver || PlayerProfile.SignedIn is not { } profile)
            return;

        var (gameId, tally) = GuestResults.ByGameId.FirstOrDefault(game => profile.ConfigOf(game.Key) != null);
        if (tally.Plays == 0)
            return;

        var result = tally.Wins > 0 ? GameResultStatus.WIN : tally.Losses > 0 ? GameResultStatus.LOSE : GameResultStatus.DRAW;
        isHandingOver = true;
        profile.UpdateGameResult(gameId, result, success =>
        {
            isHandingOver = false;
            if (!success)
                return;

            GuestResults.Remove(gameId, result);
            HandOverGuestResults();
        });
    }
}
