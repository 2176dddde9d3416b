/*
 * Holds the nodes of a card table, which may each be missing, changes their sprites and switches
 * them on or off. On start it ties its handlers to the two buttons and then dresses the table by
 * chance; SetRandomImage may be called again for another draw. Background, dealer and table go
 * through Dress, which gives one sprite and one active state to the pictures it is handed.
 */
namespace TavoUI;

/// <summary>Dresses a card table in pictures chosen by chance. Ground and table each come as a left and a right half.</summary>
public sealed class CardGameBackground : Singleton<CardGameBackground>
{
    public Node? m_GamePlay, m_TopMenu, m_Background;
    public Picture? m_BackgroundLeftImage, m_BackgroundRightImage, m_TableLeftImage, m_TableRightImage, m_DealerImage;
    public Pressable? m_BackButton, m_SettingButton;
    public bool m_RandomBackground, m_RandomDealer, m_RandomTable;
    public List<Sprite> m_BackgroundSprites = [], m_DealerSprites = [], m_TableSprites = [];

    /// <summary>The scene's own actions; they run before the game's.</summary>
    public Action? m_BackButtonEvent, m_SettingButtonEvent;

    public Action? OnBackClicked, OnSettingClicked;

    public void SetRandomImage()
    {
        // Each flag guards its own list, so a part whose flag is off keeps the sprite and the
        // active state it had.
        if (m_RandomBackground)
            SetBackground(Chance.Pick(m_BackgroundSprites), true);
        if (m_RandomDealer)
            SetDealer(Chance.Pick(m_DealerSprites), true);
        if (m_RandomTable)
            SetTable(Chance.Pick(m_TableSprites), true);
    }

    public void SetBackground(Sprite? sprite, bool isActive) => Dress(sprite, isActive, m_BackgroundLeftImage, m_BackgroundRightImage);

    public void SetDealer(Sprite? sprite, bool isActive) => Dress(sprite, isActive, m_DealerImage);

    public void SetTable(Sprite? sprite, bool isActive) => Dress(sprite, isActive, m_TableLeftImage, m_TableRightImage);

    public void GamePlaySetActive(bool isActive) => m_GamePlay?.Active = isActive;

    public void BackgroundSetActive(bool isActive) => m_Background?.Active = isActive;

    public void TopMenuSetActive(bool isActive) => m_TopMenu?.Active = isActive;

    /// <summary>
    /// Buttons must be assigned before this runs, since one that is set later gets no handler.
    /// </summary>
    protected override void OnStarted()
    {
        m_BackButton?.Clicked += BackButton;
        m_SettingButton?.Clicked += SettingButton;
        SetRandomImage();
    }

    static void Dress(Sprite? sprite, bool isActive, params ReadOnlySpan<Picture?> images)
    {
        foreach (var image in images)
        {
            // A null sprite is written too and replaces the old one; only isActive decides whether
            // the picture is on.
            image?.Sprite = sprite;
            image?.Active = isActive;
        }
    }

    void BackButton()
    {
        m_BackButtonEvent?.Invoke();
        OnBackClicked?.Invoke();
    }

    void SettingButton()
    {
        m_SettingButtonEvent?.Invoke();
        OnSettingClicked?.Invoke();
    }
}
