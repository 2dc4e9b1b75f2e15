/*
 * Fades a hood between full and quarter alpha; repeating a state does nothing, and a new fade
 * kills the running one and goes on from the alpha it had reached.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.HeroKits.Rogue;

/// <summary>One hood over Rogue's health bar.</summary>
public sealed class RogueShadowCloneIconBehaviour : Component
{
    const float FadeSeconds = 0.25f;
    const float DimAlpha = 0.25f;

    SortingGroup _canvasGroup;

    public bool isOn { get; private set; } = true;

    public void Toggle(bool on)
    {
        if (on == isOn) return;

        isOn = on;
        World.Tweens.Kill(this);
        World.Tweens.To(() => _canvasGroup.Alpha, alpha => _canvasGroup.Alpha = alpha, on ? 1 : DimAlpha, FadeSeconds).BoundTo(this);
    }
}
