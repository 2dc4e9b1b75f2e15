/*
 * Plays a pulsing picture as a routine that PlayEffect starts and Stop ends. Each pulse is a
 * real-time tween through Show, followed by a pause; with the default values three pulses of 0.3 s
 * and pauses of 0.1 s take about 1.2 s.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A picture that swells and fades a few times over a hero who has gained a level.</summary>
public sealed class UpgradeBlurEffect : Component
{
    Image blurImage;
    float scaleFactor = 1.1f, pulseDuration = 0.3f, delayBetweenPulses = 0.1f;
    int repeatCount = 3;
    Ease animationEase = Ease.Linear;

    Routine? _blurRoutine;

    public void PlayEffect(string sprite)
    {
        Stop();
        blurImage.Sprite = sprite;
        _blurRoutine = StartRoutine(Pulse());
    }

    public void Stop()
    {
        _blurRoutine?.Stop();
        // Stopping the routine is not relied on to end its tween, which is bound to this component
        // and killed separately.
        World.Tweens.Kill(this);
        blurImage.Object.SetActive(false);
    }

    protected override void OnDisabled() => Stop();

    IEnumerator Pulse()
    {
        blurImage.Object.SetActive(true);
        for (var pulse = 0; pulse < repeatCount; pulse++)
        {
            Show(0);
            yield return World.Tweens.Over(pulseDuration, Show).Eased(animationEase).InRealTime().BoundTo(this);
            yield return Wait.RealSeconds(delayBetweenPulses);
        }

        blurImage.Object.SetActive(false);
    }

    void Show(float share)
    {
        // Halfway, at share 0.5, the default scale is 1.05 and the opacity 0.5.
        blurImage.Transform.LocalScale = new Vector2(float.Lerp(1, scaleFactor, share));
        blurImage.Color = Color.White.WithAlpha(1 - share);
    }
}
