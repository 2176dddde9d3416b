/*
 * Checks the profiles handed out for the player and for made-up opponents, with and without a
 * network. StartWith sets the reachability and starts the app, and Ask collects every answer that
 * one request gives. The photo test uses a local server in place of the picture host.
 */
using Tavo.Kit;
using UserProfile;

namespace Tavo.Tests.Identity;

public sealed class BotProfileTests : IdentityTest
{
    static ProfileManager Profiles => ProfileManager.Instance!;

    [Fact]
    public void AFakeProfileAnswersTwiceAndRandomOnesAllDiffer()
    {
        StartWith(network: true);
        var answers = Ask(ProfileType.FAKE_MALE_PROFILE);
        // A placeholder comes first and the real profile second, so callers must expect their
        // callback to run twice. Offline there is a single answer.
        Assert.Equal([("Loading...", Portraits.Searching, Gender.NONE)], answers[..1]);
        Assert.Contains(answers[1].Photo, Portraits.Men);

        List<PlayerProfile>? table = null;
        Profiles.GetRandomProfiles(profiles => table = profiles, 24);
        Assert.Equal(24, table!.DistinctBy(profile => profile.Name).Count());
    }

    [Fact]
    public void OfflineThePlayerIsStillKnownAndOpponentsAreRobots()
    {
        StartWith(network: false);
        Assert.Equal("You", Ask(ProfileType.CLIENT_PROFILE).Single().Name);
        Assert.Equal(Gender.NONE, Ask(ProfileType.FAKE_FEMALE_PROFILE).Single().Gender);

        LogIn();
        Assert.Equal(("Player", Player.ProfilePicture, Gender.NONE), Ask(ProfileType.CLIENT_PROFILE).Single());
    }

    [Fact]
    public void APhotoThatDoesNotComeIsReplacedByACartoon()
    {
        using var server = new LoopbackServer();
        // The server has no route for pictures, so the one request fails and a built-in portrait
        // must be delivered instead.
        AppSettings.Set(BotPictures.HostSetting, server.Url("/"));
        Start();

        Sprite? photo = null;
        Profiles.m_FakeProfilePhoto!.GetFakePhoto(isMale: false, answer => photo = answer);
        Driver.UntilArrived(() => photo != null);
        Assert.Contains(photo, Portraits.Women);
        Assert.Matches(@"^/female/female_image_\d+\.jpg$", server.Requests.Single().Path);
    }

    /// <summary>
    /// The list is returned without waiting, so it holds the answers given during the call itself.
    /// </summary>
    static List<(string Name, Sprite? Photo, Gender Gender)> Ask(ProfileType type)
    {
        List<(string, Sprite?, Gender)> answers = [];
        Profiles.GetProfile(type, profile => answers.Add((profile!.Name, profile.Photo, profile.Gender)));
        return answers;
    }

    void StartWith(bool network)
    {
        // Must be set before the start, so that the app already finds this state when it loads.
        Device.IsReachable = network;
        Start();
        Driver.Wait(1.1f);
    }
}
