/*
 * Plays single turns of Raven in an arena and checks how many venom stacks land at which distance,
 * when her breath is heard and what heals her. xunit builds a new instance for each case, so no
 * arena is shared between cases.
 */
namespace Brimvale.Battle.Tests;

public sealed class RavenTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("", 3, 3, 0)]
    [InlineData("RavenPoisonRadius 0", 3, 0, 0)]
    [InlineData("RavenPoisonStacksCount 0.4", 0, 0, 0)]
    [InlineData("RavenExtraStacksChance 100", 9, 9, 0)]
    [InlineData("RavenToxicBreathPoisonStacksCount 2", 5, 3, 0)]
    [InlineData("RavenToxicBreathPoisonStacksCount 2, RavenToxicBreathRadius 9", 5, 5, 2)]
    public void HerFlasksOnlyPoison(string stats, int target, int neighbour, int distant)
    {
        // Flask and breath add up: with radius 9 the target and neighbour hold 3 + 2 = 5 stacks,
        // while the distant enemy gets just the breath's 2.
        var raven = Raven(stats);
        UnitBehaviour[] enemies = [_arena.Post(1), _arena.Post(2.2f), _arena.Post(3.5f)];
        _arena.Turn(raven);

        Assert.Equal([target, neighbour, distant], enemies.Select(enemy => enemy.StacksOf("venom")));
        Assert.All(enemies, enemy => Assert.Equal(1000, enemy.Health()));
    }

    [Fact]
    public void SheDoesNotBreatheAtNobody()
    {
        var raven = Raven("RavenToxicBreathPoisonStacksCount 2");
        _arena.Post(3.5f);
        _arena.Turn(raven);
        Assert.DoesNotContain("plague-breath", _arena.Services.Sounds);
    }

    [Fact]
    public void EachPoisonedEnemyIsAChanceToHealAndSoIsOnlyADeathByPoison()
    {
        // Both enemies are poisoned in her turn, so 50 health becomes 52. The blow of 5000 kills
        // without healing, and only the frail one's death in its own turn adds 10, giving 62.
        var raven = Raven("RavenAntidoteHealChance 100, RavenPlagueFeederHealAmount 10");
        var (frail, struck) = (_arena.Post(1, stats: "Health 2"), _arena.Post(2));
        raven.GetAttackable().AdjustCurrentHealthSilently(-50);
        _arena.Turn(raven);
        Assert.Equal(52, raven.Health());

        _arena.Hit(raven, struck, 5000);
        _arena.Turn(frail);
        Assert.Equal(62, raven.Health());
    }

    /// <summary>
    /// The extra stack chance is zeroed first to keep counts exact; a case that names it again
    /// later in the string overrides it.
    /// </summary>
    UnitBehaviour Raven(string stats) => _arena.Kit("Raven", $"RavenExtraStacksChance 0, {stats}");
}
