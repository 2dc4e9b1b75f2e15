/*
 * Returns a percentage of melee damage to the soldiers within a fixed distance of the hero.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>When the hero is hit in melee, all soldiers near him get a share of the blow.</summary>
public sealed class HolyArmorHexBehaviour : ReturnDamageHexBehaviour
{
    float _closeEnemiesDistance = 3;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.HolyArmorReturnDamagePercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.HolyArmor;

    protected override UnitAttackType AttackType => UnitAttackType.Melee;

    protected override BigFloat ReturnPercentage => Read(ActivationAttribute);

    /// <summary>
    /// The attacker gets no special place: it is struck only if it is among the soldiers in range.
    /// </summary>
    protected override List<AttackableBehaviour> ChooseStruck(AttackableBehaviour attacker) =>
        Soldiers.ConvertAll(unit => unit.GetAttackable()).FindAll(IsInRange);

    /// <summary>
    /// The limit itself is included, so a soldier at a distance of exactly 3 is struck and one at
    /// 3.1 is not.
    /// </summary>
    bool IsInRange(AttackableBehaviour soldier) =>
        Vector2.Distance(HeroBody.GetUnitBodyPosition(), soldier.GetUnitBodyPosition()) <= _closeEnemiesDistance;
}
