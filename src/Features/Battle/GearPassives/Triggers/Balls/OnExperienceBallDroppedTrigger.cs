/*
 * Relays the battle service's OnExperienceBallDropped as a Fire without an argument; the second
 * lambda lets Listen undo the subscription.
 */
using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When a ball drops in a fight.</summary>
public sealed class OnExperienceBallDroppedTrigger(IMainChaptersBattleService battle) : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.Add(() => battle.OnExperienceBallDropped += Fire, () => battle.OnExperienceBallDropped -= Fire);
}
