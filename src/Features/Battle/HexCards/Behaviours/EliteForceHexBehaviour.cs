/*
 * Strengthens every soldier at the start of a wave if there are not too many of them.
 */
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave with few soldiers, they get health, defence and critical hits.</summary>
public sealed class EliteForceHexBehaviour : TroopHexBehaviour
{
    Template _statusEffect;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EliteForceUnitsAmount;

    protected override void OnWaveStarted()
    {
        var (soldiers, most, stats) = (Soldiers, Read(ActivationAttribute), SA.PantheonStats);
        // The activation stat is the limit itself, not a bonus: at 5, five soldiers are
        // strengthened and six get nothing.
        if (most <= 0 || soldiers.Count > most) return;

        foreach (var unit in soldiers)
        {
            AddStatusEffect(unit, _statusEffect, SA.CritChance, Read(stats.EliteForceCritChance), StatModType.Flat);
            ShowName(unit, HexWorldPopUpTextColorType.Neutral);
            // Soldiers without defence get no defence modifier, but still get the health and
            // critical chance.
            if (unit.GetStat(SA.Defense) > 0) Raise(SA.Defense, stats.EliteForceDefPercentage);
            Raise(SA.Health, stats.EliteForceMaxHpPercentage);

            void Raise(StatAttribute stat, StatAttribute by) => Strengthen(unit, stat, Read(by), StatModType.PercentAdd, by);
        }
    }
}
