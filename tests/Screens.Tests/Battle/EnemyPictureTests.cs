/*
 * Draws enemies striking, using their tricks, calling helpers and filling the field. The
 * constructor gives each test case a fresh arena with scenery and a sturdy hero, and the tests
 * spawn enemies by their definition ids. Fights run as coroutines started on the arena's units,
 * while the test steps the world until a sign appears, such as an animation, a text or a new unit,
 * and then takes its pictures. Those waits are the real checks, since a sign that never comes
 * keeps a test from passing.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Units;
using Brimvale.Engine;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Screens.Tests.Battle;

/// <summary>Draws every enemy at work and the fullest fields into generated/screens.</summary>
public sealed class EnemyPictureTests : IDisposable
{
    readonly Arena _arena = new();

    public EnemyPictureTests()
    {
        _arena.World.CreateObject().AddComponent(new Scenery { Drawing = "01-mill-road" });
        _arena.World.Camera.Position = new Vector2(0, -1.26f);
        _arena.Hero("Health 5000, Defense 2", basedOn: "hero");
    }

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// xUnit asks for this list without an instance of the class, so it opens an arena of its own
    /// and closes it once the ids are copied out. A new unit definition is thus tested without a
    /// change here.
    /// </summary>
    public static TheoryData<string> Enemies()
    {
        using var arena = new Arena();
        return [.. arena.Get<DefinitionLibrary>().All<UnitDefinition>().Select(each => each.GetDefinitionId())];
    }

    [Theory]
    [MemberData(nameof(Enemies))]
    public void AnEnemyCanBeDrawnAsItStrikes(string id)
    {
        var enemy = _arena.Spawn(id, at: new Vector2(1, 0));
        // A high speed shortens the walk to the hero, so the attack begins soon.
        enemy.SetStat(StatVocabulary.SA.MovementSpeed, 300);
        _arena.Units.StartRoutine(enemy.MakeTurnCoroutine());

        _arena.World.RunUntil(() => enemy.Animation.IsPlaying("attack"));
        // A third of a second into the attack animation the picture shows the strike and not the
        // wind-up's first frame.
        _arena.World.Run(0.33f);

        _arena.World.Snap($"enemy-{id}");
    }

    /// <summary>
    /// Each row pairs an enemy with the last part of the text key that its trick puts on the
    /// screen; the same word names the pictures.
    /// </summary>
    [Theory]
    [InlineData("en_lampling", "mend")]
    [InlineData("en_doorman", "covered")]
    [InlineData("en_mound", "split")]
    [InlineData("en_goat", "not-yet")]
    [InlineData("en_mourner", "vengeance")]
    [InlineData("en_hivekeeper", "summon")]
    [InlineData("en_soreboar", "enraged")]
    [InlineData("en_broodox", "stronger")]
    [InlineData("en_thornknight", "thorns")]
    [InlineData("en_frostmoth", "dazzled")]
    [InlineData("en_rustimp", "rust")]
    [InlineData("en_newt", "poisoned")]
    [InlineData("en_cutpurse", "so-long")]
    [InlineData("en_rothusk", "burst")]
    [InlineData("en_drumimp", "march")]
    [InlineData("en_packleader", "pack")]
    [InlineData("en_reedsergeant", "fall-in")]
    [InlineData("en_hermitcrab", "not-home")]
    [InlineData("en_venomimp", "venom")]
    [InlineData("en_whistler", "summon")]
    public void ATrickShowsItselfInAFight(string id, string word)
    {
        var hero = _arena.Units.PlayerUnits[0];
        // The husk stands with the enemy under test, so tricks that concern a companion have one
        // to work on.
        UnitBehaviour[] enemies = [_arena.Spawn("en_husk", at: new Vector2(0.6f, -0.3f)), _arena.Spawn(id, at: new Vector2(2.1f, 0))];
        // Raised once both enemies stand on the field, so that whatever listens for the start of a
        // wave finds them there.
        _arena.Events.OnWaveOrSubWaveStart();
        _arena.Units.StartRoutine(Skirmish());

        _arena.World.RunUntil(() => _arena.Services.Texts.Contains($"enemy-skill.{word}"));

        for (var frame = 0; frame < 2; frame++)
        {
            _arena.World.Run(0.16f);
            _arena.World.Snap($"trick-{word}-{frame}");
        }

        IEnumerator Skirmish()
        {
            // The loop has no end and simply stops being driven when the test is over. Hits of 1
            // in rounds 0 to 7 leave time for tricks that need a living enemy, and hits of 15 from
            // then on wear the enemies down for the others.
            for (var round = 0; ; round++)
            {
                yield return Wait.Seconds(1);
                foreach (var enemy in enemies) _arena.Hit(hero, enemy, round < 8 ? 1 : 15);
                yield return _arena.RoundRoutine();
            }
        }
    }

    [Theory]
    [InlineData("en_frayhusk", "en_strawdoll")]
    [InlineData("en_mothlamp", "en_lampmoth")]
    [InlineData("en_budmound", "en_moundling")]
    [InlineData("en_wakekeeper", "en_wisp")]
    public void AHelperIsSeenToCome(string id, string helper)
    {
        var hero = _arena.Units.PlayerUnits[0];
        var caller = _arena.Spawn(id, at: new Vector2(2.1f, 0));
        // Both the full and the current health are raised, so the caller outlasts the many small
        // hits below.
        caller.SetStat(StatVocabulary.SA.Health, 1000);
        caller.SetStat(StatVocabulary.SA.CurrentHealth, 1000);
        _arena.Units.StartRoutine(Skirmish());

        _arena.World.RunUntil(() => _arena.Units.EnemyUnits.Exists(unit => unit.Definition!.GetDefinitionId() == helper));

        // The first picture catches the helper just after it has come, the second a second later
        // when it has had time to settle.
        _arena.World.Run(0.16f);
        _arena.World.Snap($"helper-{id}-0");
        _arena.World.Run(1);
        _arena.World.Snap($"helper-{id}-1");

        // Each pass spawns a new husk and hits it for 100 while the caller takes 1. That gives the
        // caller both a wound of its own and a badly hit companion to answer, so one loop serves
        // all four rows.
        IEnumerator Skirmish()
        {
            while (true)
            {
                var friend = _arena.Spawn("en_husk", at: new Vector2(0.8f, 0.5f));
                yield return Wait.Seconds(1);
                _arena.Hit(hero, caller, 1);
                _arena.Hit(hero, friend, 100);
                yield return _arena.RoundRoutine();
            }
        }
    }

    [Theory]
    [InlineData("hounds", "en_gnawer en_packhound en_packhound en_packhound en_packhound en_packhound en_lampling")]
    [InlineData("orchard", "en_belcrow en_belcrow en_belcrow en_doorman en_reedspear en_mound en_lampling")]
    [InlineData("abbey", "en_goat en_goat en_reedspear en_husk en_mourner en_newt en_frostmoth")]
    [InlineData("quarry", "en_soreboar en_cinder en_rustimp en_rustimp en_saltcrab en_hivekeeper")]
    [InlineData("miller", "bo_miller en_gnawer en_gnawer en_packhound")]
    [InlineData("toadking", "bo_toadking en_gnawer en_gnawer en_slinger")]
    [InlineData("stag", "bo_stag en_belcrow en_belcrow en_reedspear")]
    [InlineData("abbess", "bo_abbess en_reedspear en_reedspear en_newt")]
    [InlineData("forgemaster", "bo_forgemaster en_cinder en_cinder en_husk")]
    [InlineData("thornlord", "bo_thornlord en_reedspear en_reedspear en_frostmoth")]
    public void AFullFieldCanBeDrawnBeforeAndAfterItHasClosedIn(string name, string ids)
    {
        // No positions are given, so the arena's own placing of a full field is what gets drawn.
        foreach (var id in ids.Split(' ')) _arena.Spawn(id);
        _arena.World.Run(1);
        _arena.World.Snap($"crowd-{name}-0");

        // Five rounds bring the enemies up to the hero, and the pause after them lets movement
        // come to rest before the second picture.
        for (var round = 0; round < 5; round++) _arena.Round();
        _arena.World.Run(1.5f);
        _arena.World.Snap($"crowd-{name}-1");
    }
}
