/*
 * Grants extra attacks for critical projectile hits, within a budget for the turn. ResetCount
 * refills _projectileLeft when a turn starts, OnProjectileHit spends it and adds a modifier to
 * ExtraAttacksDuringHits, and ForgetAttacksMade takes those modifiers off before the next round of
 * actions.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Woodie;

/// <summary>A critical arrow may earn Woodie a whole further attack, so many times a turn.</summary>
public sealed class ArcherExtraAttackOnCrit : EventDrivenUnitPassive
{
    string? _earnedEffect;
    string? _earnedSound;

    IAudioService _audio;
    long _projectileLeft;

    void Construct(IAudioService audio) => _audio = audio;

    protected override void OnUnitInitialize()
    {
        _unit.OnTurnStarted += ResetCount;
        _unit.OnBeforeAllUnitActionsActivate += ForgetAttacksMade;
        _unit.OnProjectileHit += OnProjectileHit;
    }

    protected override void TryUnsubscribe()
    {
        _unit.OnTurnStarted -= ResetCount;
        _unit.OnBeforeAllUnitActionsActivate -= ForgetAttacksMade;
        _unit.OnProjectileHit -= OnProjectileHit;
    }

    /// <summary>
    /// The cast drops any fraction, so 1.9 allows one extra attack.
    /// </summary>
    void ResetCount() => _projectileLeft = (long)(float)_unit.GetStat(SA.ArcherExtraAttackOnCritCount);

    // Otherwise fury, or an answer to an attack, would repeat them all.
    void ForgetAttacksMade()
    {
        // During a multi-attack the boosts stay.
        if (!_unit.IsExecutingMultiAttack()) _unit.RemoveBoosts(SA.ExtraAttacksDuringHits, SA.ArcherExtraAttackOnCritCount);
    }

    void OnProjectileHit(AutoAttackProjectileBehaviour projectile)
    {
        // Budget and crit are checked before the roll, and only a successful roll spends from the
        // budget.
        if (_projectileLeft < 1 || !projectile.DamageInstance.IsCrit) return;
        if (!World.Random.RollChance(_unit.GetStat(SA.ArcherExtraAttackOnCritChance))) return;

        _projectileLeft--;
        // The source id must match the stat named in ForgetAttacksMade, which finds these boosts
        // by it.
        _unit.Stats.AddModifier(SA.ExtraAttacksDuringHits, 1, StatModType.Flat, SA.ArcherExtraAttackOnCritCount.GetDefinitionId());
        FlashCards(SA.ArcherExtraAttackOnCritCount);
        FlashCards(SA.ArcherExtraAttackOnCritChance);
        Attackable.PlayEffect(_earnedEffect);
        _audio.PlaySfx(_earnedSound);
    }
}
