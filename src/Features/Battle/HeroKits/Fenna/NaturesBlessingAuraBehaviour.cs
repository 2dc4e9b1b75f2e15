using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>In each of Fenna's turns the dew heals the units of her side and her ents by a share of their base health.</summary>
public sealed class NaturesBlessingAuraBehaviour : UnitActionBehaviour
{
    const int Forever = 999;

    /// <summary>Marks her as its bearer, and changes nothing.</summary>
    Template _regenAura;

    UnitsContainer _units;

    void Construct(UnitsContainer units) => _units = units;

    public override IEnumerator OnAttackCoroutine()
    {
        var effects = Owner.StatusEffects;
        var aura = effects.GetEffectType(_regenAura);
        if (!Owner.HasStatusEffect(aura) && Unit.GetStat(SA.DruidNaturesBlessingRegenPercent) > 0)
            effects.AddStatusEffect(_regenAura, effects.CreateParameters(_regenAura, Forever), Owner);

        if (Owner.HasStatusEffect(aura)) HealAllAlliesAtOnce();
        yield return null;
    }

    void HealAllAlliesAtOnce()
    {
        var side = Unit.UnitType == UnitType.Enemy ? _units.EnemyUnits : _units.PlayerUnits;
        foreach (var ally in side.Concat(GetComponent<DruidTreeEntsController>()!.GetAliveEntsList()).Select(unit => unit.GetAttackable()))
        {
            if (ally.isDead || ally.GetHealth() >= ally.GetMaxHealth()) continue;
            ally.HealQuietly(ally.StatsContainer.GetStat(SA.Health).BaseValue * Unit.GetStat(SA.DruidNaturesBlessingRegenPercent) / 100);
            Unit.FlashCards(SA.DruidNaturesBlessingRegenPercent);
        }
    }
}
