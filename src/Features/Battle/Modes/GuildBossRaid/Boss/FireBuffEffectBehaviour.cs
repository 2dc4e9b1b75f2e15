/*
 * Ties the size of a glow to the stack count of the effect, and listens to the target's damage
 * event to wear the effect down. The listener is added when the effect is applied and taken off
 * when it is removed. Every change of the stacks sets the scale again until the effect has
 * stopped.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GuildBossRaid;

/// <summary>The glow of a stoked boss, which grows with its stacks and shrinks with every hit that he takes.</summary>
public sealed class FireBuffEffectBehaviour : StatChangeEffectBehaviour
{
    const float StacksAtFullSize = 100;

    SceneObject _effect;
    float _minScale = 1;
    float _maxScale = 1;
    float _scaleDuration;
    string? _despawnEffect;
    string? hitFireSFX;

    public override void OnApplied()
    {
        base.OnApplied();
        _effect.SetActive(true);
        // Must come before the punch, because it kills the tweens of this transform and would end
        // one already begun.
        ScaleFromStacks();
        _effect.Transform.PunchScale(new(0.2f), _scaleDuration, vibrato: 10, elasticity: 1);
        Target.OnAfterTakeDamage += OnAfterTakeDamage;
    }

    public override void AddStack(StatusEffectParameters addStackEffectParameters)
    {
        base.AddStack(addStackEffectParameters);
        _effect.Transform.PunchScale(new(0.05f, 0), 0.3f, vibrato: 0, elasticity: 0);
    }

    protected override void OnStacksChanged()
    {
        base.OnStacksChanged();
        if (!IsStopped) ScaleFromStacks();
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Target.OnAfterTakeDamage -= OnAfterTakeDamage;
        _effect.SetActive(false);
        if (_despawnEffect != null && TargetUnit.IsActiveAndEnabled) World.Effects.Play(_despawnEffect, TargetUnit.Animation.Character);
    }

    void ScaleFromStacks()
    {
        World.Tweens.Kill(_effect.Transform);
        // With scales from 1 to 2, 50 stacks give 1.5. From 100 stacks on, the glow stays at its
        // largest.
        _effect.Transform.LocalScale = new(float.Lerp(_minScale, _maxScale, Math.Clamp(StackCount / StacksAtFullSize, 0, 1)));
    }

    void OnAfterTakeDamage(DamageInstance hit)
    {
        if (IsStopped) return;
        _audioService.PlaySfx(hitFireSFX);
        ReduceTurnDuration();
    }
}
