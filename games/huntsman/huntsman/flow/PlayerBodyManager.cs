/*
 * Puts the selected body and its weapon on the player and runs the countdown shown above him.
 * SetupPlayerBody is called at the start and again when another body is selected, while StartTimer
 * serves the power-up. Pausing the game pauses the countdown, and the player's death switches off
 * both the aim and this node.
 */
using static Huntsman2D.Managers;

namespace Huntsman2D;

/// <summary>Dresses the player in the chosen body, and holds the timer of a power-up over his head.</summary>
sealed class PlayerBodyManager(PlayerBody body, WeaponManager weapon) : Node
{
    readonly FreezeTimer timerHolder = new() { Active = false };
    readonly FieldOfView aim = new(FieldOfView.Category.Player, viewRadius: 4.5f, viewAngle: 80) { Enabled = false };
    Tween? timerTween;

    public PlayerBody currentPlayerBody => body;

    public void SetupPlayerBody()
    {
        body.Wear(ShopData.Shared.currentSelectedBody);
        weapon.currentWeaponType = ShopData.Shared.Selected.weaponType;
        // Without a weapon both stay off, and Player strikes with bare hands instead.
        aim.Enabled = weapon.Active = weapon.currentWeaponType != WeaponType.None;
    }

    public void StartTimer(float duration, Action OnTimerEndAction)
    {
        timerHolder.Active = true;
        // The share grows from 0 to 1 while Left falls from 1 to 0: after 2.5 of 10 seconds it is
        // .75.
        timerTween = this.Animate(duration, share => timerHolder.Left = 1 - share).SetEase(Ease.Linear).OnComplete(() =>
        {
            HideTimer();
            OnTimerEndAction();
        });
    }

    public void HideTimer() => timerHolder.Active = false;

    protected override void OnStarted()
    {
        Add(timerHolder);
        Parent!.AddComponent(aim);
        SetupPlayerBody();
        Game.onPause += () => timerTween?.Pause();
        Game.onUnPause += () => timerTween?.Play();
        Game.onPlayerDeath += () => aim.Enabled = Active = false;
    }
}
