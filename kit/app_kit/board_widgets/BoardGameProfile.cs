using Tavo.Kit;

namespace TavoUI;

/// <summary>One player's plate in the header: picture, name, score and the piece that they play.</summary>
public sealed class BoardGameProfile : Plate
{
    /// <summary>The border of the player to move; it also turns the plate gold.</summary>
    public static readonly Colour ToMove = new(1, 0, 0);

    /// <summary>The border of the player who waits; it, or white, takes the gold away.</summary>
    public static readonly Colour Waiting = new(.5f, .5f, .5f);

    const float PortraitX = -74, TextX = -19, TextWidth = 131, ScoreWidth = 84, PieceSize = 36, LineOffset = 17;

    /// <summary>The share of its size that a name may shrink to.</summary>
    const float SmallestName = .75f;

    public Sprite _defaultProfileSprite = Portraits.Default;

    readonly Pressable m_ProffileButton = new("Profile") { Size = new(80), Interactable = false };
    readonly Portrait m_ProfileImage = new(null, 80);
    readonly TurnRing turnRing = new(40, 7) { Active = false };
    readonly Label m_NameText = new() { Size = new(TextWidth, 34) };
    readonly Label m_ScoreText = new("0") { Size = new(ScoreWidth, 44) };
    readonly Picture m_IndicatorImage = new() { Size = new(PieceSize) };
    bool m_IsLeftSide;

    public BoardGameProfile(bool isLeft = true)
    {
        m_ProffileButton.Add(turnRing);
        m_ProffileButton.Add(m_ProfileImage);
        m_ProffileButton.Clicked += () => OnProffileButtonClicked?.Invoke();
        Children = [m_ProffileButton, m_NameText, m_ScoreText, m_IndicatorImage];

        // The plates stand too close to their neighbours to breathe.
        Pulses = false;
        IsLeftSide(isLeft);
    }

    /// <summary>The picture is a button only while somebody listens.</summary>
    public Action? OnProffileButtonClicked
    {
        get;
        set => (field, m_ProffileButton.Interactable) = (value, value != null);
    }

    public string PlayerName => m_NameText.Text;

    public Sprite? Picture => m_ProfileImage.Sprite;

    /// <summary>Empty while the score is hidden.</summary>
    public string Score => m_ScoreText.Active ? m_ScoreText.Text : "";

    /// <summary>The frame round the picture.</summary>
    public Ramp? Ring
    {
        get => m_ProfileImage.Ring;
        set => m_ProfileImage.Ring = value;
    }

    /// <summary>The game's own piece as the indicator, in place of a disc in the indicator colour.</summary>
    public Sprite? Piece
    {
        get;
        set => m_IndicatorImage.Sprite = field = value;
    }

    /// <summary>What has been won, for the end panel: the piece that the score counts first, then what it leaves out.</summary>
    public IReadOnlyList<Sprite> Winnings { get; set; } = [];

    /// <summary>The player to move has the gold plate and the ring.</summary>
    public bool HasTurn
    {
        get => Gold;
        set
        {
            if (Gold == value)
                return;

            Gold = turnRing.Active = value;
            turnRing.KillTweens();
            if (value)
                turnRing.TweenValue(.51f, 1, .3f, share => turnRing.Value = share);
            Arrange();
        }
    }

    public static int GetOffsetPosX(float posX, bool isLeft) => posX < 0 == isLeft ? -1 : 1;

    public void SetProfile(Sprite? sprite, bool isDefault = false) =>
        m_ProfileImage.Sprite = isDefault ? _defaultProfileSprite : sprite;

    /// <summary>A full name that would have to shrink too far to be read is cut to the given name.</summary>
    public void SetName(string name)
    {
        Log.Info($"SetName  :  {name}");
        bool fits = TextBlock.Measure(name, m_NameText.Style) * SmallestName <= TextWidth;
        m_NameText.Text = fits ? name : name.Trim().Split(' ')[0];
    }

    public void SetScore(string score)
    {
        if (score != m_ScoreText.Text && IsActiveInScene)
            m_ScoreText.Pop(.3f);
        m_ScoreText.Text = score;
    }

    public void SetBorderColor(Colour color)
    {
        Ring = Ramp.Nearest(color);
        if (color == ToMove || color == Waiting || color == Colour.White)
            HasTurn = color == ToMove;
    }

    public void SetIndicatorColor(Colour color, bool isAcive = true) =>
        m_IndicatorImage.Sprite = Piece ?? Pieces.Disc(Ramp.Nearest(color));

    public void ScoreSetActive(bool isActive)
    {
        m_ScoreText.Active = isActive;
        Arrange();
    }

    public void IndicatorSetActive(bool isAcive) => m_IndicatorImage.Active = isAcive;

    /// <summary>The right side is the left one's mirror image.</summary>
    public void IsLeftSide(bool isLeft)
    {
        m_IsLeftSide = isLeft;
        Arrange();
    }

    void Arrange()
    {
        int inwards = GetOffsetPosX(1, m_IsLeftSide);
        float middle = Gold ? 3 : 0;
        m_ProffileButton.Position = new(inwards * PortraitX, middle);
        m_ProfileImage.Size = new(Gold ? 72 : 80);

        m_NameText.Style = Gold ? TextStyle.Outlined(23, Ramp.Gold) : TextStyle.Plain(23, FontWeight.ExtraBold);
        m_ScoreText.Style = Gold ? TextStyle.Outlined(31, Ramp.Gold) : TextStyle.Number(31);
        PutLine(m_NameText, middle + LineOffset);
        PutLine(m_ScoreText, middle - LineOffset);

        float pieceX = TextX + PieceSize / 2 + (m_ScoreText.Active ? ScoreWidth : 0);
        m_IndicatorImage.Position = new(inwards * pieceX, middle - LineOffset - 1);

        void PutLine(Label line, float y)
        {
            line.Align = m_IsLeftSide ? TextAlign.Left : TextAlign.Right;
            line.Pivot = new(m_IsLeftSide ? 0 : 1, .5f);
            line.Position = new(inwards * TextX, y);
        }
    }
}
