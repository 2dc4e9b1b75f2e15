namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When any fight ends, won or not.</summary>
public sealed class OnPlayerClearsWaveOrSubWaveTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.FightEnd(Fire);
}
