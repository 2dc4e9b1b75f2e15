/*
 * Checks how a unit's turn runs: the order of its phases, extra attacks, fury, death and removal
 * in mid-turn, fast turns of several enemies and timed passives. The tests hang scripted actions,
 * passives and handlers on arena units, run turns to their end and then read the hits or the log.
 * Note builds the handlers that write to _log, so the order of its words is the order in which
 * things happened.
 */
using static Brimvale.Features.Battle.Units.PassiveActionTurnOrder;

namespace Brimvale.Battle.Tests.Units;

public sealed class TurnTests : IDisposable
{
    readonly Arena _arena = new();
    readonly List<string> _log = [];

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// A stun drops the unit's actions, but not its passives or the start and end of the turn.
    /// </summary>
    [Theory]
    [InlineData("", "start first before high equal-1 equal-2 low after end")]
    [InlineData("StunnedStatus 1", "start first before after end")]
    public void ATurnRunsItsPhasesInOrderAndEqualActionsAsTheyWereAdded(string stats, string expected)
    {
        var hero = _arena.Hero(stats, basedOn: "hero");
        hero.OnTurnStarted += Note("start");
        hero.OnTurnEnded += Note("end");
        // Passives and actions are added in another order than they must run, so only sorting by
        // phase and priority gives the expected log.
        _arena.Add(hero, new ScriptedPassive(AfterUnitActions, Note("after")));
        _arena.Add(hero, new ScriptedPassive(BeforeUnitActions, Note("before")));
        _arena.Add(hero, new ScriptedPassive(BeforeStatusEffects, Note("first")));
        _arena.Add(hero, new ScriptedAction(Note("low"), -5));
        _arena.Add(hero, new ScriptedAction(Note("equal-1")));
        _arena.Add(hero, new ScriptedAction(Note("equal-2")));
        _arena.Add(hero, new ScriptedAction(Note("high"), 5));
        // The hero has no Fury, so "locked" must stay out of the log.
        _arena.Add(hero, new ScriptedAction(Note("locked")) { RequiredAttribute = SA.Fury });

        _arena.Turn(hero);

        Assert.Equal(expected, string.Join(' ', _log));
    }

    /// <summary>
    /// In the second case the first turn strikes 1 + 3 consumable + 1 multi = 5 times and the next
    /// only 1 + 1, as the consumable ones are spent. In the first case the triple attack makes 3
    /// and the multi attack adds nothing to it.
    /// </summary>
    [Theory]
    [InlineData("TripleAttackChance 100, MultiAttackChance 100", 3, 3)]
    [InlineData("ExtraAttacksConsumable 3, MultiAttackChance 100", 5, 2)]
    [InlineData("ExtraAttacksDuringHits 1", 2, 2)]
    public void ExtraPasses(string stats, int firstTurn, int secondTurn)
    {
        var hero = _arena.Hero(stats);
        _arena.Enemy("Health 1000");

        _arena.Turn(hero);
        Assert.Equal(firstTurn, _arena.Hits.Count);
        _arena.Turn(hero);
        Assert.Equal(firstTurn + secondTurn, _arena.Hits.Count);
    }

    [Fact]
    public void UnderTheNewDeckRulesEverySourceRollsAndIsNamed()
    {
        _arena.Config.NewDecksConfig.IsEnabled = true;
        var hero = _arena.Hero();
        _arena.Enemy("Health 1000");
        hero.Stats.AddModifier(SA.ExtraAttacksConsumable, 2, StatModType.Flat, "once");
        hero.Stats.AddModifier(SA.MultiAttackChance, 100, StatModType.Flat, "a");
        hero.Stats.AddModifier(SA.MultiAttackChance, 100, StatModType.Flat, "b");
        hero.Stats.AddModifier(SA.ExtraAttacksDuringHits, 2, StatModType.Flat, "during");
        hero.OnMultiAttackProcessed += _log.Add;

        _arena.Turn(hero);

        // Each extra pass is named after the source of its modifier: two consumable ones, one for
        // each of the two certain multi attack chances, then two during hits.
        Assert.Equal("once once a b during during", string.Join(' ', _log));
    }

    /// <summary>
    /// One blow kills one enemy of 1 health. With Fury each kill brings another blow until all five
    /// are down, unless the victims have TargetTriggersFury 0, which ends it after the first.
    /// </summary>
    [Theory]
    [InlineData("", "", 1)]
    [InlineData("Fury 1", "", 5)]
    [InlineData("Fury 1", "TargetTriggersFury 0", 1)]
    [InlineData("FuryAttackCount 2, MultiAttackChance_BloodFury 100", "", 3)]
    [InlineData("FuryAttackCount 1, Fury 1", "", 1)]
    public void KillsGiveFury(string heroStats, string enemyStats, int kills)
    {
        var hero = _arena.Hero(heroStats);
        for (var i = 0; i < 5; i++) _arena.Enemy("Health 1," + enemyStats);

        _arena.Turn(hero);

        Assert.Equal(kills, _arena.Statistics.EnemiesKilled);
    }

