using Tavo.Kit;

namespace TavoUI;

/// <summary>The first screen of a game for two to four: rows of choices, and three green buttons that start the match.</summary>
public sealed class RaceMenu : Node
{
    public readonly Button BackButton = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 58), LeavesGame = true };
    public readonly Button SettingButton = new(Signs.Settings, Ramp.Blue) { Name = "Settings", Place = Place.At(662, 58) };

    /// <summary>Gets the number of players.</summary>
    public Action<int>? OnStart;

    /// <param name="stage">Title, toys and whatever else lies above the rows.</param>
    /// <param name="opponent">The seat that plays against the first when there are only two.</param>
    public RaceMenu(Node stage, ChoiceRow ways, PlayerColour opponent = PlayerColour.Yellow)
    {
        FillsParent = stage.FillsParent = true;
        (Ways = ways).Place = Place.At(360, 968);
        var all = Enum.GetValues<PlayerColour>();
        CountButtons = [CountButton([PlayerColour.Red, opponent], 64, 74), CountButton(all[..3], 54, 70), CountButton(all, 41, 62)];
        Children = [stage, BackButton, SettingButton, ways, .. CountButtons];
    }

    /// <summary>Who plays: the computer, people passing the device.</summary>
    public ChoiceRow Ways { get; }

    public IReadOnlyList<Button> CountButtons { get; }

    protected override void OnEnabled()
    {
        foreach (var (index, button) in CountButtons.Index())
            button.Pop(.04f).SetDelay(.08f * (index + 1));
    }

    Button CountButton(PlayerColour[] seats, float step, float pawnHeight)
    {
        string text = $"{seats.Length} players";
        var window = new Drawing((painter, box) =>
        {
            painter.Fill(box, 18, Brush.Vertical(Surfaces.PaperTop, Ramp.Cream.Base));
            painter.Stroke(box, 18, Ramp.Green.Shade, 3);
            foreach (var (index, seat) in seats.Index())
                painter.Pawn(Pieces.Pawn(seat), box.Centre.X + (index - (seats.Length - 1) / 2f) * step, box.Bottom - 12, pawnHeight);
        });
        (window.Cached, window.Box) = (true, new(14, 14, 186, 98));
        return new Button("", Ramp.Green)
        {
            Name = text,
            Box = new(24 + (seats.Length - 2) * 229, 1038, 214, 174),
            Radius = 26,
            Content = [window, new Label(text, TextStyle.Outlined(28, Ramp.Green)) { Place = Place.At(107, 138) }],
            OnClick = () => OnStart?.Invoke(seats.Length),
        };
    }
}
