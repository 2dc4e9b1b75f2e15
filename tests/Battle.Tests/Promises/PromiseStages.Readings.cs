/*
 * Supplies the actions and measurements that the stage tables call. Hit, Kill, Dodge and Groups
 * drive the arena, and the readings wrap them to turn the change they cause into a plain number,
 * often a ratio to 1000. The state they share is the table: its hero, its enemies and the hits
 * recorded so far. Readings alter that state, so a second one on the same table starts from what
 * the first left behind, and those that must see only their own hits clear the record first.
 */
using Brimvale.Features.Battle.Board;
using Brimvale.Features.Battle.Projectiles;
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

// What is done and read on a stage.
static partial class PromiseStages
{
    static PromiseStage Usual => new();

    /// <summary>
    /// A blow of 1000 that lands for 800 reads as 800. The enemy carries sword, projectile and boss
    /// stats at once, which lets one stage serve melee, ranged and boss defences.
    /// </summary>
    static PromiseStage Struck => new(table => (double)Hit(table, Foe(table), table.Hero).Damage, Rounds: 0,
        Enemies: "SwordAttack 1,ProjectileAttack 1,IsBoss 1");

    static PromiseStage Companions => new(table => Mean(table, SA.Health), Rounds: 1);

    /// <summary>
    /// Looked up anew at each call, so after the first enemy leaves the list another one answers;
    /// an empty list throws.
    /// </summary>
    static UnitBehaviour Foe(CardTable table) => table.Arena.Units.EnemyUnits[0];

    static UnitBehaviour Companion(CardTable table) => table.Arena.CompanionsOf(table.Hero)[0];

    /// <summary>
    /// Average throws when the hero has no companions.
    /// </summary>
    static double Mean(CardTable table, StatAttribute stat) => table.Arena.CompanionsOf(table.Hero)
        .Average(each => (double)each.GetStat(stat));

    static DamageInstance Hit(CardTable table, UnitBehaviour from, UnitBehaviour to, float damage = 1000) => table.Arena.Hit(from, to,
        damage);

    static DamageInstance Crit(CardTable table) => table.Arena.Hit(table.Hero, Foe(table), 1000, hit => hit.WillBeCrit = true);

    /// <summary>
    /// Spawns its own victim with 1 health, so the enemies already on the stage are not used up.
    /// </summary>
    static void Kill(CardTable table) => table.Arena.Hit(table.Hero, table.Arena.Enemy("Health 1"), 1000);

    static void Repeat(int times, Action act) => Enumerable.Range(0, times).ToList().ForEach(_ => act());

    /// <summary>
    /// Gives the number of the first call that returns true, counted from 1, and makes no call
    /// after it. Throws if 99 calls all return false.
    /// </summary>
    static double HitsUntil(CardTable table, Func<bool> act) => Enumerable.Range(1, 99).First(_ => act());

    /// <summary>
    /// Dividing by 0.9 scales the share of misses up: 360 misses in 2000 blows are 0.18 and read as
    /// 0.2.
    /// </summary>
    static double Dodged(CardTable table) => Enumerable.Range(0, 2000)
        .Average(_ => Hit(table, Foe(table), table.Hero, 1).IsMissed ? 1 : 0) / 0.9;

    static double HealthShare(CardTable table) => (double)(table.Hero.GetCurrentHealth() / table.Hero.GetMaxHealth());

    /// <summary>
    /// Net change of health over the act, in units of the last argument: 300000 rising to 350000
    /// with 1000000 reads as 0.05. Damage taken during the act is subtracted, so a loss reads
    /// negative.
    /// </summary>
    static double Healed(CardTable table, Action act, double of)
    {
        var before = table.Hero.GetCurrentHealth();
        act();
        return (double)(table.Hero.GetCurrentHealth() - before) / of;
    }

    static double AttackAfter(CardTable table, Action act)
    {
        act();
        return (double)table.Hero.GetAttack() / 1000;
    }

