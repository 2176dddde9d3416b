/*
 * Lays out the lobby and animates its two main buttons. The parts are public because ZI_UIManager
 * attaches the handlers and fills in balance, name and picture; the screen itself decides nothing
 * about a match. The play button breathes from creation on, while the spin button does so as long
 * as UrgesSpin is set, which the manager updates from the chip balance.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The game's own first screen, when it stands alone.</summary>
public sealed class LobbyScreen : Node
{
    public readonly CornerButtons Corners = new();
    public readonly Purse Purse = new() { Place = Place.At(500, 106) };
    public readonly Portrait Face = new(null, 60) { Place = Place.LeftEdge.Right(42), Ring = Ramp.Red };
    public readonly Label PlayerName =
        new("", TextStyle.Plain(24, FontWeight.ExtraBold)) { Box = new(84, 18, 134, 40), Align = TextAlign.Left };
    public readonly Pressable ProfileButton = new("Profile") { Box = new(110, 70, 268, 76), PressScale = .96f };
    public readonly Button PlayButton = new("Play", Ramp.Green, Signs.Play) { Box = new(64, 920, 592, 112), TextSize = 46 };
    public readonly Button SpinButton = new("Spin", Ramp.Purple, Signs.Gift) { Box = new(64, 1058, 284, 100) };
    public readonly Button StoreButton = new("Store", Ramp.Blue, Signs.Cards) { Box = new(372, 1058, 284, 100) };
    public readonly Button PrivacyButton = new("Privacy", Ramp.Peacock, Signs.Lock) { Box = new(160, 1190, 188, 58) };
    public readonly Button AboutButton = new("About", Ramp.Peacock, Signs.Info) { Box = new(372, 1190, 188, 58) };

    /// <summary>
    /// Also the state behind UrgesSpin: null means that the spin button is at rest.
    /// </summary>
    Tween? urging;

    /// <summary>
    /// Starts inactive and full size; the manager's EnableLayer brings it up, so in TavoMode, where
    /// the manager opens no lobby, it stays hidden.
    /// </summary>
    public LobbyScreen()
    {
        (FillsParent, Active) = (true, false);
        var pencil = new Picture(Signs.Edit) { Size = new(28), Place = Place.RightEdge.Left(30), Tint = Palette.SecondText };
        ProfileButton.Add(new Plate { FillsParent = true, Children = [Face, PlayerName, pencil] });
        // Shows the same EntryFee that the manager checks on a click, so label and check can't
        // drift apart.
        var fee = new Pill($"{ZI_ChipSystem.EntryFee}", Ramp.Peacock) { Icon = Signs.Chip, Place = Place.RightEdge.Left(92).Up(5) };
        PlayButton.Face.Add(fee);
        // The background stands first, so that the rest lies over it.
        Children =
        [
            new Picture(Skins.Plum),
            new FlowerStand(Ramp.Teal, 272) { Place = Place.At(360, 596) },
            new Picture(Sprite.Load("games/match3/zandol/art/icon.svg")) { Size = new(430), Place = Place.At(360, 590) },
            new Twinkle(44) { Place = Place.At(140, 420) },
            new Twinkle(32) { Place = Place.At(596, 750) },
            new Lettering("Zandol", Ramp.Purple, 104) { Place = Place.At(360, 236), DropsIn = true },
            Corners,
            ProfileButton,
            Purse,
            PlayButton,
            SpinButton,
            StoreButton,
            PrivacyButton,
            AboutButton,
        ];
    }

    /// <summary>The spin button breathes while the chips don't pay for a match.</summary>
    public bool UrgesSpin
    {
        get => urging != null;
        set
        {
            // The manager sets this on each frame once it watches the chips. Without the early
            // return the animation would start afresh each time and hardly move.
            if (value == UrgesSpin)
                return;
            urging?.Kill();
            // A stopped animation may leave the button at any size up to 1.05, so it goes back to
            // full size before it rests or breathes again.
            SpinButton.Scale = Vector2.One;
            urging = value ? Breathe(SpinButton) : null;
        }
    }

    protected override void OnCreated() => Breathe(PlayButton);

    static Tween Breathe(Node button) => button.ScaleTo(1.05f, .5f).Sway(Ease.Linear);
}
