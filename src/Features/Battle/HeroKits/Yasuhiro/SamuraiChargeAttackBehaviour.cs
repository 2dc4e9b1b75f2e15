/*
 * Stores a growing attack bonus that Yasuhiro gains from damage taken. Charge adds to it after
 * each harmful hit, and Discharge sets it back to 0 at this action's step or when a wave or
 * sub-wave ends. Both go through ModifyHeroAttack, which keeps the stored percentage and the stat
 * modifier equal.
 */
using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Every wound raises Yasuhiro's attack until this action's step. List it after the attack that the charge is meant for.</summary>
public sealed class SamuraiChargeAttackBehaviour : UnitAttackAction
{
    const string ModifierSourceName = "Samurai Charge Attack Percent";

    InGameEventsContainer _events;
    BigFloat _chargePercent;

    void Construct(InGameEventsContainer events) => _events = events;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.GetAttackable().OnAfterTakeDamage += Charge;
        _events.OnWaveOrSubWaveEnd += Discharge;
    }

    protected override void OnDestroyed() => _events.OnWaveOrSubWaveEnd -= Discharge;

    protected override IEnumerator PerformAttack()
    {
        Discharge();
        yield return null;
    }

    void Charge(DamageInstance hit)
    {
        // Blocked hits have a damage of 0 and heals lie below it; neither charges him.
        if (hit.Damage <= 0) return;

        ModifyHeroAttack(_chargePercent + Unit.GetStat(SA.SamuraiChargeAttackPerHit));
        Unit.FlashCards(SA.SamuraiChargeAttackPerHit);
    }

    void Discharge() => ModifyHeroAttack(0);

    /// <summary>
    /// Takes the old modifier off before it adds the new total. With 10 per hit, three hits leave
    /// one modifier of 30, not 10, 20 and 30 side by side.
    /// </summary>
    void ModifyHeroAttack(BigFloat percent)
    {
        _chargePercent = percent;
        Unit.Stats.RemoveAllModifiersFromSource(SA.Attack, ModifierSourceName);
        Unit.Stats.AddModifier(SA.Attack, percent, StatModType.PercentAdd, ModifierSourceName);
    }
}
