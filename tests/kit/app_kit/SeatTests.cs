/*
 * Checks who sits at the table: pictures and names handed to the seats, scores, the turn ring and
 * the identities made for hosted pictures. Table builds a landscape scene with four empty seats
 * around a given ProfileLoader; the ring and the hosted identities are tested without it. Expected
 * values allow for shuffling, so they rest on small lists or on counts.
 */
using Tavo.Kit;

namespace Tavo.Tests.AppKit;

public sealed class SeatTests : SceneTest
{
    [Fact]
    public void ASmallCatalogueRepeatsInTurnAndNamesKeepTheirPicturesGender()
    {
        var loader = Table(new ProfileLoader
        {
            AllAvatars = [new(Portraits.Men[0], isMale: true), new(Portraits.Women[0], isMale: false)],
            AllNames = [new("Dev", true), new("Anu", false), new("Leo", true), new("Ravi", true)],
        });

        // Two elements always swap.
        Assert.Equal([1, 0, 1, 0, -1], Enumerable.Range(0, 5).Select(loader.GetPictureIndexInAllAvatars));
        // Picture 1 is the woman's, so seats 0 and 2 share the only female name. The two men have
        // three names to draw from and must not repeat one. Index 4 lies beyond the seats and
        // gives -1.
        Assert.Equal([true, false, true, false], loader.allAvatarUIs.Select(seat => seat.AvatarName.Text == "Anu"));
        Assert.NotEqual(loader.GetNameByIndex(1), loader.GetNameByIndex(3));
        Assert.Same(Portraits.Women[0], loader.allAvatarUIs[0].AvatarImage.Sprite);
    }

    [Fact]
    public void AScoreStartsFromNothingAndGoesBeyondSixteenBits()
    {
        var loader = Table(new ProfileLoader());
        Assert.Equal("----", loader.allAvatarUIs[1].ScoreText.Text);

        // 32767 is the largest 16-bit value; adding 5 twice must give 32777 without wrapping
        // round, and the equal second addition must count too.
        foreach (int points in new[] { 32767, 5, 5 })
            loader.AddToScore(1, points);
        Assert.Equal("32777", loader.allAvatarUIs[1].ScoreText.Text);
    }

    [Fact]
    public void TheTurnRingCanBeStartedByItsOwnEndAndAStoppedOneNeverCalls()
    {
        var seat = Driver.Show(new AvatarLoader());
        List<string> ends = [];
        seat.StartLoad(() => ends.Add("replaced"));
        // Replaces the first ring, whose callback must never come, and starts another from inside
        // its own end. One turn takes about 15 s, so two in a row finish between 29.9 s and 30.1
        // s.
        seat.StartLoad(() => seat.StartLoad(() => ends.Add("second")));
        Driver.Wait(29.9f);
        Assert.Empty(ends);

        Driver.Wait(.2f);
        seat.StartLoad(() => ends.Add("stopped"));
        seat.StopLoad();
        // Longer than a full turn, so a callback that survived the stop would show up here.
        Driver.Wait(16);
        Assert.Equal(["second"], ends);
        Assert.Equal(0, seat.loader.Value);
    }

    [Fact]
    public void HostedIdentitiesAreFreshWithOneWomanAtMostAndNeverRunOut()
    {
        AppSettings.Set(BotPictures.HostSetting, "pictures.test");
        // Names 0 to 39 are male, 40 and 41 female. The test expects the last of each group, "39"
        // and "41", never to be drawn.
        var source = new BotProfileMP { AllNames = [.. Enumerable.Range(0, 42).Select(index => new UINameSlot($"{index}", index < 40))] };
        // Far more identities than names: the first 39 must differ, after which names may repeat
        // but the source must keep delivering.
        var identities = Enumerable.Range(0, 120).Select(_ => source.GetRandomProfileMP()).ToList();

        Assert.Distinct(identities.Take(39).Select(identity => identity.Name));
        Assert.DoesNotContain(identities, identity => identity.Name is "39" or "41");
        Assert.Single(identities, identity => identity.PictureAddress.StartsWith("https://pictures.test/female/female_image_"));
    }

    /// <summary>
    /// The slots are filled before the node is shown, so the loader has its seats when the scene
    /// starts it.
    /// </summary>
    ProfileLoader Table(ProfileLoader loader)
    {
        Node[] seats = [new(), new(), new(), new()];
        loader.ProfileSlots = [.. seats.Select(seat => new UIProfileSlot(seat))];
        Driver.Show(new Node { Components = [loader], Children = seats }, Orientation.Landscape);
        return loader;
    }
}
