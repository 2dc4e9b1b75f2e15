/*
 * Adds a slow, stronger hits on the carrier, weaker hits by it and blindness to damage over time,
 * with strengths that subclasses supply in percent. The slow is worked out once in OnApplied,
 * which stacking and refreshing don't run again, while the other values are read anew at each hit
 * or turn start. OnSideEffect is the hook through which subclasses hear of them. OnRemoved has to
 * undo each modifier and subscription that OnApplied makes.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Damage over time that may also slow its carrier, blind it, weaken its hits and make hits on it stronger.</summary>
public abstract class APoisonEffectBehaviour : DotDamageEffectBehaviour
{
    const int BlindnessPenalty = -100;

    /// <summary>The stat-change effect that blinds; its template names the stat.</summary>
    Template? _blindnessEffectPrefab;

    protected enum SideEffect { Slowness, Crit, Blindness, Weakness }

    /// <summary>
    /// Must give the same string at application and removal, since the slow is found again by it.
    /// </summary>
    protected abstract string MovementSpeedReduceSource { get; }

    // All in percent.
    protected abstract float MovementSpeedReduction { get; }
    protected abstract float CritChance { get; }
    protected abstract float CritDamage { get; }
    protected abstract float BlindChance { get; }
    protected abstract float DamageReduction { get; }

    public override void OnApplied()
    {
        base.OnApplied();
        // Limits the slow to what the minimum speed leaves: with a minimum of 20, a reduction of
        // 90 becomes 80.
        var slowing = MathF.Min(MovementSpeedReduction, 100 - (float)Target.GetStat(SA.MinimumMovementSpeed));
        if (slowing > 0) Target.StatsContainer.AddModifier(SA.MovementSpeed, -slowing, StatModType.PercentMult, MovementSpeedReduceSource);

        if (slowing > 0) OnSideEffect(SideEffect.Slowness);
        _inGameEventsContainer.OnBeforeDamageInstanceResolved += OnBeforeDamage;
        TargetUnit.OnTurnStarted += OnTargetTurnStarted;
    }

    public StatusEffectPrefabWithParameters? CreateBlindnessEffect()
    {
        // Names no stat, so the template's own applies; the cap of one stack keeps a per-stack
        // penalty from growing beyond -100.
        var oneTurn = new StatChangeEffectParameters(1, new StatModifier(BlindnessPenalty, StatModType.Flat)) { MaxStacks = 1 };
        return _blindnessEffectPrefab == null ? null : new(_blindnessEffectPrefab, oneTurn);
    }

    protected virtual void OnSideEffect(SideEffect kind)
    {
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        Target.StatsContainer.RemoveAllModifiersFromSource(SA.MovementSpeed, MovementSpeedReduceSource);
        _inGameEventsContainer.OnBeforeDamageInstanceResolved -= OnBeforeDamage;
        TargetUnit.OnTurnStarted -= OnTargetTurnStarted;
    }

    void OnBeforeDamage(DamageInstance hit)
    {
        if (hit.Target == Target && Roll(CritChance))
        {
            hit.Damage *= CritDamage / 100;
            OnSideEffect(SideEffect.Crit);
        }

        if (hit.Source != Target || DamageReduction <= 0) return;
        // A reduction of 30 leaves 70 percent of the damage; the cap at 100 keeps it from turning
        // negative.
        hit.Damage *= (100 - MathF.Min(DamageReduction, 100)) / 100;
        OnSideEffect(SideEffect.Weakness);
    }

    void OnTargetTurnStarted()
    {
        if (!Roll(BlindChance) || CreateBlindnessEffect() is not { } blindness) return;
        _unitEffects.AddStatusEffect(blindness, Source);
        OnSideEffect(SideEffect.Blindness);
    }

    bool Roll(float chance) => chance > 0 && World.Random.Range(0f, 100f) < chance;
}
