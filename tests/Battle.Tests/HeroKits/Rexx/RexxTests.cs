/*
 * Checks Rexx and his bears: how many there are, how they fall and return, what stats they draw
 * from him, and how his roar and call work. A test calls Start first, which stores the hero in
 * _rexx, and then reads the bears through Bears. Fights are driven by single turns, direct hits
 * and wave events, so a test decides exactly what happens between two checks.
 */
namespace Brimvale.Battle.Tests;

public sealed class RexxTests : IDisposable
{
    const string Wall = "Health 9000, Attack 0";

    readonly Arena _arena = new();
    UnitBehaviour _rexx;

    /// <summary>
    /// Asked anew at each use, and a dead bear drops out of it. Indexes therefore shift after a
    /// death, and the property is of use only once Start has set _rexx.
    /// </summary>
    List<UnitBehaviour> Bears => _arena.CompanionsOf(_rexx);

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 2)]
    [InlineData(9, 3)]
    public void HeHasAtLeastOneBearAndNoMoreThanPlaces(int count, int bears)
    {
        Start($"RexxBearCount {count}");
        Assert.Equal(bears, Bears.Count);
    }

    [Fact]
    public void AFallenBearIsBackAfterTheWaveAlsoInAResumedBattle()
    {
        // The second bear is wounded before the first dies, while index 1 still means it. After
        // the resume the survivor keeps its wound and place 1, and the end of the wave adds the
        // fallen bear behind it at place 0, hence the order 1, 0.
        Start("RexxBearCount 2");
        _arena.Hit(null, Bears[1], 20);
        Bears[0].GetAttackable().Die(true);
        _arena.Events.OnWaveOrSubWaveEnd();

        using var later = new Arena();
        var resumed = later.Resume(_rexx);
        Assert.Equal(Assert.Single(Bears).Health(), Assert.Single(later.CompanionsOf(resumed)).Health());
        later.Events.OnEndWaveBattle();
        Assert.Equal([1, 0], later.CompanionsOf(resumed).Select(bear => bear.SpawnPointIndex));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    public void HisReviveBringsBearsBackOnlyWhenAllAreDown(int fallen, int afterwards)
    {
        Start("RexxBearCount 2");
        // ToList takes a snapshot, since the deaths change the list that Bears gives.
        Bears.Take(fallen).ToList().ForEach(bear => bear.GetAttackable().Die(true));
        _rexx.GetAttackable().Die(true);
        _rexx.GetAttackable().ReviveWithMaxHealth();
        Assert.Equal(afterwards, Bears.Count);
    }

    [Fact]
    public void ANappingBearGetsUpOnceAtHomeEvenIfThornsFellIt()
    {
        // The thorns kill the bear during its own attack, away from home, so its home is noted
        // beforehand. The second death must leave no bear, as the revival is good for one time.
        Start("RexxReviveBear 1");
        var home = Bears[0].Transform.Position;
        _arena.Enemy(Wall + ", ReturnDamage 10000");
        _arena.Run(Bears[0].MakeTurnCoroutine());
        Assert.Equal(home, Assert.Single(Bears).Transform.Position);
        Bears[0].GetAttackable().Die(true);
        Assert.Empty(Bears);
    }

    [Fact]
    public void TheirHealthBonusHoldsForNewBearsAndOutlastsHisOwn()
    {
        // His health and the bear count change after the start, so both the old and the new bear
        // must follow: 50 percent of 200 is 100, and the bonus of 40 makes 140.
        Start("RexxBearInitialHealth 50, RexxBearHealth 40");
        _rexx.SetStat(SA.Health, 200);
        _rexx.SetStat(SA.RexxBearCount, 2);
        Assert.Equal([140, 140], Bears.Select(bear => bear.Health()));
    }

    [Fact]
    public void AHurtBearSwipesHarderAndAllWhomItHitsBleed()
    {
        // With 30 of 100 health left the bear is below the 40 percent mark, so its attack of 10
        // becomes 15. The near enemy loses 15 and the far one 20 percent of that, 3. The bleed
        // takes another 20 percent of 15 in the far enemy's own turn, so 8997 falls to 8994.
        Start("RexxBearDamage 100, RexxBearAutoAttackSplashDamage 20, RexxBearBleedDamage 20, RexxBearLowHPBoostDamage 50,"
            + "RexxBearLowHPBoostHPPercent 40, RexxBearInitialHealth 100");
        var (near, far) = (_arena.Enemy(Wall, at: new Vector2(1, 0)), _arena.Enemy(Wall, at: new Vector2(3, 0)));
        _arena.Hit(null, Bears[0], 70);
        _arena.Turn(Bears[0]);
        Assert.Equal((8985, 8997), (near.Health(), far.Health()));
        _arena.Turn(far);
        Assert.Equal(8994, far.Health());
    }

    [Fact]
    public void AThickHideTakesEveryThirdHit()
    {
        // Each projected element lands one more hit, so the sequence also shows that the count
        // starts over after a blocked third hit.
        Start("RexxBlock 1");
        Assert.Equal([1, 1, 0, 1, 1, 0], Enumerable.Range(0, 6).Select(_ => _arena.Hit(null, Bears[0], 1).Damage.Rounded()));
    }

    [Fact]
    public void TheRoarStunsItsTargetAndPushesThoseWhoCanBePushed()
    {
        // The light enemy is moved by 0.5, from 2 to 2.5, while the one with IsKnockable 0 stays
        // at 1.5.
        Start("RexxWildRoarChance 100");
        var target = _arena.Enemy(Wall, at: new Vector2(1, 0));
        var (light, heavy) = (_arena.Enemy(Wall, at: new Vector2(2, 0)), _arena.Enemy(Wall + ", IsKnockable 0", at: new Vector2(1.5f, 1)));
        _arena.Turn(_rexx);
        Assert.True(target.IsUnitStunned());
        Assert.Equal((2.5f, 1.5f), (light.Transform.Position.X, heavy.Transform.Position.X));
    }

    [Fact]
    public void TheCallRousesHimAndHisBearsButDoesNotStackOrOutlastTheFight()
    {
        // Two calls at a chance of 100 give 10 + 40 percent = 14 and not 18. The duration of 3 is
        // longer than the two turns played, so it is the end of the wave that brings the bear back
        // to 10.
        Start("RexxCallOfTheBeastChance 100, RexxCallOfTheBeastDamage 40, RexxCallOfTheBeastDuration 3, RexxBearDamage 100");
        _arena.Enemy(Wall);
        _arena.Turn(_rexx, times: 2);
        Assert.Equal((14, 14), (_rexx.Value(SA.Attack), Bears[0].Value(SA.Attack)));
        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal(10, Bears[0].Value(SA.Attack));
    }

    /// <summary>
    /// Roar and bear crits are switched off first to keep the numbers exact; later entries in the
    /// string win, which lets a test turn the roar on again.
    /// </summary>
    void Start(string stats) => _rexx = _arena.Kit("Rexx", $"RexxWildRoarChance 0, RexxBearCritChance 0, {stats}");
}
