/*
 * Checks how many experience balls hits and kills leave on the floor. The arena gets the floor
 * tracker and the drop service as bindings, and the drop behaviour is created from its template
 * afterwards, so that it can be given both. Tests then strike with units whose stats are written
 * as text and compare the counts.
 */
using Brimvale.Features.Battle.Board;

namespace Brimvale.Battle.Tests;

public sealed class ExperienceDropTests : IDisposable
{
    readonly ExperienceBallsOnFloorTracker _floor = new();
    readonly Arena _arena;
    readonly ExperienceDropBehaviour _drops;

    public ExperienceDropTests()
    {
        _arena = new Arena(install: container =>
        {
            container.BindInstance<IExperienceBallsOnFloorTracker>(_floor);
            container.Bind<IXpDropService>().To<XpDropService>();
        });
        _drops = _arena.Get<IInstantiator>().Instantiate<ExperienceDropBehaviour>(Arena.Template("experience-drops"));
    }

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// Boost is added before the multiplier, so (2 + 1) * 2 = 6, and a multiplier of 0 leaves the 2
    /// as they are.
    /// </summary>
    [Theory]
    [InlineData("", "XPOnDeath 2", 2)]
    [InlineData("XPBoost 1, XpDropMultiplicator 2", "XPOnDeath 2", 6)]
    [InlineData("XpDropMultiplicator 0", "XPOnDeath 2", 2)]
    [InlineData("AdditionalXPOnDeathChance 100, AdditionalXPOnDeathCount 3", "", 3)]
    [InlineData("EliteEnemyAdditionalBallsAmount 4", "IsElite 1", 4)]
    [InlineData("EliteEnemyAdditionalBallsAmount 4", "", 0)]
    [InlineData("XPOnHitChance 100, XPOnHitAmount 2", "", 2)]
    public void AKillDropsWhatTheStatsSay(string hero, string enemy, int balls)
    {
        _arena.Hit(_arena.Hero(hero), _arena.Enemy(enemy), 1000);
        _arena.World.Run(3);

        Assert.Equal((balls, balls), (_drops.DroppedExperienceBalls.Count, _floor.Count));
        // Goes through a copy, as releasing a ball may change the list being read.
        foreach (var ball in _drops.DroppedExperienceBalls.ToArray()) _drops.ReleaseExperienceBall(ball);
        Assert.Equal(0, _floor.Count);
    }

    [Fact]
    public void SelfHitsPayOnlyTheAllowance()
    {
        var hero = _arena.Hero("XPOnSelfHitChance 100, XPOnSelfHitAmount 5, AvailableSelfDropXP 3");

        // Each hit would pay 5, but the allowance of 3 covers both together.
        _arena.Hit(hero, hero, 1);
        _arena.Hit(hero, hero, 1);

        Assert.Equal(3, _floor.Count);
    }

    [Fact]
    public void AHitThatMayGiveNoBallsDropsNone()
    {
        var (hero, enemy) = (_arena.Hero("XPOnGetHitChance 100, XPOnGetHitAmount 1"), _arena.Enemy());

        _arena.Hit(enemy, hero, 1, hit => hit.CanGiveBalls = false);
        _arena.Hit(enemy, hero, 1);

        Assert.Equal(1, _floor.Count);
    }
}
