/*
 * Runs single bosses through their turns and checks the stacks and storms they build up, with a
 * hero of 100000 health who outlasts the blows.
 */
namespace Brimvale.Battle.Tests;

public sealed class RaidBossTests
{
    [Fact]
    public void ABossStokesMoreEachTurnAndEachHitTakesOneAway()
    {
        using var arena = new Arena();
        var hero = arena.Hero("Health 100000");
        var boss = arena.Spawn("rb_baron_1");
        var calm = boss.GetAttack();

        arena.Turn(boss);
        Assert.Equal(4, Stokes(boss));
        // Four stacks add 28%, which is 7% for one.
        Assert.Equal((float)calm * 1.28f, (float)boss.GetAttack(), 0.01f);
        arena.Hit(hero, boss, 1);
        arena.Hit(hero, boss, 1);
        Assert.Equal(2, Stokes(boss));
        arena.Turn(boss);
        // Two stacks are left from the first turn and the second adds 6, so the gain grows by 2.
        Assert.Equal(2 + 6, Stokes(boss));
        for (var i = 0; i < 8; i++) arena.Hit(hero, boss, 1);
        Assert.Equal((0, calm), (Stokes(boss), boss.GetAttack()));
    }

    [Theory]
    [InlineData("rb_dowager_1", 3, 160)]
    [InlineData("rb_warden_1", 2, 90)]
    public void AStormComesAfterSoManyStrikesAndHitsForItsShare(string id, int delay, int percent)
    {
        using var arena = new Arena();
        var hero = arena.Hero("Health 100000");
        var boss = arena.Spawn(id);
        for (var turn = 0; turn < delay; turn++) arena.Turn(boss);
        // A storm is told from ordinary strikes by its hits, which cannot miss.
        var storms = arena.Hits.Count(hit => !hit.CanMiss);
        Assert.Equal(0, storms);

        arena.Turn(boss);
        var storm = arena.Hits.Where(hit => !hit.CanMiss).ToList();
        // The share is summed, since a storm may land as several hits: at 160 percent, an attack
        // of 50 must deal 80 together.
        Assert.Equal((float)boss.GetAttack() * percent / 100, storm.Sum(hit => (float)hit.Damage), 0.5f);
        Assert.All(storm, hit => Assert.Equal(hero.GetAttackable(), hit.Target));
    }

    static int Stokes(UnitBehaviour boss) => boss.UnitEffectsBehaviour.GetEffect("raid-stoke")?.StackCount ?? 0;
}
