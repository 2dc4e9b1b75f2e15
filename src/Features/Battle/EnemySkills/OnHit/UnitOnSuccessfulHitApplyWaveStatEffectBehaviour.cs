using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Every hit leaves a modifier on its target until the wave ends, also if its unit falls. Parameter: that modifier.</summary>
public sealed class UnitOnSuccessfulHitApplyWaveStatEffectBehaviour : UnitOnSuccessfulHitBehaviour
{
    const int StatModifierParamIndex = 0;

    readonly Dictionary<AttackableBehaviour, int> _affectedTargets = [];

    protected override void OnSuccessfulHit(DamageInstance hit)
    {
        if (!TryGetModifierByIndex(StatModifierParamIndex, out var modifier)) return;

        // Not undone when the skill is disabled: the battle's events keep it until it has cleaned up.
        if (_affectedTargets.Count == 0) _inGameEventsContainer.OnEndWaveBattle += OnEndWave;

        hit.Target.StatsContainer.AddModifier(modifier.StatAttribute, modifier.Value, modifier.Type, SourceId);
        _affectedTargets[hit.Target] = _affectedTargets.GetValueOrDefault(hit.Target) + 1;
        NotifyLevel(hit.Target, _affectedTargets[hit.Target]);
        NotifyActed(hit.Target);
    }

    void OnEndWave()
    {
        _inGameEventsContainer.OnEndWaveBattle -= OnEndWave;
        foreach (var target in _affectedTargets.Keys)
        {
            target.StatsContainer.RemoveAllModifiersFromSource(Parameters[StatModifierParamIndex].StatAttribute, SourceId);
            NotifyLevel(target, 0);
        }

        _affectedTargets.Clear();
    }
}
