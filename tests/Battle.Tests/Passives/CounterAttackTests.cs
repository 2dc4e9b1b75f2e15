/*
 * Checks how a hero answers an attack with one of his own, and that he comes home and releases the
 * attacker afterwards. An answer may still be running when the attacker's turn is over, so the
 * tests either run the world on or start the next turn on purpose in the middle of it. The
 * recorded hits tell how often he struck, and isBeingCounterAttacked whether the attacker is still
 * held.
 */
using Brimvale.Features.Battle.HeroKits.Yasuhiro;

namespace Brimvale.Battle.Tests.Passives;

public sealed class CounterAttackTests : IDisposable
{
    /// <summary>
    /// A chance of 100 takes luck out of the tests.
    /// </summary>
    const string Answers = "CounterAttackChance 100, SamuraiBlinkAmount 2";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData("melee-hero")]
    [InlineData("yasuhiro")]
    public void AHeroWhoseAnswerIsCutShortByHisOwnTurnStillEndsAtHisPlace(string template)
    {
        var hero = _arena.Hero(Answers, basedOn: template);
        var home = hero.Transform.Position;
        var shooter = _arena.Enemy("Health 5", basedOn: "ranged-enemy");

        // The answer kills the one whose turn was waiting for it.
        _arena.Turn(shooter);
        // He is still away from home, so the next turn really does interrupt his answer.
        Assert.NotEqual(home, hero.Transform.Position);
        // The shooter is dead, and the hero's turn needs someone to strike.
        _arena.Enemy();
        _arena.Turn(hero);

        Assert.InRange(Vector2.Distance(home, hero.Transform.Position), 0, 0.001f);
    }

    [Theory]
    [InlineData("melee-hero")]
    [InlineData("yasuhiro")]
    public void ThornsAreAnsweredAfterHisTurnAndNotInTheMiddleOfIt(string template)
    {
        var hero = _arena.Hero(Answers, basedOn: template);
        var home = hero.Transform.Position;
        var thorny = _arena.Enemy("Health 1000, ReturnDamage 10");

        _arena.Turn(hero);
        // Counted before the world runs on: an answer given within the turn would already be in
        // this number, and the doubling below would fail.
        var strikes = _arena.HitsBy(hero).Count;
        _arena.World.Run(5);

        Assert.Equal(2 * strikes, _arena.HitsBy(hero).Count);
        Assert.InRange(Vector2.Distance(home, hero.Transform.Position), 0, 0.001f);
        Assert.False(thorny.GetAttackable().isBeingCounterAttacked);
    }

    [Fact]
    public void HisRiposteAndAWholeTurnAnswerTheSameAttackOneAfterTheOther()
    {
        var hero = _arena.Hero($"{Answers}, SamuraiChanceToCounterAttack 100, SamuraiCounterAttackProjectileAmount 1", basedOn: "yasuhiro");
        var (home, samurai) = (hero.Transform.Position, hero.GetComponent<SamuraiBlockAndCounterAttackBehaviour>()!);
        var shooter = _arena.Enemy("Health 1000, ProjectileAttack 1", basedOn: "ranged-enemy");

        // Started as a routine and not through Turn, so that the condition below can be checked
        // while the attack is going on.
        var turn = _arena.Units.StartRoutine(shooter.MakeTurnCoroutine());
        _arena.World.RunUntil(() =>
        {
            Assert.False(samurai.IsHeroCounterAttacking && hero.GetAttackable().isUnitPerformingAttack);
            return turn.IsDone;
        });

        // One hit is the riposte's single projectile, which leaves two for the whole turn.
        Assert.Equal((3, home), (_arena.HitsBy(hero).Count, hero.Transform.Position));
    }

    // In the league a card lets one enemy wound the heroes of both lanes.
    [Fact]
    public void TwoHeroesWhoAnswerTheSameAttackerDontWaitForEachOther()
    {
        List<UnitBehaviour> heroes = [_arena.Hero(Answers, basedOn: "melee-hero"), _arena.Hero(Answers, basedOn: "melee-hero")];
        var attacker = _arena.Enemy("Health 1000");

        // Both hits land before any time passes, so both answers are due at the same moment.
        heroes.ForEach(hero => _arena.Hit(attacker, hero, 1));
        _arena.World.Run(5);

        Assert.All(heroes, hero => Assert.Single(_arena.HitsBy(hero)));
        Assert.False(attacker.GetAttackable().isBeingCounterAttacked);
    }
}
