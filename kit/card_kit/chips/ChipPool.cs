namespace VELTO_KIT;

/// <summary>Keeps the chips that are not on the table, so that a bet makes none.</summary>
public sealed class ChipPool : Node
{
    const int ReadyChips = 24;

    public Func<Picture> Template = () => new Picture(name: "Chip");

    /// <summary>An active chip, for the taker to hang where it is needed.</summary>
    public Picture Take()
    {
        var chip = Children.FirstOrDefault(spare => !spare.Active) as Picture ?? Add(Template());
        chip.Active = true;
        return chip;
    }

    public void Return(Node chip)
    {
        chip.KillTweens();
        chip.Active = false;
        Add(chip).Position = default;
    }

    protected override void OnStarted()
    {
        while (Children.Count < ReadyChips)
            Return(Template());
    }
}
