using System.Collections;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.Battle.Units;

/// <summary>How a melee attacker gets to its target and back; it sits beside the attack action.</summary>
public abstract class MeleeAttackMovement : Component
{
    const float StepAtFullSpeed = 1.4f;

    /// <summary>How many times quicker than usual it gets there and back, for those who act one after another in a crowd.</summary>
    float _pace = 1;

    GameConfig _config;

    protected UnitBehaviour Unit { get; private set; }

    /// <summary>Where the unit goes after striking, in its parent's space.</summary>
    protected Vector2 ReturnLocalPosition { get; set; }

    protected float MovementDuration => (_config.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed ? 0.25f : 0.3f) / _pace;

    protected float AttackDistance => (float)Unit.GetStat(SA.MeleeAttackDistance);

    /// <summary>How far the unit walks in one attack.</summary>
    protected float Step => (float)Unit.GetStat(SA.MovementSpeed) / 100 * StepAtFullSpeed;

    void Construct(GameConfig config) => _config = config;

    public virtual void Initialize(UnitBehaviour unit) => Unit = unit;

    /// <summary>The distance from which the unit can strike within one turn.</summary>
    public float GetEffectiveAttackRange() => AttackDistance + Step;

    public virtual void CalculateReturnPosition(AttackableBehaviour target) => ReturnLocalPosition = Unit.Transform.LocalPosition;

    public abstract IEnumerator MoveToTarget(AttackableBehaviour target);

    /// <summary>Whether the last approach came near enough to strike.</summary>
    public virtual bool IsMovementReachedTarget() => true;

    public abstract IEnumerator MoveToReturnPosition();

    /// <summary>How near the unit comes to the target: its attack distance, unless their bodies meet before that.</summary>
    protected float GetContactDistance(AttackableBehaviour target) =>
        MathF.Max(AttackDistance, Unit.GetAttackable().BodyRadius + target.BodyRadius);
}
