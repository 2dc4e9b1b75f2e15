using Brimvale.Features.Battle.Passives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.SkillCardEffects;

/// <summary>Every dodge loads extra shots for the next attack.</summary>
public sealed class SkillCarefulPlan : OnDodgePassive
{
    protected override void TriggerEffect() =>
        _unit.AddBoost(SA.ExtraProjectilesConsumable, SA.CardsStats.SharedCards.CarefulPlanAdditionalProjectileCount);
}
