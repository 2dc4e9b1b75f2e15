/*
 * Applies the giants' own attack and health bonuses on top of the shared formulas, and sends their
 * kills through the controller, whose check decides whether the victim rises as a skeleton.
 */
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Zoriv;

/// <summary>Zoriv's giants, who come of a merge and have bonuses of their own on top of the skeletons'.</summary>
public sealed class ZorivSummonBigSkeletonWarriors : ZorivSkeletonSummoner
{
    protected override UnitDescriptionWithHealthAndDamageModifiers Description => Controller.GetBigSkeletonWithProperties();

    /// <summary>
    /// Multiplies the shared result instead of adding to its bonus: 600 from the base with an
    /// increase of 25 becomes 750.
    /// </summary>
    protected override BigFloat Attack => base.Attack * (1 + Unit.GetStat(SA.ZorivBigSkeletonATKIncrease) / 100);

    protected override BigFloat Health => base.Health * (1 + Unit.GetStat(SA.ZorivBigSkeletonHPIncrease) / 100);

    protected override string SaveKey => "ZorivBigSkeletons";

    public UnitBehaviour SummonBigSkeletonWarriors(Vector2 target)
    {
        Unit.FlashCards(SA.ZorivBigSkeletonATKIncrease);
        // Unlike a common skeleton, a giant never gets the rising effect here.
        return Summon(target, showsAppearEffect: false);
    }

    protected override void OnKill(AttackableBehaviour target) => Controller.OnTargetKilled(target);
}
