using Tavo.Kit;

namespace BubbleShooter;

/// <summary>A level on the map: a ball on a lotus leaf. It shows only the stars that were won.</summary>
sealed class LevelButton(int number) : MapStop(number)
{
    static readonly Sprite Leaf = BubbleArt.Symbol("leaf", "lake"), FarLeaf = BubbleArt.Symbol("far-leaf", "lake");

    /// <summary>By the count of stars: where each leans, from -1 to 1.</summary>
    static readonly float[][] StarPlaces = [[], [0], [-.55f, .55f], [-1, 1, 0]];

    bool isEnd;

    /// <summary>It is the level to play next.</summary>
    public bool IsFurthest { get; init; }

    public void SetUp(Ramp _buttonColor, bool _shouldUnlock, int _starCount)
    {
        Ramp = _buttonColor;
        if (_shouldUnlock)
            Unlock(_starCount);
    }

    public void Unlock(int _starCount)
    {
        State = IsFurthest ? MapStopState.Current : MapStopState.Won;
        SetStar(_starCount);
    }

    public void SetStar(int _starCount) => Stars = _starCount is >= 1 and <= 3 ? _starCount : 0;

    /// <summary>Makes it the end of the map: locked, but it answers.</summary>
    public void EndMap() => Interactable = isEnd = true;

    protected override void DrawStop(Painter painter, Vector2 centre)
    {
        var (ramp, leaf, ball) = State switch
        {
            MapStopState.Locked => (Ramp.Slate, 104, 74),
            MapStopState.Current => (Ramp.Gold, 144, 109),
            _ => (Ramp, 120, 86),
        };
        var middle = centre - new Vector2(0, ball * .08f);
        painter.Draw(State == MapStopState.Locked ? FarLeaf : Leaf, centre + new Vector2(0, 25), leaf);
        painter.Draw(Pieces.Ball(ramp), middle, ball);
        painter.Text(isEnd ? "?" : Text, middle, TextStyle.Outlined(ball * .4f, ramp), maxWidth: ball * .8f);
        foreach (float lean in StarPlaces[Stars])
            DrawStar(painter, centre + new Vector2(33 * lean, 44 - 7 * MathF.Abs(lean)), lean);
    }
}
