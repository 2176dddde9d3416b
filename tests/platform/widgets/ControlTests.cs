/*
 * Drives buttons, switches, toggles, sliders and drop-downs by simulated pointer and keys. What
 * their callbacks report is gathered in heard, so its order and length show both what was reported
 * and what was rightly kept quiet.
 */
namespace Tavo.Tests;

public sealed class ControlTests : InputTest
{
    readonly List<object> heard = [];

    [Fact]
    public void AButtonTellsEveryListenerEvenAfterOneFailedAndASilentOneMakesNoNotice()
    {
        var button = new Pressable { Size = new(100), OnClick = () => throw new InvalidOperationException() };
        button.Clicked += () => heard.Add("second");
        Pressable.AnyClicked += _ => heard.Add("notice");
        Show(button);
        TapAt(0, 0);
        Assert.Single(Driver.TakeErrors());

        button.RemoveAllListeners();
        button.Silent = true;
        TapAt(0, 0);
        // The first tap gives both entries although OnClick threw; the second, silent and without
        // listeners, adds none.
        Assert.Equal(["notice", "second"], heard);
    }

    [Fact]
    public void AButtonThatShrinksAwayUnderThePointerIsStillClicked()
    {
        Show(new Pressable { Size = new(200), PressScale = .8f, OnClick = () => heard.Add("click") });
        // The edge is at 100 and moves to 80 when the button shrinks, so the pointer at 98 is
        // outside on release.
        PressAt(98, 0);
        Driver.Wait(.5f);
        ReleaseAt(98, 0);
        Assert.Single(heard);
    }

    [Fact]
    public void ASwitchReportsOnlyWhatAPersonDoes()
    {
        var sound = new Switch { OnChange = on => heard.Add(on) };
        Show(sound);
        sound.IsOn = true;
        TapAt(0, 0);
        Assert.Equal([false], heard);
    }

    [Fact]
    public void AGroupKeepsOneToggleOn()
    {
        var group = new ToggleGroup();
        group.Changed += index => heard.Add(index);
        Show(
            new Toggle { Size = new(100), IsOn = true, Group = group, OnChange = on => heard.Add(on) },
            new Toggle { Size = new(100), Position = new(200, 0), Group = group });
        TapAt(200, 0);
        TapAt(200, 0);
        // The second tap on the chosen toggle neither turns it off nor reports anything.
        Assert.Equal([false, true], group.Toggles.Select(toggle => toggle.IsOn));

        group.ChosenIndex = 0;
        Assert.Equal([true, false], group.Toggles.Select(toggle => toggle.IsOn));
        // The choice made by code is not reported, or more entries would follow.
        Assert.Equal([false, 1], heard);
    }

    [Fact]
    public void ASliderReportsRealChangesByCodeAndByHand()
    {
        var slider = new Slider { Size = new(722, 64), Min = 1, Max = 8, WholeSteps = true, OnChange = value => heard.Add(value) };
        Show(slider);
        // Rounds to 1, where the slider already stands, so nothing is reported. The next value is
        // held to 8, and the swipe passes only 4 and 3 in its 30 frames.
        slider.Value = 1.4f;
        slider.Value = 99;
        Swipe(new(-50, 0), new(-170, 200), frames: 30);
        Assert.Equal([8f, 4f, 3f], heard);
    }

    [Fact]
    public void ADropDownReportsANewChoiceAndClosesByTheBackKeyOrAPressBesideIt()
    {
        var list = new DropDown { Options = ["Easy", "Fair", "Hard"], OnChange = index => heard.Add(index) };
        Show(list, new Pressable { Size = new(100), Position = new(0, 300), OnClick = () => heard.Add("behind") });
        // Choosing "Hard" twice is reported once. The press on the button behind only closes the
        // list, so "behind" is never heard.
        Action[] ways =
        [
            () => Driver.Tap("Hard"),
            () => Driver.Tap("Hard"),
            () => Stroke(Key.Escape),
            () => TapAt(0, 300),
            () => TapAt(0, 0),
        ];
        foreach (var close in ways)
        {
            TapAt(0, 0);
            Driver.Wait(.35f);
            Assert.True(list.IsOpen);
            close();
            Assert.False(list.IsOpen);
        }
        Assert.Equal([2], heard);
    }
}
