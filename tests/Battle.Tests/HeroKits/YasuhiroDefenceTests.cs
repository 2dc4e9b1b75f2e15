/*
 * Checks how the samurai meets attacks: blocking, throwing shots back, answering with kunais and
 * holding a guard. An attacker takes its turn against him, the world runs on until what was thrown
 * has landed, and the health of both tells what happened. The last test plays whole fights with
 * all of it together and compares their records of hits.
 */
namespace Brimvale.Battle.Tests.HeroKits;

public sealed class YasuhiroDefenceTests : IDisposable
{
    const string Blocks = "SamuraiChanceToBlockAttack 100";
    const string Counters = "SamuraiChanceToCounterAttack 100";
    /// <summary>
    /// Contains the sure block as well, since a shot is thrown back only when it is parried.
    /// </summary>
    const string Mirror = Blocks + ", SamuraiReflectProjectileOnParryAttackDamageMultiplier 50";
    const string Blade = "SwordAttack 1, MovementSpeed 500";
    const string Shot = "ProjectileAttack 1";

    const string WholeKit = "Health 400, CritChance 20, SamuraiBlinkAmount 2, SamuraiChanceToPerformDoubleAttack 50, SamuraiDeathMark 1, "
        + "SamuraiChanceToPerformPentAttack 10, SamuraiChanceToBlockAttack 30, SamuraiChanceToCounterAttack 50, SamuraiSpirit 30, "
        + "SamuraiCounterAttackProjectileAmount 3, SamuraiExplosiveKunaiDamage 60, SamuraiSpiritJumpAmount 3, "
        + "SamuraiDefensivePoseChance 30, SamuraiReflectProjectileOnParryAttackDamageMultiplier 100, SamuraiChargeAttackPerHit 6";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// An attack does 40, a reflected shot half of that, and each of three kunais 10. So mirror and
    /// counter together cost the attacker 20 + 30 = 50. A stunned hero neither blocks nor answers,
    /// and one killed by the blow does not answer either.
    /// </summary>
    [Theory]
    [InlineData("", Blade, 60, 100)]
    [InlineData(Blocks, Blade, 100, 100)]
    [InlineData(Blocks, Shot, 100, 100)]
    [InlineData(Mirror, Shot, 100, 80)]
    [InlineData(Mirror, Shot + ", BossStats.HighDamageReduction 1", 100, 95)]
    [InlineData(Counters, Blade, 60, 70)]
    [InlineData(Counters, Shot, 60, 70)]
    [InlineData(Counters + ", SamuraiExplosiveKunaiDamage 50", Blade, 60, 60)]
    [InlineData(Counters + ", " + Mirror, Shot, 100, 50)]
    [InlineData(Counters + ", " + Blocks + ", StunnedStatus 1", Blade, 60, 100)]
    [InlineData(Counters + ", Health 40", Blade, 0, 100)]
    public void HeAnswersAnAttack(string stats, string attack, float heroHealth, float attackerHealth)
    {
        var hero = Hero($"SamuraiCounterAttackProjectileAmount 3, {stats}");
        var attacker = Attacker(_arena, $"Attack 40, {attack}");

        _arena.Turn(attacker);
        // Kunais and reflected shots are still in the air when the turn ends.
        _arena.World.Run(2);

        Assert.Equal((heroHealth, attackerHealth), (hero.Health(), attacker.Health()));
    }

    [Fact]
    public void KunaisAreSpreadOverAllEnemies()
    {
        Hero($"{Counters}, SamuraiCounterAttackProjectileAmount 5");
        UnitBehaviour[] enemies = [Attacker(_arena, Shot), Attacker(_arena, Blade)];

        _arena.Turn(enemies[0]);
        _arena.World.Run(1);

        // Five kunais over two enemies fall three and two. Sorting leaves open which of them gets
        // the third.
        Assert.Equal([70, 80], enemies.Select(enemy => enemy.Health()).Order());
    }

