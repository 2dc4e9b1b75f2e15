using Brimvale.Common.SkillCards;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>With every change of the purse.</summary>
public sealed class OnExperienceBallsChangedTrigger(IBattleWithSkillCards battle) : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.BallsChanged(battle, _ => Fire());
}
