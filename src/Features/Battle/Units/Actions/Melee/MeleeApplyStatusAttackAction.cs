namespace Brimvale.Features.Battle.Units;

/// <summary>A melee attack that may also leave damage over time on its target, by the unit's status stats.</summary>
public class MeleeApplyStatusAttackAction : MeleeUnitAttackAction
{
    /// <summary>The damage-over-time effect to apply.</summary>
    Template _statusEffectBehaviour;

    protected override List<StatusEffectPrefabWithParameters>? GetStatusEffects()
    {
        var status = SA.EffectsStats.StatusStats;
        if (World.Random.Next(100) > (int)Unit.GetStat(status.StatusApplyChance)) return null;

        var damageRatio = Unit.GetStat(status.StatusRatioDamage) / 100;
        return damageRatio > 0 ? [CreateStatusEffect(damageRatio)] : [];
    }

    protected StatusEffectPrefabWithParameters CreateStatusEffect(BigFloat damageRatio)
    {
        var stacks = (int)Unit.GetStat(SA.EffectsStats.StatusStats.StatusStackAmount);
        return new(_statusEffectBehaviour, new DamageStatusEffectParameters(stacks, damageRatio * Unit.GetAttack()));
    }
}
