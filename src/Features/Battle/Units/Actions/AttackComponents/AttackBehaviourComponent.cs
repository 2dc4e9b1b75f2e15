namespace Brimvale.Features.Battle.Units;

/// <summary>A component that reacts each time its unit finishes a strike.</summary>
public abstract class AttackBehaviourComponent : Component
{
    protected UnitBehaviour Unit { get; private set; }

    protected override void OnCreated() => Unit = UnitBehaviour.Of(this);

    protected override void OnEnabled() => Unit.OnPerformedAttackEnd += OnPerformedAttackEnd;

    protected override void OnDisabled() => Unit.OnPerformedAttackEnd -= OnPerformedAttackEnd;

    protected abstract void OnPerformedAttackEnd(AttackableBehaviour? target);
}
