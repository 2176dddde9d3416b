/*
 * Lays out the booster buttons and shows their state: counts, badges, the fire ball's filling ring
 * and the offer of shots. It decides nothing about the game; callers push values in through the
 * setters. Bomb and fire ball share the private methods, which pick the button by isBomb. The
 * badge's tween is itself the record of whether it pulses.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>Bomb, fire ball and aim line; the offer of more shots joins them when few are left.</summary>
sealed class BoosterBar : Node
{
    const float ShiftSeconds = .26f;

    /// <summary>
    /// The colour function ignores the share, so the ring looks the same at every filling.
    /// </summary>
    readonly TurnRing FireBallFillImage = new(radius: 29, thickness: 6) { Value = 0, ColourAt = _ => TurnRing.Plenty };
    readonly BoosterButton[] buttons;

    public BoosterBar()
    {
        FillsParent = true;
        FireBallFillImage.Add(new Picture(BubbleArt.Flame) { Size = new(48) });
        Bomb = new("Bomb", Ramp.Purple, new Picture(BubbleArt.Bomb) { Size = new(60), Pivot = new(.54f, .58f) }) { Silent = true };
        Fire = new("Fire ball", Ramp.Red, FireBallFillImage) { Silent = true };
        AimLine = new("Aim line", Ramp.Green, new Picture(BubbleArt.Aim) { Size = new(66) });
        ExtraShots = new("Shots", Ramp.Gold, new Label($"+{GameManager.ExtraShots}", TextStyle.Outlined(44, Ramp.Gold))) { Active = false };
        Children = buttons = [Bomb, Fire, AimLine, ExtraShots];
        // The first three start spread over three slots, while the hidden offer already stands in
        // the fourth of four, where it will appear.
        foreach (var (slot, button) in buttons.Index())
            button.Place = BoosterButton.Slot(slot, of: button == ExtraShots ? 4 : 3);
    }

    public BoosterButton Bomb { get; }

    public BoosterButton Fire { get; }

    public BoosterButton AimLine { get; }

    public BoosterButton ExtraShots { get; }

    public bool IsUsable
    {
        set
        {
            (Interactive, Opacity) = (value, value ? 1 : .5f);
            if (value)
                return;

            // A bar that is switched off must not keep pulsing. Switching it on again starts no
            // pulse; the next count that is set does.
            StopAnimatingBomb_FireSprite(isBomb: true);
            StopAnimatingBomb_FireSprite(isBomb: false);
        }
    }

    public bool OffersShots
    {
        set
        {
            // Setting the same value again must not replay the pop or the slide.
            if (ExtraShots.Active == value)
                return;

            ExtraShots.KillTweens();
            ExtraShots.Active = value;
            if (value)
                ExtraShots.PopIn().OnComplete(() => ExtraShots.Art.PunchScale(.1f, 1).SetLoops(Tween.Forever));
            // The offer keeps its place; the other three close up to make room for it, or spread
            // out again when it goes.
            foreach (var (slot, button) in buttons.SkipLast(1).Index())
                button.MoveAnchoredTo(BoosterButton.Slot(slot, of: value ? 4 : 3).Offset, ShiftSeconds);
        }
    }

    public void SetBombCountImage(int value, bool buttonPressed) => Show(isBomb: true, value, buttonPressed);

    public void SetFireCountImage(int value, bool buttonPressed) => Show(isBomb: false, value, buttonPressed);

    public void SetFireFillImage(float share)
    {
        // Starts from the value on show, so a new share that arrives in mid-tween doesn't make the
        // ring jump.
        FireBallFillImage.KillTweens();
        FireBallFillImage.TweenValue(FireBallFillImage.Value, share, .2f, shown => FireBallFillImage.Value = shown);
    }

    public void ResetFillImage() => SetFireFillImage(0);

    public void SetLongShotImage(bool isLong) => AimLine.Badge = isLong ? BoosterBadge.Tick : BoosterBadge.None;

    BoosterButton Booster(bool isBomb) => isBomb ? Bomb : Fire;

    /// <summary>
    /// A count above zero pulses whether armed or not; arming adds the tick. With a count of 0
    /// there is no tick, even if armed, and the pulse stops.
    /// </summary>
    void Show(bool isBomb, int count, bool isArmed)
    {
        Booster(isBomb).Count = count;
        if (isArmed && count > 0)
            Booster(isBomb).Badge = BoosterBadge.Tick;
        if (count > 0)
            AnimateBomb_FireSprite(isBomb);
        else
            StopAnimatingBomb_FireSprite(isBomb);
    }

    /// <summary>The badge of a booster that is held pulses.</summary>
    void AnimateBomb_FireSprite(bool isBomb)
    {
        var badge = Booster(isBomb).BadgeNode;
        // Counts may be set repeatedly, and a second sway must not be stacked on the first.
        if (!badge.IsTweening())
            badge.ScaleTo(1.15f, 1).Sway();
    }

    void StopAnimatingBomb_FireSprite(bool isBomb)
    {
        var badge = Booster(isBomb).BadgeNode;
        badge.KillTweens();
        // Killing the tween can leave the badge part of the way to 1.15, so its size is put back
        // by hand.
        badge.Scale = Vector2.One;
    }
}
