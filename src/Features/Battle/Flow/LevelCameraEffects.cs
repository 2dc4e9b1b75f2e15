using Brimvale.Engine.Effects;

namespace Brimvale.Features.Battle.Flow;

/// <summary>The rig that carries the camera and all that stays in front of it, such as the board. Its origin is on the feet line.</summary>
public sealed class LevelCameraEffects : Component
{
    /// <summary>The wind that streaks past during a run; a match of the league has none.</summary>
    ParticleEmitter? _scrollEffect;

    float _endScrollEffectSoonerBy = 0.5f;

    IEnvironmentScrollAnimationConfig _scroll;

    void Construct(IEnvironmentScrollAnimationConfig scroll) => _scroll = scroll;

    public void PlayScrollEffect()
    {
        if (_scrollEffect is not { } wind) return;
        wind.Play();
        World.Tweens.Call(_scroll.GetScrollDuration() - _endScrollEffectSoonerBy, wind.Stop).BoundTo(this);
    }
}
