/*
 * Checks the samurai's offence: combos, blinks between targets, spirits, the death mark and the
 * passives that finish or heal. Each test makes a hero from the same template with a few stats
 * changed, runs turns or single hits in the arena and reads hits, texts, health and positions.
 * Several tests look at what is left afterwards, because combos, spirits and marks change stats
 * and objects that have to be put back.
 */
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.HeroKits.Yasuhiro;

namespace Brimvale.Battle.Tests.HeroKits;

public sealed class YasuhiroAttackTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// Each strike of a visit adds a tenth of the base attack: 10, 11, 12, 13. The fifth would be
    /// 14 and its sure critical doubles it to 28. A second blink starts again at 10, and where
    /// triple and double are both certain the triple is played.
    /// </summary>
    [Theory]
    [InlineData("", null, new float[] { 10 })]
    [InlineData("SamuraiBlinkAmount 3", null, new float[] { 10, 10, 10 })]
    [InlineData("SamuraiBlinkAmount 2, SamuraiChanceToPerformDoubleAttack 100", "battle.strikes-2", new float[] { 10, 11, 10, 11 })]
    [InlineData("SamuraiChanceToPerformTripleAttack 100, SamuraiChanceToPerformDoubleAttack 100", "battle.strikes-3",
        new float[] { 10, 11, 12 })]
    [InlineData("SamuraiChanceToPerformQuadAttack 100", "battle.strikes-4", new float[] { 10, 11, 12, 13 })]
    [InlineData("SamuraiChanceToPerformPentAttack 100", "battle.strikes-5", new float[] { 10, 11, 12, 13, 28 })]
    public void StrikesGrowWithinOneVisitAndHeEndsWhereHeBegan(string stats, string? word, float[] damages)
    {
        var hero = Hero("SamuraiSuccessiveAttackDamageIncrease 10, "
            + $"SamuraiPentaAttackCritChance 100, SamuraiPentaAttackCritDamage 50, {stats}");
        _arena.Enemy();

        _arena.Turn(hero);

        Assert.Equal(damages, _arena.Hits.Select(hit => hit.Damage.Rounded()));
        // FirstOrDefault gives null when no text was shown, which is what the rows without a combo
        // expect.
        Assert.Equal(word, _arena.Services.Texts.FirstOrDefault());
        // The growth and the critical chance of the fifth strike are lent for the combo only; if
        // they stayed, the next turn would start too strong.
        Assert.Equal((10, 0), (hero.Value(SA.Attack), hero.Value(SA.CritChance)));
        Assert.Equal(0, Vector2.Distance(hero.SpawnPointPosition, hero.Transform.Position), 0.001f);
        Assert.True(hero.BodyFacingAndScaleBehaviour.IsFacingRight);
    }

    /// <summary>
    /// Eight blinks over two enemies make four strikes of 10 each, so both go from 100 to 60.
    /// </summary>
    [Fact]
    public void BlinksAlternateTargetsAndSidesButStayOnTheField()
    {
        var hero = Hero("SamuraiBlinkAmount 8");
        var (near, far) = (_arena.Enemy(at: new Vector2(0, 0)), _arena.Enemy(at: new Vector2(0.5f, 1)));
        List<float> sides = [];
        // The side is noted as each attack ends, while he still stands by his target: 1 is right
        // of it, -1 is left.
        hero.OnPerformedAttackEnd += target => sides.Add(MathF.Sign(hero.Transform.Position.X - target!.Transform.Position.X));

        _arena.Turn(hero);

        Assert.Equal((60, 60), (near.Health(), far.Health()));
        // Pairs each side with the one after it; they must be opposite.
        Assert.All(sides.Zip(sides.Skip(1)), pair => Assert.Equal(-pair.First, pair.Second));

        sides.Clear();
        // This far to the right there is no room behind the enemies, so he has to strike from the
        // left each time instead of alternating.
        near.Transform.Position = far.Transform.Position = new Vector2(3.4f, 0);
        _arena.Turn(hero);

        Assert.All(sides, side => Assert.Equal(-1, side));
    }

    [Fact]
    public void EveryHitOfALongCriticalComboLandsWithTheBlade()
    {
        var hero = Hero("SamuraiBlinkAmount 3, SamuraiChanceToPerformPentAttack 100, CritChance 100");
        _arena.Enemy("Health 1000");
        var character = hero.Animation.Character;
        List<float> framesOff = [];
        // The gap between the clip's time and its action event is divided by the playing speed and
        // counted in frames of a sixtieth of a second. At speed 2 a gap of 1/30 in the clip is one
        // frame.
        hero.OnPerformedAttackEnd += _ =>
            framesOff.Add((character.Time - character.TimeOf(character.ClipName, ClipEvents.Action)) / character.Speed * 60);

        _arena.Turn(hero);

        // Three blinks of five strikes each.
        Assert.Equal(15, framesOff.Count);
        Assert.All(framesOff, frames => Assert.InRange(frames, -1, 1));
    }

    /// <summary>
    /// Of the four hits the one with no damage does not charge him. Three times 10 percent makes
    /// the next attack 13, and the one after is back at 10.
    /// </summary>
    [Fact]
    public void WoundsChargeExactlyTheNextAttack()
    {
        var hero = Hero("SamuraiChargeAttackPerHit 10");
        var enemy = _arena.Enemy();
        foreach (var damage in (int[])[5, 0, 5, 5]) _arena.Hit(enemy, hero, damage);

        _arena.Turn(hero, times: 2);

        Assert.Equal([13, 10], _arena.HitsBy(hero).Select(hit => hit.Damage.Rounded()));
    }

    /// <summary>
    /// The sums fit two spirits with hits of 20, one starting at the top and one at the bottom.
    /// With two jumps both reach the middle: 20, 40, 20. With four, each passes all three and
    /// begins again at its own end, so the ends get three hits and the middle two.
    /// </summary>
    [Theory]
    [InlineData(2, 20, 40, 20)]
    [InlineData(4, 60, 40, 60)]
    public void TheSpiritsSweepFromOppositeEndsAndLeave(int jumps, float top, float middle, float bottom)
    {
        var hero = Hero($"SamuraiSpirit 100, SamuraiSpiritJumpAmount {jumps}");
        var enemies = ((float[])[1, 0, -1]).Select(y => _arena.Enemy("Health 500", at: new Vector2(2, y))).ToList();

        _arena.Turn(hero);

        // The skill tag leaves out the hero's own sword strike.
        Assert.Equal([top, middle, bottom], enemies.Select(enemy => _arena.Hits
            .Where(hit => hit.Target == enemy.GetAttackable() && hit.ContainsDamageTag(_arena.Tags.SkillDamageTag))
            .Sum(hit => hit.Damage.Rounded())));
        Assert.Null(_arena.Units.GetComponentInChildren<SamuraiSpirit>());
    }

    /// <summary>
    /// With a strike of 10 returned in full he has 5 health left, and the second strike of the
    /// combo kills him before it is over. The raised attack, the way home and the spirits must be
    /// settled even so.
    /// </summary>
    [Theory]
    [InlineData("Health 15, SamuraiChanceToPerformPentAttack 100")]
    [InlineData("Health 15, SamuraiSpirit 100, SamuraiSpiritJumpAmount 9")]
    public void KilledByThornsHeFallsAtHisPlaceAndLeavesNothingBehind(string stats)
    {
        var hero = Hero($"SamuraiSuccessiveAttackDamageIncrease 10, {stats}");
        _arena.Enemy("Health 500, ReturnDamage 100");

        _arena.Turn(hero);
        _arena.World.Run(1);

        Assert.True(hero.IsDead());
        Assert.Equal(10, hero.Value(SA.Attack));
        Assert.Equal(0, Vector2.Distance(hero.SpawnPointPosition, hero.Transform.Position), 0.001f);
        Assert.Null(_arena.Units.GetComponentInChildren<SamuraiSpirit>());
    }

    /// <summary>
    /// With Accuracy 0 his strikes land only thanks to the mark. Each does 10 * 3 = 30 and gives
    /// back a tenth, so two turns take the enemy from 100 to 40 and him from 50 to 56.
    /// </summary>
    [Fact]
    public void TheMarkMakesStrikesSureCriticalAndHealingUntilTheLevelIsCleared()
    {
        var hero = Hero("CurrentHealth 50, Accuracy 0, SamuraiDeathMark 1, SamuraiDeathMarkUltraCritChance 100, "
            + "SamuraiDeathMarkUltraCritMultiplier 200, SamuraiDeathMarkLifeStealPercent 10");
        var enemy = _arena.Enemy();

        _arena.Turn(hero, times: 2);
        Assert.Equal((56, 40), (hero.Health(), enemy.Health()));
        // The second strike must not put another seal on an enemy that already has one.
        Assert.Single(enemy.GetComponentsInChildren<DeathMarkSeal>());

        // A heal travels as a hit with negative damage. The mark must not treat it as a strike: it
        // stays at 10 and is not tripled.
        _arena.Hit(enemy, enemy, -10, heal => heal.InitChangeHealthPreset());
        Assert.Equal(50, enemy.Health());

        _arena.Events.OnLevelCleared();
        _arena.World.Run(0.1f);
        Assert.Empty(enemy.GetComponentsInChildren<DeathMarkSeal>());
        // The mark is gone, so Accuracy 0 counts again and the hit misses.
        Assert.True(_arena.Hit(hero, enemy, 10).IsMissed);
    }

    /// <summary>
    /// The limit is 20 percent of 1000, so 200. At 200 the enemy falls in spite of its defence and
    /// evasion; from 250 a hit of 10 leaves 240, still above the limit. The boss is far below it
    /// and loses just the 10.
    /// </summary>
    [Theory]
    [InlineData("CurrentHealth 200, Defense 500, Evasion 90", 0)]
    [InlineData("CurrentHealth 250", 240)]
    [InlineData("CurrentHealth 150, BossStats.HighDamageReduction 1", 140)]
    public void TheFinisherTakesTheWeakButNoBoss(string enemyStats, float healthLeft)
    {
        var hero = Hero("SamuraiFinisher 1, SamuraiFinisherKillEnemyBelowHPPercent 20");
        hero.AddUnitPassive(Arena.Template("passive-finisher"), "card");
        var enemy = _arena.Enemy($"Health 1000, {enemyStats}");

        _arena.Hit(hero, enemy, 10);

        Assert.Equal(healthLeft, enemy.Health());
        Assert.Equal(healthLeft == 0 ? 1 : 0, _arena.Services.Texts.Count(text => text == "battle.finisher"));
    }

    /// <summary>
    /// A critical turns 100 into 150, and 20 percent of that is the 30 he gains. The other rows
    /// lack one condition each: a critical of 20 does not kill, and a kill without a critical does
    /// not heal.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 80)]
    [InlineData(100, 20, 50)]
    [InlineData(0, 100, 50)]
    public void OnlyACriticalKillHeals(int critChance, int damage, float health)
    {
        var hero = Hero($"CurrentHealth 50, SamuraiLifeStealOnCriticalKillPercentage 20, CritChance {critChance}");
        hero.AddUnitPassive(Arena.Template("passive-regen-on-critical-kill"), "card");

        _arena.Hit(hero, _arena.Enemy(), damage);

        Assert.Equal(health, hero.Health());
    }

    UnitBehaviour Hero(string stats) => _arena.Hero(stats, basedOn: "yasuhiro");
}
