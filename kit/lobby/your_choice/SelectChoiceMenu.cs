/*
 * Slides a stall with a scrolling grid of games in from above, over a veil. Show with a list marks
 * the games already chosen, then lays out the grid and starts the slide. The stall's close button,
 * a tap on the veil and the back key all end in Hide. Both directions go through Slide, which
 * keeps isOpen, the veil and the one running tween in step.
 */
namespace TavoLobbyV2;

/// <summary>The stall of all games that slides up to fill a slot of the your-choice row.</summary>
public sealed class SelectChoiceMenu : GameMenu
{
    const float HiddenY = -1400, ShowSeconds = .8f, HideSeconds = .3f;
    const float StallWidth = 640, ListWidth = 612, ListTop = 124, LongestList = 850, Foot = 30;

    readonly Veil veil = new() { Opacity = 0 };
    readonly Stall stall;
    readonly ScrollView list;
    Tween? slide;
    bool isOpen;

    public SelectChoiceMenu() : base(MenuType.SELECT_CHOICE)
    {
        (FillsParent, Active) = (true, false);
        list = new ScrollView { Content = Content };
        stall = new Stall("Choose a game", Ramp.Green) { Position = new(0, HiddenY), Children = [list], OnClose = Hide };
        Add(veil).Touch.Clicked += _ => Hide();
        Add(stall);
    }

    public void Show(IReadOnlyList<string?> alreadySelectedGameIdList)
    {
        foreach (var button in GetGameButtonList().OfType<SelectChoiceGameButton>())
            button.AlreadySelected(alreadySelectedGameIdList.Contains(button.Id));
        Show();
    }

    public void Show()
    {
        Content.LayOutGrid(ListWidth, top: 14, SelectChoiceGameButton.Height);
        Content.Size += new Vector2(0, 12);
        // The stall grows with its list up to a limit: content 1200 high gives a list of 850 and a
        // stall of 124 + 850 + 30 = 1004, and the rest is scrolled.
        float listHeight = MathF.Min(Content.Size.Y, LongestList);
        stall.Size = new(StallWidth, ListTop + listHeight + Foot);
        list.Box = new((StallWidth - ListWidth) / 2, ListTop, ListWidth, listHeight);

        Active = true;
        stall.Position = new(0, HiddenY);
        Slide(open: true, ShowSeconds).SetEase(Ease.InOutBack);
    }

    public void Hide()
    {
        // Slide clears isOpen as soon as closing starts, so repeated calls do not restart it. The
        // menu stays active until the stall has left.
        if (isOpen)
            Slide(open: false, HideSeconds).OnComplete(() => Active = false);
    }

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, Hide);

    Tween Slide(bool open, float seconds)
    {
        stall.Interactive = isOpen = open;
        veil.KillTweens();
        veil.FadeTo(open ? 1 : 0, HideSeconds);
        // Ends the earlier slide first, so that two tweens never pull the stall to different
        // heights.
        slide?.Kill();
        return slide = stall.MoveYTo(open ? 0 : HiddenY, seconds);
    }
}
