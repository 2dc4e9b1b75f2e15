/*
 * Each case equips one hero in an Arena, adds opponents, announces the wave, and hands the arena
 * to CompanionHeroPictureTests.Film, which takes the pictures. The stats text steers which move is
 * shown. The first test films the kits on the player's side against three enemies; the second puts
 * the same kits on the enemy's side and also checks the damage.
 */
using Brimvale.Common.Units;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws the moves of Felorc, Mamon, Rickie, Jester, Munara and Raven frame by frame, to be looked at as strips.</summary>
public sealed class ThrowingHeroPictureTests
{
    /// <summary>
    /// A chance of 0 rules a move out and 100 makes it certain, so this pair keeps the rite out of
    /// the pictures and has the sand stacks charge.
    /// </summary>
    const string NoRite = "RickieSableRiteChance 0, RickieChargeSandStackChance 100";

    /// <summary>
    /// The row's last two values are the number of rounds and the gap between pictures in frames.
    /// Long moves have a wider gap, such as 15 for Rickie's weather against 4 for Mamon's spin. The
    /// move's name becomes part of the file name, so it must differ between rows of one hero.
    /// </summary>
    [Theory]
    [InlineData("Felorc", "flame", "FelorcPillarOfFireChance 0", 1, 6)]
    [InlineData("Felorc", "skills", "FelorcPillarOfFireChance 100, FelorcHellfireMaxHPPercent 50, FelorcSoulBash 1, Attack 45", 1, 12)]
    [InlineData("Mamon", "spin", "MammonStealLifeChance 0", 1, 4)]
    [InlineData("Mamon", "skills", "MammonUltimateStealLifeChance 100, MammonStunChance 100, MammonSwordSpinSize 4", 1, 10)]
    [InlineData("Rickie", "combo", NoRite, 1, 8)]
    [InlineData("Rickie", "rite", "RickieSableRiteChance 100, RickieSandShieldChance 100, RickieChargeSandStackChance 0", 1, 11)]
    [InlineData("Rickie", "weather", NoRite + ", RickieSandStorm 1, RickieSandStormMaxDamageValue 200, RickieQuickSandStunTurns 2", 1, 15)]
    [InlineData("Rickie", "quicksand", "RickieSableRiteChance 0, RickieQuickSandStunTurns 1", 1, 9)]
    [InlineData("Jester", "throw", "JesterIllusionChance 100, JesterTossACoinChance 100, SplashDamage 20, SplashRadius 2.6", 2, 8)]
    [InlineData("Jester", "juggle", "JesterJugglingAttackIndex 1, JesterTurnCounter 2", 1, 8)]
    [InlineData("Munara", "volley", "MunaraVoidBloomChance 0, MunaraSplashChance 30", 1, 7)]
    [InlineData("Munara", "spells", "MunaraVoidBloomChance 100, MunaraAbyssEyeChance 100", 1, 13)]
    [InlineData("Raven", "flasks", "RavenExtraStacksChance 100, RavenToxicBreathPoisonStacksCount 2, RavenToxicBreathRadius 9", 1, 10)]
    public void EveryMoveCanBeDrawnFromStartToEnd(string hero, string move, string stats, int rounds, int framesApart)
    {
        using var arena = new Arena();
        arena.Kit(hero, stats);
        // The first enemy is quick and fights at close range, the second keeps its default look,
        // and the third is built on the ranged template, so a move meets different kinds of
        // targets.
        arena.Enemy("Health 200, SwordAttack 1, MovementSpeed 400", drawing: "husk");
        arena.Enemy("Health 400");
        arena.Enemy("Health 400", basedOn: "ranged-enemy", drawing: "slinger");
        // The wave start is raised by hand, and after the units exist, so that those listening to
        // it are already there.
        arena.Events.OnWaveOrSubWaveStart();
        CompanionHeroPictureTests.Film(arena, $"{hero}-{move}", rounds, framesApart);
    }

    [Theory]
    [InlineData("Felorc", "FelorcPillarOfFireChance 100, FelorcHellfireMaxHPPercent 5")]
    [InlineData("Mamon", "MammonStealLifeChance 100, MammonStunChance 100")]
    [InlineData("Rickie", "RickieSableRiteChance 100, RickieSandStorm 1, RickieSandStormEnemiesTriggerAmount 1")]
    [InlineData("Jester", "JesterIllusionChance 100, JesterJugglingAttackIndex 1")]
    [InlineData("Munara", "MunaraVoidBloomChance 100, MunaraAbyssEyeChance 100")]
    [InlineData("Raven", "RavenExtraStacksChance 100, RavenToxicBreathPoisonStacksCount 2, RavenToxicBreathRadius 9")]
    public void OnTheEnemysSideTheKitIsMirrored(string hero, string stats)
    {
        using var arena = new Arena();
        var victim = arena.Hero("Health 900", basedOn: "hero");
        // The third argument is what puts the kit on the other side; hero and stats are passed as
        // in the first test.
        var rival = arena.Kit(hero, stats, UnitType.Enemy);
        arena.Events.OnWaveOrSubWaveStart();
        CompanionHeroPictureTests.Film(arena, $"{hero}-mirrored", rounds: 2, framesApart: 18);

        // The victim starts at 900, so anything less proves that the mirrored attacks reach the
        // player's side. The rival has to end at 100, though no row sets its health, which would
        // show up any attack that turned on its owner.
        Assert.True(victim.Health() < 900);
        Assert.Equal(100, rival.Health());
    }
}
