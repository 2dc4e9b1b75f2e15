using System.Collections;

namespace Brimvale.Features.Battle.Units;

// Dying, leaving the scene and coming back.
public sealed partial class AttackableBehaviour
{
    const float LongestDeathAnimation = 2;

    /// <summary>Plays the death clip before the unit is removed, instead of removing it at once.</summary>
    public bool ForceDeathAnimation;

    /// <summary>Whether an enemy's death counts in the statistics.</summary>
    public bool CountsAsEnemyKill = true;

    bool _isDestroyedOnDeath;
    bool _deathAnimationTriggered;
    bool _isBeingRemoved;

    public event Action<AttackableBehaviour> OnDeath = delegate { };

    public event Action<AttackableBehaviour> OnRevive = delegate { };

    /// <summary>The moment for the effect with which the unit falls or vanishes.</summary>
    public event Action OnDeathShown = delegate { };

    /// <summary>An extra life has been spent; <see cref="OnRevive"/> follows in about a second.</summary>
    public event Action OnExtraLifeStarted = delegate { };

    public bool isDead { get; private set; }

    /// <summary>Whether the last death check allowed on-death effects.</summary>
    public bool ShouldTriggerDeathEffects { get; set; } = true;

    bool IsSpedUp => _config.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed;

    float RevivePace => IsSpedUp ? 0.75f : 1;

    /// <summary>Somebody has heard of this kill. The unit may have fallen to a blow in the middle of a hit, but it has died once.</summary>
    public bool IsKillCredited { get; set; }

    public bool IsDead() => isDead;

    /// <summary>Kills the unit whatever its health and shield.</summary>
    public void Die(bool shouldApplyDeathEffects)
    {
        if (isDead) return;

        _health.SetValue(0);
        TryToDie(shouldApplyDeathEffects);
    }

    /// <summary>The death check: a unit without health dies, once.</summary>
    public void TryToDie(bool shouldApplyDeathEffects)
    {
        if (isDead) return;

        ShouldTriggerDeathEffects = shouldApplyDeathEffects;
        if (GetHealth() > 0) return;

        _haptics.TriggerLightImpact();
        isDead = true;
        OnDeath(this);
        // A listener may have brought the unit back at once.
        if (!isDead || !TryGetUnitBehaviour(out var unit)) return;

        Fall(unit, withEffects: shouldApplyDeathEffects && unit.HasOnDeathEffects());
        if (UnitType == UnitType.Enemy && CountsAsEnemyKill) _statistics.AddEnemiesKilled(1);
    }

    void Fall(UnitBehaviour unit, bool withEffects)
    {
        if (withEffects)
        {
            ForceDeathAnimation = true;
            ApplyPendingDeathVisuals(unit);
            _attackables.MoveToPendingDeathUnits(this);
            return;
        }

        if (!ForceDeathAnimation) SpawnDeathFX();
        if (_isDestroyedOnDeath)
        {
            KillUnit();
            return;
        }

        _attackables.MoveToDeadUnits(this);
        unit.Animation.Die();
    }

    public void ApplyPendingDeathVisuals(UnitBehaviour unitBehaviour)
    {
        unitBehaviour.Animation.Die();
        _deathAnimationTriggered = true;
    }

    public void SpawnDeathFX() => OnDeathShown();

    /// <summary>Takes the unit off every list and, after its death clip, out of the scene.</summary>
    public void KillUnit()
    {
        if (_isBeingRemoved) return;

        _isBeingRemoved = true;
        // On the container, because a routine of this object would stop when it is switched off.
        _attackables.StartRoutine(DestroyOnDeath());
        _attackables.UnregisterUnit(this);
    }

    IEnumerator DestroyOnDeath()
    {
        if (ForceDeathAnimation && TryGetUnitBehaviour(out var unit))
        {
            var animation = unit.Animation;
            if (!_deathAnimationTriggered && !animation.IsDeathAnimationPlaying()) ApplyPendingDeathVisuals(unit);

            var deadline = Clock.Time + LongestDeathAnimation;
            while (!IsDestroyed && animation.IsDeathAnimationPlaying() && Clock.Time < deadline) yield return null;
            if (!IsDestroyed) SpawnDeathFX();
        }

        if (IsDestroyed) yield break;

        Object.SetActive(false);
        yield return null;
        Object.Destroy();
    }

    /// <summary>Spends the first extra life that the unit has and starts its revive; false when it has none.</summary>
    public bool TryRevive()
    {
        if (TrySpendExtraLife(SA.ExtraLifeFromDefenderSet, SA.ExtraLifeFromDefenderSetHealthPercent)) return true;
        if (TrySpendExtraLife(SA.BarbarianSecondExtraLife, SA.BarbarianSecondExtraLifeHealthPercent)) return true;

        var gear = SA.SGearEnhancementStats;
        if (!TrySpendExtraLife(gear.ReviveAvailableCharges, gear.ReviveHealthPercent)) return false;

        StatsContainer.GetStat(gear.ReviveConsumedCount).SetValue(GetStat(gear.ReviveConsumedCount) + 1);
        return true;
    }

    bool TrySpendExtraLife(StatAttribute lives, StatAttribute healthPercent)
    {
        if (MathF.Round((float)GetStat(lives)) <= 0) return false;

        _unit?.FlashCards(lives);
        StartRoutine(ExtraLifeReviveCoroutine((float)GetStat(healthPercent)));
        StatsContainer.GetStat(lives).SetValue(GetStat(lives) - 1);
        return true;
    }

    public IEnumerator ExtraLifeReviveCoroutine(float healthPercentage)
    {
        OnExtraLifeStarted();
        yield return Wait.Seconds(0.1f * RevivePace);
        SpawnDeathFX();
        _unit?.Animation.Die();
        yield return Wait.Seconds(RevivePace);
        ReviveWithHealth(GetMaxHealth() * healthPercentage / 100);
    }

    /// <summary>The same darkening and return, without playing the death again.</summary>
    public IEnumerator ReviveCoroutine(float healthPercentage)
    {
        OnExtraLifeStarted();
        yield return Wait.Seconds(RevivePace);
        ReviveWithHealth(GetMaxHealth() * healthPercentage / 100);
    }

    public void ReviveWithMaxHealth() => ReviveWithHealth(GetMaxHealth());

    public void ReviveWithHealth(BigFloat healthToAdd)
    {
        isDead = false;
        IsKillCredited = false;
        _deathAnimationTriggered = false;
        _attackables.MoveToAliveUnits(this);
        SpawnHealParticles();
        AddHealth(healthToAdd, showText: false, applyHealthEfficiency: false);
        _unit?.Animation.Idle();
        OnRevive(this);
    }
}