    [Fact]
    public void SkillHitsAreNeitherBlockedNorAnswered()
    {
        var hero = Hero($"{Blocks}, {Counters}, SamuraiCounterAttackProjectileAmount 1");
        var caster = Attacker(_arena, Shot);

        // The skill tag alone makes this hit pass a certain block and a certain counter.
        _arena.Hit(caster, hero, 10, hit => hit.DamageTags = [_arena.Tags.SkillDamageTag]);
        _arena.World.Run(2);

        Assert.Equal((90, 100), (hero.Health(), caster.Health()));
        // No answer follows, so the attacker must not stay marked as being answered.
        Assert.False(caster.GetAttackable().isBeingCounterAttacked);
    }

    [Fact]
    public void TheGuardHoldsUntilHeActsAfterAHitOrTheWaveEnds()
    {
        var hero = Hero("SamuraiDefensivePoseChance 100");
        var enemy = Attacker(_arena, Blade);
        _arena.Turn(hero);
        // From here he cannot take up a new guard, so whatever guard is seen later is the one from
        // his first turn.
        hero.SetStat(SA.SamuraiDefensivePoseChance, 0);

        // He acts again without having been hit, and this does not end the guard.
        _arena.Turn(hero);
        Assert.Equal("guard", PoseAfterAMoment());
        _arena.Turn(enemy, times: 2);
        Assert.Equal((100, 60), (hero.Health(), enemy.Health()));

        // He has been hit by now, so his action in this round ends the guard and the enemy's next
        // blow of 10 lands.
        _arena.Round();
        Assert.Equal((90, "idle"), (hero.Health(), PoseAfterAMoment()));

        hero.SetStat(SA.SamuraiDefensivePoseChance, 100);
        _arena.Turn(hero);
        // Here the guard ends without any hit, and the block and counter chances it lent must go
        // with it.
        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal((0, 0), (hero.Value(SA.SamuraiChanceToBlockAttack), hero.Value(SA.SamuraiChanceToCounterAttack)));

        // The pose is known by the clip that plays, and a second lets the change of clip happen
        // first.
        string PoseAfterAMoment()
        {
            _arena.World.Run(1);
            return hero.Animation.Character.ClipName;
        }
    }

    [Fact]
    public void WithTheWholeKitFightsEndAndASeedRepeatsItsFight()
    {
        var fights = Enumerable.Range(1, 12).Select(seed => Play(seed, halfEffects: false)).ToList();

        // The same seed must give the same times and damages with weaker effects, so effects may
        // not draw on the randomness or the timing of the fight.
        Assert.Equal(fights[0], Play(1, halfEffects: true));
        // Guards against a seed that is ignored, which would make the comparison above pass for
        // nothing.
        Assert.NotEqual(fights[0], fights[1]);

        static List<(double, float)> Play(int seed, bool halfEffects)
        {
            using var arena = new Arena(seed);
            arena.World.Effects.HalfStrength = halfEffects;
            arena.Hero(WholeKit, basedOn: "yasuhiro");
            foreach (var attack in (string[])[Blade, Blade, Shot, Blade + ", ReturnDamage 40", Shot])
                Attacker(arena, $"Health 250, {attack}");
            List<(double, float)> hits = [];
            arena.Events.OnAfterDamageInstanceResolved += hit => hits.Add((arena.World.Clock.Time, (float)hit.Damage));
            arena.Fight();
            return hits;
        }
    }

    /// <summary>
    /// The template follows from the stats: whoever has the projectile attack is built as a ranged
    /// enemy, all others as melee.
    /// </summary>
    static UnitBehaviour Attacker(Arena arena, string stats) =>
        arena.Enemy(stats, basedOn: stats.Contains(Shot) ? "ranged-enemy" : "melee-enemy");

    UnitBehaviour Hero(string stats) => _arena.Hero(stats, basedOn: "yasuhiro");
}
