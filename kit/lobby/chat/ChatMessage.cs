/*
 * Lays out and paints one chat message: a bubble with a tail, the sender's name above it and a
 * round picture with an initial. SetMessage fills the labels and calls IsLeftSide, which measures
 * the text and derives the bubble, the node's size and the label positions from it. Draw then
 * paints from those results, handing box and side or colour to static painters. Others' messages
 * sit at the left, own ones at the right.
 */
using System.Globalization;

namespace WebSocketChat;

/// <summary>One bubble with its sender. Names and words are shown as they are: no markup is read.</summary>
public sealed class ChatMessage : Node
{
    /// <summary>
    /// Senders pass a position in this list as text, so reordering it changes the colours people
    /// are shown with.
    /// </summary>
    public static readonly IReadOnlyList<Colour> profileImageBgColors =
        [.. new[] { 0xF44336, 0xE91E63, 0x9C27B0, 0x673AB7, 0x3F51B5, 0x2196F3, 0x009688, 0xFF9800 }.Select(rgb => Colour.Hex(rgb))];

    const int ShortMessageLength = 9;
    const float Width = 720, ShortWidth = 300, LongWidth = 460, BubbleInset = 112, PictureInset = 62;
    const float NameHeight = 26, TailY = 27, TextMargin = 24, Lip = 6, Gap = 16;

    static readonly Ramp m_RightSideColor = Ramp.Blue;
    static readonly Ramp m_LeftSideColor =
        new(Colour.Hex(0xA5F0EC), Colour.Hex(0x3BA0B4), Colour.Hex(0x1E7891), Colour.Hex(0x0D4F6B), Colour.Hex(0x06334C));

    readonly Label m_NameText = new("", TextStyle.Second(18, FontWeight.Bold)) { SmallestShare = 1 };
    readonly Label m_MessageText = new("", new TextStyle(23, Palette.Text, FontWeight.SemiBold) { LineHeight = 1.3f })
    {
        Align = TextAlign.Left,
        Wrap = true,
        SmallestShare = 1,
        Pivot = new(0, 1),
    };

    public ChatMessage()
    {
        Add(m_NameText);
        Add(m_MessageText);
    }

    public bool IsLeft { get; private set; }

    public Rect Bubble { get; private set; }

    public Colour PictureColour { get; private set; } = Ramp.Slate.Base;

    public string Initial { get; private set; } = "?";

    public static bool CharacterSupport(Label uiText, string stringData) => uiText.HasLettersFor(stringData);

    /// <param name="picUrl">The number of the picture's colour.</param>
    public void SetMessage(string name, string picUrl, string message, bool isleft)
    {
        m_NameText.Text = name.ReplaceLineEndings(" ");
        m_MessageText.Text = message.ReplaceLineEndings(" ");
        // Must follow the texts, because the layout is measured from them.
        IsLeftSide(isleft);

        // There are three outcomes: no number gives a white picture without an initial, "0" to "7"
        // with a name gives that colour, and anything else, such as "8", leaves both as they were,
        // in a new bubble slate and "?".
        if (picUrl == "")
        {
            (PictureColour, Initial) = (Colour.White, "");
        }
        else if (int.TryParse(picUrl, out int index) && index >= 0 && index < profileImageBgColors.Count && name != "")
        {
            PictureColour = profileImageBgColors[index];
            // A text element rather than a char, so that an emoji or a letter with a combining
            // accent is not cut in half.
            Initial = StringInfo.GetNextTextElement(m_NameText.Text);
        }
    }

    public void IsLeftSide(bool isLeft)
    {
        IsLeft = isLeft;
        // Nine characters still get the narrow bubble of 300; ten get 460.
        float width = m_MessageText.Text.Length <= ShortMessageLength ? ShortWidth : LongWidth;
        // The width has to be set first, because the wrapped text's height is read back on the
        // next line.
        m_MessageText.Size = new(width - 2 * TextMargin, 0);
        float textHeight = MathF.Max(30, MathF.Round(m_MessageText.Size.Y));

        // A text 30 high gives a bubble of 30 + 24 + 6 = 60, which ends at 86 and makes the node
        // 102 high. At the right, a narrow bubble starts at 720 - 112 - 300 = 308.
        Bubble = new(isLeft ? BubbleInset : Width - BubbleInset - width, NameHeight, width, textHeight + TextMargin + Lip);
        Size = new(Width, Bubble.Bottom + Gap);
        m_MessageText.Place = Place.At(Bubble.X + TextMargin, Bubble.Y + TextMargin / 2);
        m_NameText.Box = new(Bubble.X + 8, -4, width - 16, NameHeight);
        m_NameText.Align = isLeft ? TextAlign.Left : TextAlign.Right;
    }

    /// <summary>Gives the picture any of the colours.</summary>
    public void UpdateProfileImageColor() => PictureColour = Chance.Pick(profileImageBgColors);

    protected override void Draw(Painter painter)
    {
        // The picture's centre is at 26 + 27 = 53, level with the tail, whose height is counted
        // from the bubble's top.
        var picture = new Vector2(IsLeft ? PictureInset : Width - PictureInset, NameHeight + TailY);
        painter.Kept(Bubble, IsLeft, bleed: 18, PaintBubble);
        painter.Kept(Rect.Around(picture, new Vector2(66)), PictureColour, bleed: 7, PaintPicture);
        painter.Text(Initial, picture, TextStyle.Plain(30, FontWeight.ExtraBold), maxWidth: 46);
    }

    static void PaintBubble(Painter painter, Rect box, bool isLeft)
    {
        var ramp = isLeft ? m_LeftSideColor : m_RightSideColor;
        var (edge, outwards) = isLeft ? (box.X, -1) : (box.Right, 1);
        // The base lies 4 inside the bubble's edge so that the union leaves no gap; the tip stands
        // 13 outside, within the bleed of 18 that Draw allows.
        var tail = Shape.Polygon(
            new(edge - outwards * 4, TailY - 12), new(edge + outwards * 13, TailY), new(edge - outwards * 4, TailY + 12));
        var body = Shape.Rectangle(box, 22).Union(tail);

        painter.Fill(body.Moved(0, 6), Palette.Shadow.WithAlpha(.35f));
        painter.Stroke(body, ramp.Deep, 6);
        painter.Fill(body, ramp.Shade);
        // The bright face is 6 shorter than the body beneath it, which leaves a strip of the
        // darker shade as a lip along the bottom.
        painter.Fill(Shape.Rectangle(box with { Height = box.Height - Lip }, 22).Union(tail), Brush.Vertical(ramp.Light, ramp.Base));
        painter.Line(20, 1.5f, box.Width - 20, 1.5f, ramp.Glow.WithAlpha(.75f), 3);
    }

    static void PaintPicture(Painter painter, Rect box, Colour colour)
    {
        // The shadow reaches 6 below the 66 square, which the bleed of 7 in Draw has room for.
        painter.Circle(box.Centre + new Vector2(0, 6), 33, Palette.Shadow.WithAlpha(.35f));
        painter.Circle(box.Centre, 33, Colour.Hex(0xFFF6E4));
        painter.Circle(box.Centre, 29, colour);
        painter.Stroke(Shape.Parse("M11 26A23 23 0 0 1 25 11.5"), Colour.White.WithAlpha(.7f), 4);
    }
}
