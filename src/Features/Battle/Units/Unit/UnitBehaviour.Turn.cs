using System.Collections;

namespace Brimvale.Features.Battle.Units;

// One turn, phase by phase.
public sealed partial class UnitBehaviour
{
    const float PauseAfterDeath = 0.7f;
    const float LongestHitAnimationWait = 0.5f;

    Routine? _turnRoutine;
    Routine? _deathEffectsRoutine;
    bool _isTargetKilled;
    bool _lastKillTriggersFury = true;

    public event Action OnTurnStarted = delegate { };

    /// <summary>Not raised for a turn that was cut short.</summary>
    public event Action OnTurnEnded = delegate { };

    public bool TurnInProgress { get; private set; }

    /// <summary>In somebody else's turn, the unit answers an attack with a whole pass of its actions.</summary>
    public bool IsAnswering { get; set; }

    bool HasOpponents => _attackables.AnyAliveOpposingAttackablesLeft(UnitType);

    /// <summary>Plays one whole turn. Run it on something that outlives the unit, which may die in it.</summary>
    public IEnumerator MakeTurnCoroutine(Action? turnCompletedCallback = null)
    {
        if (AttackableBehaviour.IsAlive(_attackable) && Object.ActiveInHierarchy)
        {
            _turnRoutine = StartRoutine(TurnLogic());
            // The very first step may have ended the turn, before there was a routine to stop.
            if (!TurnInProgress) StopTurnLogic();

            // Waits for the routine rather than for the turn's end, which a unit that flees or is removed never reaches.
            if (_turnRoutine != null) yield return _turnRoutine;
        }

        if (_attackable.isDead && !_config.GameSpeedUpConfig.SpeedUpSmallDelaysAndSpeed) yield return Wait.Seconds(PauseAfterDeath);
        turnCompletedCallback?.Invoke();
    }

    public IEnumerator TurnLogic()
    {
        StartTurn();
        if (UnitEffectsBehaviour.Effects.Any(effect => effect is DotDamageEffectBehaviour)) yield return WaitWhileHitAnimationInProgress();

        yield return ActivateUnitPassiveActions(PassiveActionTurnOrder.BeforeStatusEffects);
        yield return ResolveTurnBasedEffects();
        if (_attackable.isDead) yield break;

        // Read before the durations shrink, so that a stun also costs the turn in which it ends.
        var stunned = IsUnitStunned();
        UnitEffectsBehaviour.ReduceTurnBasedEffectsDuration(EffectReduceDurationType.BeforeTurn);
        yield return ActivateUnitPassiveActions(PassiveActionTurnOrder.BeforeUnitActions);

        if (stunned) ShowUnitEventText(StunTemplateWT);
        else yield return Act();

        ReducePetSkillsCooldowns();
        UnitEffectsBehaviour.ReduceTurnBasedEffectsDuration(EffectReduceDurationType.AfterTurn);
        yield return ActivateUnitPassiveActions(PassiveActionTurnOrder.AfterUnitActions);
        yield return TryProcessKilledUnitsEffects();
        EndTurn();
    }

    /// <summary>Shows on the deck that the cards behind this stat have just acted.</summary>
    public void FlashCards(StatAttribute attribute) => BattleDeckVFXService.Trigger(Stats.GetStat(attribute));

    public void StartTurn()
    {
        TurnInProgress = true;
        OnTurnStarted();
    }

    public void EndTurn()
    {
        TurnInProgress = false;
        OnTurnEnded();
    }

    /// <summary>Cuts a running turn short: its remaining phases do not run.</summary>
    public void StopTurnLogic()
    {
        _turnRoutine?.Stop();
        _turnRoutine = null;
        _isExecutingMultiAttack = false;
        TurnInProgress = false;
    }

    public IEnumerator ResolveTurnBasedEffects() => UnitEffectsBehaviour.ResolveTurnBasedEffects();

    public IEnumerator WaitWhileHitAnimationInProgress()
    {
        var deadline = Clock.Time + LongestHitAnimationWait;
        while (Animation.IsHitAnimationPlaying() && Clock.Time < deadline) yield return null;
    }

    IEnumerator Act()
    {
        _isTargetKilled = false;
        var petsFinished = false;
        StartRoutine(ActivatePetSkillsCoroutine(() => petsFinished = true));
        yield return ActivateUnitActionsCoroutine();
        while (!petsFinished) yield return null;

        // Blood fury has the first claim on a kill, and a failed roll uses the kill up.
        for (var left = (int)BigFloat.RoundToInt(GetStat(SA.FuryAttackCount)); _isTargetKilled && left > 0; left--)
        {
            if (!ConsumeKillForFury() || !World.Random.RollPercent(GetStat(SA.MultiAttackChance_BloodFury))) continue;

            FlashCards(SA.MultiAttackChance_BloodFury);
            ShowUnitEventText(FuryTemplateWT);
            yield return ActivateUnitActions();
        }

        while (_isTargetKilled && ConsumeKillForFury() && GetStat(SA.Fury) > 0)
        {
            ShowUnitEventText(FuryTemplateWT);
            yield return ActivateUnitActionsCoroutine();
        }
    }

    bool ConsumeKillForFury()
    {
        _isTargetKilled = false;
        return _lastKillTriggersFury && HasOpponents;
    }

    void OnTargetKilled(AttackableBehaviour target)
    {
        _isTargetKilled = true;
        _lastKillTriggersFury = target.GetStat(SA.TargetTriggersFury) > 0;
    }

    /// <summary>Lets every fallen enemy with on-death passives run them, last fallen first, and removes it.</summary>
    public IEnumerator TryProcessKilledUnitsEffects()
    {
        var pending = _attackables.GetPendingDeathAttackablesByType(UnitType.Enemy).ToArray();
        for (var i = pending.Length - 1; i >= 0; i--)
        {
            if (!pending[i].TryGetUnitBehaviour(out var fallen)) continue;

            // Turns overlap, so several units may come here for the same fallen one; its effects run once, on itself.
            if (fallen._deathEffectsRoutine == null && fallen.HasOnDeathEffects())
                fallen._deathEffectsRoutine = fallen.StartRoutine(fallen.RunDeathEffects());

            if (fallen._deathEffectsRoutine != null) yield return fallen._deathEffectsRoutine;
        }
    }

    IEnumerator RunDeathEffects()
    {
        yield return ActivateUnitPassiveActions(PassiveActionTurnOrder.OnUnitDeath);
        _attackable.KillUnit();
    }
}
