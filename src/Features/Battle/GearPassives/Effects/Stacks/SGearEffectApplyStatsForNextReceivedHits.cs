namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes stats until the hero has taken so many more hits. Another firing starts the count anew.</summary>
public sealed class SGearEffectApplyStatsForNextReceivedHits : StackedStatEffect
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.AfterWound(_ => CountDownAll());
    }

    protected override void Execute()
    {
        if (!TryGetModifier(SA.ReceiveAttackCounter, out var hits)) return;

        RemoveModifiers();
        AddStack((int)hits.Value, ParametersExcept(SA.ReceiveAttackCounter));
    }
}
