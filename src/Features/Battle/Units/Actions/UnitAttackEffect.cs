using System.Collections;

namespace Brimvale.Features.Battle.Units;

public enum UnitAttackEffectOrder
{
    AfterAttackActionPerformed,
    BeforeAttackActionPerformed,
}

/// <summary>A component on or under an attack action that runs before or after its attack.</summary>
public abstract class UnitAttackEffect : Component
{
    public UnitAttackEffectOrder EffectOrder { get; set; }

    protected UnitBehaviour Unit { get; private set; }

    public virtual void Initialize(UnitBehaviour unit) => Unit = unit;

    public abstract IEnumerator TriggerEffect(AttackableBehaviour? target);
}
