using Brimvale.Features.Battle.Board;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When a ball comes to lie on the floor or leaves it.</summary>
public sealed class OnExperienceBallsOnFloorChangedTrigger(IExperienceBallsOnFloorTracker floor) : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.Add(() => floor.OnExperienceBallsChanged += Fire, () => floor.OnExperienceBallsChanged -= Fire);
}
