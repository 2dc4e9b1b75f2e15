/*
 * Heals the hero by chance when her effects component reports poison applied to a unit of another
 * side. OnEffectApplied filters by kind and side first, then by her being alive and the roll.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Raven;

/// <summary>Every enemy that Raven poisons is a chance for her to heal.</summary>
public sealed class RavenAntidote : UnitActionBehaviour
{
    Template _poisonEffectBehaviour;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.UnitEffectsBehaviour.OnEffectApplied += OnEffectApplied;
    }

    void OnEffectApplied(string kind, AttackableBehaviour target)
    {
        if (kind != Unit.UnitEffectsBehaviour.GetEffectType(_poisonEffectBehaviour) || target.UnitType == Unit.UnitType) return;
        if (Owner.isDead || !World.Random.RollChance(Unit.GetStat(SA.RavenAntidoteHealChance))) return;

        // The stat is a percentage of maximum health: 3 with 2000 health heals 60.
        Owner.HealQuietly(Unit.GetMaxHealth() * Unit.GetStat(SA.RavenAntidoteHealAmount) / 100);
        Unit.FlashCards(SA.RavenAntidoteHealChance);
        Unit.FlashCards(SA.RavenAntidoteHealAmount);
    }
}
