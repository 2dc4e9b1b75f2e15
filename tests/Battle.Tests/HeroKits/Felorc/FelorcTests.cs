/*
 * Plays Felorc's kit against enemies posted at set places and checks flames, burns, Hellfire, Soul
 * Bash and his attack boosts. The Felorc helper builds him with pillars of fire off, so hits come
 * from the flames unless a test asks for more. Many assertions follow a turn directly, without
 * running the world on, and so also show that the turn ends only after its flames have landed.
 */
namespace Brimvale.Battle.Tests;

public sealed class FelorcTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(0, new[] { 10f })]
    [InlineData(1, new[] { 10f, 15 })]
    [InlineData(3, new[] { 10f, 15, 10, 15 })]
    public void TheFlameCrossesTheRowSoOftenAndTheTurnWaitsForIt(int crossings, float[] expected)
    {
        // With 50 percent extra on the way back the hits alternate between 10 and 15. Three
        // returns make four hits on each enemy, and at 2 burn stacks a hit that gives 8.
        var felorc = Felorc($"FelorcFlameBack {crossings}, FelorcFlameBackBonusDamage 50, FelorcBurnStacks 2");
        UnitBehaviour[] row = [_arena.Post(1), _arena.Post(3)];
        _arena.Turn(felorc);

        Assert.All(row, enemy => Assert.Equal(expected, _arena.DamageTo(enemy)));
        Assert.All(row, enemy => Assert.Equal(2 * expected.Length, enemy.StacksOf("burn")));
    }

    [Theory]
    [InlineData(3.45f, 2.3f)]
    [InlineData(2.1f, 2.4f)]
    [InlineData(0.4f, 2.4f)]
    [InlineData(-0.8f, -0.55f)]
    public void HeReachesEveryPlaceBothWays(float x, float y)
    {
        // Two hits are one on the way out and one on the way back, so a place that the flame
        // misses in either direction fails.
        var (felorc, enemy) = (Felorc(), _arena.Post(x, y));
        _arena.Turn(felorc);
        Assert.Equal(2, _arena.DamageTo(enemy).Length);
    }

    [Fact]
    public void HeDoesNotThrowOverATallBoss()
    {
        var (felorc, boss) = (Felorc(), _arena.Post(2.35f));
        // Raising the target's offset draws the aim upward; the flame must still cross the boss in
        // both directions.
        boss.GetAttackable().OffsetFromUnitBase = 1.5f;
        _arena.Turn(felorc);
        Assert.Equal(2, _arena.DamageTo(boss).Length);
    }

    [Fact]
    public void NoFlameGoesOutAgainWhenAllWhomTheFirstHitAreDead()
    {
        // An enemy with 5 health dies of a single hit of 10, so returns that are still owed have
        // nobody left to go back for; two launch sounds are the whole count expected.
        var felorc = Felorc("FelorcFlameBack 3, FelorcFlameAmount 3");
        _arena.Post(1, stats: "Health 5");
        _arena.Turn(felorc);
        Assert.Equal(2, _arena.Services.Sounds.Count(sound => sound == "magic-fire"));
    }

    [Theory]
    [InlineData("", 100)]
    [InlineData("BossStats.HighDamageReduction 1", 50)]
    public void HellfireTakesAShareOfHealthButAttacksFromABoss(string stats, float expected)
    {
        // Without flames only Hellfire strikes. A tenth of 1000 health is 100, which Defense 50
        // does not reduce; HighDamageReduction replaces that share with 50.
        var (felorc, enemy) = (Felorc("FelorcFlameAmount 0, FelorcHellfireMaxHPPercent 10"), _arena.Post(1, stats: $"Defense 50,{stats}"));
        _arena.Turn(felorc);
        Assert.Equal([expected], _arena.DamageTo(enemy));
    }

    [Fact]
    public void AKillOutsideHisTurnChargesSoulBashUntilHeSpendsIt()
    {
        var (felorc, survivor) = (Felorc("FelorcSoulBash 1"), _arena.Post(2));
        // The kill comes from a direct hit with no turn running, so the charge has to wait,
        // visibly, until his next turn spends it on a stun.
        _arena.Hit(felorc, _arena.Post(1), 5000);
        Assert.True(_arena.IsShowing("fl-soul-charge"));

        _arena.Turn(felorc);
        Assert.True(survivor.IsUnitStunned());
        Assert.False(_arena.IsShowing("fl-soul-charge"));
    }

    [Fact]
    public void HisAttackFollowsTheNumberOfEnemies()
    {
        // Attack is 10 plus 10 percent for each living enemy, so two give 12, and one death brings
        // it to 11 at once, without a turn.
        var felorc = Felorc("FelorcAttackBoostPerEnemyAliveAmount 10");
        var (first, _) = (_arena.Post(1), _arena.Post(2));
        Assert.Equal(12, felorc.Value(SA.Attack));
        first.GetAttackable().Die(true);
        Assert.Equal(11, felorc.Value(SA.Attack));
    }

    [Fact]
    public void TheBoostAgainstTheWoundedLeavesItsOwnHitAlsoWhenThornsAnswer()
    {
        // The wounded enemy loses 20, from 500 to 480, as the boost doubles the hit, and thorns
        // return half of that, leaving him at 90. The hit itself must read 10 again afterwards, so
        // the boost may not stay on it.
        var (felorc, enemy) = (Felorc("FelorcTargetLowHPAttackBoost 100"), _arena.Post(1, stats: "ReturnDamage 50"));
        enemy.GetAttackable().AdjustCurrentHealthSilently(-500);

        Assert.Equal(10, _arena.Hit(felorc, enemy, 10).Damage.Rounded());
        Assert.Equal((480, 90), (enemy.Health(), felorc.Health()));
    }

    /// <summary>
    /// Stats given by a test follow the defaults and so take precedence; with none given the text
    /// ends in a comma, which the kit accepts.
    /// </summary>
    UnitBehaviour Felorc(string stats = "") => _arena.Kit("Felorc", $"ProjectileAttackMultiplier 1, FelorcPillarOfFireChance 0, {stats}");
}
