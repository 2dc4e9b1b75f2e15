/*
 * Gives elites and bosses more attack at the start of a wave for which the counter of spawned
 * normal enemies is not above zero. One filter picks the units both for this boost and for the
 * base class's purchase trails, so the two cannot drift apart.
 */
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave without common soldiers, elites and the boss get attack.</summary>
public sealed class NoWeaknessHexBehaviour : TroopHexBehaviour
{
    protected override StatAttribute ActivationAttribute => SA.PantheonStats.NoWeaknessAtkPercentage;

    protected override void OnWaveStarted()
    {
        var attack = Read(ActivationAttribute);
        if (attack <= 0 || Read(SA.PantheonStats.SpawnedNormalEnemiesCounter) > 0) return;

        foreach (var unit in GetUnitTargetsForTrailsOnActivation())
        {
            Strengthen(unit, SA.Attack, attack, StatModType.PercentAdd, ActivationAttribute);
            ShowName(unit, HexWorldPopUpTextColorType.Neutral);
        }
    }

    protected override IEnumerable<UnitBehaviour> GetUnitTargetsForTrailsOnActivation() =>
        Soldiers.FindAll(unit => IsOfGrade(unit, UnitGradeType.Elite, UnitGradeType.Boss));
}
