/*
 * Fires without an argument at each FightStart, and reads no parameter.
 */
namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When any fight starts.</summary>
public sealed class OnWaveOrSubWaveStartTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.FightStart(Fire);
}
