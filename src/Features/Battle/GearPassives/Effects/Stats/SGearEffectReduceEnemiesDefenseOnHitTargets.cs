using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes the defence of the hit's target by a percentage, for good, until none is left.</summary>
public sealed class SGearEffectReduceEnemiesDefenseOnHitTargets : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit?.Target is not { } target || !AttackableBehaviour.IsAlive(target)) return;

        // Not below zero, from where a later gain would have to climb.
        var defence = target.StatsContainer.GetStat(SA.Defense);
        var left = defence.StatModifiers.Where(modifier => modifier.Type == StatModType.PercentAdd)
            .Sum(modifier => (float)modifier.Value) + 100;
        var percent = MathF.Max(Value(SA.ReduceEnemiesDefence), -left);
        if (percent == 0 || defence.Value <= 0) return;

        target.StatsContainer.AddModifier(defence, new StatModifier(percent, StatModType.PercentAdd));
        ShowCue(target);
    }
}
