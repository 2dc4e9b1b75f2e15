/*
 * Plays the moves of five hero kits in an arena and saves them as numbered pictures. A test sets
 * up a hero by name with a list of stats, adds opponents and hands the arena to Film, which plays
 * whole rounds and takes pictures at a fixed distance. The first test has no assertion of its own
 * and passes if the moves play through without an error; the mirrored one also checks who was hit
 * by whom.
 */
using System.Numerics;
using Brimvale.Common.Units;
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws the moves of Zoriv, Rexx, Fenna, Eiva and Cass frame by frame, to be looked at as strips.</summary>
public sealed class CompanionHeroPictureTests
{
    /// <summary>Without this variable the moves are played, but only every so many pictures are drawn.</summary>
    static readonly int Stride = Environment.GetEnvironmentVariable("BRIMVALE_ALL_FRAMES") == null ? 12 : 1;

    /// <summary>
    /// Chances of 100 or 0 in the stats force a move to come or keep it away, so that a strip shows
    /// what it is named for. The two numbers are the rounds to play and the frames between two
    /// pictures.
    /// </summary>
    [Theory]
    [InlineData("Zoriv", "rise", "Attack 150, ZorivSpawnSkeletonFromOneTargetAmount 2, ZorivSkeletonRevive 1, SoulDrainChance 0", 3, 14)]
    [InlineData("Zoriv", "omens", "CurseChance 100, RainOfDestructionChance 100, SoulDrainChance 100", 1, 10)]
    [InlineData("Rexx", "roar", "RexxBearCount 2, RexxWildRoarChance 100, RexxCallOfTheBeastChance 100, RexxBearBleedDamage 40", 1, 12)]
    [InlineData("Druid", "grove", "DruidCherryTree 1, DruidThornsReturnDamagePercent 50, DruidNaturesBlessingRegenPercent 1", 2, 14)]
    [InlineData("Druid", "sap", "Health 900, DruidNaturesEmbraceChance 100, DruidConsumeTreesWithAdditionalPercent 100", 2, 15)]
    [InlineData("Eiva", "wisps", "EivaMistyStepChance 0, WispHealAmount 2", 2, 8)]
    [InlineData("Eiva", "moon", "EivaMistyStepChance 100, EivaSpiritBombChance 100", 1, 7)]
    [InlineData("Cowboy", "burst", "CowboyDynamiteChance 100", 2, 10)]
    [InlineData("Cowboy", "rifle", "CowboyRifleKillChance 100, CowboyBulletStormChance 100, CowboyAutoAttackMagazineSize 12", 1, 6)]
    public void EveryMoveCanBeDrawnFromStartToEnd(string hero, string move, string stats, int rounds, int framesApart)
    {
        using var arena = new Arena();
        arena.Kit(hero, stats);
        // The three enemies differ on purpose: a fast one that comes close, a plain one and one
        // that fights from afar.
        arena.Enemy("Health 200, SwordAttack 1, MovementSpeed 400", drawing: "husk");
        arena.Enemy("Health 400");
        arena.Enemy("Health 400", basedOn: "ranged-enemy", drawing: "slinger");
        Film(arena, $"{hero}-{move}", rounds, framesApart);
    }

    [Theory]
    [InlineData("Zoriv", "RainOfDestructionChance 100, SoulDrainChance 100")]
    [InlineData("Rexx", "RexxWildRoarChance 100")]
    [InlineData("Druid", "DruidNaturesEmbraceChance 100")]
    [InlineData("Eiva", "EivaMistyStepChance 100, EivaSpiritBombChance 100")]
    [InlineData("Cowboy", "CowboyRifleKillChance 100, CowboyDynamiteChance 100")]
    public void OnTheEnemysSideTheKitIsMirrored(string hero, string stats)
    {
        using var arena = new Arena();
        arena.Hero("Health 900", basedOn: "hero");
        var rival = arena.Kit(hero, stats, UnitType.Enemy);
        Film(arena, $"{hero}-mirrored", rounds: 2, framesApart: 16);
        Assert.NotEmpty(arena.HitsBy(rival));
        // Negative damage is healing, so it must land on the source's own side, and any other hit
        // on the opposite side. A kit that still aimed as if it stood on the player's side would
        // break this.
        Assert.All(arena.Hits, hit => Assert.Equal(hit.Damage < 0, hit.Target.UnitType == hit.Source!.UnitType));
    }

    internal static void Film(Arena arena, string name, int rounds, int framesApart)
    {
        arena.World.CreateObject().AddComponent(new Scenery { Drawing = "01-mill-road" });
        arena.World.Camera.Position = new Vector2(0, -1.26f);
        // The count goes on from round to round; starting again at zero would give a later round
        // the file names of an earlier one.
        var picture = 0;
        for (var round = 0; round < rounds; round++)
        {
            for (var turn = arena.Units.StartRoutine(arena.RoundRoutine()); !turn.IsDone; picture++)
            {
                // The distance is given in frames of a sixtieth of a second, so 15 frames are 0.25
                // seconds.
                arena.World.Run(framesApart / 60f);
                // World time advances even when no picture is taken. With a stride of 12 the
                // pictures 0, 12 and 24 are drawn and keep those numbers in their names.
                if (picture % Stride == 0) arena.World.Snap($"{name.ToLowerInvariant()}-{picture:00}");
            }
        }
    }
}
