using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>Where a seat's face stands, from the upper left of the screen, and on which side its plate lies.</summary>
public sealed record SeatSpot(float X, float Y, ProfileViewOptions Plate, float Radius = 60, bool ShowsScore = true)
{
    /// <summary>The person's place in the row of buttons, below a rack.</summary>
    public static readonly SeatSpot BesideRack = new(84, 828, ProfileViewOptions.SIDE_BY_SIDE, Radius: 52);

    public static readonly SeatSpot Right = new(1484, 330, ProfileViewOptions.TOP_DOWN);
    public static readonly SeatSpot Top = new(800, 72, ProfileViewOptions.SIDE_BY_SIDE, Radius: 58);
    public static readonly SeatSpot Left = new(116, 330, ProfileViewOptions.TOP_DOWN);
}

/// <summary>
/// A table whose seats have no card pools: the felt, a face on each seat, the corner buttons with the exit question and
/// the settings behind them, the card builder and the table's sounds. Seat 0 is the person.
/// </summary>
public sealed class SeatedTable : Node
{
    readonly string exitName;
    readonly Node furniture = new("Furniture") { FillsParent = true };

    /// <param name="exitName">The game's name for the exit dialog.</param>
    public SeatedTable(Felt felt, Action<Painter>? weave, TableCorners corners, string exitName, IReadOnlyList<SeatSpot> spots)
    {
        (this.exitName, Corners) = (exitName, corners);
        Seats = [.. spots.Select((spot, seat) => new Node($"Seat {seat}") { Place = Place.At(spot.X, spot.Y) })];
        Avatars = [.. spots.Select(spot => new AvatarUI(spot.Radius))];

        FillsParent = true;
        Children = [new TableGround(felt, weave), Builder, .. Seats, corners, furniture, Air];
        AddComponent(new ProfileLoader
        {
            AvatarPrefab = new Queue<Node>(Avatars).Dequeue,
            ProfileSlots = [.. Seats.Zip(spots, (seat, spot) => new UIProfileSlot(seat, spot.Plate) { ShowScore = spot.ShowsScore })],
        });
        AddComponent(new CommonCardGameAudioClipDB());
        AddComponent(new ScreenSleepControl());
    }

    public TableCorners Corners { get; }

    public IReadOnlyList<Node> Seats { get; }

    /// <summary>In seat order. They have their faces and names once the table is created.</summary>
    public IReadOnlyList<AvatarUI> Avatars { get; }

    public CardBuilder Builder { get; } = new()
    {
        Place = Place.At(Grounds.TableCentre),
        m_CardTemplates = [() => new LooseCard()],
    };

    /// <summary>Over all else, for what is on its way across the table.</summary>
    public Node Air { get; } = new("Air") { FillsParent = true, LetsTouchesThrough = true };

    /// <summary>Off for a game that shows no card at first, and has them painted when it is open.</summary>
    public bool WarmsCards { get; init; } = true;

    /// <summary>Gives the settings a rules button. The scene holds the page.</summary>
    public RulesPanel? Rules { get; init; }

    /// <summary>The game's own things, in drawing order: piles, rack, buttons.</summary>
    public IReadOnlyList<Node> Furniture
    {
        init
        {
            foreach (var piece in value)
                furniture.Add(piece);
        }
    }

    /// <summary>Seats the faces that the match began with; a new match keeps those that are here now.</summary>
    public void KeepFacesIn(IGameData record)
    {
        foreach (var (avatar, face) in Avatars.Zip(MatchFaces.KeepIn(record)))
            (avatar.AvatarImage.Sprite, avatar.AvatarName.Text) = face;
    }

    public void AskToExit() => TableDialogs.AskToExit(exitName);

    public void ShowSettings()
    {
        if (Rules != null)
            TableDialogs.ShowSettings(Rules);
        else
            GameShell.ShowSettings();
    }

    protected override void OnStarted()
    {
        if (WarmsCards)
            CardBuilder.WarmFaces(CardVisual.TableSize.X);
        Pointer.MultiTouch = false;
        Avatars[0].AvatarName.Text = "You";
        BackButtonPressHandler.CustomAction = AskToExit;
        Corners.BackButton.Clicked += AskToExit;
        Corners.SettingsButton.Clicked += ShowSettings;
    }
}
