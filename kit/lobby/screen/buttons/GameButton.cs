using System.Globalization;
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

/// <summary>A game on a slab in its own colour: icon, name and how often it was played.</summary>
public abstract class GameButton : Button
{
    const float HoverDegrees = 5;

    public readonly Picture IconImage = new();
    public readonly Label NameText = new();
    public readonly PlayedLabel CategorieText = new() { Active = false };

    public Game.Category Category;
    public MenuType MenuType;
    public Action<GameButton>? OnGameButtonClicked;

    /// <summary>Whether the label under the name may be shown.</summary>
    public bool IsPlayerCountActive;

    GameButtonType m_ButtonType;

    protected GameButton(Vector2 size, GameButtonType type = GameButtonType.GAME_OPEN) : base("", Ramp.Blue)
    {
        (Size, Radius, Lip, m_ButtonType) = (size, 26, 10, type);
        Face.Add(IconImage);
        Face.Add(NameText);
        Face.Add(CategorieText);
        Clicked += Report;
        OnButtonStyle += style => Ramp = Game.RampOf(style);
    }

    /// <summary>Every button listens from the moment it is made, so its style may be set on the next line.</summary>
    public event Action<Game.ButtonStyle> OnButtonStyle;

    /// <summary>Only a button that listens here changes its type; the others keep the one that they were made with.</summary>
    protected event Action<GameButtonType>? OnButtonType;

    public string Id { get; set; } = "";

    public Sprite? Icon { set => IconImage.Sprite = value; }

    public string DisplayName { set => Name = NameText.Text = value; }

    public Game.ButtonStyle StyleColor
    {
        set
        {
            OnButtonStyle(value);
            LayOut();
        }
    }

    public GameButtonType ButtonType
    {
        get => m_ButtonType;
        set
        {
            if (OnButtonType == null)
                return;
            m_ButtonType = value;
            OnButtonType(value);
        }
    }

    /// <summary>The game that it shows, or showed last.</summary>
    protected Game? Game { get; private set; }

    protected virtual bool TakesTaps => true;

    /// <summary>Without a probe page nothing says that the app is offline.</summary>
    static bool IsOnline => AppSettings.Text("internetProbeUrl") == "" || InternetChecker.Instance is { InternetAvailable: true };

    /// <summary>999, 1.0K, 150.0K, 1.5M.</summary>
    public static string ConvertPlayerCount(long count) => count switch
    {
        < 1_000 => count.ToString(CultureInfo.InvariantCulture),
        < 999_950 => FormattableString.Invariant($"{count / 1e3:0.0}K"),
        < 999_950_000 => FormattableString.Invariant($"{count / 1e6:0.0}M"),
        _ => FormattableString.Invariant($"{count / 1e9:0.0}B"),
    };

    public void SetGame(Game game)
    {
        (Game, Id, Category) = (game, game.Id, game.GameCategory);
        (Icon, DisplayName) = (game.Icon, game.DisplayName);
        ButtonType = GameButtonType.GAME_OPEN;
        StyleColor = game.Style;
    }

    public void Resize(Vector2 size)
    {
        Size = size;
        LayOut();
    }

    public virtual void SetPlayerCount(long count) => SetCategorieText(count > 0 ? $"{ConvertPlayerCount(count)} Played" : null);

    public void ShowStoredPlayerCount() => SetPlayerCount(LobbyModel.StoredPlayerCount(Id));

    public void SetCategorieText(string? message)
    {
        bool mayShow = IsPlayerCountActive && ButtonType == GameButtonType.GAME_OPEN && IsOnline;
        bool wasShown = CategorieText.Active && CategorieText.Text == message;
        CategorieText.Active = mayShow && !string.IsNullOrEmpty(message);
        CategorieText.Text = message ?? "";
        LayOut();

        if (CategorieText.Active && !wasShown)
            CategorieText.ScaleTo(1.1f, .1f).OnComplete(() => CategorieText.Scale = Vector2.One);
    }

    public int GetSiblingIndex() => Index;

    protected override void OnStarted()
    {
        ShowStoredPlayerCount();
        InternetChecker.Instance?.OnInternetAvailable += FollowConnection;
    }

    protected override void OnDestroyed() => InternetChecker.Instance?.OnInternetAvailable -= FollowConnection;

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (Game?.Icon == IconImage.Sprite)
            IconImage.Rotation = HoverDegrees * HoverShare;
    }

    protected override void Draw(Painter painter)
    {
        var look = new TileLook(Ramp, Radius!.Value, Lip!.Value, IconImage.AnchoredPosition * new Vector2(1, -1), IconImage.Size.Y);
        if (PressDepth == 0 && HoverShare == 0)
        {
            // One picture for slab and light: a screen of these is what scrolls.
            painter.Kept(Area, look, Surfaces.SlabBleed, static (painter, box, look) => look.PaintWhole(painter, box));
            return;
        }

        base.Draw(painter);
        var sunk = Area.Moved(0, -Face.AnchoredPosition.Y);
        painter.Kept(sunk, look, bleed: 0, static (painter, box, look) => look.PaintLight(painter, box));
    }

    /// <summary>The upright tile: icon above name above label. Without a label the first two take its room.</summary>
    protected virtual void LayOut()
    {
        bool hasLabel = CategorieText.Active;
        PlaceIcon(new(Size.X / 2, Size.Y * (hasLabel ? .355f : .39f)), Size.Y * (hasLabel ? .62f : .64f));

        NameText.Style = TextStyle.Outlined(MathF.Min(26, Size.Y * .13f), Ramp);
        NameText.Box = Rect.Around(new(Size.X / 2, Size.Y * (hasLabel ? .725f : .8f)), new(Size.X - 20, 40));

        CategorieText.Ramp = Ramp;
        CategorieText.Place = Place.At(Size.X / 2, Size.Y * .875f);
    }

    protected void PlaceIcon(Vector2 middle, float side) => IconImage.Box = Rect.Around(middle, new(side));

    void Report()
    {
        if (TakesTaps)
            OnGameButtonClicked?.Invoke(this);
    }

    void FollowConnection(bool isAvailable) => ShowStoredPlayerCount();
}
