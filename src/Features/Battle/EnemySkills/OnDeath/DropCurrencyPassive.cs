/*
 * Pays the balls stored in the unit's stat into the battle's count. The coroutine reads the store,
 * sends that many icons to the ball counter and waits for them, then adds the balls and empties
 * the stat.
 */
using System.Collections;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.EnemySkills;

/// <summary>Gives the player back the balls that its unit has stolen, as long as a hero lives to take them.</summary>
public sealed class DropCurrencyPassive : UnitPassiveActionBehaviour
{
    IBattleWithSkillCards _battle;
    AttackablesContainer _attackables;
    InGameEventsContainer _events;

    static StatAttribute Stored => SA.EffectsStats.CurrencyStats.StoredCurrencyAmount;

    void Construct(IBattleWithSkillCards battle, AttackablesContainer attackables, InGameEventsContainer events)
    {
        _battle = battle;
        _attackables = attackables;
        _events = events;
    }

    public override bool CanUse() => base.CanUse() && Unit.GetStat(Stored) > 0;

    public override IEnumerator OnPassiveActionCoroutine()
    {
        // Leaving here keeps the stat untouched, so nothing is paid or lost.
        if (_attackables.AlivePlayerAttackables is not [{ isDead: false } hero, ..]) yield break;

        var balls = SkillRules.Count(Unit.GetStat(Stored));
        if (balls > 0 && Unit.UnitBallIconSpawner is { } icons)
        {
            // The callback sets this and ends the wait below; a unit without an icon spawner pays
            // at once.
            var hasArrived = false;
            var counter = _events.LocateBallCounter?.Invoke() ?? hero.Transform.Position;
            icons.SpawnIconBatch(balls, counter, Unit.Transform.Position, () => hasArrived = true);
            while (!hasArrived) yield return null;
        }

        // Added as long, since two large int counts could overflow, and capped at the int maximum.
        _battle.SetExperienceBalls((int)Math.Min((long)_battle.GetExperienceBalls() + balls, int.MaxValue));
        Unit.SetStat(Stored, 0);
    }
}
