/*
 * Keeps one modifier worth the parameter's value times the number of opponents, worked out anew
 * when the switch flips, the living change or a fight starts.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat once for each living opponent while its switch is on.</summary>
public sealed class SGearEffectHeroStatPerEnemyWhileActive : SwitchedEffect
{
    AttackablesContainer _attackables;

    void Construct(AttackablesContainer attackables) => _attackables = attackables;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.LivingChanged(_attackables, Refresh);
        Listen.FightStart(Refresh);
    }

    protected override void Refresh()
    {
        if (FirstParameter is not { Value: > 0 } change) return;

        // Without this, repeated refreshes would add up: 5 for each of three opponents must stay
        // 15.
        Stats.RemoveAllModifiersFromSource(change.StatAttribute, SourceId);
        if (IsOn && Opponents.Count is var count and > 0) AddModifier(change, change.Value * count);
    }
}
