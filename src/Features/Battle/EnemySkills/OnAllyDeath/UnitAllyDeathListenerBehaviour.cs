using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Reacts, within the hit that did it, when an ally of its living unit dies.</summary>
public abstract class UnitAllyDeathListenerBehaviour : UnitTimedPassiveActionBehaviour
{
    protected AttackablesContainer _attackablesContainer;

    void Construct(AttackablesContainer attackables) => _attackablesContainer = attackables;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        _attackablesContainer.OnAliveAttackableRemoved += HandleAliveAttackableRemoved;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _attackablesContainer.OnAliveAttackableRemoved -= HandleAliveAttackableRemoved;
    }

    /// <summary>The fallen ally still lies on the field, with its stats.</summary>
    protected abstract void OnAllyDeath(UnitBehaviour ally);

    void HandleAliveAttackableRemoved(AttackableBehaviour removed)
    {
        if (removed is not { isDead: true, ShouldTriggerDeathEffects: true } || removed.UnitType != Unit.UnitType) return;

        if (!Owner.isDead && CanUse() && removed.TryGetUnitBehaviour(out var ally)) OnAllyDeath(ally);
    }
}
