/*
 * Shows or hides the check mark of one pip, and animates only the change from off to on.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.HeroKits.Hald;

/// <summary>One pip of the rage: a socket in which an ember lights up.</summary>
public sealed class BarbarianRageToggleItem : Component
{
    const float Seconds = 0.33f;
    const float Punch = 0.25f;

    SpriteRenderer _toggleBGImage;
    SpriteRenderer _checkMarkImage;

    public bool IsOn { get; private set; }

    protected override void OnCreated() => _checkMarkImage.Alpha = 0;

    public void SetToggle(bool isOn)
    {
        // The row sets all its pips at every update; without this return, those already lit would
        // flash and pop again.
        if (isOn == IsOn) return;

        IsOn = isOn;
        _checkMarkImage.Alpha = isOn ? 1 : 0;
        if (!isOn) return;

        World.Tweens.Between(1, 0, Seconds, flash => _toggleBGImage.Flash = flash).BoundTo(this);
        _toggleBGImage.Transform.PunchScale(new Vector2(Punch), Seconds);
        // Switching off changes only the alpha, so the scale must go back to zero for the mark to
        // grow in again.
        _checkMarkImage.Transform.LocalScale = Vector2.Zero;
        _checkMarkImage.Transform.ScaleTo(1, Seconds).Eased(Ease.EaseOutBack);
    }
}
