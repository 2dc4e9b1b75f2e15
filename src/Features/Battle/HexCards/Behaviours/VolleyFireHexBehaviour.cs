/*
 * Gives the lane's ranged soldiers a status effect with extra projectiles at wave start, if the
 * stat is above zero. The same filter serves the base class's purchase trails, so trails and
 * effect go to the same kind of unit.
 */
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave, soldiers that shoot do so with more projectiles at a time.</summary>
public sealed class VolleyFireHexBehaviour : TroopHexBehaviour
{
    Template _statusEffect;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.VolleyFireProjectilesCount;

    protected override void OnWaveStarted()
    {
        var count = Read(ActivationAttribute);
        if (count <= 0) return;

        foreach (var unit in GetUnitTargetsForTrailsOnActivation())
        {
            // Flat adds the count itself, so 2 turns one projectile into three.
            AddStatusEffect(unit, _statusEffect, SA.ProjectileCount, count, StatModType.Flat);
            ShowName(unit, HexWorldPopUpTextColorType.Neutral);
        }
    }

    protected override IEnumerable<UnitBehaviour> GetUnitTargetsForTrailsOnActivation() =>
        Soldiers.FindAll(unit => Attacks(unit, UnitAttackType.Ranged));
}
