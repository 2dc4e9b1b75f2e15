using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>When the hero has fallen, before the battle looks for an extra life.</summary>
public sealed class OnDeathTrigger : RuntimeTriggerBase
{
    protected override void Initialize() => Listen.Add(
        () => _inGameEventsContainer.OnBeforePlayerHeroDeath += OnDeath, () => _inGameEventsContainer.OnBeforePlayerHeroDeath -= OnDeath);

    void OnDeath(AttackableBehaviour fallen) => FireIf(fallen == Self);
}
