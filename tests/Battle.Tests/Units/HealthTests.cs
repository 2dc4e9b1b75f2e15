/*
 * Follows health through loss, healing, scaling, death and revival. The tests act on a unit's
 * attackable and then compare the unit, the arena's lists of living and dead, and the statistics,
 * which may count differently from the health bar. Death, revival and the bar take time, so those
 * tests must run the world forward before they look.
 */
namespace Brimvale.Battle.Tests.Units;

public sealed class HealthTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// A loss of 50 against a shield of 20 uses up the shield and passes 30 on to health, and just
    /// those 30 reach the statistics.
    /// </summary>
    [Theory]
    [InlineData(50, 30, 20, 100)]
    [InlineData(20, 50, 0, 70)]
    public void TheShieldTakesALossFirstAndIsNotCountedAsDamage(int shield, int damage, float shieldLeft, float healthLeft)
    {
        var enemy = _arena.Enemy($"CurrentShield {shield}");

        _arena.Hit(_arena.Hero(), enemy, damage);

        Assert.Equal((shieldLeft, healthLeft), (enemy.Shield(), enemy.Health()));
        Assert.Equal(100 - healthLeft, _arena.Statistics.GetDamageStatisticsData().TotalDamageDealt.Rounded());
    }

    [Fact]
    public void AHealIsCountedWholeButAddsOnlyWhatIsMissing()
    {
        var hero = _arena.Hero("CurrentHealth 90, ExtraHeal 50, HealEfficiency 80");
        BigFloat healed = 0;
        hero.GetAttackable().OnHealed += amount => healed = amount;

        hero.GetAttackable().AddHealth(100, showText: true, applyHealthEfficiency: true);

        // The heal grows to 100 * 1.5 * 0.8 = 120, which the statistics keep, while the listener
        // hears of the 10 that were missing.
        Assert.Equal((100, 10, 120), (hero.Health(), healed.Rounded(), _arena.Statistics.HPHealed.Rounded()));
    }

    [Fact]
    public void HealthKeepsItsShareWhenTheMaximumChangesOrTheUnitIsScaled()
    {
        var enemy = _arena.Enemy("Defense 2");
        enemy.ScaleUnitAccordingToStatScalers(new StatScalers(2, 3, 4));
        Assert.Equal((200, 30, 8), (enemy.Health(), enemy.Value(SA.Attack), enemy.Value(SA.Defense)));

        // The unit now has 100 of 200 health. Doubling the maximum keeps the half, giving 200 of
        // 400, and removing the modifier leads back to 100.
        enemy.GetAttackable().AdjustCurrentHealthSilently(-100);
        enemy.Stats.AddModifier(SA.Health, 100, StatModType.PercentAdd, "card");
        Assert.Equal(200, enemy.Health());
        enemy.Stats.RemoveAllModifiersFromSource(SA.Health, "card");
        Assert.Equal(100, enemy.Health());
    }

    [Fact]
    public void DieKillsThroughAShield()
    {
        var enemy = _arena.Enemy("CurrentShield 30");

        enemy.GetAttackable().Die(true);

        Assert.Equal((true, 0), (enemy.IsDead(), enemy.Health()));
    }

    [Fact]
    public void AUnitFinishedOffByAListenerDiesOnceAndLeavesAfterItsClip()
    {
        var (hero, enemy) = (_arena.Hero(), _arena.Enemy());
        var deaths = 0;
        // The listener kills the enemy while the hit is still being resolved, so the hit finds it
        // dead when it ends and must not report a second death.
        enemy.GetAttackable().OnAfterTakeDamage += _ => enemy.GetAttackable().Die(true);
        enemy.GetAttackable().OnDeath += _ => deaths++;

        _arena.Hit(hero, enemy, 10);
        _arena.World.Run(0.5f);
        // After half a second the enemy is counted as killed and no longer among the living, but
        // its object stays until the clip ends.
        Assert.Equal((1, 1, false), (deaths, _arena.Statistics.EnemiesKilled, enemy.IsDestroyed));
        Assert.Empty(_arena.Attackables.AliveEnemyAttackables);

        _arena.World.Run(0.2f);
        Assert.Empty(_arena.Units.EnemyUnits);
        Assert.Single(_arena.Services.Sounds, "death-puff");
    }

    [Fact]
    public void ExtraLivesAreSpentInTheirOrder()
    {
        // A heal efficiency of 0 would wipe out the restored health if revival went through it, so
        // the 30 and 60 show that it does not.
        var hero = _arena.Hero("ExtraLifeFromDefenderSet 1, ExtraLifeFromDefenderSetHealthPercent 30, HealEfficiency 0, "
            + "SGearEnhancementStats.ReviveAvailableCharges 1, SGearEnhancementStats.ReviveHealthPercent 60");

        foreach (var expected in (int[])[30, 60])
        {
            hero.GetAttackable().Die(true);
            Assert.Contains(hero.GetAttackable(), _arena.Attackables.DeadPlayerAttackables);
            Assert.True(hero.GetAttackable().TryRevive());
            // Revival is spread over world time, so the hero is still dead right after TryRevive
            // succeeds.
            _arena.World.RunUntil(() => !hero.IsDead());
            Assert.Equal(expected, hero.Health());
            Assert.Equal([hero.GetAttackable()], _arena.Attackables.AlivePlayerAttackables);
        }

        hero.GetAttackable().Die(true);
        Assert.False(hero.GetAttackable().TryRevive());
        // With both lives spent, the coroutine still revives when it is run directly, at the
        // percentage it is given.
        _arena.Run(hero.GetAttackable().ReviveCoroutine(45));
        Assert.Equal((false, 45), (hero.IsDead(), hero.Health()));
    }

    [Fact]
    public void TheBarHoldsLostHealthForAMomentAndThenLetsItGo()
    {
        var hero = _arena.Hero();
        var bar = hero.CanvasOffsetBehaviour!.HealthBar;

        _arena.Hit(null, hero, 39.7f);
        _arena.World.Run(0.1f);
        // The 60.3 health left is shown rounded up, and the lost part has not begun to shrink yet.
        Assert.Equal(("61", 1), (bar.HealthText, MathF.Round(bar.DamageFill, 2)));

        _arena.World.Run(1);
        Assert.Equal(0.603f, bar.DamageFill, 0.001f);
    }
}
