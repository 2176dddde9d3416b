namespace Two048;

/// <summary>The wooden board with a box in each cell, and the copies that slide over them.</summary>
sealed class GridBoard : Node
{
    const float GlowSeconds = .35f;

    /// <summary>Round the cells, and round a tile inside its cell.</summary>
    public float m_Margin = 10, m_Padding = 5;

    public required Func<GridBox> m_GridUIPrefab;

    readonly List<GridBox> mGridBoxList = [], mAnimatingBoxes = [];
    readonly Node glows = new("Glows");

    /// <summary>The cells that copies are sliding to, once for each copy.</summary>
    readonly List<Cell> awaited = [];
    int cellsPerSide;

    public GridBox this[Cell cell] => mGridBoxList[GetMapedInex(cell)];

    public void MakeGrid(int size)
    {
        cellsPerSide = size;
        float step = (Size.X - 2 * m_Margin) / size, offset = step * (size - 1) / 2;
        var tileSize = new Vector2(step - 2 * m_Padding);
        Add(new Drawing(PaintBoard) { FillsParent = true, Cached = true, Bleed = 38 });
        Add(glows);
        for (int index = 0; index < size * size; index++)
        {
            var box = Add(m_GridUIPrefab());
            box.Size = tileSize;
            box.Position = new(index % size * step - offset, offset - index / size * step);
            mGridBoxList.Add(box);
        }
        Sprite.Warm(NumberArt.AllTiles, tileSize);
    }

    /// <summary>A cell keeps what it shows until its copies have arrived, or a tile would be seen twice.</summary>
    public void Show(NumberGrid grid)
    {
        foreach (var cell in grid.Cells)
        {
            if (!awaited.Contains(cell))
                this[cell].mCurrentValue = NumberGrid.ValueOf(grid[cell]);
        }
    }

    public void AnimateBoxToBox(Cell from, Cell to, float seconds, Action arrived)
    {
        var source = this[from];
        var copy = mAnimatingBoxes.Find(box => !box.Active) ?? AddCopy();
        (copy.mCurrentValue, copy.Size, copy.Position, copy.Active) = (source.mCurrentValue, source.Size, source.Position, true);
        source.mCurrentValue = 0;
        glows.Children.FirstOrDefault(glow => glow.Position == source.Position)?.Destroy();
        awaited.Add(to);
        copy.BringToFront();
        copy.MoveTo(this[to].Position, seconds).OnComplete(() =>
        {
            copy.Active = false;
            awaited.Remove(to);
            arrived();
        });
    }

    public void HideMovingCopies()
    {
        awaited.Clear();
        foreach (var copy in mAnimatingBoxes)
        {
            copy.KillTweens();
            copy.Active = false;
        }
    }

    public void ShowMerge(Cell cell, int value)
    {
        var box = this[cell];
        var glow = glows.Add(new Glow(box.Size.X, Colour.Hex(0xFFF3B8, .9f)) { Core = .45f, Position = box.Position });
        glow.FadeTo(0, GlowSeconds).SetEase(Ease.InQuad).OnComplete(glow.Destroy);
        Petals.Burst(this, box.Position, count: 4, NumberArt.RampOf(value), scale: 1.4f);

        // The petals come out from under the tile, and leave its number clear.
        box.BringToFront();
        box.PopTo(value);
    }

    /// <summary>Answers a move that changes nothing.</summary>
    public void Nudge(Direction direction) => this.Punch(6 * direction.Way(), .24f);

    int GetMapedInex(Cell cell) => cell.Row * cellsPerSide + cell.Column;

    GridBox AddCopy()
    {
        mAnimatingBoxes.Add(Add(m_GridUIPrefab()));
        return mAnimatingBoxes[^1];
    }

    void PaintBoard(Painter painter, Rect area)
    {
        NumberArt.PaintFloor(painter, area);
        foreach (var box in mGridBoxList)
            NumberArt.PaintHollow(painter, Rect.Around(PainterPoint(box.Position), box.Size + new Vector2(2)));
    }
}
