/*
 * Returns ranged damage to the attacker alone, at a percentage that rises with each hero turn
 * ended in the wave.
 */
using Brimvale.Common.HexCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Whoever shoots the hero gets a share of it back, a larger one with each turn of the wave.</summary>
public sealed class EvilArmorHexBehaviour : ReturnDamageHexBehaviour
{
    int _turnsCountInWave;

    protected override StatAttribute ActivationAttribute => SA.PantheonStats.EvilArmorReturnDamagePercentage;

    protected override HexCardWorldVfxType WorldEffect => HexCardWorldVfxType.EvilArmor;

    protected override UnitAttackType AttackType => UnitAttackType.Ranged;

    /// <summary>
    /// The increase is multiplied by turns, not by blows returned: a base of 20 and a step of 5
    /// give 35 after three turns.
    /// </summary>
    protected override BigFloat ReturnPercentage =>
        Read(ActivationAttribute) + Read(SA.PantheonStats.EvilArmorDamageIncreasePerReturn) * _turnsCountInWave;

    /// <summary>
    /// Turns are counted whether or not the stat is set.
    /// </summary>
    protected override void OnBattleStarted() => Hero.OnTurnEnded += () => _turnsCountInWave++;

    protected override void OnWaveStarted() => _turnsCountInWave = 0;

    protected override List<AttackableBehaviour> ChooseStruck(AttackableBehaviour attacker) => attacker.isDead ? [] : [attacker];
}
