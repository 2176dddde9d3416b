namespace Tavo.Tests;

public class ControlTests : InputTest
{
    readonly List<object> heard = [];

    [Fact]
    public void A_button_tells_every_listener_even_after_one_failed_and_a_silent_one_makes_no_notice()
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
        Assert.Equal(["notice", "second"], heard);
    }

    [Fact]
    public void A_button_that_shrinks_away_under_the_pointer_is_still_clicked()
    {
        Show(new Pressable { Size = new(200), PressScale = .8f, OnClick = () => heard.Add("click") });
        PressAt(98, 0);
        Driver.Wait(.5f);
        ReleaseAt(98, 0);
        Assert.Single(heard);
    }

    [Fact]
    public void A_switch_reports_only_what_a_person_does()
    {
        var sound = new Switch { OnChange = on => heard.Add(on) };
        Show(sound);
        sound.IsOn = true;
        TapAt(0, 0);
        Assert.Equal([false], heard);
    }

    [Fact]
    public void A_group_keeps_one_toggle_on()
    {
        var group = new ToggleGroup();
        group.Changed += index => heard.Add(index);
        Show(
            new Toggle { Size = new(100), IsOn = true, Group = group, OnChange = on => heard.Add(on) },
            new Toggle { Size = new(100), Position = new(200, 0), Group = group });
        TapAt(200, 0);
        TapAt(200, 0);
        Assert.Equal([false, true], group.Toggles.Select(toggle => toggle.IsOn));

        group.ChosenIndex = 0;
        Assert.Equal([true, false], group.Toggles.Select(toggle => toggle.IsOn));
        Assert.Equal([false, 1], heard);
    }

    [Fact]
    public void A_slider_reports_real_changes_by_code_and_by_hand()
    {
        var slider = new Slider { Size = new(722, 64), Min = 1, Max = 8, WholeSteps = true, OnChange = value => heard.Add(value) };
        Show(slider);
        slider.Value = 1.4f;
        slider.Value = 99;
        Swipe(new(-50, 0), new(-170, 200), frames: 30);
        Assert.Equal([8f, 4f, 3f], heard);
    }

    [Fact]
    public void A_drop_down_reports_a_new_choice_and_closes_by_the_back_key_or_a_press_beside_it()
    {
        var list = new DropDown { Options = ["Easy", "Fair", "Hard"], OnChange = index => heard.Add(index) };
        Show(list, new Pressable { Size = new(100), Position = new(0, 300), OnClick = () => heard.Add("behind") });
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
            Driver.Wait(.3f);
            Assert.True(list.IsOpen);
            close();
            Assert.False(list.IsOpen);
        }
        Assert.Equal([2], heard);
    }
}
