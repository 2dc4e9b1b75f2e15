namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When a wave's first fight starts.</summary>
public sealed class OnWaveStartTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.WaveStart(Fire);
}
