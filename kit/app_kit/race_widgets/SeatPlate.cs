using Tavo.Kit;

namespace TavoUI;

/// <summary>One of the four seats round a board: picture, name and die. While the seat may roll, all of it is the button.</summary>
public sealed class SeatPlate : Plate
{
    const float Width = 328, Height = 124, PortraitX = 62, TextX = 126, TextWidth = 102, DieX = 271;
    const float HoveredDieScale = 1.1f, HoverSeconds = .1f;

    static readonly string[] ranks = ["1st", "2nd", "3rd", "4th"];

    readonly Portrait portrait = new();
    readonly TurnRing ring = new(49) { Active = false };
    readonly Label name = new() { Size = new(TextWidth, 34) };
    readonly Medal medal = new(radius: 41) { Active = false };
    DelayedCall? waiting;
    Tween? dieSizing;
    Node? detail;

    /// <param name="seat">Clockwise from the lower left.</param>
    public SeatPlate(int seat)
    {
        (IsRight, IsAbove, Colour) = (seat > 1, seat is 1 or 2, (PlayerColour)seat);
        Box = new(IsRight ? 368 : 24, IsAbove ? 122 : 968, Width, Height);
        Radius = 26;
        Pulses = false;
        name.Align = IsRight ? TextAlign.Right : TextAlign.Left;
        Children = [ring, portrait, name, Die, medal, RollButton];
        RollButton.Touch.Entered += _ => SizeDie(HoveredDieScale);
        RollButton.Touch.Exited += _ => SizeDie(1);
        Arrange();
    }

    public bool IsRight { get; }

    public bool IsAbove { get; }

    public SeatDie Die { get; } = new();

    public Pressable RollButton { get; } = new("Roll") { FillsParent = true, Silent = true, Active = false };

    public string PlayerName => name.Text;

    public Sprite? Picture => portrait.Sprite;

    /// <summary>The middle of the picture, counted as the plate's own position is.</summary>
    public Vector2 FacePosition => Position + portrait.Position;

    /// <summary>Empty until the seat has finished.</summary>
    public string Rank => medal.Text;

    public PlayerColour Colour
    {
        get;
        set => portrait.Ring = Die.Pips = Pieces.RampOf(field = value);
    }

    public bool HasTurn
    {
        get => Gold;
        set
        {
            Gold = ring.Active = value;
            ring.Value = 1;
            Arrange();
        }
    }

    public bool TakesRoll
    {
        get => RollButton.Active;
        set
        {
            RollButton.Active = Die.Beckons = value;
            SizeDie(1);
        }
    }

    /// <summary>What is left of the ring, from 1 to 0.</summary>
    public float RingFill => ring.Value;

    /// <summary>The game's own line under the name, up to 46 high.</summary>
    public T AddDetail<T>(T node) where T : Node
    {
        detail = Add(node);
        RollButton.BringToFront();
        Arrange();
        return node;
    }

    /// <summary>There is room for the given name only.</summary>
    public void Show(string playerName, Sprite? picture) => (name.Text, portrait.Sprite) = (playerName.Trim().Split(' ')[0], picture);

    /// <summary>A medal takes the place of the die.</summary>
    /// <param name="place">From 1 to 4; any other leaves the text.</param>
    public void ShowRank(int place)
    {
        medal.Text = ranks.ElementAtOrDefault(place - 1) ?? medal.Text;
        medal.Ramp = place switch { 1 => Ramp.Gold, 2 => Ramp.Slate, _ => Ramp.Wood };
        medal.PopIn();
        Die.Active = false;
    }

    /// <summary>Fills the ring and drains it by <paramref name="speed"/> a second down to <paramref name="limit"/>.</summary>
    public void Wait(float limit, float speed, Action waited)
    {
        StopWaiting();
        ring.Run(1 / speed);
        waiting = After((1 - limit) / speed, () =>
        {
            ring.Stop();
            waited();
        });
    }

    public void StopWaiting()
    {
        waiting?.Cancel();
        ring.Stop();
    }

    /// <summary>Adds a bubble for the seat's emotions to the table; it opens towards the board.</summary>
    public ChatVisual AddBubble(float restSeconds = 1) => Parent!.Add(new ChatVisual(new(IsRight ? -36 : 36, IsAbove ? -122 : 122))
    {
        Position = FacePosition,
        RestSeconds = restSeconds,
    });

    void SizeDie(float scale)
    {
        dieSizing?.Kill();
        dieSizing = Die.ScaleTo(scale, HoverSeconds);
    }

    void Arrange()
    {
        float middle = Height / 2 - (Gold ? 3 : 0);
        float detailHeight = detail?.Size.Y ?? 0;
        portrait.Size = new(Gold ? 86 : 96);
        name.Style = Gold ? TextStyle.Outlined(24, Ramp.Gold) : TextStyle.Plain(24, FontWeight.ExtraBold);
        ring.Place = portrait.Place = At(PortraitX, middle);
        Die.Place = medal.Place = At(DieX, middle);
        name.Place = At(TextX + TextWidth / 2, middle - (detail == null ? 0 : 10 + detailHeight / 3));
        detail?.Place = At(TextX + detail.Size.X / 2, middle + 18);

        Place At(float x, float y) => Place.At(IsRight ? Width - x : x, y);
    }
}
