/*
 * Reads the orb count from the stat that MunaraOrbManager keeps and turns it into three boosts, so
 * orbs gained or spent later in a turn count only from the next one.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Munara;

/// <summary>At the start of each of her turns, sets Munara's bonuses by the orbs that she holds.</summary>
public sealed class MunaraStatsModifier : UnitActionBehaviour
{
    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.OnTurnStarted += OnTurnStarted;
    }

    void OnTurnStarted()
    {
        UpdateBonus(SA.Defense, SA.MunaraGravityShieldPercent, StatModType.PercentAdd);
        UpdateBonus(SA.Attack, SA.MunaraOrbUltDamages, StatModType.PercentAdd);
        UpdateBonus(SA.CritChance, SA.MunaraCritByOrb, StatModType.Flat);
    }

    void UpdateBonus(StatAttribute stat, StatAttribute perOrb, StatModType type)
    {
        if (Unit.GetStat(perOrb) is var each && each <= 0) return;

        var before = Unit.GetStat(stat);
        // At 5 per orb, 3 orbs give 15; the card flashes only if the stat then rose.
        Unit.SetBoost(stat, perOrb, each * (int)Unit.GetStat(SA.MunaraOrbsCurrentAmount), type);
        if (Unit.GetStat(stat) > before) Unit.FlashCards(perOrb);
    }
}
