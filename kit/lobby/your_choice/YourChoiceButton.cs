/*
 * Shows one slot of the row either as a pinned game or as an add button with a randomly coloured
 * flower. ButtonType decides which: its change event runs SetButtonType, which adapts name,
 * colours and icon. While the row is being edited a pinned slot shows a remove button, which
 * reports to LobbyController and then turns the slot back into an add button.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>One slot of the your-choice row: a pinned game, or an invitation to pin one.</summary>
public sealed class YourChoiceButton : GameButton
{
    public static readonly Vector2 TileSize = new(144, 160);

    /// <summary>
    /// Drawn once and shared by all slots, which only pick among the finished sprites.
    /// </summary>
    static readonly Sprite[] m_AddChoiceSprites =
        [.. new[] { Ramp.Green, Ramp.Pink, Ramp.Orange, Ramp.Purple, Ramp.Blue }.Select(AddPicture)];

    readonly Button m_RemoveButton;

    public YourChoiceButton() : base(TileSize)
    {
        m_RemoveButton = Add(new Button(Signs.Close, Ramp.Red, 44)
        {
            Name = "Remove",
            Place = Place.TopRight.Left(16).Down(16),
            Lip = 5,
            TouchMargin = 10,
            Active = false,
            OnClick = RemoveChoiceGame,
        });
        OnButtonType += SetButtonType;
    }

    /// <summary>
    /// While the remove button shows, a tap on the tile itself must not count as choosing the game.
    /// </summary>
    protected override bool TakesTaps => !m_RemoveButton.Active;

    public void RemoveChoiceSetActive(bool isActive)
    {
        // Empty slots have nothing to remove, so switching the whole row to editing passes them
        // by.
        if (ButtonType != GameButtonType.GAME_OPEN)
            return;
        m_RemoveButton.Active = isActive;
        IconImage.KillTweens();
        IconImage.ScaleTo(isActive ? .9f : 1, isActive ? .3f : .1f);
    }

    public void RemoveChoiceGame()
    {
        LobbyController.Instance?.RemoveChoiceGame(Id);
        // Must come before the type changes: for an ADD_CHOICE slot the call returns at once, and
        // the remove button and the shrunken icon would stay.
        RemoveChoiceSetActive(false);
        ButtonType = GameButtonType.ADD_CHOICE;
    }

    public void SetRandomAddIcon()
    {
        if (ButtonType == GameButtonType.ADD_CHOICE)
            IconImage.Sprite = Chance.Pick(m_AddChoiceSprites);
    }

    public void SetButtonType(GameButtonType buttonType)
    {
        NameText.Active = buttonType == GameButtonType.GAME_OPEN;
        if (buttonType == GameButtonType.ADD_CHOICE)
        {
            (Name, Ramp, IconImage.Rotation) = ("Add a game", Ramp.Peacock, 0);
            // SetRandomAddIcon tests the ButtonType property, not this parameter, so the property
            // must already hold the new type.
            SetRandomAddIcon();
        }
        ShowStoredPlayerCount();
    }

    protected override void LayOut()
    {
        base.LayOut();
        // Overrides the icon place that the base layout has just set.
        if (ButtonType == GameButtonType.ADD_CHOICE)
            PlaceIcon(new(Size.X / 2, 75), 84);
    }

    static Sprite AddPicture(Ramp ramp) => Sprite.Drawn(new Vector2(100), painter =>
    {
        var flower = Shape.Flower(50, 48, 43, 12, .1f);
        painter.Fill(flower.Moved(0, 6), Palette.Shadow.WithAlpha(.34f));
        painter.Fill(flower, Brush.Vertical(ramp.Light, ramp.Base), ramp.Deep, 4);
        painter.Sign(Signs.Plus, new Vector2(50, 46), 52, ramp.Deep);
    });
}
