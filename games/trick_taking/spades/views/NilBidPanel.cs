/*
 * Puts a yes-or-no question to the person and hands the reply to whoever asked. The constructor
 * lays out the emblem, two outcome rows priced from SpadesRules, and the buttons. Show stores the
 * callback and presents the panel; either button leads to Answer, which closes it and calls back.
 * The stored callback marks a question as open.
 */
using Tavo.Kit;

namespace Spades;

/// <summary>Asks for a blind nil. It has no veil, so that the face-down hand stays in sight.</summary>
public sealed class NilBidPanel : TablePanel
{
    /// <summary>
    /// The words reach from 252 to 680, which is also the right edge of the Yes button (368 + 312).
    /// </summary>
    const float WordsLeft = 252, WordsWidth = 428;

    public readonly Button m_NoButton = new("No", Ramp.Blue) { Box = new(40, 342, 312, 84), TextSize = 32 };
    public readonly Button m_YesButton = new("Yes", Ramp.Green) { Box = new(368, 342, 312, 84), TextSize = 32 };

    /// <summary>
    /// Null when no question is waiting.
    /// </summary>
    Action<bool>? answer;

    public NilBidPanel() : base(new Stall("Blind Nil?", Ramp.Green) { Size = new(720, 466), Place = Place.Centre.Up(20) })
    {
        Modal = false;
        Node[] parts =
        [
            new Drawing(PaintEmblem) { Size = new(224), Place = Place.At(138, 230), Cached = true },
            new Label("Bid nil before you see your cards", TextStyle.OnCream(25, FontWeight.ExtraBold))
            {
                Box = new(WordsLeft, 136, WordsWidth, 40),
            },
            Outcome(186, "You take no trick", $"+{SpadesRules.BlindNilPoints}", Ramp.Green, Signs.Tick),
            Outcome(258, "You take a trick", $"-{SpadesRules.BlindNilPoints}", Ramp.Red, Signs.Close),
            m_NoButton,
            m_YesButton,
        ];
        foreach (var part in parts)
            Stall.Add(part);

        m_NoButton.Clicked += () => Answer(false);
        m_YesButton.Clicked += () => Answer(true);
    }

    /// <summary>Each question takes one answer.</summary>
    public void Show(Action<bool> onAnswer)
    {
        // Set before the panel is presented, so a click always finds it. A second call replaces a
        // callback still waiting.
        answer = onAnswer;
        Sounds.PanelOpen.Play();
        Present();
    }

    static void PaintEmblem(Painter painter, Rect box)
    {
        painter.Ellipse(box, Brush.Glow(Colour.Hex(0xFFD98E, .8f)));
        painter.Fill(Shape.Flower(box.Centre.X, box.Centre.Y, 94, petals: 16, depth: .08f), Colour.Hex(0xFBE0A8));
        painter.Draw(SpadesArt.Blind, box.Centre - new Vector2(0, 4), 166);
    }

    /// <summary>
    /// The children's boxes count from the row's own corner: the points end at 416, inside the
    /// width of 428.
    /// </summary>
    static PaperRow Outcome(float top, string words, string points, Ramp ramp, Sprite sign) => new()
    {
        Box = new(WordsLeft, top, WordsWidth, 64),
        Children =
        [
            new Drawing((painter, box) =>
            {
                // The dark disc is 1.5 wider in radius than the one painted over it, which leaves
                // a rim.
                painter.Circle(box.Centre, 19.5f, ramp.Deep);
                painter.Circle(box.Centre, 16.5f, Brush.Vertical(ramp.Light, ramp.Base));
                painter.Sign(sign, box.Centre, 22, ramp.Deep);
            })
            {
                Box = new(14, 13, 40, 40),
                Cached = true,
            },
            new Label(words, TextStyle.OnCream(23)) { Align = TextAlign.Left, Box = new(66, 13, 240, 40) },
            new Label(points, new TextStyle(31, ramp.Shade, FontWeight.ExtraBold)) { Box = new(316, 11, 100, 44) },
        ],
    };

    void Answer(bool isBlind)
    {
        // The callback is taken out and cleared before it runs. A second click then finds null and
        // does nothing, and a callback that asks again does not have its new question wiped.
        var asked = answer;
        answer = null;
        Close();
        asked?.Invoke(isBlind);
    }
}
