/*
 * Holds the row of pinned games with its heading, an edit button and a pointing hand.
 * LobbyController fills the slots, then calls UpdateSize and EditButtonActiveUpdate. Every change
 * of editing mode goes through SetEditing, which keeps the flag, the button's face and the slots'
 * remove buttons in agreement.
 */
using Tavo.Kit;

namespace TavoLobbyV2;

/// <summary>The row of the games that the player has pinned.</summary>
public sealed class YourChoiceMenu : GameMenu
{
    readonly HeadingButton m_EditChoiceButton = new();
    readonly PointingHand m_HandIcon = new(84);

    public YourChoiceMenu() : base(MenuType.YOUR_CHOICE)
    {
        Active = false;
        Size = new(Width, HeadingRoom + YourChoiceButton.TileSize.Y + TileGrid.ShadowRoom + 2);
        AddStrip();
        Add(new SectionHeading("Your choice"));
        Add(m_EditChoiceButton).Clicked += EditChoiceUpdate;
        EditChoiceDeactive();
    }

    public bool EditYourChoiceActive { get; private set; }

    /// <summary>
    /// Passes on the height set in the constructor; only the width of the content follows the
    /// number of active tiles.
    /// </summary>
    public void UpdateSize() => Content.LayOutRow(HeadingRoom, YourChoiceButton.TileSize, Size.Y);

    public void EditChoiceUpdate() => SetEditing(!EditYourChoiceActive);

    public void EditChoiceActive() => SetEditing(true);

    public void EditChoiceDeactive() => SetEditing(false);

    public void EditButtonActiveUpdate(int buttonCounter) => m_EditChoiceButton.Active = buttonCounter > 0;

    public void HandSetActive(bool isActive)
    {
        // Stops the endless pulse and resets the scale, so that a new pulse starts from full size.
        m_HandIcon.KillTweens();
        m_HandIcon.Scale = Vector2.One;
        m_HandIcon.Active = isActive;
        // The hand becomes a child of the first slot's icon and swells to 1.2 in an endless loop;
        // without a first slot nothing happens.
        if (isActive)
            GetGameButton(0)?.IconImage.Add(m_HandIcon).ScaleTo(1.2f, 1).SetEase(Ease.Linear).SetLoops(Tween.Forever);
    }

    void SetEditing(bool isOn)
    {
        EditYourChoiceActive = isOn;
        m_EditChoiceButton.Show(isOn ? "Done" : "Edit", isOn ? Signs.Tick : Signs.Edit, lit: isOn);
        foreach (var slot in GetGameButtonList().OfType<YourChoiceButton>())
            slot.RemoveChoiceSetActive(isOn);
    }
}
