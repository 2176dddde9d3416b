/*
 * Asks for a board size and reports it as one number, rows times ten plus columns. The constructor
 * makes a button per size, and a click passes that button's code to OnSize; TypeOf turns a code
 * back into its type. The enum's values index both tables, so all three must keep the same order.
 */
using TavoUI;

namespace BoxLine;

enum BLGridType { Small, Medium, Large, None }

sealed class BLGridSelector : MenuQuestion
{
    /// <summary>By <see cref="BLGridType"/>: rows in the tens, columns in the units.</summary>
    static readonly int[] SizeCodes = [54, 65, 76];
    static readonly Ramp[] Ramps = [Ramp.Green, Ramp.Blue, Ramp.Purple];

    /// <summary>Hears the code of the chosen size.</summary>
    public Action<int>? OnSize;

    public BLGridSelector() : base("Choose your board", height: 392)
    {
        AddAnswer(SizeButton(BLGridType.Small));
        AddAnswer(SizeButton(BLGridType.Medium));
        AddAnswer(SizeButton(BLGridType.Large));
    }

    /// <summary>
    /// IndexOf gives -1 for a code outside the table, which becomes None: 65 is Medium, 56 is None.
    /// </summary>
    public static BLGridType TypeOf(int size) =>
        Array.IndexOf(SizeCodes, size) is >= 0 and var index ? (BLGridType)index : BLGridType.None;

    static void PaintBoard(Painter painter, Rect area, int rows, int columns, Ramp ramp)
    {
        const float Cell = 14;
        var board = Rect.Around(area.Centre, new Vector2(columns, rows) * Cell);
        painter.Fill(board.Grown(11), 11, ramp.Deep);
        painter.Fill(board.Grown(8), 8, Brush.Vertical(Ramp.Cream.Light, Ramp.Cream.Base));
        // Dots mark the corners of boxes, hence <=: 5 rows of 4 boxes take 6 by 5 dots.
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
                painter.Circle(board.Min + new Vector2(column, row) * Cell, 2.8f, ramp.Shade);
        }
    }

    Button SizeButton(BLGridType type)
    {
        int size = SizeCodes[(int)type];
        // 54 splits into 5 rows and 4 columns, so columns cannot pass 9.
        var (rows, columns) = Math.DivRem(size, 10);
        var ramp = Ramps[(int)type];
        // Left edges fall at 36, 225 and 414, 15 apart at this width. OnSize is read at the click,
        // so it may be set after construction.
        return new Button("", ramp)
        {
            Name = type.ToString(),
            Box = new(36 + 189 * (int)type, Stall.ContentTop - 6, 174, 212),
            Radius = 26,
            Lip = 10,
            OnClick = () => OnSize?.Invoke(size),
            Content =
            [
                new Drawing(PaintSize) { Box = new(0, 12, 174, 124), Cached = true },
                new Label(type.ToString(), TextStyle.Outlined(26, ramp)) { Place = Place.At(87, 155) },
                new Label($"{rows} × {columns}", TextStyle.Outlined(19, ramp)) { Place = Place.At(87, 184) },
            ],
        };

        void PaintSize(Painter painter, Rect area) => PaintBoard(painter, area, rows, columns, ramp);
    }
}
