/*
 * Fires on kills 3, 6 and 9 when the KillCounter parameter is 3.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>On every n-th kill.</summary>
public sealed class EveryXKillsTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Kill(_ => FireIf(IsDue(SA.KillCounter, Count(SA.KillCounter))));
}
