/*
 * Plays the turns of many hero kits and cuts them short from outside, to prove that a broken-off
 * turn leaves no trace. Three theories draw hero names and stats from Kits: in one the hero dies,
 * in one he is destroyed as an enemy, in one two of his three targets vanish. They start
 * MakeTurnCoroutine as a routine, let the arena's clock run to the chosen moment, interfere, and
 * then run on before they look. The last theory interrupts nothing and measures how long plain
 * turns take.
 */
namespace Brimvale.Battle.Tests;

/// <summary>Whatever a hero has in the air, in his stats or on his victims, it is gone after his death and after his turn.</summary>
public sealed class InterruptedKitTests
{
    /// <summary>
    /// The chances of 100 bring the big moves into the very first turn. With a lower chance a cut
    /// could miss the move it is meant to break off, and the test would pass without having tried
    /// it.
    /// </summary>
    public static TheoryData<string, string> Kits => new()
    {
        { "Felorc", "FelorcFlameBack 3, FelorcPillarOfFireChance 100, FelorcHellfireMaxHPPercent 1, FelorcSoulBash 1" },
        { "Mamon", "MammonStealLifeChance 100, MammonStunChance 100, ChainCount 1" },
        { "Rickie", "RickieSableRiteChance 100, RickieSandsOfFuryDamageMultiplierPercent 30, RickieSandStacksCurrentAmount 6" },
        { "Jester", "JesterJugglingAttackIndex 1, JesterTurnCounter 1, ChainCount 1" },
        { "Munara", "MunaraOrbsCurrentAmount 5, MunaraVoidBloomChance 100, MunaraAbyssEyeChance 100" },
        { "Raven", "RavenExtraStacksChance 100, RavenToxicBreathPoisonStacksCount 2" },
        { "Cowboy", "CowboyDynamiteChance 0, CowboyBulletStormChance 100, CowboyRifleKillChance 100" },
        { "Eiva", "EivaMistyStepChance 100, EivaSpiritBombChance 100" },
        { "VUZ Hero Archer OLD", "PowerShotChance 100, RainOfArrowsChance 100" },
        { "Zoriv", "SoulDrainChance 100, RainOfDestructionChance 100" },
        { "Druid", "DruidNaturesEmbraceChance 100, DruidTreesTrapDuration 2, DruidRootsDamagePercent 30" },
    };

    [Theory]
    [MemberData(nameof(Kits))]
    public void ADeathAtAnyMomentLeavesNothingBehind(string name, string stats)
    {
        // The moment of death moves on by 0.23 seconds with a fresh arena for each try. A turn of
        // 0.5 seconds would be cut at 0.05, 0.28 and 0.51; the last falls after its end and stops
        // the loop, so a death after a finished turn is tried as well.
        for (var (moment, wasInTurn) = (0.05f, true); wasInTurn; moment += 0.23f)
        {
            using var arena = new Arena();
            var hero = arena.Kit(name, stats);
            UnitBehaviour[] posts = [arena.Post(1), arena.Post(2, 0.5f)];
            var (home, places) = (hero.Transform.Position, posts.Select(post => post.Transform.Position).ToArray());
            var hidden = hero.Animation.Character.HiddenParts.ToArray();
            var turn = arena.Units.StartRoutine(hero.MakeTurnCoroutine());
            arena.World.Run(moment);
            // Read before the death, because the death ends the turn too and the loop would then
            // stop after its first try.
            wasInTurn = !turn.IsDone;

            hero.GetAttackable().Die(true);
            arena.World.Run(2.5f);
            Assert.True(turn.IsDone);
            Assert.Equal(0, arena.InTheAir());
            // Effects that repeat by themselves must have been stopped. The stun effect is let
            // off.
            Assert.DoesNotContain(arena.World.Effects.Playing, effect => effect is { Recipe.Every: > 0, IsStopped: false }
                && effect.Recipe != arena.World.Effects.Recipes.Get("stun"));
            // Attack is back at its plain 10, so a bonus taken during the turn has to be given
            // back on death.
            Assert.Equal((10, home, null), (hero.Value(SA.Attack), hero.Transform.Position, hero.Animation.Stance));
            Assert.Null(hero.Animation.OverrideAnimationsPack);
            Assert.Equal(hidden, hero.Animation.Character.HiddenParts);
            Assert.All(posts.Zip(places), pair => Assert.Equal(0, Vector2.Distance(pair.First.Transform.Position, pair.Second), 3));
            Assert.All(posts, post => Assert.Equal(0, post.Body.LocalRotation, 3));

            // A clean stage is not enough: revived, he must also land at least one new hit, which
            // fails if the broken turn left his kit stuck.
            hero.GetAttackable().ReviveWithMaxHealth();
            var hits = arena.Hits.Count;
            arena.Turn(hero);
            Assert.True(arena.Hits.Count > hits);
        }
    }

