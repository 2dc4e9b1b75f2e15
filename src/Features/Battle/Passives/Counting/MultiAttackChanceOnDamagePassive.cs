/*
 * Leaves the counting to its base class and adds only the boost and its removal. The overrides
 * must call the base methods, which attach and detach the counter's own handlers.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Every X-th hit that lands raises the multi-attack chance until the subwave ends.</summary>
public sealed class MultiAttackChanceOnDamagePassive : EveryXAttacksReceivedPassives
{
    protected override void OnUnitInitialize()
    {
        base.OnUnitInitialize();
        _inGameEventsContainer.OnWaveOrSubWaveEnd += Reset;
    }

    protected override void TryUnsubscribe()
    {
        base.TryUnsubscribe();
        _inGameEventsContainer.OnWaveOrSubWaveEnd -= Reset;
    }

    protected override void TriggerEffect(DamageInstance? damage)
    {
        // Damage is null when the effect fires because a card was picked; neither that nor a
        // missed hit earns the boost.
        if (damage is not { IsMissed: false }) return;

        _unit.AddBoost(SA.MultiAttackChance, SA.ExtraMultiAttackChanceOnReceiveDamage, merge: true);
        FlashCards(SA.ExtraMultiAttackChanceOnReceiveDamage);
    }

    void Reset() => _unit.RemoveBoosts(SA.MultiAttackChance, SA.ExtraMultiAttackChanceOnReceiveDamage);
}