    /// <summary>
    /// Reads the stat as it stands after the act, with nothing subtracted: 15 reads as 0.15,
    /// including any chance the hero had before.
    /// </summary>
    static double ChanceAfter(CardTable table, StatAttribute chance, Action act)
    {
        act();
        return (double)table.Hero.GetStat(chance) / 100;
    }

    /// <summary>
    /// A crit damage stat of 50 is the unit here, so 75 reads as 1.5.
    /// </summary>
    static double CritDamageAfter(CardTable table, Action act)
    {
        act();
        return (double)table.Hero.GetStat(SA.CritDamage) / 50;
    }

    static bool Rises(CardTable table, StatAttribute stat, Action act)
    {
        var before = table.Hero.GetStat(stat);
        act();
        return table.Hero.GetStat(stat) > before;
    }

    static void Dodge(CardTable table) => table.Arena.Hit(Foe(table), table.Hero, 1, hit => hit.IsMissed = true);

    static double NextLife(CardTable table)
    {
        // Death, revival and five units of world time must come in this order, as the share is
        // read from the life that follows.
        table.Hero.GetAttackable().Die(true);
        table.Hero.GetAttackable().TryRevive();
        table.Arena.World.Run(5);
        return HealthShare(table);
    }

    static double SentBack(CardTable table, UnitBehaviour victim)
    {
        // Earlier hits by the victim would otherwise be added to those it sends back now.
        table.Arena.Hits.Clear();
        Hit(table, Foe(table), victim);
        return Damage(table.Arena.HitsBy(victim)) / 1000;
    }

    /// <summary>
    /// Share of twenty turns in which the flash count rose; several flashes in one turn count once,
    /// so 7 such turns read as 0.35.
    /// </summary>
    static double EachTurn(CardTable table, Action before) => Enumerable.Range(0, 20).Count(_ =>
    {
        // Runs ahead of the flash count, so flashes it causes itself are not credited to the turn.
        before();
        var flashes = PromiseStage.Flashes(table);
        table.Arena.Turn(table.Hero);
        return PromiseStage.Flashes(table) > flashes;
    }) / 20.0;

    // The strikes of thirty turns, one by one.
    static List<int> Turns(CardTable table) => [.. Enumerable.Range(0, 30).Select(_ =>
    {
        // Without clearing, each entry would hold a running total instead of its own turn's
        // strikes.
        table.Arena.Hits.Clear();
        table.Arena.Turn(table.Hero);
        return Strikes(table).Count();
    })];

    /// <summary>
    /// Distance between the first two turns above the lowest count: 1, 1, 3, 1, 1, 3 gives 5 - 2 =
    /// 3. Fewer than two raised turns give 0.
    /// </summary>
    static double Period(CardTable table)
    {
        var turns = Turns(table);
        var peaks = turns.Index().Where(turn => turn.Item > turns.Min()).Select(turn => turn.Index).ToList();
        return peaks.Count > 1 ? peaks[1] - peaks[0] : 0;
    }

    static double Peak(CardTable table)
    {
        var turns = Turns(table);
        // The smallest raised turn less the lowest one, so 1, 3, 1, 4 gives 2. The equality test
        // also keeps Min from throwing on an empty sequence when all turns are alike.
        return turns.Max() == turns.Min() ? 0 : turns.Where(turn => turn > turns.Min()).Min() - turns.Min();
    }

    static double ShotsAfterDodge(CardTable table)
    {
        Dodge(table);
        table.Arena.Turn(table.Hero);
        return Strikes(table).Count();
    }

    /// <summary>
    /// 24 strikes with 4 crits read as 6; without a crit the result is not finite.
    /// </summary>
    static double EveryCrit(CardTable table) => Strikes(table).Count() / (double)Strikes(table).Count(hit => hit.IsCrit);

    static IEnumerable<DamageInstance> Impacts(CardTable table, string effect) => Strikes(table).Where(hit => hit.ImpactEffect == effect);

