using IdentityAndSocial;
using TavoKit.AdsSystem;
using static Ludo.LudoTheme;

namespace Ludo;

// Unlocking and selecting themes.
sealed partial class LudoUiManager
{
    const float ToastSeconds = .5f;

    public required LudoThemeMenu themeMenu;

    public List<LudoTheme> themes { get; } = [];

    public void ThemeInit()
    {
        foreach (var look in ThemeLook.All)
        {
            var theme = themeMenu.AddTheme(look);
            theme.SetThemeStatus((ThemeStatus)LudoDataManager.GetThemeData(theme.mThemeCode, (int)look.FirstStatus));
            themes.Add(theme);
        }

        // Selecting takes two writes; whatever a file that got only one of them says, just one theme is selected.
        var selected = themes.FindLast(theme => theme.mThemeStatus == ThemeStatus.SELECTED) ?? themes[0];
        foreach (var theme in themes.Where(theme => theme.mThemeStatus == ThemeStatus.SELECTED))
            theme.SetThemeStatus(ThemeStatus.UNLOCK);
        selected.SetThemeStatus(ThemeStatus.SELECTED);
        Dress(selected.Look);
        SceneRenderer.Warm(themeMenu);
    }

    public void ThemeMenuShow() => SeMenuStatus(MenuStatus.THEMES);

    public void ThemeButtonPass(LudoTheme theme)
    {
        if (theme.mThemeStatus == ThemeStatus.VIDEOLOCK)
            OfferVideo(theme);
        if (theme.mThemeStatus != ThemeStatus.UNLOCK)
            return;

        foreach (var other in themes.Where(other => other.mThemeStatus == ThemeStatus.SELECTED))
            SetThemeData(other, ThemeStatus.UNLOCK);
        SetThemeData(theme, ThemeStatus.SELECTED);
    }

    public void SetThemeData(LudoTheme theme, ThemeStatus status)
    {
        theme.SetThemeStatus(status);
        LudoDataManager.SetThemeData(theme.mThemeCode, (int)status);
        if (status == ThemeStatus.SELECTED)
            Dress(theme.Look);
    }

    static void Complain(string text) => ProfileToastNotification.instance?.Show(text, ProfileNotifyType.ERROR, ToastSeconds);

    void OfferVideo(LudoTheme theme)
    {
        if (!AdManager.TryVideo(() => SetThemeData(theme, ThemeStatus.UNLOCK), () => Complain("Reward Video Closed ")))
            Complain("Reward Video Not Available ");
    }

    void Dress(ThemeLook look)
    {
        Game.Board.SetBoardTheme(look.boardSprite, look.gamePlayBgSprite, look.boardBgSprite);
        mainMenu.ShowBoard(look);
        frame.Table.Warm();
    }
}
