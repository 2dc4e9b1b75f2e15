namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Shows what the processor on its object applies: a heal's particles, or the cue of the stat that has risen.</summary>
public sealed class ConditionalAttributesProcessorHealParticlesTrigger : GearPassive
{
    ConditionalAttributesProcessor _processor;

    protected override void OnCreated()
    {
        base.OnCreated();
        _processor = GetComponent<ConditionalAttributesProcessor>()!;
        _processor.OnEventTriggered += OnEventTriggered;
    }

    void OnEventTriggered(BigFloat modifierValue)
    {
        if (modifierValue <= 0) return;

        if (_processor.TargetStat == SA.CurrentHealth) Attackable.SpawnHealParticles();
        else Feedback.Play(GearCues.Of(_processor.TargetStat));
    }
}
