using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>
/// Its allies grow by a step at the start of its unit's turns and whenever a unit comes or goes. They keep what they have until a turn
/// on which the skill can't be used. Parameters: a filter key, and the stats with their steps.
/// </summary>
public sealed class UnitTurnBasedAllyStatGainBehaviour : UnitAuraPassiveActionBehaviour
{
    readonly Dictionary<AttackableBehaviour, StatGrowth> _allyStacks = [];
    bool _skipInitialUpdate = true;

    protected override bool RefreshOnAnyUnitTurnStarted => false;

    protected override void UpdateAura()
    {
        if (_skipInitialUpdate) _skipInitialUpdate = false;
        else if (!CanUse()) RemoveAllModifiers();
        else if (_statModifiers.Count > 0) GrowAllies();
    }

    protected override void RemoveAllModifiers()
    {
        foreach (var ally in _allyStacks.Keys.ToArray()) Release(ally);
    }

    void GrowAllies()
    {
        foreach (var fallen in _allyStacks.Keys.Where(ally => !AttackableBehaviour.IsAlive(ally)).ToArray()) Release(fallen);

        foreach (var ally in GetAuraTargets().Where(AttackableBehaviour.IsAlive))
        {
            if (!_allyStacks.TryGetValue(ally, out var growth))
                growth = _allyStacks[ally] = new StatGrowth(ally.StatsContainer, _statModifiers, SourceId);

            growth.Grow();
            NotifyLevel(ally, growth.Level);
            NotifyActed(ally);
        }
    }

    void Release(AttackableBehaviour ally)
    {
        _allyStacks[ally].Clear();
        _allyStacks.Remove(ally);
        NotifyLevel(ally, 0);
    }
}
