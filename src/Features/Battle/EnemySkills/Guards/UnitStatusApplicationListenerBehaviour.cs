using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// Adds stacks of its own effect whenever an ally applies the watched kind. Parameters: GenericPoisonStackCount and, for damage over
/// time, GenericPoisonDamageRatio of that ally's attack.
/// </summary>
public sealed class UnitStatusApplicationListenerBehaviour : UnitAllyListenerBehaviour
{
    Template<StatusEffectBehaviour> _effect;

    /// <summary>Without one it is the kind of the skill's own effect.</summary>
    string? _statusEffectTypeToListenFor;

    /// <summary>Reacts to effects put on the other side; otherwise to those put on its own.</summary>
    bool _applyToOpposingTargets = true;

    List<DamageTagDefinition> _additionalDotDamageTags = [];

    // Whoever enters after the owner is heard, of either side; the side of the target decides.
    protected override bool ListensTo(AttackableBehaviour newcomer) => true;

    protected override Action Listen(AttackableBehaviour ally)
    {
        Action<string, AttackableBehaviour> handler = (kind, target) => OnAllyEffectApplied(ally, kind, target);
        ally.StatusEffects.OnEffectApplied += handler;
        return () => ally.StatusEffects.OnEffectApplied -= handler;
    }

    void OnAllyEffectApplied(AttackableBehaviour ally, string effectType, AttackableBehaviour target)
    {
        if (!CanUse() || effectType != (_statusEffectTypeToListenFor ?? Unit.UnitEffectsBehaviour.GetEffectType(_effect))) return;
        if (_applyToOpposingTargets != (target.UnitType != Unit.UnitType) || CreateParameters(ally) is not { } parameters) return;

        if (target.StatusEffects.AddStatusEffect(_effect, parameters, ally, notifyApplied: false) != null) NotifyActed(target);
    }

    StatusEffectParameters? CreateParameters(AttackableBehaviour ally)
    {
        var stacks = SkillRules.Count(Parameter(SA.GenericPoisonStackCount));
        if (stacks < 1) return null;
        if (!Unit.UnitEffectsBehaviour.Makes<DotDamageEffectBehaviour>(_effect))
            return Unit.UnitEffectsBehaviour.CreateParameters(_effect, stacks);

        var damage = ally.GetStat(SA.Attack) * MathF.Max(Parameter(SA.GenericPoisonDamageRatio), 0);
        if (damage <= 0) return null;

        // Poison asks its own parameters whether it is the weaker one.
        return Unit.UnitEffectsBehaviour.Makes<GenericPoisonEffectBehaviour>(_effect)
            ? new PoisonStatusEffectParameters(stacks, damage, [.. _additionalDotDamageTags])
            : new DamageStatusEffectParameters(stacks, damage, [.. _additionalDotDamageTags]);
    }
}
