using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes a stat for the hero's next normal attacks, missed ones included.</summary>
public sealed class SGearEffectHeroStatChangeForAttacks : StackedStatEffect
{
    // By hit, because a hit may cause others before it is over. A stack that the hit itself earns is not among its own.
    readonly Dictionary<DamageInstance, IReadOnlyList<string>> _usedBy = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen.BeforeHit(hit =>
        {
            if (hit.IsDealtBy(_unit) && IsNormal(hit)) _usedBy[hit] = Stacks;
        });
        Listen.AfterHit(hit =>
        {
            if (!_usedBy.Remove(hit, out var stacks)) return;
            foreach (var stack in stacks) CountDown(stack);
        });
    }

    protected override void Execute()
    {
        if (Rounded(SA.AttackCounter) is var attacks and >= 1) AddStack(attacks, [Parameters[0]]);
    }
}
