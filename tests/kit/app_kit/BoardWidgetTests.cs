/*
 * Tests the widgets that board games share: the header with its profiles, the game over menus,
 * backgrounds and the logo. The constructor starts the app, opens a game and adds a board, a
 * header and a game over menu to its scene, and most tests work on these three. Tests of sign-in
 * build further headers afterwards, because a new header has to pick up the player's name and
 * picture.
 */
using IdentityAndSocial;
using Tavo.Kit;
using TavoUI;

namespace Tavo.Tests.AppKit;

public sealed class BoardWidgetTests : ShellTest
{
    readonly BoardGameHeader header = new();
    readonly BoardGameGameOver end = new();
    readonly Node board = new() { Size = new(600, 850), Position = new(0, -60) };

    public BoardWidgetTests()
    {
        Start();
        Open("tricks");
        SceneManager.Loaded.Last().Root.Add(new Node { FillsParent = true, Children = [board, header, end] });
        Driver.Frames(2);
    }

    [Fact]
    public void ADelayedMenuCancelsOnlyItsOwnKindAndHidingCancelsAll()
    {
        // The second lose menu replaces the first but leaves the win menu waiting. Lose therefore
        // shows at .5 and win at 1, and the check at 2 seconds would find lose again if the one
        // due at 1.5 had survived.
        end.ShowWinMenu(1);
        end.ShowLoseMenu(1.5f);
        end.ShowLoseMenu(.5f);
        Driver.Wait(.6f);
        Assert.True(Driver.Shows("Computer wins this game"));

        Driver.Wait(1.4f);
        Assert.Equal(BoardGameResult.Win, end.Shown);

        end.ShowDrawMenu(.5f);
        // The draw menu is still waiting when everything is hidden, so nothing may appear within
        // the next second.
        end.HideAllMenu();
        Driver.Wait(1);
        Assert.Null(end.Shown);
    }

    [Fact]
    public void TheBoardRisesForANamedWinnerAndIsBackForTheGamesOwnReplay()
    {
        int replays = 0;
        header.OpponentProfile.SetName("Anu");
        (end.Board, end.Winner, end.OnPlayAgainClicked) = (board, header.OpponentProfile, () => replays++);
        end.ShowWinMenu();
        Driver.Wait(1);
        Assert.True(Driver.Shows("Anu wins!"));
        Assert.Equal(640 - 44, end.Spotlight.LocalToDesign(new(0, 425)).Y, .01f);
        // The two edges lie at 596 and -84, which is 680 apart, or .8 of the board's height of
        // 850.
        Assert.Equal(640 - 44 - 680, board.LocalToDesign(new(0, -425)).Y, .01f);

        // The place is kept so that the second tap lands on the same spot even though the first
        // has already begun to close the menu.
        var place = end.FindAll<Button>().Single(button => button.Text == "Play again").DesignPosition;
        Driver.Tap(place);
        Driver.Tap(place);
        Assert.False(Driver.CanTap("Back"));
        Driver.Wait(.3f);
        Assert.True(Driver.CanTap("Back") && !Driver.Shows("Anu wins!"));
        // One replay from two taps, and the board is still alive because a game with its own
        // handler is not reloaded.
        Assert.Equal((1, true), (replays, board.IsAlive));
        Assert.Equal((new Vector2(0, -60), Vector2.One, 1f), (board.Position, board.Scale, header.Opacity));
    }

    [Theory]
    [InlineData("Play again", true)]
    [InlineData("Menu", false)]
    public void WithoutAHandlerTheButtonsReloadOrCloseTheGame(string button, bool staysOpen)
    {
        end.ShowDrawMenu();
        Driver.Wait(.5f);
        Driver.Tap(button);
        Settle();
        // The old board is gone in both cases, since a reload builds the scene anew. Only the
        // current game tells a reload from a close.
        Assert.Equal((false, staysOpen), (board.IsAlive, Manager.CurrentGame != null));
    }

    [Fact]
    public void ARedBorderGivesTheTurnAndAPlayersOwnColourLeavesIt()
    {
        var plate = header.PlayerProfile;
        plate.SetBorderColor(BoardGameProfile.ToMove);
        plate.SetBorderColor(Colour.Hex(0x00FF00));
        // A colour that is neither ToMove nor Waiting changes the ring and leaves the turn as it
        // was.
        Assert.Equal((true, Ramp.Green), (plate.HasTurn, plate.Ring));

        plate.SetBorderColor(BoardGameProfile.Waiting);
        Assert.Equal((false, Ramp.Slate), (plate.HasTurn, plate.Ring));
    }

