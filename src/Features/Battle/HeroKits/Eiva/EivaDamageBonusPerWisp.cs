/*
 * Keeps a percentage boost on the unit's attack, the healing wisp count times the bonus per wisp,
 * and works it out again when either stat changes.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>Raises Eiva's attack by a percentage for each of her healing wisps.</summary>
public sealed class EivaDamageBonusPerWisp : UnitPassive
{
    protected override void OnCreated()
    {
        base.OnCreated();
        _unit.WhenInitialized(OnUnitInitialize);
    }

    void OnUnitInitialize()
    {
        _unit.WatchStat(SA.WispHealAmount, _ => UpdateAttackBoost());
        _unit.WatchStat(SA.EivaDamageBonusPerWisp, _ => UpdateAttackBoost());
        UpdateAttackBoost();
    }

    /// <summary>
    /// With 3 wisps and a bonus of 5 the boost is 15; a negative bonus counts as 0.
    /// </summary>
    void UpdateAttackBoost() => _unit.SetBoost(SA.Attack, SA.EivaDamageBonusPerWisp,
        _unit.GetStat(SA.WispHealAmount) * BigFloat.Max(_unit.GetStat(SA.EivaDamageBonusPerWisp), 0), StatModType.PercentMult);
}
