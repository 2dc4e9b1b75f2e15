/*
 * Sends single hits through the arena and checks what they do to health, kills, healing and
 * statistics. Units are described by strings of stats, and what is not named keeps its default,
 * such as 100 health. The last argument of Hit lets a test alter the hit, while listeners on the
 * attackable step in as it is resolved. xUnit builds the class anew for a test case, so the arena
 * and its records start empty.
 */
namespace Brimvale.Battle.Tests.Units;

public sealed class DamageTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// With an armor influence of 2, the defense rows fit 1000 / (1000 + 2 * defense): 500 halves
    /// the hit, and 50% penetration leaves 250 and so 66.67. A critical hit is worth 150; defense
    /// 1000 raised by half against crits leaves a quarter of it, 37.5. Boosts multiply, as in 100 *
    /// 1.5 * 2 = 300. Heavy reductions stop at 10, while immunity and misses give 0.
    /// </summary>
    [Theory]
    [InlineData("", "", 100)]
    [InlineData("CritChance 100", "CritDamageReduction 20", 130)]
    [InlineData("CritChance 100", "CritChanceReduction 100", 100)]
    [InlineData("CritChance 100", "ChanceToBlockCrit 100", 0)]
    [InlineData("", "ChanceToBlockCrit 100", 100)]
    [InlineData("NormalDamage 20, SkillDamage 150", "", 120)]
    [InlineData("DamageBoostAgainstMelee 50, BoostDamageAgainstBoss 100", "SwordAttack 1, IsBoss 1", 300)]
    [InlineData("DamageBoostAgainstMelee 50, BoostDamageAgainstBoss 100, BonusDamageToRootedUnit 10", "IsRooted 1", 110)]
    [InlineData("", "Defense 500", 50)]
    [InlineData("ArmorPenetration 50", "Defense 500", 66.67f)]
    [InlineData("ArmorPenetration 120", "Defense 500", 100)]
    [InlineData("ChanceToPierceArmor 100", "Defense 500", 100)]
    [InlineData("ReduceEnemiesDefence 50", "Defense 1000", 50)]
    [InlineData("", "Defense -600", 100)]
    [InlineData("CritChance 100", "Defense 1000, DefenceFromCrits 50", 37.5f)]
    [InlineData("SwordAttack 1, ProjectileAttack 1", "MeleeDefence 50, RangedDefence 20", 40)]
    [InlineData("", "DamageReceivedMultiply 5", 10)]
    [InlineData("", "DamageReduction 95", 10)]
    [InlineData("IsBoss 1", "BossDamageReduction 25", 75)]
    [InlineData("IsBoss 1", "BossDamageReduction 120", 10)]
    [InlineData("", "ImmuneToDamage 1", 0)]
    [InlineData("OnlyCritDealDamage 1", "", 0)]
    [InlineData("Accuracy 30, AccuracyReduction 30", "", 0)]
    [InlineData("Accuracy 0, CantMiss 1", "", 100)]
    [InlineData("Accuracy 0, CritChance 100, CritCantMiss 1", "", 150)]
    [InlineData("InstaKillChance 100", "IsBoss 1", 100)]
    [InlineData("InstaKillChance 100", "CurrentShield 5000", 1000)]
    [InlineData("InstaKillChance 100", "IsHero 1, Defense 500", 350)]
    public void AHitOf100TakesThisMuchHealth(string attacker, string defender, float expected)
    {
        _arena.Services.ArmorInfluence = 2;
        var target = _arena.Enemy("Health 1000," + defender);

        _arena.Hit(_arena.Hero(attacker), target, 100);

        // Measures lost health, so an instant kill through a shield of 5000 shows as 1000.
        Assert.Equal(expected, 1000 - target.Health(), 0.01f);
    }

    [Fact]
    public void SkillDamageTakesItsOwnBoostAndIsNeverCritical()
    {
        var hit = _arena.Hit(_arena.Hero("CritChance 100, SkillDamage 150, NormalDamage 20"), _arena.Enemy("Health 1000"), 100,
            skill => skill.DamageTags = [_arena.Tags.SkillDamageTag]);

        // SkillDamage 150 is the whole factor, not an addition, which would give 250. NormalDamage
        // would have made it 120.
        Assert.Equal((150, false), (hit.Damage.Rounded(), hit.IsCrit));
        Assert.Equal(150, _arena.Statistics.GetDamageStatisticsData().SkillDamageDealt.Rounded());
    }

    [Fact]
    public void WhoIsKilledAtAStrokeDodgesNoMoreAndCountsAsAKill()
    {
        var (hero, dodger, kills) = (_arena.Hero("InstaKillChance 100"), _arena.Enemy("DodgeNextAttack 1"), 0);
        hero.GetAttackable().OnTargetKilled += _ => kills++;

        // The target could dodge this blow, yet the instant kill goes first and the hit is not
        // marked as missed.
        var hit = _arena.Hit(hero, dodger, 1);

        Assert.Equal((true, false, 1), (dodger.IsDead(), hit.IsMissed, kills));
    }

    [Fact]
    public void WhoFallsToABlowInTheMiddleOfAHitIsKilledOnce()
    {
        var (hero, thorny, kills) = (_arena.Hero(), _arena.Enemy("Health 50, ReturnDamage 10"), 0);
        hero.GetAttackable().OnTargetKilled += _ => kills++;
        // The thorns hurt the hero, and his listener strikes back for 100 while the first hit is
        // still being resolved. Forbidding a return keeps the inner blow from setting off the
        // listener again.
        hero.GetAttackable().OnAfterTakeDamage += _ => _arena.Hit(hero, thorny, 100, hit => hit.CanBeReturned = false);

        _arena.Hit(hero, thorny, 100);

        Assert.Equal(1, kills);
    }

    [Fact]
    public void EvasionIsCappedAt90()
    {
        var (hero, enemy) = (_arena.Hero(), _arena.Enemy("Health 100000, Evasion 150"));

        var landed = Enumerable.Range(0, 2000).Count(_ => !_arena.Hit(hero, enemy, 1).IsMissed);

        // At a cap of 90, about 200 of 2000 hits land; the margin of 50 leaves room for the dice.
        // Without a cap, 150 evasion would let none through.
        Assert.InRange(landed, 150, 250);
    }

    [Fact]
    public void ADodgeIsUsedUpByOneHitAndFlashesItsCard()
    {
        var (hero, enemy) = (_arena.Hero(), _arena.Enemy());
        // The modifier's source is the name expected among the card flashes, so it has to be given
        // here.
        hero.Stats.AddModifier(SA.DodgeNextAttack, 1, StatModType.Flat, "card_1");

        _arena.Hit(enemy, hero, 10);
        _arena.Hit(enemy, hero, 10);

        // The first hit is dodged and the second takes its 10, with one text and one flash for
        // both.
        Assert.Equal(90, hero.Health());
        Assert.Equal(["battle.miss"], _arena.Services.Texts);
        Assert.Equal(["card_1"], _arena.Services.CardFlashes);
    }

    /// <summary>
    /// A tenth of the full 1000 is healed although the target had 200 health. A reduction above 100
    /// gives 0 and not a loss. The 40 fits 2% of the hero's own 2000 health, which immunity to
    /// lifesteal does not stop.
    /// </summary>
    [Theory]
    [InlineData("LifeSteal 10", "", 100)]
    [InlineData("LifeSteal 10", "LifestealReduction 50", 50)]
    [InlineData("LifeSteal 10", "LifestealReduction 150", 0)]
    [InlineData("LifeSteal 10, HealOnDamage 2", "ImmuneToLifesteal 1", 40)]
    [InlineData("LifeStealOnCrit 10, CritChance 100", "", 150)]
    public void LifestealCountsTheWholeHitEvenOnADyingTarget(string attacker, string defender, float healed)
    {
        var hero = _arena.Hero("Health 2000, CurrentHealth 500," + attacker);

        _arena.Hit(hero, _arena.Enemy("Health 200," + defender), 1000);

        Assert.Equal(500 + healed, hero.Health());
    }

    [Fact]
    public void AHitThatIsParriedAtTheLastMomentStealsNoLife()
    {
        var (hero, vampire) = (_arena.Hero(), _arena.Enemy("CurrentHealth 50, LifeSteal 100"));
        // The miss is declared after the hit has begun, so lifesteal has to look at the flag after
        // this listener. The vampire starts at half health so that a heal would show.
        hero.GetAttackable().OnBeforeTakeDamage += hit => hit.IsMissed = true;

        _arena.Hit(vampire, hero, 10);

        Assert.Equal((100, 50), (hero.Health(), vampire.Health()));
    }

    [Fact]
    public void DamageIsReturnedToAllButNeverReturnedAgain()
    {
        var hero = _arena.Hero("Health 1000, ReturnDamage 20, ReturnDamageToAll 1, Attack 7");
        var (thorny, frail) = (_arena.Enemy("ReturnDamage 50"), _arena.Enemy("Health 5"));
        var boss = _arena.Enemy("BossStats.HighDamageReduction 1");

        _arena.Hit(thorny, hero, 100);

        // The hero returns 20 of the 100 to the enemies, which kills the frail one. His own loss
        // stays at 100 because thorny does not return it again. The boss loses 7, the hero's
        // attack, instead of 20.
        Assert.Equal((900, 80, true, 93), (hero.Health(), thorny.Health(), frail.IsDead(), boss.Health()));
    }

    [Fact]
    public void NegativeDamageHealsAndADeadTargetHearsNothing()
    {
        var enemy = _arena.Enemy("CurrentHealth 50");
        _arena.Hit(null, enemy, -20, heal => heal.InitChangeHealthPreset());
        Assert.Equal(70, enemy.Health());
        Assert.Equal([(20, false, true)], _arena.Services.Numbers);

        enemy.GetAttackable().Die(true);
        _arena.Hit(_arena.Hero(), enemy, 10);
        // The heal is the one recorded hit; the blow on the dead enemy adds none.
        Assert.Single(_arena.Hits);
    }
}