    static List<double> Storms(CardTable table)
    {
        // Groups is used here for the wave end and start around each of twenty turns; its average
        // is ignored.
        Groups(table, () =>
        {
            table.Arena.Turn(table.Hero);
            return true;
        });
        return [.. Casts(table).Select(hit => (double)hit.Damage / 1000)];
    }

    // Lets the shield rise and counts the hits that it takes.
    static double Swallowed(CardTable table)
    {
        table.Arena.Turn(table.Hero);
        // The hit that gets through ends the count and is taken off again: if the fourth is not
        // absorbed, 3 were.
        return HitsUntil(table, () => !Hit(table, Foe(table), table.Hero).IsAbsorbed) - 1;
    }

    /// <summary>
    /// Covers the lengths from the given least up to 5, so 3 adds up the sayings for 3, 4 and 5,
    /// then divides by 20.
    /// </summary>
    static double Combos(CardTable table, int least) =>
        Enumerable.Range(least, 6 - least).Sum(strikes => Said($"battle.strikes-{strikes}")(table)) / 20;

    /// <summary>
    /// Climbs from 0.01 and stops at the first survivor: deaths up to 0.15 read as 0.15, none as 0.
    /// </summary>
    static double FinishedAt(CardTable table) => Enumerable.Range(1, 99).Select(left => left / 100.0).TakeWhile(left =>
    {
        var enemy = table.Arena.Enemy("Health 100000");
        // The call takes a change, not a target: a share of 0.15 gives 15000 - 100000 = -85000,
        // which leaves 15000.
        enemy.GetAttackable().AdjustCurrentHealthSilently((float)left * 100000 - 100000);
        Hit(table, table.Hero, enemy, 1);
        return enemy.IsDead();
    }).LastOrDefault();

    static List<UnitBehaviour> Raise(CardTable table, int fallen)
    {
        for (var i = 0; i < fallen; i++) table.Arena.Hit(table.Hero, table.Arena.Enemy("Health 8"), 100);
        table.Arena.World.Run(3);
        return table.Arena.CompanionsOf(table.Hero);
    }

    static UnitBehaviour Giant(CardTable table)
    {
        // The card is picked between the end of one wave and the start of the next, with
        // companions already raised, and a round is played before the first companion is returned.
        Raise(table, 3);
        table.Arena.Events.OnEndWaveBattle();
        table.Pick("zo_heap");
        table.Arena.Events.OnWaveOrSubWaveStart();
        table.Arena.Events.OnStartWaveBattle();
        table.Arena.Round();
        return Companion(table);
    }

    /// <summary>
    /// The extra stats are glued onto "Health 1", so they must be empty or begin with a comma. The
    /// result counts all balls on the floor, not just those of these kills.
    /// </summary>
    static double Balls(CardTable table, string stats, int kills)
    {
        Repeat(kills, () => Hit(table, table.Hero, table.Arena.Enemy("Health 1" + stats)));
        table.Arena.World.Run(2);
        return table.Arena.Get<IExperienceBallsOnFloorTracker>().Count;
    }

    // Of one whose health decides whether the hero's blow is stronger.
    static double LowestHealth(CardTable table, UnitBehaviour unit) => Enumerable.Range(1, 100).Select(left => left / 100.0).First(left =>
    {
        // Health is set afresh for each share, rising from 0.01 to 1, so earlier blows leave no
        // trace; if no blow exceeds 1000, First throws.
        unit.SetStat(SA.CurrentHealth, unit.GetMaxHealth() * (float)left);
        return Hit(table, table.Hero, Foe(table)).Damage > 1000;
    });

    static double HealedAt(CardTable table)
    {
        for (var share = HealthShare(table); share > 0; share = HealthShare(table))
        {
            table.Hero.GetAttackable().AddHealth(-10000, false, false);
            // Noted before the blow, as the heal would raise the very share that is wanted.
            var left = HealthShare(table);
            if (Healed(table, () => Hit(table, Foe(table), table.Hero, 0), of: 1) > 0) return left;
        }
        return 0;
    }

