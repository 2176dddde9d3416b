namespace TavoLobbyV2;

/// <summary>The "Play" on a large tile. It only looks like a button: the whole tile is one.</summary>
sealed class PlayPlate : Slab
{
    public PlayPlate() : base(Ramp.Green) => (Size, Radius, Lip, HasHighlight) = (new(158, 58), 19, 7, false);

    public void StandOn(Ramp tile) => Ramp = tile == Ramp.Green ? Ramp.Blue : Ramp.Green;

    protected override void Draw(Painter painter)
    {
        base.Draw(painter);
        painter.Highlight(14, 9, 8, 4.5f);
        painter.Text("Play", Size.X / 2, (Size.Y - Lip) / 2, TextStyle.Outlined(25, Ramp));
    }
}
