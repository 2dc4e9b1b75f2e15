/*
 * Listens to the OnDeath of listed attackables and calls onDeath when one falls. The list blocks
 * double subscription and lets Clear detach those still watched.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>Tells of the deaths of those whom it was given, each once.</summary>
sealed class DeathWatch(Action onDeath)
{
    readonly List<AttackableBehaviour> _watched = [];

    public void Add(AttackableBehaviour attackable)
    {
        if (_watched.Contains(attackable)) return;

        _watched.Add(attackable);
        attackable.OnDeath += HandleEnemyDeath;
    }

    public void Add(IEnumerable<UnitBehaviour> units)
    {
        foreach (var unit in units) Add(unit.GetAttackable());
    }

    public void Clear()
    {
        foreach (var attackable in _watched) attackable.OnDeath -= HandleEnemyDeath;
        _watched.Clear();
    }

    void HandleEnemyDeath(AttackableBehaviour attackable)
    {
        // The fallen one is taken out before the callback runs, which may therefore add or clear
        // freely.
        attackable.OnDeath -= HandleEnemyDeath;
        _watched.Remove(attackable);
        onDeath();
    }
}
