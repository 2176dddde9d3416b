namespace TileMaster;

/// <summary>The tray at the foot of the screen. Its children are its tiles, from left to right.</summary>
sealed class TrayView : Drawing
{
    public const float FlightSeconds = .4f, VanishSeconds = .4f;

    public TrayView() : base(TileArt.PaintTray)
    {
        Size = new(640, 78);
        (Cached, Bleed) = (true, 48);
    }

    float Step => Size.X / TileTray.Capacity;

    Vector2 TileSize => new(MathF.Min(Size.Y, Step));

    /// <summary>Lets a tile fly to a place, while the others make room.</summary>
    public void Receive(Tile tile, int place, Action landed)
    {
        tile.KillTweens(complete: true);
        tile.LetsTouchesThrough = true;
        tile.SetParent(this);
        tile.Index = place;
        tile.ShowFlight(FlightSeconds);
        GenerateTilePositionsAtBottom();
        tile.ResizeTo(TileSize, FlightSeconds).OnComplete(() =>
        {
            tile.Pop();
            landed();
        });
    }

    /// <summary>Lets the three tiles that end at a place go, in a burst of petals.</summary>
    public void Vanish(int last, Action gone)
    {
        List<Node> triple = [.. Children.Skip(last - TileTray.Triple + 1).Take(TileTray.Triple)];
        foreach (var tile in triple)
        {
            tile.SetParent(Parent!);
            tile.KillTweens();
            tile.ScaleTo(0, VanishSeconds).SetEase(Ease.InBack, 2.4f).OnComplete(tile.Destroy);
        }
        foreach (var tile in triple)
            Petals.Burst(Parent!, tile.Position, count: tile == triple[1] ? 10 : 5);
        After(VanishSeconds, gone);
    }

    /// <summary>Sends every tile to its place. One that is on its way there already keeps its pace.</summary>
    public void GenerateTilePositionsAtBottom()
    {
        foreach (var (place, tile) in Children.Cast<Tile>().Index())
            tile.SlideTo(new(Step * (place - (TileTray.Capacity - 1) / 2f), 0), FlightSeconds);
    }

    protected override void OnStarted() => Sprite.Warm(TileArt.TileIcons.Select(icon => TileArt.Face(icon)), TileSize);
}
