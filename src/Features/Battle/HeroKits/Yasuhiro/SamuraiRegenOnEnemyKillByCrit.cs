/*
 * Heals its owner after a critical kill. It listens to the event after resolution, because only
 * then does the target's death show.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>A critical hit that kills heals Yasuhiro by a share of its damage.</summary>
public sealed class SamuraiRegenOnEnemyKillByCrit : UnitPassive
{
    protected override void OnEnabled() => _inGameEventsContainer.OnAfterDamageInstanceResolved += ProcessTalent;

    protected override void OnDisabled() => _inGameEventsContainer.OnAfterDamageInstanceResolved -= ProcessTalent;

    void ProcessTalent(DamageInstance hit)
    {
        if (hit.Source != Attackable || !hit.IsCrit || !hit.Target.isDead || Attackable.isDead) return;

        // A stat of 25 becomes 0.25, so a killing hit of 400 heals 100. Zero or less ends without
        // a heal or a flash.
        var share = _unit.GetStat(SA.SamuraiLifeStealOnCriticalKillPercentage) / 100;
        if (share <= 0) return;

        Attackable.HealQuietly(hit.Damage * share);
        Attackable.OnLifeStolen(hit);
        FlashCards(SA.SamuraiLifeStealOnCriticalKillPercentage);
    }
}
