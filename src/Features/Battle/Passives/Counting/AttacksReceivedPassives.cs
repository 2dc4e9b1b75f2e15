/*
 * Counts hits taken and hits evaded, and after each one arms or disarms both defences for the
 * next.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>After every so many attacks received the next is dodged (DodgeEveryXAttacks) or parried (SamuraiParryEveryXAttacks).</summary>
public sealed class AttacksReceivedPassives : EventDrivenUnitPassive
{
    const int CertainBlock = 100;

    /// <summary>
    /// Shared by both rates and not reset between waves.
    /// </summary>
    long _attacksCount;

    protected override void OnUnitInitialize()
    {
        Attackable.OnAfterTakeDamage += Count;
        Attackable.OnEvade += Count;
    }

    protected override void TryUnsubscribe()
    {
        Attackable.OnAfterTakeDamage -= Count;
        Attackable.OnEvade -= Count;
    }

    void Count(DamageInstance hit)
    {
        _attacksCount++;
        ArmIfDue(SA.DodgeNextAttack, SA.DodgeEveryXAttacks, 1);
        ArmIfDue(SA.SamuraiChanceToBlockAttack, SA.SamuraiParryEveryXAttacks, CertainBlock);
    }

    void ArmIfDue(StatAttribute stat, StatAttribute rateStat, int amount)
    {
        var rate = _unit.GetRoundedStat(rateStat);
        // With a rate of 3, the third attack arms the defence and the fourth sets it back to 0, so
        // it covers one attack. A zero rate keeps it at 0.
        _unit.SetBoost(stat, rateStat, rate != 0 && _attacksCount % rate == 0 ? amount : 0);
    }
}
