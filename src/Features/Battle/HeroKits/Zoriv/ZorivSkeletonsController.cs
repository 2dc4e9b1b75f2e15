/*
 * Holds what Zoriv's skeletons and giants have in common: the description for the current rank,
 * the damage and health formulas, the sounds and the way to the sibling components. Summoners ask
 * it for descriptions and stats whenever they create or update a companion. Kills by Zoriv and by
 * giants arrive in OnTargetKilled, which may hand them to Warriors, and a change of the rank stat
 * has the whole army respawned.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>The skeleton and the giant of one rank.</summary>
public sealed class SkeletonGradesSet
{
    public UnitDescriptionWithHealthAndDamageModifiers Skeleton = new();
    public UnitDescriptionWithHealthAndDamageModifiers BigSkeleton = new();
}

/// <summary>The hub of Zoriv's army: it knows the ranks, and ties the parts that summon, merge, promote and raise to each other.</summary>
public sealed class ZorivSkeletonsController : UnitActionBehaviour, ITargetsProvider
{
    /// <summary>One entry for each rank, from the lowest.</summary>
    public List<SkeletonGradesSet> SkeletonGradesSets = [];

    public string? SkeletonSpawnSound;
    public string? SkeletonReviveSound;

    IAudioService _audio;

    public ZorivSummonSkeletonWarriors Warriors => field ??= GetComponent<ZorivSummonSkeletonWarriors>()!;
    public ZorivSummonBigSkeletonWarriors Giants => field ??= GetComponent<ZorivSummonBigSkeletonWarriors>()!;
    public ZorivReviveSkeletons Revive => field ??= GetComponent<ZorivReviveSkeletons>()!;

    /// <summary>
    /// The stat is cut to a whole number and held within the list: with three ranks, 2.7 gives
    /// index 2, 5 also gives 2 and -1 gives 0. The list needs at least one entry, because
    /// Math.Clamp throws when its upper limit is -1.
    /// </summary>
    SkeletonGradesSet Grade => SkeletonGradesSets[Math.Clamp((int)Unit.GetStat(SA.ZorivSkeletonGrade), 0, SkeletonGradesSets.Count - 1)];

    void Construct(IAudioService audio) => _audio = audio;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        unit.HealTargetsProvider = this;
        unit.GetAttackable().OnTargetKilled += OnTargetKilled;
        unit.WatchStat(SA.ZorivSkeletonGrade, _ => GetComponent<ZorivUpSkeletonsGrade>()!.RespawnUnits());
    }

    /// <summary>
    /// Makes Zoriv's healing reach both kinds; the list is built anew at each call, so it follows
    /// the groups as they change.
    /// </summary>
    public List<AttackableBehaviour> GetTargets() => [.. Warriors.Group.GetAttackables(), .. Giants.Group.GetAttackables()];

    public UnitDescriptionWithHealthAndDamageModifiers GetSkeletonWithProperties() => Grade.Skeleton;

    public UnitDescriptionWithHealthAndDamageModifiers GetBigSkeletonWithProperties() => Grade.BigSkeleton;

    /// <summary>
    /// The bonus stat is in percent, while attackPercent is a plain factor: a hero attack of 1000,
    /// a factor of 0.5 and a bonus of 20 give 1000 * 0.5 * 1.2 = 600.
    /// </summary>
    public BigFloat CalculateSkeletonDamage(BigFloat heroStatValue, UnitDescriptionWithHealthAndDamageModifiers description) =>
        heroStatValue * description.attackPercent * (1 + Unit.GetStat(SA.ZorivSkeletonWarriorsDamage) / 100);

    public BigFloat CalculateSkeletonHealth(BigFloat heroStatValue, UnitDescriptionWithHealthAndDamageModifiers description) =>
        heroStatValue * description.hpPercent * (1 + Unit.GetStat(SA.ZorivSkeletonWarriorsHitPoints) / 100);

    public void PlaySFX(string? clip) => _audio.PlaySfx(clip);

    /// <summary>Zoriv or a giant has felled somebody.</summary>
    public void OnTargetKilled(AttackableBehaviour target)
    {
        // The check stands here and not in Warriors, so kills made by skeletons, which go to
        // Warriors directly, do not pass through it.
        if (target.GetStat(SA.ZorivCanSummonSkeletonOnDeath) > 0) Warriors.OnTargetKilled(target);
    }
}
