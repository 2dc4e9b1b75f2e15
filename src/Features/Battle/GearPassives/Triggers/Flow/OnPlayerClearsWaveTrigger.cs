namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When a wave other than the last is won.</summary>
public sealed class OnPlayerClearsWaveTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.WaveEnd(Fire);
}
