using Tavo.Kit;
using UserProfile;

namespace TavoUI;

/// <summary>The screen of a dice game: title, the board between four seats, and the hint below.</summary>
public sealed class RaceTable : Node
{
    /// <summary>The side of the squares of every such board, without its frame.</summary>
    public const float BoardSide = 636;

    /// <summary>The picker opens over the hint, so that every die stays in sight.</summary>
    public static readonly Rect EmojiButtonBox = new(612, 1126, 84, 84), EmojiPickerBox = new(24, 1104, 568, 128);

    const float HintTailFromMiddle = 64;

    static readonly string[] numbers = ["one", "two", "three", "four", "five", "six"];

    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 58) };
    public readonly Button SettingButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };
    public readonly Bubble Hint = new();

    public RaceTable(string title, Node board)
    {
        FillsParent = true;
        Active = false;
        board.Place = Place.At(360, 604);
        var style = TextStyle.Lettered(title.Length < 12 ? 48 : 44, Colour.Hex(0x06263F)) with
        {
            Fill = Brush.Vertical(Colour.White, Colour.Hex(0xFFE7B0)),
        };
        Children = [new Label(title, style) { Place = Place.At(360, 58) }, BackButton, SettingButton, Hint, .. Seats, board, RollArrow];
        LeaveRoomForEmoji(false);
    }

    /// <summary>Clockwise from the lower left; hidden until they are taken.</summary>
    public IReadOnlyList<SeatPlate> Seats { get; } = [.. Enumerable.Range(0, 4).Select(seat => new SeatPlate(seat) { Active = false })];

    /// <summary>Bobs over the die of the first seat.</summary>
    public Node RollArrow { get; } = new BobbingArrow { Place = Place.At(295, 958), Active = false };

    /// <summary>What lies behind all else, from back to front.</summary>
    public IReadOnlyList<Node> Ground
    {
        init
        {
            foreach (var node in value.Reverse())
                Add(node).SendToBack();
        }
    }

    /// <summary>Whether people pass the device, so that nobody is "You".</summary>
    public bool PassesDevice { get; private set; }

    /// <summary>Has the board and its ground made while the menu still shows.</summary>
    public void Warm()
    {
        foreach (var picture in FindAll<Picture>(includeInactive: true))
        {
            if (picture.Sprite is { } sprite)
                Sprite.Warm([sprite], picture.Size);
        }
    }

    public void LeaveRoomForEmoji(bool leaves) => Hint.Box = new(24, 1126, leaves ? 568 : 672, 84);

    /// <summary>The player and the computer's seats go by their profiles, people who pass the device by their colours.</summary>
    /// <param name="guest">One picture for all the other people, in place of a face each.</param>
    public void SetAvatar(bool isPvP, Sprite? guest = null)
    {
        PassesDevice = isPvP;
        var profiles = ProfileManager.Instance;
        profiles?.GetProfile(ProfileType.CLIENT_PROFILE, player => Seats[0].Show(player?.Name ?? "You", player?.Photo));
        if (isPvP)
        {
            Sprite?[] faces = [Seats[0].Picture, guest ?? Portraits.Men[0], guest ?? Portraits.SecondPlayer, guest ?? Portraits.Men[2]];
            foreach (var (seat, face) in Seats.Zip(faces))
                seat.Show($"{seat.Colour}", face);
            return;
        }

        // More are asked for than sit down, so that no two need share a face.
        profiles?.GetRandomProfiles(bots =>
        {
            foreach (var (seat, bot) in Seats.Skip(1).Zip(bots?.DistinctBy(bot => bot.Photo) ?? []))
                seat.Show(bot.Name, bot.Photo);
        }, 2 * Seats.Count);
    }

    /// <summary>Gives the gold plate to one seat, or to none.</summary>
    public void ShowTurn(SeatPlate? mover)
    {
        foreach (var seat in Seats)
            seat.HasTurn = seat == mover;
    }

    /// <summary>"You", or the seat's name.</summary>
    public string Who(SeatPlate seat) => seat == Seats[0] && !PassesDevice ? "You" : seat.PlayerName;

    public void TellTurn(SeatPlate seat, string line) =>
        Tell(seat, Who(seat) is not "You" and var name ? $"{name}'s turn" : "Your turn", line);

    public void TellRoll(SeatPlate seat, int number, string line) => Tell(seat, $"{Who(seat)} rolled a {numbers[number - 1]}", line);

    /// <summary>The bubble points at a seat's die when that lies just above it.</summary>
    public void Tell(SeatPlate? seat, string title, string line)
    {
        float middle = Hint.Position.X;
        Hint.TailX = seat is { IsAbove: false } ? (seat.IsRight ? 1 : -1) * HintTailFromMiddle - middle : null;
        Hint.Say(title, line);
    }

    sealed class BobbingArrow : Node
    {
        protected override void Draw(Painter painter) => painter.Draw(Signs.Pointer, new Vector2(0, PawnLayer.Bob), 40);
    }
}
