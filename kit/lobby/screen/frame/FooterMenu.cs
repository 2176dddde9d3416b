/*
 * Draws the bar at the foot of the lobby and shows which of its three tabs is current. A tap on a
 * tab goes through its MenuButton to the lobby's controller and does not move the highlight by
 * itself; that happens when ButtonAnimation is called with a state. The call updates each tab and
 * slides the gold slab to the chosen one. The unread badge and the sliding away of the whole
 * footer are set separately, through properties.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>The three tabs at the foot of the lobby. A gold slab rises behind the one whose view is showing.</summary>
public sealed class FooterMenu : Node
{
    public const float Height = 114;

    const float Seconds = .3f, TabStep = 224, ShadeHeight = 26;

    readonly Slab chosen = new(Ramp.Gold) { Size = new(212, 120), Radius = 30, Place = Place.Top.Left(TabStep).Down(36) };
    readonly FooterTab m_GameButtonIcon, m_ProfileButton, m_ChatButton;
    readonly Badge unreadBadge = new(radius: 13) { Place = Place.Top.Right(26).Down(20), Active = false };

    public FooterMenu()
    {
        (Pivot, Place, Size, CatchesTouches) = (new(.5f, 0), Place.Bottom, new(720, Height), true);
        // Added before the tabs, so that it lies behind them.
        Add(chosen);
        m_GameButtonIcon = Add(new FooterTab("Games", Signs.Pad, MenuButtonType.GAME, -TabStep) { ActiveTurn = 20 });
        m_ProfileButton = Add(new FooterTab("Profile", Signs.Profile, MenuButtonType.PROFILE, 0));
        m_ChatButton = Add(new FooterTab("Chat", Signs.Chat, MenuButtonType.CHAT, TabStep));
        m_ChatButton.Add(unreadBadge);
    }

    /// <summary>The number on the chat's tab; none at 0.</summary>
    public int Unread
    {
        get;
        set
        {
            field = value;
            unreadBadge.Active = value > 0;
            // 99 is still written out; from 100 on the badge reads "99+", which keeps the text
            // short.
            unreadBadge.Text = value > 99 ? "99+" : $"{value}";
        }
    }

    /// <summary>Slides the footer off the screen, for a page that needs its room.</summary>
    public bool IsAway
    {
        get;
        set
        {
            (field, Interactive) = (value, !value);
            // Ends a slide still under way, so that two tweens do not pull at the same position.
            this.KillTweens();
            // Away is -114 - 2 * 26 = -166: more than the bar's height, because the shade is drawn
            // above the bar and has to leave the screen too.
            this.MoveAnchoredYTo(value ? -Height - 2 * ShadeHeight : 0, Seconds);
        }
    }

    public void ButtonAnimation(LobbyState state)
    {
        GameButtonActive(state == LobbyState.GAME);
        ProfileButtonActive(state == LobbyState.PROFILE);
        ChatButtonActive(state == LobbyState.CHAT);
        chosen.KillTweens();
        // Relies on the numbers of LobbyState following the order of the tabs: 0 gives -224, the
        // left tab, 1 gives the centre and 2 gives 224.
        chosen.MoveAnchoredXTo(((int)state - 1) * TabStep, Seconds).SetEase(Ease.OutCubic);
    }

    public void GameButtonActive(bool isActive) => m_GameButtonIcon.Show(isActive);

    public void ProfileButtonActive(bool isActive) => m_ProfileButton.Show(isActive);

    public void ChatButtonActive(bool isActive) => m_ChatButton.Show(isActive);

    protected override void Draw(Painter painter) =>
        painter.Kept(new Rect(0, -ShadeHeight, Size.X, Height + ShadeHeight), ShadeHeight, bleed: 0, static (painter, box, top) =>
        {
            // The bar starts at 26 in the kept picture and is 144 high, so its lower round corners
            // fall below the footer's foot at 140.
            var bar = new Rect(0, top, box.Width, Height + 30);
            var shade = Brush.Vertical(Palette.Shadow.WithAlpha(0), Palette.Shadow.WithAlpha(.7f));
            // Reaches 20 under the bar, so that no gap shows at its round upper corners.
            painter.Fill(box with { Height = top + 20 }, shade);
            painter.Fill(bar, 20, Brush.Vertical(Colour.Hex(0x1F8DA3), Colour.Hex(0x10597A)));
            painter.RimLight(bar, 20, Palette.RimLine);
        });

    sealed class FooterTab : Pressable
    {
        const float RestingHeight = 15, ActiveHeight = 39, ActiveScale = 1.5f;
        static readonly Colour Pale = Colour.Hex(0xD8FBF8), Drop = Colour.Hex(0x0A3F5C);

        readonly Drawing icon;
        readonly Label caption;
        bool isChosen;

        public FooterTab(string text, Sprite sign, MenuButtonType type, float x) : base(text)
        {
            (Size, Place, PressScale) = (new(212, Height), Place.Centre.Right(x), .94f);
            icon = Add(new Drawing((painter, area) => DrawSign(painter, sign, area)));
            (icon.Size, icon.Position) = (new(42), new(0, RestingHeight));
            caption = Add(new Label(text, new TextStyle(19, Pale)) { Position = new(0, -25) });
            AddComponent(new MenuButton(type));
        }

        /// <summary>The degrees by which its sign turns when it is chosen.</summary>
        public float ActiveTurn { get; init; }

        public void Show(bool isActive)
        {
            isChosen = isActive;
            // A quick change of tabs starts the new movement from wherever the icon has got to.
            icon.KillTweens();
            icon.ScaleTo(isActive ? ActiveScale : 1, Seconds);
            icon.MoveYTo(isActive ? ActiveHeight : RestingHeight, Seconds);
            icon.RotateTo(isActive ? ActiveTurn : 0, Seconds);

            caption.KillTweens();
            caption.Style = isActive ? TextStyle.Outlined(22, Ramp.Gold) : new TextStyle(19, Pale);
            caption.MoveYTo(isActive ? -6 : -25, Seconds);
        }

        void DrawSign(Painter painter, Sprite sign, Rect area) => painter.Sign(
            sign, area.Centre, area.Width, isChosen ? Ramp.Gold.Deep : Drop, isChosen || IsHovered ? Colour.White : Pale);
    }
}