    [Fact]
    public void AHeroWhoDiesOfThornsStopsStrikingAndStaysDown()
    {
        var hero = _arena.Hero("Health 5, ProjectileCount 3");
        _arena.Enemy("ReturnDamage 100");
        hero.OnTurnEnded += Note("end");

        _arena.Turn(hero);
        _arena.World.Run(2);

        // The damage returned by the first strike kills the hero, so the other two projectiles
        // never land and the end of the turn isn't raised.
        Assert.Single(_arena.HitsBy(hero));
        Assert.Empty(_log);
        Assert.Equal("death", hero.Animation.Character.ClipName);
        Assert.False(hero.GetAttackable().isUnitPerformingAttack);
    }

    [Fact]
    public void AUnitThatIsRemovedInItsTurnDoesNotHoldUpTheFight()
    {
        var runaway = _arena.Enemy(basedOn: "enemy");
        _arena.Add(runaway, new ScriptedAction(runaway.Object.Destroy));

        _arena.Turn(runaway);

        // Getting here is half the test: Turn must return though the unit it waits for is gone.
        Assert.Empty(_arena.Attackables.AliveAttackables);
    }

    [Fact]
    public void DeathEffectsRunOnceThoughSeveralTurnsEndTogether()
    {
        _arena.Hero(basedOn: "hero");
        var jelly = _arena.Enemy(basedOn: "enemy");
        _arena.Enemy(basedOn: "enemy");
        _arena.Enemy(basedOn: "enemy");
        _arena.Add(jelly, new ScriptedPassive(OnUnitDeath, Note("split")));
        // Dies before the fast turns begin, so several turns can end around the same dead unit.
        jelly.GetAttackable().Die(true);

        _arena.Run(FastUnitTurnUtility.MakeFastTurnForEnemyUnits(_arena.Units, _arena.Units.EnemyUnits, default, () => false));
        _arena.World.Run(1);

        Assert.Equal(["split"], _log);
        Assert.True(jelly.IsDestroyed);
    }

    [Fact]
    public void FastTurnsStartWithTheWalkersFromTheLastAndSkipTheRestOnceTold()
    {
        var hero = _arena.Hero("Health 1000");
        var near = _arena.Enemy(at: hero.Transform.Position + new Vector2(1.5f, 0));
        _arena.Turn(near);
        near.OnTurnStarted += Note("near");
        _arena.Enemy().OnTurnStarted += Note("far-1");
        _arena.Enemy().OnTurnStarted += Note("far-2");
        var delays = FastUnitTurnUtility.CreateWaitForSecondsDelays(_arena.Config.GameSpeedUpConfig);

        _arena.Run(FastUnitTurnUtility.MakeFastTurnForEnemyUnits(_arena.Units, _arena.Units.EnemyUnits, delays, () => false));
        Assert.Equal("far-2 far-1 near", string.Join(' ', _log));
        Assert.DoesNotContain(_arena.Units.Units, unit => unit.TurnInProgress);

        // The log still holds three words. The first start makes it four, the skip condition turns
        // true and the other two enemies start no turn.
        _arena.Run(FastUnitTurnUtility.MakeFastTurnForEnemyUnits(_arena.Units, _arena.Units.EnemyUnits, delays, () => _log.Count > 3));
        Assert.Equal(4, _log.Count);
    }

    [Theory]
    [InlineData(TurnTimingMode.Rate, false, "...x..x.", "32102102")]
    [InlineData(TurnTimingMode.Rate, true, "x..x..x.", "02102102")]
    [InlineData(TurnTimingMode.After, false, "...x....", "32100000")]
    public void ATimedPassiveRunsWhenItsCountdownShowsZero(TurnTimingMode mode, bool onFirstTurn, string runs, string countdown)
    {
        var enemy = _arena.Enemy(basedOn: "enemy");
        var timing = new PassiveActionTurnTiming { TimingMode = mode, TurnCount = 3, PerformOnFirstTurn = onFirstTurn, Icon = "timer" };
        var passive = _arena.Add(enemy, new ScriptedPassive(BeforeUnitActions, () => { }, timing));
        var icon = enemy.GetComponentInChildren<HUDStatusEffectBehaviour>()!;
        var (seenRuns, seenCountdown) = ("", "");

        for (var turn = 1; turn <= runs.Length; turn++)
        {
            // Both are read before the counter moves, so the character at index n belongs to a
            // TurnsCounter of n. Rate with 3 runs at 3 and 6, and at 0 too if onFirstTurn is set.
            // After runs at 3 alone, though its countdown then stays at 0.
            seenRuns += passive.CanUse() ? 'x' : '.';
            seenCountdown += icon.ValueText;
            enemy.SetStat(SA.TurnsCounter, turn);
        }

        Assert.Equal((runs, countdown), (seenRuns, seenCountdown));
    }

    /// <summary>
    /// Only builds the handler; the word is logged when the handler is called.
    /// </summary>
    Action Note(string what) => () => _log.Add(what);
}