    [Fact]
    public void AProfileThatIsReadyBeforeItsPictureBlanksNoFace()
    {
        using var server = new LoopbackServer();
        // The reply is text and no image, so the name becomes known while the picture does not.
        // For that reason only the name is awaited below.
        server.Route("/face", ServerReply.Text("no picture"));
        AppSettings.Set(LocalSocialLogin.PictureSetting, server.Url("/face"));
        AuthenticationManager.Instance!.StartAuthentication();
        Driver.UntilArrived(() => SignedInPlayer.Name != null);

        var (nextHeader, scores, given) = (new BoardGameHeader(), new BasicScoreBoard(), Portraits.Men[0]);
        Driver.Show(new Node { Children = [nextHeader, scores] });
        scores.SetPlayerAvatars(given, null, null, null);

        Assert.Same(Portraits.Default, nextHeader.PlayerProfile.Picture);
        // The avatar given before the profile was ready must survive, and not be replaced by a
        // missing or default picture.
        Assert.Same(given, scores.ClientAvatar.AvatarImage.Sprite);
    }

    [Fact]
    public void TheSignedInPlayerHasTheirNameAndFaceOnHeaderAndSeat()
    {
        Assert.Equal(("You", Portraits.Default), (header.PlayerProfile.PlayerName, header.PlayerProfile.Picture));
        // The name must be stored before authentication starts, since that is where the profile
        // gets it.
        AppSettings.Set(LocalSocialLogin.NameSetting, "Mira Venkataraman");
        AuthenticationManager.Instance!.StartAuthentication();
        Driver.UntilArrived(() => SignedInPlayer.Picture != null);

        var (nextHeader, seat) = (new BoardGameHeader(), new Node());
        Driver.Show(new Node { Children = [nextHeader, seat], Components = [new ProfileLoader { ProfileSlots = [new(seat)] }] });
        // The header shows only the first word of the full name.
        Assert.Equal(("Mira", SignedInPlayer.Picture), (nextHeader.PlayerProfile.PlayerName, nextHeader.PlayerProfile.Picture));
        Assert.Same(SignedInPlayer.Picture, seat.Find<AvatarUI>()!.AvatarImage.Sprite);

        var loader = ProfileLoader.Instance!;
        loader.MakeProfiles(loader.AllAvatars.Count);
        // Profiles are made for as many seats as there are avatars, and none of them may wear the
        // signed-in player's face.
        Assert.DoesNotContain(SignedInPlayer.Picture, Enumerable.Range(0, loader.AllAvatars.Count).Select(loader.GetProfilePicByIndex));
    }

    [Fact]
    public void BackgroundsDressThemselvesByChance()
    {
        Picture gradient = new() { Components = [new BoardGameBackground()] }, left = new(), right = new(), tile = new();
        // Each list of pictures holds a single entry, so the choice by chance has only one
        // possible result and can be checked exactly.
        var table = new CardGameBackground
        {
            m_RandomTable = true,
            m_TableSprites = [Signs.Heart],
            m_TableLeftImage = left,
            m_TableRightImage = right,
        };
        var tiles = new Node { Children = [tile], Components = [new RandomBGGenerator { AllPics = [Signs.Star] }] };
        // Stored before the nodes are shown, because the tile takes its tint from this colour.
        Preferences.SetString(RandomBGGenerator.BACKGROUND_COLOR_CODE, "ff0000");
        Driver.Show(new Node { Children = [gradient, left, right, tiles], Components = [table] });

        Assert.True(gradient is { Sprite: not null, Corners: { TopLeft.R: >= .65f, BottomRight.R: <= .35f } });
        Assert.Equal((Signs.Heart, Signs.Heart), (left.Sprite, right.Sprite));
        Assert.Equal((Signs.Star, Colour.Hex(0xFF0000)), (tile.Sprite, tile.Tint));
    }

    [Fact]
    public void ALogoSizesTheLinesThatHaveASizeAndSkipsEmptyOnes()
    {
        // Sizes go with lines by position: 30 belongs to "and", 20 to the empty line that is
        // skipped, and "Boxes" has none. The 20 must not slip down to "Boxes".
        var logo = new CustomLogo { FirstLine = "Dots", OtherLines = ["and", "", "Boxes"], OtherLineSize = [30, 20] };
        logo.ApplyChanges();
        Assert.Equal(("Dots\n<size=30>and</size>\nBoxes", ""), (logo.ActualText.Text, logo.ActualTextShadow.Text));
    }
}
