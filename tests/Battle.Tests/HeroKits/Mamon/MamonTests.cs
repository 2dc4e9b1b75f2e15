/*
 * Tests Mamon's sword spin, life drain, roaming sword and stunning stare, one at a time. The Mamon
 * helper puts Plain in front of a test's own stats, so the drain and the roaming sword stay out
 * unless the test names them again. Some tests play a whole turn; those of the roaming sword start
 * its attack action directly, so that no other attack mixes into the hits.
 */
using Brimvale.Features.Battle.HeroKits.Mamon;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Battle.Tests;

public sealed class MamonTests : IDisposable
{
    const string Plain = "ProjectileAttackMultiplier 1, MammonStealLifeChance 0, MammonSpinningSwordDamage 0";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void TheSpinHitsThoseInItsCircleHarderWithEveryTurnWhileHisHandIsEmpty()
    {
        var mamon = Mamon("MammonSwordSpinAmount 2.5, MammonSuccessiveSpinDamageIncrease 50, MammonSwordSpinSize 2");
        var (target, inside, outside) = (_arena.Post(1), _arena.Post(1.9f), _arena.Post(2.1f));
        // Runs inside each hit, while the sword is out, so the weapon must be hidden at that very
        // moment. The check after the turn then proves that it came back.
        _arena.Events.OnAfterDamageInstanceResolved += _ => Assert.Contains("weapon", mamon.Animation.Character.HiddenParts);
        _arena.Turn(mamon);

        // Each hit is half as strong again as the one before: 10, 15, 22.5. A spin amount of 2.5
        // gives three hits, and the circle's edge lies between 1.9 and 2.1.
        Assert.Equal([10, 15, 22.5f], _arena.DamageTo(target));
        Assert.Equal([10, 15, 22.5f], _arena.DamageTo(inside));
        Assert.Empty(_arena.DamageTo(outside));
        Assert.Empty(mamon.Animation.Character.HiddenParts);
    }

    [Fact]
    public void AtANeighbourTheSwordNeverFliesBackwards()
    {
        var mamon = Mamon();
        _arena.Post(-0.8f);
        var turn = _arena.Units.StartRoutine(mamon.MakeTurnCoroutine());
        // The turn is stepped by a sixtieth of a second and the swords are looked at after each
        // step, since a look at the end would miss a short flight the wrong way.
        for (var air = _arena.Get<ProjectilesContainer>().Object; !turn.IsDone; _arena.World.Run(1 / 60f))
            Assert.All(air.Children, sword => Assert.True(sword.Transform.Position.X > -1.6f));
    }

    [Theory]
    [InlineData("MammonStealLifeChance 100, MammonStealLifeHPPercent 8", "", 80)]
    [InlineData("MammonUltimateStealLifeChance 100", "", 500)]
    [InlineData("MammonUltimateStealLifeChance 100", "BossStats.HighDamageReduction 1", 50)]
    public void ADrainHealsByWhatItTakesFromEach(string stats, string enemyStats, float each)
    {
        var mamon = Mamon($"Health 5000, MammonSwordSpinAmount 0, {stats}");
        var (first, second) = (_arena.Post(1, stats: enemyStats), _arena.Post(3, stats: enemyStats));
        mamon.GetAttackable().AdjustCurrentHealthSilently(-4000);
        _arena.Turn(mamon);
        // Victims have 1000 health, so 8 per cent is 80 and the ultimate's 500 is half; high
        // damage reduction leaves 50 of that. Mamon starts at 5000 - 4000 = 1000 and gains the sum
        // of both drains. The spin amount of 0 keeps sword damage out of the numbers.
        Assert.Equal((1000 - each, 1000 - each, 1000 + 2 * each), (first.Health(), second.Health(), mamon.Health()));
    }

    [Fact]
    public void TheRoamingSwordVisitsEachOnceAroundTheirMiddle()
    {
        var mamon = Mamon("MammonSpinningSwordDamage 150");
        UnitBehaviour[] enemies = [_arena.Post(1.8f, 1.2f), _arena.Post(0.5f, -0.3f), _arena.Post(3.4f, 0.5f)];
        _arena.Run(mamon.GetComponent<MammonSpinningSwordAttackAction>()!.OnAttackCoroutine());
        _arena.World.Run(0.1f);

        // The order follows the angle around the enemies' mean point, about (1.9, 0.47), and not
        // the order of creation: they lie at roughly -151, 1 and 98 degrees. Each takes 15, which
        // is 150 per cent of attack 10.
        Assert.Equal([enemies[1], enemies[2], enemies[0]], _arena.Hits.Select(hit => UnitBehaviour.Of(hit.Target)));
        Assert.All(enemies, enemy => Assert.Equal(985, enemy.Health()));
        Assert.Equal(0, _arena.InTheAir());
    }

    [Fact]
    public void ADeathWhileTheSwordRoamsBringsItHome()
    {
        var mamon = Mamon("MammonSpinningSwordDamage 150");
        _arena.Post(3);
        _arena.Units.StartRoutine(mamon.GetComponent<MammonSpinningSwordAttackAction>()!.OnAttackCoroutine());
        // Death has to come while the sword is in flight; earlier there would be nothing to bring
        // home.
        _arena.World.RunUntil(() => _arena.InTheAir() > 0);
        mamon.GetAttackable().Die(true);
        _arena.World.Run(0.1f);
        Assert.Equal((0, 0), (_arena.InTheAir(), mamon.Animation.Character.HiddenParts.Count));
    }

    [Fact]
    public void MoreTriesOfTheStareBeatResistanceButLastNoLonger()
    {
        var (mamon, enemy) = (Mamon("MammonStunChance 100, MammonStunAmount 40"), _arena.Post(1));
        enemy.UnitEffectsBehaviour.SetEffectResistance("stun", 70);
        _arena.Turn(mamon);
        // If 70 per cent of tries are resisted, all forty fail with 0.7^40, less than once in a
        // million runs. The many that succeed must still leave a single stack.
        Assert.Equal(1, enemy.StacksOf("stun"));
    }

    UnitBehaviour Mamon(string stats = "") => _arena.Kit("Mamon", $"{Plain}, {stats}");
}
