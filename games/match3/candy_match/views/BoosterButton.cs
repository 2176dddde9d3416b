using Tavo.Kit;

namespace CandyMatch;

/// <summary>One booster of the bar, with how many the player holds.</summary>
sealed class BoosterButton : Node
{
    public readonly BoosterButtonType ButtonType;
    public readonly Tavo.Kit.BoosterButton Button;

    /// <summary>What to do once it is armed.</summary>
    public readonly string BooserMessage;

    /// <summary>A video refills each booster once in a scene.</summary>
    public bool IsShopActive = true;

    public BoosterButton(BoosterButtonType type, string name, Ramp ramp, int slot, string message)
    {
        (ButtonType, BooserMessage) = (type, message);
        var art = new Picture(CandyArt.GetSprite(type)) { Size = new(type == BoosterButtonType.SWITCH ? 64 : 74) };
        Button = Add(new Tavo.Kit.BoosterButton(name, ramp, art) { Silent = true, FadesAsOne = true });
        (Place, Size) = (Tavo.Kit.BoosterButton.Slot(slot), Button.Size);
        Refresh();
    }

    public int BoosterAmount { get; set { field = value; Refresh(); } }

    public bool IsUnlock { get; set { field = value; Refresh(); } }

    public bool IsEnabled { get; set { field = value; Refresh(); } }

    /// <summary>Keeps the counter's edge from showing through a faded button.</summary>
    protected override void Draw(Painter painter)
    {
        if (Button.Opacity < 1)
            painter.Fill(Area, Button.Radius!.Value, Ramp.Ink.Deep);
    }

    void Refresh()
    {
        Button.Count = BoosterAmount;
        if (!IsUnlock)
            Button.Badge = BoosterBadge.Lock;
        (Interactive, Button.Opacity) = (IsUnlock && IsEnabled, IsUnlock && !IsEnabled ? .5f : 1);
    }
}
