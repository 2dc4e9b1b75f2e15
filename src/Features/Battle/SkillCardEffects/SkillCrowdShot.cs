/*
 * Gives every X-th projectile a chance of one more bounce, and arms extra targets for the attack
 * it belongs to. TriggerEffect sets two boosts on the unit, and the end of the attack removes
 * them, so that they do not carry over into the next one. Both are keyed by
 * CrowdShotExtraTargetCount, which the removal has to match.
 */
using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Projectiles;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every X-th projectile may bounce on, and its shot also goes at further targets.</summary>
public sealed class SkillCrowdShot : EveryXProjectilePassive
{
    const int Certainty = 100;

    static WoodieCardsStats Cards => SA.CardsStats.WoodieCards;

    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        _unit.OnPerformedAttackEnd += UnitOnPerformAttackEnd;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _unit.OnPerformedAttackEnd -= UnitOnPerformAttackEnd;
    }

    protected override void TriggerEffect(AutoAttackProjectileBehaviour projectile, string source)
    {
        var extra = _unit.GetStat(Cards.CrowdShotExtraTargetCount);
        // Without extra targets the rebound is not rolled either.
        if (extra == 0) return;

        if (World.Random.RollPercent(_unit.GetStat(Cards.CrowdShotReboundChance))) projectile.IncrementChainTargetsAmount(1);
        // Set, not added, so a second trigger within one attack does not double the amount.
        _unit.SetBoost(SA.ExtraTargetAmount, Cards.CrowdShotExtraTargetCount, extra);
        _unit.SetBoost(SA.ExtraTargetChance, Cards.CrowdShotExtraTargetCount, Certainty);
    }

    void UnitOnPerformAttackEnd(AttackableBehaviour? target)
    {
        _unit.RemoveBoosts(SA.ExtraTargetAmount, Cards.CrowdShotExtraTargetCount);
        _unit.RemoveBoosts(SA.ExtraTargetChance, Cards.CrowdShotExtraTargetCount);
    }
}