    // In cents and ent attacks: what she gains by a meal, of what was on the table.
    static double Eaten(CardTable table)
    {
        table.Arena.Turn(table.Hero);
        // Summed between the turns, before the second can consume the ents: a total of 1000 and a
        // hero attack of 1500 give 0.5.
        var meal = table.Arena.CompanionsOf(table.Hero).Sum(ent => (double)ent.GetStat(SA.Attack));
        table.Arena.Turn(table.Hero);
        return meal > 0 ? ((double)table.Hero.GetAttack() - 1000) / meal : 0;
    }

    static void Near(CardTable table) => table.Arena.Units.EnemyUnits.ForEach(foe =>
        foe.Transform.Position = table.Hero.Transform.Position + Vector2.UnitX);

    // Wounds him bit by bit until the stat rises.
    static double HealthAtWhich(CardTable table, StatAttribute stat)
    {
        var usual = table.Hero.GetStat(stat);
        for (var i = 0; i < 99; i++)
        {
            // With a maximum of 1000000 each step is 0.01 of health, which the noise of 0.011 in
            // the tables allows for.
            table.Hero.GetAttackable().AddHealth(-10000, false, false);
            Hit(table, Foe(table), table.Hero, 0.001f);
            // Needs a strict rise over the value at the start, and gives the share after the step
            // that caused it.
            if (table.Hero.GetStat(stat) > usual) return HealthShare(table);
        }
        return 0;
    }

    /// <summary>
    /// Ends and restarts the wave before each of twenty tries, then gives the share that succeeded:
    /// 5 reads as 0.25.
    /// </summary>
    static double Groups(CardTable table, Func<bool> happens) => Enumerable.Range(0, 20).Average(_ =>
    {
        table.Arena.Events.OnWaveOrSubWaveEnd();
        table.Arena.Events.OnWaveOrSubWaveStart();
        return happens() ? 1 : 0;
    });

    /// <summary>
    /// Adds stacks of every effect on the unit, whatever its kind, so stages must keep unrelated
    /// effects away.
    /// </summary>
    static double Stacks(UnitBehaviour unit) => unit.UnitEffectsBehaviour.Effects.Sum(effect => effect.StackCount);

    static double StacksAfterTurn(CardTable table)
    {
        table.Arena.Turn(table.Hero);
        return Stacks(Foe(table));
    }

    static double Shots(CardTable table)
    {
        var shots = 0;
        // Attached before the turn, or its projectiles would go uncounted.
        table.Hero.OnProjectileCreated += (_, _) => shots++;
        table.Arena.Turn(table.Hero);
        return shots;
    }

    static List<AutoAttackProjectileBehaviour> ArrowsOfTurns(CardTable table, int turns)
    {
        List<AutoAttackProjectileBehaviour> arrows = [];
        table.Hero.OnProjectileCreated += (arrow, _) => arrows.Add(arrow);
        Repeat(turns, () => table.Arena.Turn(table.Hero));
        return arrows;
    }

    /// <summary>
    /// Keeps the radius of the last arrow about to hit, or 0 if none does.
    /// </summary>
    static double ArrowRadius(CardTable table)
    {
        float radius = 0;
        table.Hero.OnBeforeProjectileHit += arrow => radius = arrow.HitRadius;
        table.Arena.Turn(table.Hero);
        return radius;
    }

    // Of the arrows for which the card has acted.
    static double Bouncing(CardTable table) =>
        ArrowsOfTurns(table, 3000).Count(arrow => ((AutoAttackProjectileData)arrow.Data).ChainTargetsAmount > 0)
            / (double)PromiseStage.Flashes(table);

    static double Orbs(CardTable table) => (double)table.Hero.GetStat(SA.MunaraOrbsCurrentAmount);

