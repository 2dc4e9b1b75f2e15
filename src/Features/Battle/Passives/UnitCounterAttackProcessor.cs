using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Lets a unit answer a hit or a dodge with a whole pass of its actions, for which the attacker's turn waits.</summary>
public sealed class UnitCounterAttackProcessor : EventDrivenUnitPassive
{
    StringWithTranslation _counterAttackText = "battle.counter-attack";

    readonly Queue<AttackableBehaviour> _counterAttacksToPerform = [];
    Routine? _counterAttackRoutine;

    protected override void OnUnitInitialize()
    {
        _unit.OnTurnStarted += OnTurnStarted;
        Attackable.OnAfterTakeDamage += OnHit;
        Attackable.OnEvade += OnEvade;
        Attackable.OnDeath += OnDeath;
    }

    protected override void TryUnsubscribe()
    {
        _unit.OnTurnStarted -= OnTurnStarted;
        Attackable.OnAfterTakeDamage -= OnHit;
        Attackable.OnEvade -= OnEvade;
        Attackable.OnDeath -= OnDeath;
        ReleaseAttackers();
    }

    void OnHit(DamageInstance hit) => TryCounterAttack(hit, SA.CounterAttackChance);

    void OnEvade(DamageInstance hit) => TryCounterAttack(hit, SA.CounterAttackOnEvade);

    void OnDeath(AttackableBehaviour unit) => Stop();

    void OnTurnStarted()
    {
        _unit.SetStat(SA.CounterAttackCounter, 0);
        Stop();
    }

    void TryCounterAttack(DamageInstance hit, StatAttribute chanceStat)
    {
        var chance = _unit.GetStat(chanceStat);
        if (chance <= 0 || !World.Random.RollChance(chance) || !AttackableBehaviour.IsAlive(hit.Source) || !CanAnswer(hit)) return;

        FlashCards(chanceStat);
        for (var left = Math.Max(_unit.GetRoundedStat(SA.CounterAttackAmount), 1); left > 0; left--)
        {
            _unit.IncrementStat(SA.CounterAttackCounter);
            _counterAttacksToPerform.Enqueue(hit.Source);
        }
        hit.Source.BeginCounterAttack(this);
        _counterAttackRoutine ??= StartRoutine(CounterAttack());
    }

    // One who is being answered doesn't answer in turn, or two units would never stop.
    bool CanAnswer(DamageInstance hit) =>
        !_unit.IsUnitStunned() && !Attackable.isDead && !Attackable.isBeingCounterAttacked && hit.Source != Attackable
        && !hit.ContainsDamageTag(_damageTagsProvider.DotDamageTag) && !hit.ContainsDamageTag(_damageTagsProvider.PoisonDotDamageTag)
        && _unit.GetRoundedStat(SA.CounterAttackCounter) < _unit.GetRoundedStat(SA.MaxCounterAttackCount);

    IEnumerator CounterAttack()
    {
        try
        {
            // The hit's death check is still to come.
            yield return null;

            // Thorns prick in the middle of the unit's own attack, and it can't make two at once.
            while (_unit.TurnInProgress) yield return null;

            while (_counterAttacksToPerform.TryPeek(out var attacker) && AttackableBehaviour.IsAlive(attacker))
            {
                // His kit may be striking back at the same attack, and comes first.
                if (attacker.IsCounterAttackedBeside(this)) yield return null;
                else yield return Answer(attacker);
            }
        }
        finally
        {
            // Also when he leaves the stage in the middle of it: the battle waits for the end of an answer.
            (_counterAttackRoutine, _unit.IsAnswering) = (null, false);
            ReleaseAttackers();
        }
    }

    IEnumerator Answer(AttackableBehaviour attacker)
    {
        _unit.IsAnswering = true;
        _unit.ShowUnitEventText(_counterAttackText);
        yield return _unit.ActivateUnitActionsCoroutine();
        _unit.IsAnswering = false;
        _counterAttacksToPerform.Dequeue();
        if (!_counterAttacksToPerform.Contains(attacker)) attacker.EndCounterAttack(this);
    }

    void Stop()
    {
        if (_counterAttackRoutine == null) return;

        _counterAttackRoutine.Stop();
        foreach (var attack in _unit.UnitActions.OfType<UnitAttackAction>()) attack.InterruptAttack();
    }

    void ReleaseAttackers()
    {
        while (_counterAttacksToPerform.TryDequeue(out var attacker)) attacker.EndCounterAttack(this);
    }
}
