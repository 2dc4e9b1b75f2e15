/*
 * Turns events of the unit, its attackable and the battle into counts kept in the unit's stats.
 * Attacks are counted when they end, so the number of one under way is the stored count plus one,
 * which BeginAttack puts on the attackable. The start of a subwave clears the two subwave counts
 * and leaves the others running.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Counts the unit's attacks, wounds, kills, dodges and turns in stats that timed skills and cards read.</summary>
public sealed class UnitStatCountersProcessor : EventDrivenUnitPassive
{
    protected override void OnUnitInitialize()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart += ResetSubWaveCounters;
        _unit.OnBeforeUnitActionActivate += BeginAttack;
        _unit.OnPerformAttackStart += BeginStrike;
        _unit.OnPerformedAttackEnd += CountAttack;
        _unit.OnTurnEnded += CountTurn;
        Attackable.OnAfterTakeDamage += CountHit;
        Attackable.OnTargetKilled += CountKill;
        Attackable.OnEvade += CountEvasion;
    }

    protected override void TryUnsubscribe()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart -= ResetSubWaveCounters;
        _unit.OnBeforeUnitActionActivate -= BeginAttack;
        _unit.OnPerformAttackStart -= BeginStrike;
        _unit.OnPerformedAttackEnd -= CountAttack;
        _unit.OnTurnEnded -= CountTurn;
        Attackable.OnAfterTakeDamage -= CountHit;
        Attackable.OnTargetKilled -= CountKill;
        Attackable.OnEvade -= CountEvasion;
    }

    /// <summary>
    /// With 4 attacks counted in all and 1 in this subwave, the coming one is numbered 5 and 2.
    /// </summary>
    void BeginAttack() =>
        Attackable.AttackInProgress = new((int)_unit.GetStat(SA.AttackCounter) + 1, (int)_unit.GetStat(SA.SubWaveAttackCounter) + 1);

    /// <summary>
    /// Numbers again at the strike itself, since an attack that ended after the action began has
    /// raised the counts.
    /// </summary>
    void BeginStrike(UnitAttackAction action) => BeginAttack();

    void CountAttack(AttackableBehaviour? target)
    {
        _unit.IncrementStat(SA.AttackCounter);
        _unit.IncrementStat(SA.SubWaveAttackCounter);
    }

    void CountHit(DamageInstance hit)
    {
        _unit.IncrementStat(SA.ReceiveAttackCounter);
        _unit.IncrementStat(SA.SubWaveReceiveAttackCounter);
    }

    void CountKill(AttackableBehaviour target) => _unit.IncrementStat(SA.KillCounter);

    void CountTurn() => _unit.IncrementStat(SA.TurnsCounter);

    void CountEvasion(DamageInstance hit) => _unit.IncrementStat(SA.EvasionCounter);

    void ResetSubWaveCounters()
    {
        _unit.SetStat(SA.SubWaveAttackCounter, 0);
        _unit.SetStat(SA.SubWaveReceiveAttackCounter, 0);
        // The numbers set before the reset are out of date; this makes the subwave one 1 again.
        BeginAttack();
    }
}
