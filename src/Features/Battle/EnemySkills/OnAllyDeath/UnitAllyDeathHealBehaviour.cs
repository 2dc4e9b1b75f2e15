/*
 * Heals the living units of the owner's side by a percentage of the fallen ally's maximum health,
 * once the base class has reported the death.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>An ally's death heals the others. Parameter: the percent of the fallen one's maximum health.</summary>
public sealed class UnitAllyDeathHealBehaviour : UnitAllyDeathListenerBehaviour
{
    const int HealPercentParamIndex = 0;

    bool _includeSelf = true;

    protected override void OnAllyDeath(UnitBehaviour ally)
    {
        // At 20 percent of a maximum of 500, each survivor is given 100; the amount is not divided
        // among them.
        var heal = ally.GetMaxHealth() * Parameter(HealPercentParamIndex) / 100;
        if (heal <= 0) return;

        foreach (var survivor in _attackablesContainer.GetAttackablesByType(Unit.UnitType).ToArray())
        {
            if (survivor.isDead || (survivor == Owner && !_includeSelf)) continue;

            survivor.AddHealth(heal, showText: false, applyHealthEfficiency: true);
            survivor.SpawnHealParticles();
        }

        NotifyActed(ally.GetAttackable());
    }
}
