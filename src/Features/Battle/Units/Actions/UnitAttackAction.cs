using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>An action aimed at a target. It frames the attack with flags, effects and events; subclasses move, animate and hit.</summary>
public abstract class UnitAttackAction : UnitActionBehaviour
{
    protected AttackablesContainer _attackablesContainer;

    UnitAttackEffect[] _attackEffects = [];
    Routine? _attackRoutine;

    public event Action OnAttackStart = delegate { };

    public event Action OnAttackFinished = delegate { };

    /// <summary>For an action whose readiness changes between turns; the turn itself asks <see cref="CanUse"/> each time.</summary>
    public Action OnCanUseStateChanged = delegate { };

    public AttackableBehaviour? Target { get; set; }

    /// <summary>True once the attack has struck during its current use.</summary>
    public bool AttackThisTurn { get; set; }

    void Construct(AttackablesContainer attackables) => _attackablesContainer = attackables;

    protected override void OnCreated() => _attackEffects = [.. GetComponentsInChildren<UnitAttackEffect>()];

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        foreach (var effect in _attackEffects) effect.Initialize(unit);

        unit.GetAttackable().OnDeath -= AbandonAttack;
        unit.GetAttackable().OnDeath += AbandonAttack;
    }

    public override bool CanUse() => GetTarget() != null && AttributeRequirementMet();

    /// <summary>The <see cref="CanUse"/> of skills that are cast by chance, in percent.</summary>
    public bool CanUseWithChance(float chance) =>
        GetTarget() != null
        && World.Random.RollPercent(chance + Unit.GetStat(SA.SkillCastExtraChance))
        && AttributeRequirementMet();

    public virtual AttackableBehaviour? GetTarget() => _attackablesContainer.GetClosestOpposingAttackable(Unit.UnitType, Unit.Transform);

    public virtual BigFloat GetAttackDamage() => Unit.GetAttack();

    public virtual bool ReachedTarget() => true;

    public override IEnumerator OnAttackCoroutine()
    {
        var attackable = Unit.GetAttackable();
        attackable.ForgetCounterAttacks();
        attackable.isUnitPerformingAttack = true;

        // A routine of its own, so that it can be interrupted while this one goes on to clean up.
        _attackRoutine = StartRoutine(PerformAttackWithEffects());
        if (attackable.isDead) InterruptAttack();
        else yield return _attackRoutine;

        FinishAttack();
        while (attackable.isBeingCounterAttacked) yield return null;
    }

    /// <summary>Stops a running attack at once.</summary>
    public void InterruptAttack()
    {
        _attackRoutine?.Stop();
        AttackThisTurn = false;
        Unit.GetAttackable().ForgetCounterAttacks();
        Unit.GetAttackable().isUnitPerformingAttack = false;
        FinishAttack();
    }

    /// <summary>The attack itself. Overrides run this base at the point at which their attack starts.</summary>
    protected virtual IEnumerator PerformAttack()
    {
        AttackThisTurn = false;
        OnAttackStart();
        yield break;
    }

    /// <summary>Runs once after every attack, also one that was interrupted or in which the unit died: undo temporary buffs here.</summary>
    protected virtual void OnAttackCleanup()
    {
    }

    /// <summary>Plays a clip to its end and calls back at the moment its blow lands.</summary>
    protected virtual IEnumerator PlayAttackAction(UnitAnimationBehaviour animation, UnitClip clip, bool isBonus, Action? callback)
    {
        animation.PlayToIdleAnimation(clip, isBonus, out var callbackTime, out var animationTime);
        yield return Wait.Seconds(callbackTime);
        callback?.Invoke();
        yield return Wait.Seconds(animationTime - callbackTime);
    }

    IEnumerator PerformAttackWithEffects()
    {
        yield return TriggerAttackEffects(UnitAttackEffectOrder.BeforeAttackActionPerformed);
        yield return PerformAttack();
        yield return TriggerAttackEffects(UnitAttackEffectOrder.AfterAttackActionPerformed);
        Unit.OnAttackActionPerformed(this);
    }

    IEnumerator TriggerAttackEffects(UnitAttackEffectOrder order)
    {
        if (!ReachedTarget()) yield break;

        foreach (var effect in _attackEffects)
        {
            if (effect.EffectOrder != order) continue;

            (effect as ISpawnPassiveIconOnUse)?.SpawnIcon();
            yield return effect.TriggerEffect(Target);
        }
    }

    void FinishAttack()
    {
        if (_attackRoutine == null) return;

        _attackRoutine = null;
        OnAttackCleanup();
        OnAttackFinished();
        Unit.GetAttackable().isUnitPerformingAttack = false;
    }

    // Death stops the turn that waits for the attack, but not the attack: a fallen hero would fight on lying down.
    void AbandonAttack(AttackableBehaviour fallen)
    {
        if (_attackRoutine != null) InterruptAttack();
    }
}
