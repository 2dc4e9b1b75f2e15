/*
 * Fires on each kill without passing on who fell.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>With each kill.</summary>
public sealed class OnEachKillTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Kill(_ => Fire());
}
