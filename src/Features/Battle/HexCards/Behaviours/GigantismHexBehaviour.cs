/*
 * Strengthens, heals and enlarges the soldiers of normal grade at the start of each wave. The same
 * selection serves as the targets for trails on activation, so a change to it alters both.
 */
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>In each wave, common soldiers get health and attack, heal, and grow.</summary>
public sealed class GigantismHexBehaviour : TroopHexBehaviour
{
    float _enemyScaleIncrease = 1.15f;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.GigantismHealthPercentage;

    protected override void OnWaveStarted()
    {
        var (health, attack) = (Read(ActivationAttribute), Read(SA.PantheonStats.GigantismAtkPercentage));
        // Only the health percentage switches the card on; the attack percentage is not checked.
        if (health <= 0) return;

        foreach (var unit in GetUnitTargetsForTrailsOnActivation())
        {
            Strengthen(unit, SA.Health, health, StatModType.PercentMult, ActivationAttribute);
            Strengthen(unit, SA.Attack, attack, StatModType.PercentAdd, SA.PantheonStats.GigantismAtkPercentage);
            // The heal comes after the health modifier, so that it fills the raised health.
            HealFully(unit, showText: false);
            // This multiplies the present scale, so a soldier at 2 becomes 2.3, and a second pass
            // would grow it again.
            unit.Transform.LocalScale *= _enemyScaleIncrease;
            ShowName(unit, HexWorldPopUpTextColorType.Neutral);
        }
    }

    protected override IEnumerable<UnitBehaviour> GetUnitTargetsForTrailsOnActivation() =>
        Soldiers.FindAll(unit => IsOfGrade(unit, UnitGradeType.Normal));
}
