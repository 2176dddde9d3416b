/*
 * Builds a row of plates that share a fixed width and of which one is chosen at a time. A click on
 * a plate goes through the row's choosing method, which stores the index and then tells the
 * listener. The plates hold no chosen state of their own: each compares its index with the row's
 * when it draws, so the two can't disagree.
 */
using Tavo.Kit;

namespace TavoUI;

/// <summary>One of a <see cref="ChoiceRow"/>: a word with a white sign, or with the face that plays against the player.</summary>
public sealed record Choice(string Text, Sprite? Sign = null, Sprite? Opponent = null)
{
    public static Choice Computer => new("Computer", Opponent: Portraits.Computer);

    public static Choice PassAndPlay => new("Pass and play", Opponent: Portraits.SecondPlayer);
}

/// <summary>Two or three plates across the screen, of which the chosen one is gold.</summary>
public sealed class ChoiceRow : Node
{
    const float Width = 672, Height = 92, Gap = 16;

    public ChoiceRow(params Choice[] choices)
    {
        Size = new(Width, Height);
        // The added gap stands for the one missing after the last plate: three choices give a step
        // of 688 / 3 ≈ 229.3 and plates about 213.3 wide, ending exactly at 672.
        float step = (Width + Gap) / choices.Length;
        foreach (var (index, choice) in choices.Index())
            Add(new Option(this, choice, index) { Box = new(index * step, 0, step - Gap, Height), OnClick = () => Choose(index) });
    }

    /// <summary>
    /// Starts at 0, the first plate. Setting it from code doesn't run OnChosen; only a click does.
    /// </summary>
    public int Chosen { get; set; }

    /// <summary>Gets the index of a choice that a person has changed to.</summary>
    public Action<int>? OnChosen { get; set; }

    void Choose(int index)
    {
        if (index == Chosen)
            return;

        Chosen = index;
        // Plates must stay the row's only children, in the order of the choices, for this index to
        // fit.
        Children[index].Pop(.05f);
        OnChosen?.Invoke(index);
    }

    sealed class Option : Pressable
    {
        readonly ChoiceRow row;
        readonly Choice choice;
        readonly int index;

        public Option(ChoiceRow row, Choice choice, int index) : base(choice.Text) =>
            (this.row, this.choice, this.index, PressScale) = (row, choice, index, .96f);

        protected override void Draw(Painter painter)
        {
            bool isChosen = row.Chosen == index;
            // The hover light is painted separately, since the body depends on nothing but its box
            // and whether it is chosen.
            painter.Kept(Area, isChosen, Surfaces.SlabBleed, PaintBody);
            if (!isChosen && HoverShare > 0)
                painter.Fill(Area, 24, Colour.White.WithAlpha(.08f * HoverShare));

            var middle = new Vector2(Size.X / 2, Size.Y / 2 - (isChosen ? 4 : 0));
            if (choice.Sign is { } sign)
            {
                painter.Sign(sign, middle with { X = 92 }, 44, isChosen ? Ramp.Gold.Deep : Palette.TextDrop);
                painter.Text(choice.Text, 128, middle.Y, Style(31), TextAlign.Left);
            }
            else if (row.Children.Count > 2)
            {
                // Three narrow plates leave no room beside the faces, so the word goes below them.
                DrawFaces(painter, middle with { Y = 29 }, 44);
                painter.Text(choice.Text, middle.X, 67, Style(21));
            }
            else
            {
                DrawFaces(painter, middle with { X = 72 }, 60);
                painter.Text(choice.Text, middle.X + 56, middle.Y, Style(24));
            }

            TextStyle Style(float size) => isChosen ? TextStyle.Outlined(size, Ramp.Gold) : TextStyle.Plain(size, FontWeight.ExtraBold);
        }

        static void PaintBody(Painter painter, Rect box, bool isChosen)
        {
            if (!isChosen)
            {
                painter.NightPlate(box);
                return;
            }

            painter.Slab(box, Ramp.Gold, 24);
            painter.Highlight(17, 12, 11, 6);
        }

        void DrawFaces(Painter painter, Vector2 middle, float diameter)
        {
            // At diameter 60 the centres lie 44.4 apart, so the faces overlap; the player's, drawn
            // last, is in front.
            var apart = new Vector2(diameter * .37f, 0);
            painter.Draw(Portrait.Framed(choice.Opponent, diameter, Ramp.Gold), middle + apart, diameter);
            painter.Draw(Portrait.Framed(SignedInPlayer.Picture, diameter, Ramp.Gold), middle - apart, diameter);
        }
    }
}
