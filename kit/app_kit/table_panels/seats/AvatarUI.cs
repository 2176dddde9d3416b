using Tavo.Kit;

/// <summary>A seat at a card table, standing on the middle of its picture, with a plate for name and score.</summary>
public class AvatarUI : Node
{
    const float PlateWidth = 176, PlateHeight = 72, OneLineHeight = 46, LineOffset = 14, Overlap = 22, TextMargin = 14;
    const float IconSize = 24, IconGap = 4;

    public readonly Portrait AvatarImage;
    public readonly Label AvatarName = new("", TextStyle.Plain(25, FontWeight.ExtraBold));
    public readonly Label ScoreText = new("", TextStyle.Number(23));
    public readonly AvatarLoader Loader;

    /// <summary>The middle of the plate in each view.</summary>
    public Vector2 SidePanelPosition, TopDownPosition;

    readonly Plate plate = new() { Bright = true, Radius = 22 };
    readonly Node scoreBox = new("ScoreBox");
    readonly Picture scoreIcon = new() { Size = new(IconSize) };
    bool isBeside;

    /// <param name="radius">Of the picture with its frame.</param>
    /// <param name="loader">A table's own decorations, in place of the usual ones.</param>
    public AvatarUI(float radius = 60, AvatarLoader? loader = null)
    {
        AvatarImage = new Portrait(null, 2 * radius);
        Loader = loader ?? new AvatarLoader(radius);
        SidePanelPosition = new(radius - Overlap + PlateWidth / 2, 0);
        TopDownPosition = new(0, 2 - radius - PlateHeight / 2);

        scoreBox.Add(ScoreText);
        scoreBox.Add(scoreIcon);
        scoreBox.Position = TopDownPosition;
        Children = [plate, AvatarName, scoreBox, AvatarImage, Loader];
    }

    /// <summary>On a panel the name is small and dark and needs no plate.</summary>
    public bool IsOnPaper
    {
        init
        {
            plate.Opacity = value ? 0 : 1;
            if (value)
                AvatarName.Style = TextStyle.OnCream(21);
        }
    }

    /// <summary>A small picture before the score, such as the coin.</summary>
    public Sprite? ScoreIcon
    {
        get => scoreIcon.Sprite;
        set => scoreIcon.Sprite = value;
    }

    /// <summary>The frame is the portrait's own <see cref="Portrait.Ring"/>.</summary>
    public Portrait BorderImage => AvatarImage;

    public Portrait GetProfilePicImage => AvatarImage;

    public Label GetAvatarText => AvatarName;

    public Label GetScoreText => ScoreText;

    public void HideProfilePic() => AvatarImage.Active = false;

    public void ShowProfilePic() => AvatarImage.Active = true;

    public void SetScoreboxView(ProfileViewOptions option)
    {
        scoreBox.Active = true;
        if (option == ProfileViewOptions.NONE)
            return;

        isBeside = option == ProfileViewOptions.SIDE_BY_SIDE;
        scoreBox.Position = isBeside ? SidePanelPosition : TopDownPosition;
    }

    public void HideScorePanel() => scoreBox.Active = false;

    /// <summary>Games write the texts directly, so the plate follows them: two lines, one, or none.</summary>
    protected override void OnLateFrame()
    {
        bool hasName = AvatarName.Active && AvatarName.Text.Length > 0;
        bool hasBoth = hasName && scoreBox.Active;
        float height = hasBoth ? PlateHeight : OneLineHeight;
        var lift = new Vector2(0, isBeside ? 0 : (PlateHeight - height) / 2);
        var apart = new Vector2(0, hasBoth ? LineOffset : 0);
        var indent = new Vector2(isBeside ? Overlap / 2 : 0, 0);

        plate.Active = hasName || scoreBox.Active;
        plate.Size = new(PlateWidth, height);
        plate.Position = scoreBox.Position + lift;

        AvatarName.Size = ScoreText.Size = new(PlateWidth - 2 * (TextMargin + indent.X), 36);
        AvatarName.Align = ScoreText.Align = isBeside ? TextAlign.Left : TextAlign.Centre;
        AvatarName.Position = plate.Position + indent + apart;
        ScoreText.Position = lift + indent - apart;
        if (ScoreIcon != null)
            MakeRoomForIcon();
    }

    void MakeRoomForIcon()
    {
        const float Room = IconSize + IconGap;
        ScoreText.Size -= new Vector2(Room, 0);
        ScoreText.Position += new Vector2(Room / 2, 0);
        float words = isBeside ? ScoreText.Size.X : ScoreText.Block.Size.X;
        scoreIcon.Position = ScoreText.Position - new Vector2((words + IconSize) / 2 + IconGap, 0);
    }
}
