using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Changes the stats of whoever has hit the hero, for good and again with every hit.</summary>
public sealed class SGearEffectApplyStatsToAttackerOnHeroHit : SGearPassiveEffectBase
{
    protected override void Execute()
    {
        if (Hit?.DamageSource is not { } attacker || !AttackableBehaviour.IsAlive(attacker)) return;

        foreach (var change in Parameters) attacker.StatsContainer.AddModifier(change.StatAttribute, change.Value, change.Type, SourceId);
        ShowCue(attacker);
    }
}