    static double BulletsAfterKill(CardTable table)
    {
        // Emptied first, so what is left after the kill is what the kill gave back.
        table.Hero.SetStat(SA.CowboyAutoAttackBulletsLeft, 0);
        Kill(table);
        return (double)table.Hero.GetStat(SA.CowboyAutoAttackBulletsLeft);
    }

    /// <summary>
    /// Decides every hit as it resolves: true for the hero's until a crit is recorded, false for
    /// all others, which overrides what was rolled.
    /// </summary>
    static void CritOnce(CardTable table) => table.Arena.Events.OnBeforeDamageInstanceResolved += hit =>
        hit.WillBeCrit = hit.Source == table.Hero.GetAttackable() && !table.Arena.Hits.Any(earlier => earlier.IsCrit);

    static void Crowd(CardTable table) =>
        table.Arena.Units.EnemyUnits[1].Transform.Position = Foe(table).Transform.Position + new Vector2(0, 0.3f);

    // What the second enemy takes of the first blow, as a share of what the first one does.
    static double Spread(CardTable table) => Strikes(table).Take(2).ToList() is [var first, var second] && second.Target != first.Target
        ? (double)(second.Damage / first.Damage) : 0;

    static double Caught(CardTable table) => table.Arena.Hits.Count(hit => hit.Source == hit.Target);

    static double Bounced(CardTable table) => Enumerable.Range(0, 20).Average(_ =>
    {
        table.Arena.Hits.Clear();
        // Resetting the counter puts each of the twenty turns at the same point; more than one
        // recorded hit then counts as a bounce.
        table.Hero.SetStat(SA.JesterTurnCounter, 1);
        table.Arena.Turn(table.Hero);
        return table.Arena.Hits.Count > 1 ? 1 : 0;
    });

    static double Burst(CardTable table)
    {
        var (ent, arena) = (Companion(table), table.Arena);
        // Read while the ent still lives, as the blow below is meant to kill it.
        var attack = ent.GetStat(SA.Attack);
        ent.Transform.Position = Foe(table).Transform.Position;
        arena.Hits.Clear();
        Hit(table, Foe(table), ent, 1e9f);
        // Gives the burst time to land before hits on enemies are searched; none found reads as 0.
        arena.World.Run(2);
        return arena.Hits.Where(hit => hit.Target.UnitType == UnitType.Enemy).Select(hit => (double)(hit.Damage / attack))
            .FirstOrDefault();
    }

    static double SharedByRoots(CardTable table)
    {
        table.Arena.Hits.Clear();
        Hit(table, table.Hero, Foe(table));
        table.Arena.World.Run(3);
        // First hit on anyone but the struck enemy, per 1000 dealt: 250 reads as 0.25, none as 0.
        return table.Arena.Hits.Where(hit => hit.Target != Foe(table).GetAttackable()).Select(hit => (double)hit.Damage / 1000)
            .FirstOrDefault();
    }

    /// <summary>
    /// Weakest over strongest of the hits not dealt by the hero: 300 and 600 read as 0.5. Fewer
    /// than two give 0.
    /// </summary>
    static double Mauled(CardTable table) => table.Arena.Hits.Where(hit => hit.Source != table.Hero.GetAttackable())
        .Select(hit => (double)hit.Damage).ToList() is { Count: > 1 } swipes ? swipes.Min() / swipes.Max() : 0;

    static double Bled(CardTable table) => table.Arena.Hits.Where(hit => hit.ContainsDamageTag(table.Arena.Tags.DotDamageTag))
        .Select(hit => (double)(hit.Damage / Companion(table).GetStat(SA.Attack))).FirstOrDefault();

    /// <summary>
    /// Passes a change that leaves the given share only from full health: 0.3 of 1000 is a change
    /// of -700.
    /// </summary>
    static void WoundCompanions(CardTable table, float left) => table.Arena.CompanionsOf(table.Hero)
        .ForEach(each => each.GetAttackable().AdjustCurrentHealthSilently(each.GetMaxHealth() * (left - 1)));
}
