using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>What a seat has just put in or won: a little stack and the amount. It starts hidden.</summary>
public sealed class BetMark : Row
{
    const float LeaveSeconds = .18f;

    static readonly Sprite stack =
        Sprite.Drawn(new Vector2(44), painter => painter.ChipStack(new(22, 26), 42, Ramp.Red, Ramp.Red, Ramp.Gold), bleed: 6);

    public readonly Label Amount = new("", TextStyle.Outlined(27, Palette.Shadow));

    public BetMark()
    {
        Active = false;
        Gap = 8;
        Children = [new Picture(stack), Amount];
    }

    /// <summary>Without a time it stays until it is deactivated.</summary>
    public void Show(string amount, float? seconds = null)
    {
        Amount.Text = amount;
        this.KillTweens();
        Opacity = 1;
        this.PopIn();
        if (seconds is { } rest)
            this.FadeTo(0, LeaveSeconds).SetDelay(rest - LeaveSeconds).OnComplete(() => Active = false);
    }

    /// <summary>Carries an amount from one node to another, and is gone when it gets there.</summary>
    public void Fly(int amount, Node from, Node to, float seconds)
    {
        Show(Numbers.Grouped(amount), seconds);
        DesignPosition = from.DesignPosition;
        this.MoveDesignTo(to.DesignPosition, seconds).SetEase(Ease.InOutQuad);
    }
}
