/*
 * Fires without an argument whenever the events container raises OnTransitionFromBallsLevel, until
 * Listen is cleared and unsubscribes it.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When the battle leaves a board.</summary>
public sealed class OnEndBounceCollectTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Add(
        () => _inGameEventsContainer.OnTransitionFromBallsLevel += Fire, () => _inGameEventsContainer.OnTransitionFromBallsLevel -= Fire);
}
