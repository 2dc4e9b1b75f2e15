/*
 * Fades a character in and out by its alpha, with an effect at each start. Both directions run
 * through FadeTo.
 */
using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Lets a spirit come out of thin air and dissolve again.</summary>
public sealed class SamuraiSpiritFadeBehaviour : Component
{
    Character _character;

    /// <summary>How solid it gets.</summary>
    float _alpha = 0.85f;

    string _appearEffect;
    string _vanishEffect;

    public Tween FadeOn(float duration)
    {
        _character.Alpha = 0;
        return FadeTo(_alpha, duration, _appearEffect);
    }

    public Tween FadeOff(float duration) => FadeTo(0, duration, _vanishEffect);

    Tween FadeTo(float alpha, float duration, string effect)
    {
        World.Effects.Play(effect, _character);
        // The running fade must end first, or two tweens would write the alpha. The new one starts
        // from the current value, so a half-faded spirit doesn't jump.
        World.Tweens.Kill(this);
        return World.Tweens.Between(_character.Alpha, alpha, duration, value => _character.Alpha = value).Eased(Ease.EaseOutQuad)
            .BoundTo(this);
    }
}
