using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The rig that carries the camera and all that stays in front of it, such as the board. Its origin is on the feet line.</summary>
public sealed class LevelCameraEffects : Component
{
    /// <summary>The wind that streaks past during a run.</summary>
    ParticleEmitter _scrollEffect;

    float _endScrollEffectSoonerBy = 0.5f;

    IEnvironmentScrollAnimationConfig _scroll;

    void Construct(IEnvironmentScrollAnimationConfig scroll) => _scroll = scroll;

    public void PlayScrollEffect()
    {
        _scrollEffect.Play();
        World.Tweens.Call(_scroll.GetScrollDuration() - _endScrollEffectSoonerBy, _scrollEffect.Stop).BoundTo(this);
    }
}
