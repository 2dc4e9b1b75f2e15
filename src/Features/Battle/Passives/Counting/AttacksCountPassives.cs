/*
 * Looks at each hit before it is resolved and marks it critical by the attack's number in the
 * battle. It keeps no count of its own.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Makes the first attack of every X critical, by the unit's CritEveryXAttacks.</summary>
public sealed class AttacksCountPassives : UnitPassive
{
    protected override void OnEnabled() => _inGameEventsContainer.OnBeforeDamageInstanceResolved += OnBeforeHit;

    protected override void OnDisabled() => _inGameEventsContainer.OnBeforeDamageInstanceResolved -= OnBeforeHit;

    void OnBeforeHit(DamageInstance hit)
    {
        if (hit.Source != Attackable || !hit.ContainsDamageTag(_damageTagsProvider.NormalDamageTag)) return;

        var rate = _unit.GetRoundedStat(SA.CritEveryXAttacks);
        // With a rate of 3, attacks 1, 4 and 7 are critical. The check for at least 1 also keeps a
        // zero rate out of the division.
        if (rate >= 1 && (hit.Attack.InBattle - 1) % rate == 0) hit.WillBeCrit = true;
    }
}
