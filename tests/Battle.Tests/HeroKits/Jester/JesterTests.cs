/*
 * Checks the Jester's throws, juggling, illusion and coin by playing turns in an arena and reading
 * its recorded hits, healths and stats. xUnit builds a new instance for each case, so _arena
 * starts empty each time and Dispose ends it. The tests pin the random parts down by setting
 * chances to 0 or 100, and use the attack index to bring the juggle forward or keep it away.
 */
using Brimvale.Features.Battle.HeroKits.Jester;

namespace Brimvale.Battle.Tests;

public sealed class JesterTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// In the expected string t is a throw and J a juggle, one letter for each pass.
    /// MultiAttackChance 100 makes two passes a turn, hence twelve letters for six turns, while an
    /// encore adds none.
    /// </summary>
    [Theory]
    [InlineData("", "ttJttJ")]
    [InlineData("JesterJugglingAttackIndex 1", "tJtJtJ")]
    [InlineData("JesterEncoreChance 100", "ttJttJ")]
    [InlineData("MultiAttackChance 100", "ttJttJttJttJ")]
    public void EveryPassThrowsOrJugglesAndTheStarSaysWhich(string stats, string expected)
    {
        var jester = Jester(stats);
        _arena.Post(1, stats: "Health 90000");
        var (passes, pips) = ("", jester.GetComponentInChildren<JesterJugglingDisplayBehaviour>()!);
        jester.GetComponent<JesterAutoAttack>()!.OnAttackStart += () => passes += "t";
        jester.GetComponent<JesterJugglingAttack>()!.OnAttackStart += () => passes += "J";
        for (var turn = 0; turn < 6; turn++)
        {
            _arena.World.Run(0.5f);
            // The letters written so far give the place of the coming pass, so the last pip must
            // be lit exactly when that pass is a juggle. With two passes a turn only the first of
            // them is checked, at 0, 2, 4 and so on.
            Assert.Equal(expected[passes.Length] == 'J', pips.Pips[^1].Alpha == 1);
            _arena.Turn(jester);
        }

        Assert.Equal(expected, passes);
    }

    [Fact]
    public void EachBounceIsHarderAndThoseOnHisOwnHeadOnlyHeal()
    {
        var jester = Jester("JesterJugglingAttackIndex 0, JesterJugglingFirstBounceChance 200, JesterJugglingBounceDamageIncrease 10, "
            + "JesterBounceOfMercyChance 100, JesterBounceOfMercyHealAmount 3, InstaKillChance 100");
        _arena.Post(1, stats: "IsBoss 1");
        jester.GetAttackable().AdjustCurrentHealthSilently(-60);
        _arena.Turn(jester);

        var catches = _arena.DamageTo(jester).Length;
        Assert.True(catches > 0 && _arena.Hits.Count > 10);
        // The second argument is the place of the hit in the list. Damage grows by 1, a tenth of
        // attack 10, with each bounce: the first deals 11, the fifth 15. Catches on his own head
        // deal 0 but still count as bounces, so the next pin is harder after them too.
        Assert.All(_arena.Hits, (hit, bounce) => Assert.Equal(hit.Target == hit.Source ? 0 : 11 + bounce, hit.Damage.Rounded()));
        // 100 health less 60 leaves 40, and each catch gives back 3.
        Assert.Equal(40 + 3 * catches, jester.Health());
        Assert.False(_arena.IsShowing("je-juggle"));
    }

    [Fact]
    public void HisOwnPinsDontUseUpTheBlowsThatHeDodges()
    {
        var jester = Jester("JesterJugglingAttackIndex 0, JesterJugglingFirstBounceChance 100, CardsStats.SharedCards.LuckyDanceRate 3");
        jester.AddUnitPassive(Arena.Template("passive-mirrors"), "test");
        jester.Stats.AddModifier(SA.CardsStats.SharedCards.LuckyDanceCounters, 1, StatModType.Flat, "test");
        var enemy = _arena.Post(1);
        // Two enemy blows land before his turn and the one after it is the dodged one. The pins
        // that drop on his own head in between must neither be dodged nor use that dodge up.
        _arena.Hit(enemy, jester, 1);
        _arena.Hit(enemy, jester, 1);
        _arena.Turn(jester);

        Assert.DoesNotContain(_arena.HitsBy(jester), hit => hit.IsMissed);
        Assert.True(_arena.Hit(enemy, jester, 1).IsMissed);
    }

    [Fact]
    public void AChanceOfNothingNeverComes()
    {
        var jester = Jester("JesterJugglingFirstBounceChance 0, JesterAttackStunChance 0");
        var enemy = _arena.Post(0, stats: "Health 90000");
        _arena.Turn(jester, times: 300);
        // One hit for each of 300 turns means that no bounce came. So many tries would show a
        // chance of 0 that now and then succeeds.
        Assert.Equal((300, false), (_arena.Hits.Count, enemy.IsUnitStunned()));
    }

    [Fact]
    public void AnEncoreSharesOneThrowAndOnlyItsFirstHitStuns()
    {
        var jester = Jester("JesterEncoreChance 1, JesterAttackStunChance 100, ProjectileAttackMultiplier 1");
        UnitBehaviour[] enemies = [_arena.Post(1), _arena.Post(3)];
        _arena.Turn(jester);
        // Attack 10 is split between the two enemies, so both fall from 1000 to 995, and only the
        // first is stunned.
        Assert.Equal([(995, true), (995, false)], enemies.Select(enemy => (enemy.Health(), enemy.IsUnitStunned())));
    }

    [Fact]
    public void TheIllusionMakesEachGroupMissForOneTurn()
    {
        var jester = Jester("JesterIllusionChance 100, JesterAttackStunChance 0, JesterJugglingAttackIndex 9");
        var shooter = _arena.Enemy("Health 9000", basedOn: "ranged-enemy");
        _arena.Round();
        _arena.Round();
        // The end of the group renews the illusion: the first shot misses, the second hits, and
        // the first one after this line misses again.
        _arena.Events.OnWaveOrSubWaveEnd();
        _arena.Round();

        Assert.Equal([true, false, true], _arena.HitsBy(shooter).Select(hit => hit.IsMissed));
        Assert.DoesNotContain(_arena.HitsBy(jester), hit => hit.IsMissed);
    }

    [Fact]
    public void HeadsLastsUntilTheGroupIsGone()
    {
        var jester = Jester("JesterTossACoinChance 100");
        _arena.Events.OnWaveOrSubWaveStart();
        Assert.Equal(12, jester.Value(SA.Attack));
        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal(10, jester.Value(SA.Attack));
    }

    UnitBehaviour Jester(string stats) => _arena.Kit("Jester", stats);
}
