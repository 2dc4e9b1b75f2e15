/*
 * Plays single moves of several hero kits in an arena and saves them as numbered pictures. Stage
 * prepares the arena, a test adds the hero and enemies, and Film announces the wave, starts the
 * given coroutine and takes pictures until shortly after it is done. The same is done with the
 * kits on the enemy's side, where one turn against a plain hero is enough. Nothing is asserted, so
 * a test fails just when a move throws or cannot be drawn.
 */
using System.Numerics;
using Brimvale.Common.Units;
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws the moves of the archers, the two mages, Hald and Rogue frame by frame, to be looked at as strips.</summary>
public sealed class HeroMovePictureTests
{
    const string Woodie = "VUZ Hero Archer OLD";
    const string Rogue = "VUZ Hero Rogue";

    /// <summary>Unless this variable is set, only every so-manieth picture is drawn.</summary>
    static readonly int Skip = Environment.GetEnvironmentVariable("BRIMVALE_DRAW_MOVES") == null ? 12 : 1;

    /// <summary>
    /// The stats force one move and shut out those that would get in its way, for instance with a
    /// chance of 100 beside one of 0. The last two numbers are the turns to play and the frames
    /// between pictures.
    /// </summary>
    [Theory]
    [InlineData("woodie-luck", Woodie, "CritChance 100, ArcherExtraAttackOnCritChance 100, PowerShotChance 0", 1, 5)]
    [InlineData("woodie-power", Woodie, "PowerShotChance 100", 1, 8)]
    [InlineData("woodie-rain", Woodie, "RainOfArrowsChance 100, PowerShotChance 0", 1, 8)]
    [InlineData("hald-rage", "Barbarian", "ProjectileCount 9, BarbarianDanceOfAxesChance 0", 1, 11)]
    [InlineData("hald-dance", "Barbarian", "ProjectileCount 1, BarbarianDanceOfAxesChance 100", 1, 8)]
    [InlineData("nova-shards", "Nova", "NovaIceShardsMaxAmount 10, NovaIceShardsSpawnAmountOnWaveStart 10, NovaDeepFreezeChance 0", 1, 5)]
    [InlineData("nova-blizzard", "Nova", "NovaIceShardsMaxAmount 0, NovaBlizzardChance 100, NovaDeepFreezeChance 0", 1, 9)]
    [InlineData("nova-ice", "Nova", "NovaDeepFreezeChance 100, NovaFrostArmorChance 100, NovaFreezeAuraBaseDamage 25", 2, 16)]
    [InlineData("rogue-shadows", Rogue, "RogueShadowSwapChance 100, RogueBackstabChance 0", 3, 12)]
    [InlineData("rogue-tricks", Rogue, "RogueShadowCloneAmount 6, RogueBackstabChance 100, RogueFanOfKnivesChance 100", 1, 9)]
    [InlineData("suna-spells", "Suna", "SunnaFireWaveChance 100, SunnaSunBladeChance 100, SunnaFireShieldChance 0", 1, 10)]
    [InlineData("suna-shield", "Suna", "SunnaFireWaveChance 0, SunnaFireShieldChance 100, SunnaFireShieldExplosionDamage 90", 2, 10)]
    [InlineData("rude-fan", "ArcherRude", "RudeSplitShotDamagePercent 30", 2, 6)]
    [InlineData("rude-pierce", "ArcherRude", "PenetratingProjectile 1, RudeHeartPierceValue 1, RudeProjectileSize 2.15", 1, 4)]
    public void EveryMoveCanBeDrawnFromStartToEnd(string move, string hero, string stats, int turns, int framesApart)
    {
        using var arena = Stage();
        var unit = arena.Kit(hero, stats);
        arena.Enemy("Health 400, SwordAttack 1, MovementSpeed 400", drawing: "husk");
        arena.Enemy("Health 400");
        arena.Enemy("Health 400", basedOn: "ranged-enemy", drawing: "slinger");
        Film(arena, move, framesApart, Turns());

        // Two turns make one whole round, in which the enemies act too, and an odd one left over
        // is the hero's alone. So 1 plays just the hero's turn, 2 one round, and 3 a round
        // followed by a turn.
        System.Collections.IEnumerator Turns()
        {
            for (var i = 0; i < turns / 2; i++) yield return arena.RoundRoutine();
            if (turns % 2 == 1) yield return unit.MakeTurnCoroutine();
        }
    }

    [Theory]
    [InlineData("woodie", Woodie, "RainOfArrowsChance 100, PowerShotChance 100")]
    [InlineData("hald", "Barbarian", "ProjectileCount 5, BarbarianDanceOfAxesChance 100")]
    [InlineData("nova", "Nova", "NovaBlizzardChance 100")]
    [InlineData("rogue", Rogue, "RogueBackstabChance 100, RogueFanOfKnivesChance 100")]
    [InlineData("suna", "Suna", "SunnaFireWaveChance 100, SunnaSunBladeChance 100")]
    [InlineData("rude", "ArcherRude", "PenetratingProjectile 1, ProjectileCount 3")]
    public void EveryKitCanBeDrawnOnTheEnemysSide(string name, string hero, string stats)
    {
        using var arena = Stage();
        arena.Hero("Health 900");
        var unit = arena.Kit(hero, stats, UnitType.Enemy);
        // The pictures for "rude" lie closer together, at 7 frames against 20 for the others.
        Film(arena, $"{name}-mirrored", name == "rude" ? 7 : 20, unit.MakeTurnCoroutine());
    }

    /// <summary>
    /// The arena is handed over open, and the caller has to dispose it.
    /// </summary>
    static Arena Stage()
    {
        var arena = new Arena();
        arena.World.CreateObject().AddComponent(new Scenery { Drawing = "01-mill-road" });
        arena.World.Camera.Position = new Vector2(0, -1.26f);
        return arena;
    }

    static void Film(Arena arena, string name, int framesApart, System.Collections.IEnumerator action)
    {
        // The wave is announced before the action, because some stats take effect at that moment,
        // such as the ice shards spawned on a wave's start. The 0.8 seconds let this finish before
        // the first picture.
        arena.Events.OnWaveOrSubWaveStart();
        arena.World.Run(0.8f);
        var running = arena.Units.StartRoutine(action);
        // Once the action is done, the count of later steps begins with the step in which it
        // ended, so two more follow and show how effects fade.
        for (int picture = 0, after = 0; after < 3; picture++, after += running.IsDone ? 1 : 0)
        {
            arena.World.Run(framesApart / 60f);
            // With a skip of 12 the pictures 6, 18 and 30 are drawn, which avoids the still first
            // moment; with a skip of 1 the remainder and the half are both 0, so all are drawn. A
            // move of fewer than seven steps leaves no picture at a skip of 12.
            if (picture % Skip == Skip / 2) arena.World.Snap($"{name}-{picture:00}");
        }
    }
}
