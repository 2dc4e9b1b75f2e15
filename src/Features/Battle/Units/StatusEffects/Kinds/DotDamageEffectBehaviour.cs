/*
 * Hurts the carrier through a coroutine that pauses, resolves one damage instance and pauses
 * again. The amount is worked out anew for each tick from the current parameters and stack count,
 * so a later application changes the ticks that follow. Parameters carry the damage and tags,
 * while the behaviour adds the common tag, sound and impact effect.
 */
using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>Damage over time: so much for each stack in each of the carrier's turns.</summary>
public class DamageStatusEffectParameters(int stackCount, BigFloat damage, params List<DamageTagDefinition> damageTags)
    : StatusEffectParameters(stackCount)
{
    public BigFloat Damage = damage;
    public bool DamagesMultipliedPerStack = true;

    /// <summary>Tags beside the one that all damage over time carries.</summary>
    public List<DamageTagDefinition> DamageTags = damageTags;
}

/// <summary>Hurts its carrier in each of its turns. Takes <see cref="DamageStatusEffectParameters"/>.</summary>
public class DotDamageEffectBehaviour : StatusEffectBehaviour
{
    const float PauseBefore = 0.1f;
    const float PauseAfter = 0.15f;

    public bool ShouldShowDamageText = true;

    string? _damageSound;

    DamageInstance.Factory _damageFactory;

    void Construct(DamageInstance.Factory damageFactory) => _damageFactory = damageFactory;

    public override IEnumerator PerformTurnEffect()
    {
        yield return Wait.Seconds(PauseBefore);
        // The effect may have been ended during the pause, and then it must not hurt any more.
        if (IsStopped) yield break;

        CreateTick().ResolveDamage();
        // Comes after the damage, so the tick still counts the stack being lost: 3 stacks of 10
        // deal 30, then 2 remain. In the other modes UnitEffectsBehaviour takes the stack off.
        if (effectReduceDurationType == EffectReduceDurationType.FromScript) ReduceTurnDuration();
        yield return Wait.Seconds(PauseAfter);
    }

    DamageInstance CreateTick()
    {
        // Plain StatusEffectParameters would fail this cast. Stacking replaces the parameters, so
        // 2 stacks of 10 joined by 1 of 15 tick for 45.
        var parameters = (DamageStatusEffectParameters)effectParameters;
        var damage = parameters.DamagesMultipliedPerStack ? parameters.Damage * StackCount : parameters.Damage;
        var tick = _damageFactory.Create(Source, Target, damage, [_damageTags.DotDamageTag, .. parameters.DamageTags]);
        tick.InitChangeHealthPreset();
        tick.CanBeBlocked = true;
        tick.CanLifesteal = true;
        tick.ShouldShowDamageText = ShouldShowDamageText;
        tick.ImpactEffect = ApplyEffect ?? "";
        tick.ImpactSound = _damageSound ?? "";
        return tick;
    }
}
