/*
 * Shows a row of slots, one for each round of the series, next to a status label that is filled
 * from outside. ShowRound with round 0 builds the slots and must come before the other calls; it
 * then lights the current round's number. ShowWinner and ShowDraw replace that number with a face
 * or an equals sign, all through Put.
 */
using Tavo.Kit;

namespace TicTacToe;

/// <summary>Which match of the series this is, and who took the earlier ones.</summary>
sealed class TTTSeriesPlate : Plate
{
    const float SlotSize = 52, SlotStep = 60;

    public readonly Label roundStatusText = new("", TextStyle.Plain(29, FontWeight.ExtraBold))
    {
        Box = new(34, 14, 180, 40),
        Align = TextAlign.Left,
    };

    readonly Node slots = new("Slots") { FillsParent = true };

    public TTTSeriesPlate()
    {
        Size = new(420, 70);
        Radius = 35;
        Children = [roundStatusText, slots];
    }

    /// <summary>The first round also clears the results of the last series.</summary>
    public void ShowRound(int round, int maxRound)
    {
        if (round == 0)
        {
            slots.DestroyChildren();
            for (int index = 0; index < maxRound; index++)
            {
                // Counted from the right edge, so the last slot stays 46 from it whatever the
                // length. With five rounds the first lies at 46 + 4 * 60 = 286.
                slots.Add(new Node("Slot") { Place = Place.RightEdge.Left(46 + (maxRound - 1 - index) * SlotStep) });
                Put(index, Token($"{index + 1}", Ramp.Peacock));
            }
        }
        Put(round, Token($"{round + 1}", Ramp.Gold)).Pop(.25f);
    }

    public void ShowWinner(int round, Sprite? face) => Put(round, new Portrait(face, SlotSize)).PopIn();

    public void ShowDraw(int round) => Put(round, Token("=", Ramp.Slate)).PopIn();

    static Picture Token(string text, Ramp ramp) => new(Sprite.Drawn((text, ramp), new Vector2(SlotSize), PaintToken, bleed: 4));

    static void PaintToken(Painter painter, (string Text, Ramp Ramp) token)
    {
        const float Middle = SlotSize / 2;
        var ramp = token.Ramp;
        // Only Peacock marks a round still to come; a token with another ramp is painted as lit,
        // larger and with a gradient.
        bool isLit = ramp != Ramp.Peacock;
        if (isLit)
            painter.Fill(Shape.Flower(Middle, Middle, 26, 10), Brush.Vertical(ramp.Glow, ramp.Light, ramp.Base), ramp.Deep, 4);
        else
            painter.Fill(Shape.Flower(Middle, Middle, 24, 10), Colour.Hex(0x0A3850), Colour.Hex(0x3B8298), 3);

        var style = new TextStyle(isLit ? 26 : 23, isLit ? ramp.Deep : Colour.Hex(0x6FB6C6), FontWeight.ExtraBold);
        painter.Text(token.Text, Middle, Middle, style);
    }

    /// <summary>
    /// Empties the slot first, so that it holds one token at a time, and returns the new one for
    /// the caller to animate. The round counts from 0 and needs an existing slot.
    /// </summary>
    Node Put(int round, Node token)
    {
        var slot = slots.Children[round];
        slot.DestroyChildren();
        return slot.Add(token);
    }
}
