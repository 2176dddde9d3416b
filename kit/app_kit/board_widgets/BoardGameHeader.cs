using IdentityAndSocial;
using Tavo.Kit;
using SocialProfile = IdentityAndSocial.PlayerProfile;

namespace TavoUI;

/// <summary>The top of a board game: back, the two players, settings. It starts before the game, which may then rename them.</summary>
public sealed class BoardGameHeader : SingletonNode<BoardGameHeader>
{
    const float Height = 148;

    public readonly BoardGameProfile PlayerProfile = new(isLeft: true) { Box = new(106, 24, 248, 100), Ring = Ramp.Red };
    public readonly BoardGameProfile OpponentProfile = new(isLeft: false) { Box = new(366, 24, 248, 100), Ring = Ramp.Navy };
    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 74) };
    public readonly Button SettingButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 74) };

    public Sprite PlayerDeafultImage = Portraits.Default;
    public bool m_ScoreActive = true;
    public bool m_IndicatorActive = true;
    public bool m_SocialProfileActive = true;

    /// <summary>For the game; they run before the scene's own actions.</summary>
    public Action? OnBackButtonClicked, OnSettingButtonClicked;

    public Action? m_BackButtonEvent, m_SettingButtonEvent;

    // Clear unless a game colours it: the night shows through.
    readonly Drawing Background = new((painter, box) => painter.Fill(box, Colour.White)) { FillsParent = true, Tint = Colour.Clear };

    public BoardGameHeader()
    {
        Order = -1;
        Box = new(0, 0, 720, Height);
        Children = [Background, PlayerProfile, OpponentProfile, BackButton, SettingButton];
        BackButton.Clicked += OnBackButton;
        SettingButton.Clicked += OnSettingButton;
        OpponentProfile._defaultProfileSprite = Portraits.Computer;
        OpponentProfile.SetProfile(null, isDefault: true);
        OpponentProfile.SetName("Computer");
    }

    /// <summary>The plate of the player (0) or the opponent (1).</summary>
    public BoardGameProfile ProfileOf(int side) => side == 0 ? PlayerProfile : OpponentProfile;

    /// <summary>Gives the gold plate to the player (0), the opponent (1) or nobody.</summary>
    public void ShowTurn(int? side)
    {
        PlayerProfile.HasTurn = side == 0;
        OpponentProfile.HasTurn = side == 1;
    }

    /// <summary>The signed-in player against the robot, as the header starts.</summary>
    public void SeatComputer(string name = "Computer")
    {
        SetSocialProfile(isDefault: !m_SocialProfileActive);
        OpponentProfile.SetName(name);
        OpponentProfile.SetProfile(null, isDefault: true);
    }

    /// <summary>For two people at the device: neither is "You", so that the end panel can name the winner.</summary>
    public void SeatTwoPeople(string first = "Player 1", string second = "Player 2")
    {
        PlayerProfile.SetName(first);
        OpponentProfile.SetName(second);
        OpponentProfile.SetProfile(Portraits.SecondPlayer);
    }

    /// <summary>Everything at once. The node stays active: if it started after the match, it would rename the players.</summary>
    public void PartsSetActive(bool isActive)
    {
        BackgroudSetActive(isActive);
        ProfileSetActive(isActive);
        ButtonSetActive(isActive);
    }

    public void SetSocialProfile(bool isDefault)
    {
        if (SocialProfile.instance is { } social)
            Log.Info($"DisplayName  {social.DisplayName}");

        PlayerProfile.SetProfile((isDefault ? null : SignedInPlayer.Picture) ?? PlayerDeafultImage);
        PlayerProfile.SetName((isDefault ? null : SignedInPlayer.Name) ?? "You");
    }

    public void ProfileSetActive(bool isActive) => ProfileSetActive(isActive, isActive);

    public void ProfileSetActive(bool isPlayerProfileActive, bool isOpponentProfileActive)
    {
        PlayerProfile.Active = isPlayerProfileActive;
        OpponentProfile.Active = isOpponentProfileActive;
    }

    public void BackgroudSetActive(bool isActive) => Background.Active = isActive;

    public void ButtonSetActive(bool isActive) => ButtonSetActive(isActive, isActive);

    public void ButtonSetActive(bool isBackButtonActive, bool isSettingButtonActive)
    {
        BackButton.Active = isBackButtonActive;
        SettingButton.Active = isSettingButtonActive;
    }

    public void SetBackgroundColor(Colour color) => Background.Tint = color;

    protected override void OnStarted()
    {
        SetSocialProfile(isDefault: !m_SocialProfileActive);
        if (m_SocialProfileActive)
            SocialProfile.instance?.OnProfileUpdated += OnSocialProfileUpdated;

        foreach (var profile in new[] { PlayerProfile, OpponentProfile })
        {
            profile.ScoreSetActive(m_ScoreActive);
            profile.IndicatorSetActive(m_IndicatorActive);
        }
    }

    protected override void OnDestroyed()
    {
        Log.Info("BoardGameHeader destroyed");
        SocialProfile.instance?.OnProfileUpdated -= OnSocialProfileUpdated;
    }

    // The plates stay as they are: the game may have named them.
    void OnSocialProfileUpdated(object? sender, PlayerProfileUpdateArgs? update) => Log.Info("OnSocialProfileUpdated");

    void OnBackButton()
    {
        OnBackButtonClicked?.Invoke();
        m_BackButtonEvent?.Invoke();
    }

    void OnSettingButton()
    {
        OnSettingButtonClicked?.Invoke();
        m_SettingButtonEvent?.Invoke();
    }
}
