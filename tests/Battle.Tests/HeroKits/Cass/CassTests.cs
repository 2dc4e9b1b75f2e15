/*
 * Plays the Cowboy kit in a small arena and checks his magazine, critical reloads, rifle and
 * dynamite through the recorded hits, texts and effects. A test calls Start first, which sets the
 * hero that the other helpers read, then adds enemies and plays turns. The test class is
 * constructed anew for each case, so hits and hero are not shared between them.
 */
using Brimvale.Features.Battle.HeroKits.Cass;

namespace Brimvale.Battle.Tests;

public sealed class CassTests : IDisposable
{
    const string Wall = "Health 9000000, Attack 0";

    readonly Arena _arena = new();
    UnitBehaviour _cass;

    /// <summary>
    /// Counts the chambers drawn as loaded, which lets a test compare what the player sees with the
    /// bullets really fired.
    /// </summary>
    int ShownBullets => _cass.GetComponentsInChildren<CowboyChamber>().Count(chamber => chamber.IsLoaded);

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void HeEmptiesTheMagazineEachBulletHarderAndThenReloadsAPart()
    {
        // An increment of 20 compounds: 10, 12, 14.4, 17.28. The second turn has only the 2
        // reloaded bullets and starts again from 10.
        Start("CowboyAutoAttackMagazineSize 4, CowboyAutoAttackBulletsReloadCount 2, CowboyAutoAttackBulletDamageIncrement 20");
        _arena.Enemy(Wall);
        Assert.Equal(4, ShownBullets);
        _arena.Turn(_cass, times: 2);
        Assert.Equal([10, 12, 14.4f, 17.28f, 10, 12], _arena.HitsBy(_cass).Select(hit => hit.Damage.Rounded()));
        Assert.Equal(0, ShownBullets);

        // Running to the next place refills the whole magazine, not just the 2 bullets that a turn
        // gives back; the half second lets that play out.
        _cass.PlayRunAnimation(new Vector2(9, 0), 1, Ease.Linear);
        _arena.World.Run(0.5f);
        Assert.Equal(4, ShownBullets);
    }

    [Fact]
    public void ABurstThatFeedsItselfEndsAfterFortyShots()
    {
        // Each shot is critical and brings back two bullets, so the magazine alone would never run
        // dry; the limit of 40 is what ends the turn.
        Start("CritChance 100, CowboyAutoAttackBulletsReloadOnCrit 2");
        _arena.Enemy(Wall);
        _arena.Turn(_cass);
        Assert.Equal(40, _arena.HitsBy(_cass).Count);
    }

    [Fact]
    public void OnlyHisOwnCriticalBulletsReloadAndEachOnce()
    {
        // The chained hit on the second enemy and the later critical hit without a source must add
        // no reload text of their own, so just one is expected.
        Start("CritChance 100, CowboyAutoAttackBulletsReloadOnCrit 1, CowboyAutoAttackMagazineSize 1, ChainCount 1");
        var enemy = _arena.Enemy(Wall);
        _arena.Enemy(Wall);
        _arena.Turn(_cass);
        _arena.Hit(null, enemy, 1, hit => hit.WillBeCrit = true);
        Assert.Single(_arena.Services.Texts, "battle.reload");
    }

    [Fact]
    public void FallingInABurstLeavesNoBonus()
    {
        // Thorns return the full damage, so he falls partway through the burst; the damage bonus
        // and the quicker animation must still be taken back, to 10 and 1.
        Start("Health 25");
        _arena.Enemy(Wall + ", ReturnDamage 100");
        _arena.Turn(_cass);
        Assert.True(_cass.IsDead());
        Assert.Equal((10, 1), (_cass.Value(SA.Attack), _cass.Animation.AnimationSpeed));
    }

    [Theory]
    [InlineData("", 5001)]
    [InlineData("IsBoss 1", 1250)]
    [InlineData("IsHero 1", 1250)]
    [InlineData("BossStats.HighDamageReduction 1", 100)]
    public void TheRifleKillsAllButTheMighty(string kind, float damage)
    {
        // Against 5000 health the plain enemy takes 5001, one more than it has, while a boss or
        // hero takes a quarter, 1250. Defense 900 and Evasion 90 change neither figure.
        Start("CowboyRifleKillChance 100, BoostDamageAgainstBoss 0");
        _arena.Enemy($"Health 5000, Defense 900, Evasion 90, {kind}");
        _arena.Turn(_cass);
        Assert.Equal(damage, _arena.HitsBy(_cass)[0].Damage.Rounded());
    }

    [Fact]
    public void DynamiteWaitsForHisNextTurnOrTheEndOfTheFight()
    {
        // Dynamite deals 300 percent of attack 10, so 30. The stick of the first turn bursts in
        // the second and takes the latecomer from 100 to 70; the stick of the second bursts at the
        // end of the wave, leaving 40, and a repeated end event finds nothing more to burst.
        Start("CowboyDynamiteChance 100, CowboyDynamiteDamage 300, ExtraAttacksConsumable 1");
        _arena.Enemy(Wall, at: Vector2.Zero);
        _arena.Turn(_cass);
        var late = _arena.Enemy(at: new Vector2(3, 0));
        _arena.Turn(_cass);
        Assert.Equal(70, late.Health());
        _arena.Events.OnWaveOrSubWaveEnd();
        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal(40, late.Health());
    }

    [Fact]
    public void DynamiteThatHeStillHoldsDoesNotOutliveHim()
    {
        Start("CowboyDynamiteChance 100");
        var enemy = _arena.Post(2);
        // The turn is started as a routine because it has to be interrupted while the fuse is
        // showing; hits made up to then are cleared so that only a later blast could count.
        _arena.Units.StartRoutine(_cass.MakeTurnCoroutine());
        _arena.World.RunUntil(() => _arena.IsShowing("ca-fuse"));
        _arena.Hits.Clear();

        _cass.GetAttackable().Die(true);
        _arena.Events.OnWaveOrSubWaveEnd();
        _arena.World.Run(1);
        Assert.Equal((0, 0), (_arena.InTheAir(), _arena.DamageTo(enemy).Length));
    }

    /// <summary>
    /// The test's own stats come last, so an entry such as CowboyDynamiteChance 100 replaces the
    /// zero set before it.
    /// </summary>
    void Start(string stats) => _cass = _arena.Kit("Cowboy",
        $"ProjectileAttackMultiplier 1, CowboyDynamiteChance 0, CowboyAutoAttackBulletsFullReloadChance 0, {stats}");
}
