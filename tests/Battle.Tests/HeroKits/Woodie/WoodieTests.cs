/*
 * Plays the archer's kit in a small arena and checks which arrows land, in what order and for how
 * much. Each test builds the hero with the chances it does not study set to zero, lets turns run
 * and then reads the arena's list of hits.
 */
namespace Brimvale.Battle.Tests;

public sealed class WoodieTests : IDisposable
{
    const string Woodie = "VUZ Hero Archer OLD";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// One attack is two arrows. With two earned attacks a turn has 2 * (1 + 2) = 6, although the
    /// earned arrows are critical too, so these earn nothing further. The row's stats come last in
    /// the string and replace the earlier chance of 100.
    /// </summary>
    [Theory]
    [InlineData("CritChance 100, ArcherExtraAttackOnCritCount 2", 6)]
    [InlineData("CritChance 100, ArcherExtraAttackOnCritCount 0", 2)]
    [InlineData("CritChance 100, ArcherExtraAttackOnCritChance 0", 2)]
    [InlineData("CritChance 0", 2)]
    public void CriticalArrowsEarnSoManyAttacksInEachTurn(string stats, int arrows)
    {
        var woodie = _arena.Kit(Woodie, $"PowerShotChance 0, RainOfArrowsChance 0, ArcherExtraAttackOnCritChance 100, {stats}");
        _arena.Enemy("Health 9000");
        _arena.Turn(woodie, times: 2);
        Assert.Equal(2 * arrows, _arena.Hits.Count);
    }

    [Fact]
    public void AnAnswerDoesNotRepeatTheAttacksThatHisTurnHasEarned()
    {
        var woodie = _arena.Kit(Woodie,
            "PowerShotChance 0, RainOfArrowsChance 0, CritChance 100, ArcherExtraAttackOnCritChance 100, ArcherExtraAttackOnCritCount 2");
        var enemy = _arena.Enemy("Health 9000, Attack 1", basedOn: "ranged-enemy");
        _arena.Turn(woodie);
        // Drops the six arrows of his own turn, so that the count below holds the answer alone.
        _arena.Hits.Clear();

        woodie.SetStat(SA.CounterAttackChance, 100);
        _arena.Turn(enemy);
        Assert.Equal(2, _arena.HitsBy(woodie).Count);
    }

    [Fact]
    public void ThePowerShotFollowsHisArrows()
    {
        var woodie = _arena.Kit(Woodie, "PowerShotChance 100, PowerShotDamage 300, RainOfArrowsChance 0");
        _arena.Enemy();
        _arena.Turn(woodie);
        // The list is in order of landing: two arrows of 10, then 300 percent of 10.
        Assert.Equal([10, 10, 30], _arena.Hits.Select(hit => hit.Damage.Rounded()));
    }

    [Theory]
    [InlineData(UnitType.Player)]
    [InlineData(UnitType.Enemy)]
    public void TheRainStrikesEveryEnemyOnceFromNearToFar(UnitType side)
    {
        // Without projectiles his ordinary arrows are gone and each hit comes from the rain.
        var woodie = _arena.Kit(Woodie, "PowerShotChance 0, RainOfArrowsChance 100, ProjectileCount 0", side);
        var foes = new[] { 1.2f, 4, 6.1f }.Select(ahead => _arena.Foe(woodie, new Vector2(ahead, ahead / 3))).ToArray();
        _arena.Turn(woodie);

        // Comparing the whole sequence checks the order and also that nobody is struck twice.
        Assert.Equal(foes.Select(foe => foe.GetAttackable()), _arena.Hits.Select(hit => hit.Target));
        Assert.All(foes, foe => Assert.Equal(88, foe.Health()));
        _arena.AssertNothingFlies();
    }
}