    [Theory]
    [MemberData(nameof(Kits))]
    public void AHeroWhoIsRemovedInHisTurnTakesAllHisThingsAlong(string name, string stats)
    {
        using var arena = new Arena();
        arena.Hero("Health 900", basedOn: "hero");
        // Counted before the rival is made, so that the rival himself and whatever he adds beside
        // the units must be gone for the numbers to agree.
        var before = arena.Attackables.Object.Children.Count;
        var rival = arena.Kit(name, stats, UnitType.Enemy);
        arena.Events.OnWaveOrSubWaveStart();
        arena.Units.StartRoutine(rival.MakeTurnCoroutine());
        arena.World.Run(1);

        rival.Object.Destroy();
        arena.World.Run(3);
        arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal((0, before), (arena.InTheAir(), arena.Attackables.Object.Children.Count));
    }

    [Theory]
    [MemberData(nameof(Kits))]
    [InlineData("Rickie", "RickieSandStorm 1, RickieSandStormEnemiesTriggerAmount 1, RickieQuickSandStunTurns 1")]
    public void EnemiesWhoDisappearInHisTurnDontBreakItOff(string name, string stats)
    {
        for (var (moment, wasInTurn) = (0.1f, true); wasInTurn; moment += 0.4f)
        {
            using var arena = new Arena();
            var hero = arena.Kit(name, stats);
            UnitBehaviour[] posts = [arena.Post(1), arena.Post(1.5f, 0.5f), arena.Post(2, -0.5f)];
            var turn = arena.Units.StartRoutine(hero.MakeTurnCoroutine());
            arena.World.Run(moment);
            wasInTurn = !turn.IsDone;

            // Two of the three targets go and the third stays. Nothing is asserted afterwards: the
            // test rests on the turn still reaching its end.
            foreach (var post in posts[..2]) post.Object.Destroy();
            arena.World.RunUntil(() => turn.IsDone);
        }
    }

    [Theory]
    [InlineData("Felorc", "FelorcPillarOfFireChance 0")]
    [InlineData("Mamon", "MammonStealLifeChance 0, MammonSpinningSwordDamage 0")]
    [InlineData("Rickie", "RickieSableRiteChance 0")]
    [InlineData("Jester", "JesterJugglingAttackIndex 9")]
    [InlineData("Munara", "MunaraVoidBloomChance 0")]
    [InlineData("Raven", "RavenExtraStacksChance 0")]
    public void ABareTurnTakesUnderThreeSeconds(string name, string stats)
    {
        using var arena = new Arena();
        var hero = arena.Kit(name, stats);
        arena.Post(1.55f);
        var start = arena.World.Clock.Time;
        // Eight turns are averaged, so a single one may last longer than three seconds if the
        // others make up for it.
        arena.Turn(hero, times: 8);
        Assert.InRange((arena.World.Clock.Time - start) / 8, 0.3, 3);
    }
}
