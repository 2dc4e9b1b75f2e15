/*
 * Sets up an arena with the hero and three enemies, lets one chosen unit take its turn, and
 * photographs the world at even steps until shortly after that turn. Moves of his own start with
 * the hero's turn; guarding moves need an enemy to strike first.
 */
using System.Numerics;
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws each move of the kit frame by frame, to be looked at as a strip.</summary>
public sealed class YasuhiroPictureTests
{
    const string Guards = "SamuraiChanceToBlockAttack 100, SamuraiChanceToCounterAttack 100";

    [Theory]
    [InlineData("blinks", "SamuraiBlinkAmount 2", "hero", 5)]
    [InlineData("combo", "SamuraiChanceToPerformPentAttack 100", "hero", 5)]
    [InlineData("mark", "SamuraiDeathMark 1, SamuraiBlinkAmount 3", "hero", 8)]
    [InlineData("spirits", "SamuraiSpirit 100, SamuraiSpiritJumpAmount 3", "hero", 12)]
    [InlineData("guard", "SamuraiDefensivePoseChance 100", "hero", 8)]
    [InlineData("riposte", Guards + ", SamuraiCounterAttackProjectileAmount 4", "blade", 5)]
    [InlineData("powder", Guards + ", SamuraiCounterAttackProjectileAmount 3, SamuraiExplosiveKunaiDamage 60", "shot", 6)]
    [InlineData("mirror", "SamuraiChanceToBlockAttack 100, SamuraiReflectProjectileOnParryAttackDamageMultiplier 100", "shot", 5)]
    public void EveryMoveCanBeDrawnFromStartToEnd(string move, string stats, string opener, int framesApart)
    {
        using var arena = new Arena();
        arena.World.CreateObject().AddComponent(new Scenery { Drawing = "01-mill-road" });
        arena.World.Camera.Position = new Vector2(0, -1.26f);
        var hero = arena.Hero(stats, basedOn: "yasuhiro");
        var blade = arena.Enemy("Health 200, SwordAttack 1, MovementSpeed 400", drawing: "husk");
        arena.Enemy("Health 200");
        var shot = arena.Enemy("Health 200", basedOn: "ranged-enemy", drawing: "slinger");

        // An opener that is neither "blade" nor "shot" falls to the hero, so a misspelt one would
        // quietly film the wrong turn.
        var turn = arena.Units.StartRoutine((opener == "blade" ? blade : opener == "shot" ? shot : hero).MakeTurnCoroutine());
        // The count of closing pictures starts once the turn is done. If it ends during picture 9,
        // that one counts as the first of six and picture 14 is the last.
        for (int picture = 0, after = 0; after < 6; picture++, after += turn.IsDone ? 1 : 0)
        {
            // Frames become seconds at 60 a second: 12 frames are 0.2 seconds. The f keeps the
            // division from rounding down to 0.
            arena.World.Run(framesApart / 60f);
            arena.World.Snap($"yasuhiro-{move}-{picture:00}");
        }
    }
}
