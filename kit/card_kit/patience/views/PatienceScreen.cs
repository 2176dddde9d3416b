using Tavo.Kit;

namespace VELTO_KIT.Patience;

/// <summary>A patience on the screen, in either orientation: the score line above, the tray with its piles, the tools below.</summary>
public sealed class PatienceScreen : Node
{
    const float CornerSide = 72, ToolGap = 14;

    public readonly Button Back = new(Signs.Back, Ramp.Blue, CornerSide) { Name = "Back", Place = Place.At(60, 62) };
    public readonly Button Settings = new(Signs.Settings, Ramp.Blue, CornerSide)
    {
        Name = "Settings",
        Place = Place.TopRight.Left(60).Down(62),
    };

    public readonly Button Undo = new ToolButton("Undo", Ramp.Blue, Signs.Undo);
    public readonly Button Hint = new ToolButton("Hint", Ramp.Purple, Signs.Hint);
    public readonly Button Scores = new ToolButton("Scores", Ramp.Blue, Signs.Chart);

    readonly Rect tray;
    readonly float rim;

    /// <param name="tray">The felt; its frame of the width <paramref name="rim"/> lies outside it.</param>
    /// <param name="toolRow">The tools share it equally.</param>
    /// <param name="ownTool">Stands in the middle of the row.</param>
    public PatienceScreen(
        Rect tray, float rim, ScoreLine line, Rect toolRow, PatienceTable table, PatiencePanels panels, Button? ownTool = null)
    {
        (this.tray, this.rim) = (tray, rim);
        (Line, Table, Panels, FillsParent) = (line, table, panels, true);

        var rules = new ToolButton("Rules", Ramp.Blue, Signs.Rules) { OnClick = panels.rulesPanel.ShowPanel };
        Button[] tools = ownTool == null ? [Undo, Hint, Scores, rules] : [Undo, Hint, ownTool, Scores, rules];
        var step = (toolRow.Width + ToolGap) / tools.Length;
        foreach (var (index, tool) in tools.Index())
            tool.Box = toolRow.Moved(index * step, 0) with { Width = step - ToolGap };

        Children = [Back, line, Settings, .. tools, table, panels];
    }

    public ScoreLine Line { get; }

    public PatienceTable Table { get; }

    public PatiencePanels Panels { get; }

    /// <summary>In the table's own units.</summary>
    public Rect Felt => Rect.Around(new Vector2(tray.Centre.X - Size.X / 2, Size.Y / 2 - tray.Centre.Y), tray.Size);

    protected override void Draw(Painter painter) =>
        painter.Kept(Area, (Felt: tray, Rim: rim), bleed: 0, static (painter, box, tray) =>
        {
            painter.Clip(box);
            painter.Night(box);
            painter.Draw(Grounds.Tray(Tavo.Kit.Felt.Royal, tray.Felt.Size, rim: tray.Rim), tray.Felt);
            painter.Fade(.05f);
            painter.Draw(Grounds.Rangoli, new Vector2(tray.Felt.Centre.X, tray.Felt.Bottom - 280), 480);
        });
}
