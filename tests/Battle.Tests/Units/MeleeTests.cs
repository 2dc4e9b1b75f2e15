/*
 * Plays melee turns on the arena's field and checks where units stand, whom they strike and what
 * the strike brings with it. Turn moves one unit through its walk, blow and return, Round takes
 * the whole field, and Hit skips the movement and applies a blow directly. Positions are in field
 * units, and an unnamed attack deals 10. Tests with listeners must attach them before the turn,
 * since it is played to its end within the call.
 */
using Brimvale.Engine.Animation;

namespace Brimvale.Battle.Tests.Units;

public sealed class MeleeTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(240, 1)]
    [InlineData(170, 2)]
    [InlineData(110, 3)]
    [InlineData(30, 8)]
    public void AnEnemyWalksAStepATurnAndStrikesWhereTheBodiesMeet(int speed, int turns)
    {
        var hero = _arena.Hero();
        var enemy = _arena.Enemy($"MovementSpeed {speed}", at: hero.Transform.Position + new Vector2(3.8f, 0));

        // For a single turn this runs none. No hit may have fallen yet, and the next two turns
        // must both strike, which pins the first blow to the expected turn: 100 - 2 * 10 = 80.
        _arena.Turn(enemy, turns - 1);
        Assert.Empty(_arena.Hits);
        _arena.Turn(enemy, 2);

        Assert.Equal(80, hero.Health());
        var gap = Vector2.Distance(enemy.Transform.Position, hero.Transform.Position);
        // The bodies may touch but not overlap, apart from a small rounding margin.
        Assert.True(gap >= hero.GetAttackable().BodyRadius + enemy.GetAttackable().BodyRadius - 0.01f);
    }

    [Fact]
    public void ACrowdSpreadsAroundTheHeroAndStillStrikesEveryTurn()
    {
        _arena.Hero("Health 10000", basedOn: "hero");
        var pack = Enumerable.Range(0, 5).Select(_ => _arena.Enemy("MovementSpeed 170")).ToList();
        for (var round = 0; round < 4; round++) _arena.Round();
        // The first four rounds bring the pack to the hero. Their hits are dropped, so the two
        // rounds that follow must give 5 * 2 = 10.
        _arena.Hits.Clear();

        _arena.Round();
        _arena.Round();

        Assert.Equal(10, _arena.Hits.Count);
        // A unit is compared with those before it in the list, so a pair is measured once and a
        // unit is not measured against itself.
        var gaps = pack.SelectMany((one, i) =>
            pack[..i].Select(other => Vector2.Distance(one.Transform.Position, other.Transform.Position)));
        Assert.True(gaps.Min() > 0.5f, $"Two stand {gaps.Min()} apart.");
    }

    [Fact]
    public void TheHitLandsInTheFrameOfTheClipsActionEvenIfTheAttackerIsHitMeanwhile()
    {
        var (hero, enemy) = (_arena.Hero(), _arena.Enemy("MovementSpeed 500"));
        // The two start out different, so the test also fails if neither the clip's action nor the
        // hit happens.
        var (actionFrame, hitFrame) = (-1L, -2L);
        enemy.Animation.Character.ClipEventReached +=
            name => actionFrame = name == ClipEvents.Action ? _arena.World.Clock.Frame : actionFrame;
        // The enemy's own hit animation starts a tenth of a second into the attack and must not
        // swallow or shift the action.
        enemy.OnPerformAttackStart += _ => _arena.World.Tweens.Call(0.1f, enemy.Animation.Hit);
        hero.GetAttackable().OnAfterTakeDamage += _ => hitFrame = _arena.World.Clock.Frame;

        _arena.Turn(enemy);

        Assert.Equal(hitFrame, actionFrame);
    }

    [Fact]
    public void AHeroRicochetsToTheNearestSplashesAndReturns()
    {
        var hero = _arena.Hero("ChainCount 1, SplashDamage 50, SplashRadius 1");
        var (first, second, third) = (_arena.Enemy(at: new(0, 0)), _arena.Enemy(at: new(2, 0)), _arena.Enemy(at: new(3, 0)));

        _arena.Turn(hero);

        // The first enemy is struck for 10, and the ricochet takes 10 from the second. The third
        // stands 1 away from the second and gets half as splash, while the first is 2 away and out
        // of reach.
        Assert.Equal((90, 90, 95), (first.Health(), second.Health(), third.Health()));
        Assert.Equal(hero.SpawnPointPosition, hero.Transform.Position);
    }

    [Fact]
    public void AHeroWhoFellInHisLastStrikeIsAtHomeWhereTheNextRunTakesHim()
    {
        var hero = _arena.Hero("Health 5");
        _arena.Enemy("Health 5, ReturnDamage 100");
        _arena.Turn(hero);
        // Both must have fallen in the same strike, or the rest would not test a hero who died
        // away from home.
        Assert.True(hero.GetAttackable().isDead && _arena.Units.AreAllUnitsDead(UnitType.Enemy));

        hero.GetAttackable().ReviveWithMaxHealth();
        var place = hero.SpawnPointPosition + new Vector2(3, 0);
        hero.PlayRunAnimation(place, 0.5f, Ease.Linear);
        _arena.World.Run(1);
        _arena.Enemy(at: place + new Vector2(2, 0));
        _arena.Turn(hero);

        // He returns to where the run ended, not to the point he was spawned at.
        Assert.Equal(place, hero.Transform.Position);
    }

    [Fact]
    public void ADeflectedStrikeHurtsTheAttacker()
    {
        var (hero, enemy) = (_arena.Hero(), _arena.Enemy("ChanceToDeflectAutoAttack 100"));

        _arena.Turn(hero);

        // The hero takes his own 10 and the enemy none.
        Assert.Equal((90, 100), (hero.Health(), enemy.Health()));
    }

    [Theory]
    [InlineData(1, 1.5f)]
    [InlineData(3.8f, 4)]
    public void AKnockbackPushesHalfAUnitButNotOutOfTheField(float x, float expected)
    {
        var (hero, enemy) = (_arena.Hero("KnockbackChance 100"), _arena.Enemy(at: new(x, 0)));

        _arena.Turn(hero);

        // The rules push 3.8 to 4.3 and stop at the edge, 4. The visible body is held back further
        // by its radius, so the two positions may differ.
        Assert.Equal(expected, enemy.Footing.RulePosition.X, 0.001f);
        Assert.Equal(MathF.Min(expected, 4 - enemy.GetAttackable().BodyRadius), enemy.Transform.Position.X, 0.001f);
    }

    [Fact]
    public void AThiefTakesNoMoreBallsThanThePurseHolds()
    {
        var hero = _arena.Hero();
        var thief = _arena.Enemy("EffectsStats.CurrencyStats.StealCurrencyAmount 3", "<StealCurrencyAttackEffect />");
        _arena.Battle.SetExperienceBalls(5);

        // A missed hit steals nothing, so the purse must still be full before the real thefts.
        _arena.Hit(thief, hero, 1, hit => hit.IsMissed = true);
        Assert.Equal(5, _arena.Battle.GetExperienceBalls());
        for (var i = 0; i < 3; i++) _arena.Hit(thief, hero, 1);

        // The three hits take 3, then the 2 that are left, then nothing.
        Assert.Equal((0, 5), (_arena.Battle.GetExperienceBalls(), thief.Value(SA.EffectsStats.CurrencyStats.StoredCurrencyAmount)));
    }

    [Fact]
    public void AThiefFelledByThornsTakesNothing()
    {
        var hero = _arena.Hero("Health 100, ReturnDamage 100");
        var thief = _arena.Enemy("Health 10, EffectsStats.CurrencyStats.StealCurrencyAmount 3", "<StealCurrencyAttackEffect />");
        _arena.Battle.SetExperienceBalls(5);

        // The thorns return all 20 to a thief with 10 health. He dies of his own blow, and the
        // purse stays whole although the hit landed.
        _arena.Hit(thief, hero, 20);

        Assert.Equal((true, 5), (thief.IsDead(), _arena.Battle.GetExperienceBalls()));
    }

    [Fact]
    public void AVenomousStrikeLeavesItsDamageOverTime()
    {
        // A prefix shared by the stat names below, which continue it without a dot.
        const string Status = "EffectsStats.StatusStats.Status";
        var hero = _arena.Hero($"{Status}ApplyChance 100, {Status}RatioDamage 50, {Status}StackAmount 2",
            """<MeleeApplyStatusAttackAction _statusEffectBehaviour="status-poison" /><HeroMeleeMovement />""", basedOn: "hero");
        var enemy = _arena.Enemy();

        _arena.Turn(hero);
        _arena.Turn(enemy);

        // The strike takes 10. The other 10 fit two stacks at half the attack, dealt in the
        // enemy's own turn.
        Assert.Equal(80, enemy.Health());
    }

    [Fact]
    public void APriorityTargetIsStruckBeforeANearerOne()
    {
        var hero = _arena.Hero();
        var (near, far) = (_arena.Enemy(at: new(0, 0)), _arena.Enemy("PriorityTarget 1", at: new(3, 0)));

        _arena.Turn(hero);

        Assert.Equal((100, 90), (near.Health(), far.Health()));
    }

    [Fact]
    public void TheSameSeedGivesTheSameFightWhateverIsShown()
    {
        // Leaving out the hit feedback must change neither the dice nor the frames. The other seed
        // proves that the stories can differ at all.
        Assert.Equal(Fight(7, plain: false), Fight(7, plain: true));
        Assert.NotEqual(Fight(7, plain: false), Fight(8, plain: false));

        static List<string> Fight(int seed, bool plain)
        {
            using var arena = new Arena(seed);
            var parts = plain ? """<Remove component="UnitHitFeedback" />""" : "";
            var story = new List<string>();
            // The frame is part of the story, so a blow that lands at another moment breaks the
            // match even when its damage is the same.
            arena.Events.OnAfterDamageInstanceResolved += hit => story.Add($"{arena.World.Clock.Frame} {hit.Damage} {hit.IsMissed}");
            arena.Hero("Health 300, CritChance 30, Evasion 20, MultiAttackChance 40", parts);
            for (var i = 0; i < 5; i++) arena.Enemy("Health 30, Attack 4, MovementSpeed 170, Evasion 10", parts);
            Assert.True(arena.Fight());
            return story;
        }
    }
}
