namespace TileMaster;

/// <summary>The tray at the foot of the screen.</summary>
sealed class TrayView : Drawing
{
    public const float FlightSeconds = .4f, VanishSeconds = .4f;

    const float WarningSeconds = .5f;

    /// <summary>From left to right.</summary>
    readonly Node tiles = new("Tiles");
    readonly Picture lastPlace = new(TileArt.LastPlace) { Active = false };

    public TrayView() : base(TileArt.PaintTray)
    {
        Size = new(640, 78);
        (Cached, Bleed) = (true, 48);
        lastPlace.Position = PositionOf(TileTray.Capacity - 1);
        Children = [lastPlace, tiles];
    }

    float Step => Size.X / TileTray.Capacity;

    Vector2 TileSize => new(MathF.Min(Size.Y, Step));

    /// <summary>Lets a tile fly to a place, while the others make room.</summary>
    public void Receive(Tile tile, int place, Action landed)
    {
        tile.KillTweens(complete: true);
        tile.LetsTouchesThrough = true;
        tile.SetParent(tiles);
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
        List<Node> triple = [.. tiles.Children.Skip(last - TileTray.Triple + 1).Take(TileTray.Triple)];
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
        foreach (var (place, tile) in tiles.Children.Cast<Tile>().Index())
            tile.SlideTo(PositionOf(place), FlightSeconds);
    }

    /// <summary>The last place throbs in red while it is the only one left.</summary>
    public void Warn(bool isNearlyFull)
    {
        lastPlace.KillTweens();
        (lastPlace.Active, lastPlace.Opacity) = (isNearlyFull, 1);
        if (isNearlyFull)
            lastPlace.FadeTo(.45f, WarningSeconds).SetLoops(Tween.Forever, LoopType.BackAndForth);
    }

    protected override void OnStarted() => Sprite.Warm(TileArt.TileIcons.Select(icon => TileArt.Face(icon)), TileSize);

    Vector2 PositionOf(int place) => new(Step * (place - (TileTray.Capacity - 1) / 2f), 0);
}
