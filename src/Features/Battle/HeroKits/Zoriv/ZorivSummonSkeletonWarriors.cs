/*
 * Turns victims into skeletons. A kill reaches OnTargetKilled from the controller or from a
 * skeleton's own OnKill, and starts a routine that waits for the victim's death animation where
 * needed, then summons at that spot until the amount or the cap is reached. Each new skeleton is
 * offered to the revive part.
 */
using System.Collections;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>Whoever falls to Zoriv or his army gets up again as a skeleton, as long as there is room.</summary>
public sealed class ZorivSummonSkeletonWarriors : ZorivSkeletonSummoner
{
    /// <summary>
    /// Upper limit in seconds, so that a long death animation can't hold up the summoning.
    /// </summary>
    const float LongestWaitForTheFall = 2;
    static readonly Vector2 NextInLine = new(0, -0.3f);

    /// <summary>While it is set, a skeleton that dies leaves no heap.</summary>
    public bool isMerging { get; set; }

    protected override UnitDescriptionWithHealthAndDamageModifiers Description => Controller.GetSkeletonWithProperties();

    protected override string SaveKey => "ZorivSkeletons";

    public UnitBehaviour SummonSkeletonWarriors(Vector2 target, bool spawnAppearParticles) => Summon(target, spawnAppearParticles);

    public void OnTargetKilled(AttackableBehaviour target)
    {
        if (IsActiveAndEnabled) StartRoutine(OnTargetKilledRoutine(target));
    }

    protected override void OnKill(AttackableBehaviour target)
    {
        Unit.FlashCards(SA.ZorivSkeletonWarriorsDamage);
        OnTargetKilled(target);
    }

    protected override void OnSummonedUnitDestroyed(UnitBehaviour skeleton)
    {
        // A merge uses skeletons up, so their end must not reach the revive part as a death would.
        if (!isMerging) base.OnSummonedUnitDestroyed(skeleton);
    }

    IEnumerator OnTargetKilledRoutine(AttackableBehaviour target)
    {
        var cap = Unit.GetStat(SA.ZorivSummonSkeletonWarriors);
        // Heroes are not raised, and a cap of 0 means that the ability is not there yet.
        if (target.GetStat(SA.IsHero) > 0 || cap <= 0) yield break;

        // Read before the wait, so that the spot does not depend on the victim still being there
        // afterwards.
        var position = target.Transform.Position;
        if (target.ForceDeathAnimation && target.TryGetUnitBehaviour(out var victim))
            yield return Wait.Seconds(MathF.Min(victim.Animation.GetLength(victim.Animation.DieAnimation), LongestWaitForTheFall));

        // Both limits are checked before each one: with a cap of 5, four already standing and an
        // amount of 3, only one rises. Each further one appears 0.3 lower than the last.
        for (var i = 0; i < (int)Unit.GetStat(SA.ZorivSpawnSkeletonFromOneTargetAmount) && Group.Count < cap; i++)
        {
            Controller.Revive.TryAddReviveStatusEffect(SummonSkeletonWarriors(position + NextInLine * i, true), this);
            Unit.FlashCards(i == 0 ? SA.ZorivSummonSkeletonWarriors : SA.ZorivSpawnSkeletonFromOneTargetAmount);
            Unit.FlashCards(SA.ZorivSkeletonWarriorsHitPoints);
        }
    }
}
