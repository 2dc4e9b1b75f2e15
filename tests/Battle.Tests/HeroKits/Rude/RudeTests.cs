/*
 * Checks how Rude spreads her arrows, what a piercing arrow does behind its first victim, and how
 * wounds raise her evasion until she dodges. The arrow tests read the enemies' health after one
 * turn, and the evasion tests land hits on her directly. Most numbers rest on 100 health and 10
 * damage for a plain arrow.
 */
namespace Brimvale.Battle.Tests;

public sealed class RudeTests : IDisposable
{
    const string Rude = "ArcherRude";
    /// <summary>
    /// Removes the bonus on further arrows, so that each one takes a plain 10.
    /// </summary>
    const string Even = "RudeMultipleArrowDamageIncrease 0";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("", 80, 90)]
    [InlineData("RudeMultipleArrowDamageIncrease 20", 78, 88)]
    [InlineData("RudeTargetTheClosestEnemies 1", 70, 100)]
    [InlineData("RudeMultipleArrowCount 0", 100, 100)]
    [InlineData("DoubleShotChance 100", 60, 80)]
    [InlineData("RudeSplitShotDamagePercent 50", 75, 80)]
    public void AFanGoesRoundTheNearestEnemies(string stats, float near, float far)
    {
        // Three arrows go near, far, near, which gives 80 and 90. With the increase of 20 the
        // first stays at 10 and the others do 12, so the near foe loses 22 and the far one 12. The
        // split of 50 adds 5 at the other foe for each arrow: one for the near, two for the far. A
        // count of 0 shoots nothing at all.
        var rude = _arena.Kit(Rude, $"{Even}, {stats}");
        UnitBehaviour[] foes = [_arena.Foe(rude, new Vector2(3, 0)), _arena.Foe(rude, new Vector2(5, 1))];
        _arena.Turn(rude);
        _arena.AssertNothingFlies();
        Assert.Equal([near, far], foes.Select(foe => foe.Health()));
    }

    [Theory]
    [InlineData(UnitType.Player)]
    [InlineData(UnitType.Enemy)]
    public void APiercingArrowCrossesTheFieldAndIsWeakerBehindTheFirst(UnitType side)
    {
        // The first foe takes a crit of 20. Those behind take 10 less 30 percent, 7, without a
        // crit, and the third loses no less than the second, so the reduction does not pile up.
        var rude = _arena.Kit(Rude, "RudeMultipleArrowCount 1, PenetratingProjectile 1, RudeHeartPierceValue 1, CritChance 100, "
            + "CritDamage 100, RudeProjectileDamageReductionPerEnemyHit 30", side);
        var foes = new[] { 3, 4.5f, 6 }.Select(ahead => _arena.Foe(rude, new Vector2(ahead, 0))).ToArray();
        _arena.Turn(rude);
        Assert.Equal([80, 93, 93], foes.Select(foe => foe.Health()));
    }

    [Fact]
    public void APiercingArrowAtSomeoneRightAboveHerStillEnds()
    {
        // The arrow keeps flying past its victim, so the turn has to come to an end even when the
        // shot is steep. With one foe all three arrows strike it, 100 - 30 = 70.
        var rude = _arena.Kit(Rude, $"{Even}, PenetratingProjectile 1");
        var foe = _arena.Foe(rude, new Vector2(0.765f, 2));
        _arena.Turn(rude);
        Assert.Equal(70, foe.Health());
    }

    [Fact]
    public void WoundsMakeHerWarierUntilSheDodges()
    {
        var rude = _arena.Kit(Rude, "Evasion 10, RudeEvasionReflexesGainValue 60");
        var foe = _arena.Enemy();
        // CanMiss is off so that the wounds are certain in spite of her evasion. 10 + 60 + 60
        // would be 130, but the value stops at 100.
        _arena.Hit(foe, rude, 1, hit => hit.CanMiss = false);
        _arena.Hit(foe, rude, 1, hit => hit.CanMiss = false);
        Assert.Equal(100, rude.Value(SA.Evasion));

        // At 100 evasion this hit misses, and the gathered bonus is lost at once.
        _arena.Hit(foe, rude, 1);
        Assert.Equal(10, rude.Value(SA.Evasion));

        // Evasion set to 100 by hand makes her dodge with no bonus gathered, which must add no
        // text. The -90% is the fall from 100 to 10, and the second wound shows no text of its
        // own.
        rude.SetStat(SA.Evasion, 100);
        _arena.Hit(foe, rude, 1);
        Assert.Equal(["<size=75%>+60%</size>", "<size=75%>-90%</size>"],
            _arena.Services.Texts.Where(text => text.Contains('%')));
    }

    [Fact]
    public void AWoundDuringAPassingBonusTakesNothingFromHerWariness()
    {
        var rude = _arena.Kit(Rude, "Evasion 10, RudeEvasionReflexesGainValue 20");
        var foe = _arena.Enemy();
        _arena.Hit(foe, rude, 1, hit => hit.CanMiss = false);
        // The first wound brings 30, and the passing 100 lifts her to the cap, where a second
        // wound has nothing to add. Once the bonus is gone the 30 must still be there, neither
        // lowered nor raised.
        rude.Stats.AddModifier(SA.Evasion, 100, StatModType.Flat, "passing");
        _arena.Hit(foe, rude, 1, hit => hit.CanMiss = false);
        rude.Stats.RemoveAllModifiersFromSource(SA.Evasion, "passing");
        Assert.Equal(30, rude.Value(SA.Evasion));
    }
}
