/*
 * Queues a merge on the hero's component when the card is picked, with the base class recording
 * the pick and adding the star bonus.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.HeroKits.Zoriv;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Cards;

/// <summary>Orders one merge for the hero's next turn; the price never grows.</summary>
public sealed class ZorivMergeInToBigSkeletonSkillCardBehaviour(IBattleWithSkillCards battleService, ILog log)
    : SkillCardBehaviour(battleService, log)
{
    /// <summary>
    /// Checks prerequisites alone; a limit on activations is not consulted here.
    /// </summary>
    public override bool CanActivate(UnitBehaviour unit, ISkillCardServiceItem item) =>
        CheckPrerequisites(item.GetDefinition().GetPrerequisiteAttributes(), unit.Stats);

    public override int GetPrice(ISkillCardServiceItem item) => item.GetPrice(0);

    protected override void ApplySkillCardBonus(UnitBehaviour unit, ISkillCardServiceItem item)
    {
        // On a unit without the component no merge is queued, but the star bonus below still
        // applies.
        unit.GetComponentInChildren<ZorivMergeSkeletonsToBig>()?.AddMergeToQueue();
        base.ApplySkillCardBonus(unit, item);
    }
}
