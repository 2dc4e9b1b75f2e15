/*
 * Draws units in an Arena: a crowded field, a boss with guards, a duel step by step, and a
 * revival. The constructor puts up scenery and lowers the camera for each test. Tests change
 * stats, effects or health first, then run the world, because what they want to see appears only
 * as time passes. Some pictures are just for looking at, while others have pixels checked for a
 * colour. Apply is the shared way to put a status effect on a unit.
 */
using System.Numerics;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Units;
using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;
using Brimvale.Features.WorldTextPopups;

namespace Brimvale.Screens.Tests.Battle;

public sealed class UnitPictureTests : IDisposable
{
    readonly Arena _arena = new();

    public UnitPictureTests()
    {
        _arena.World.CreateObject().AddComponent(new Scenery { Drawing = "03-old-orchard" });
        _arena.World.Camera.Position = new Vector2(0, -1.26f);
    }

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void AFullFieldShowsEveryBarAndState()
    {
        var hero = _arena.Hero("Health 1250, CurrentHealth 900, Defense 25, CurrentShield 200");
        // ToList is needed: a lazy query would spawn the enemies anew each time it was read. Index
        // 0 is the husk, 2 the gnawer whose bar is measured below, and 3 the slinger.
        var enemies = ((string[])["husk", "mound", "gnawer", "slinger", "lampling", "reedspear", "newt"])
            .Select(drawing => _arena.Enemy("CurrentHealth 60", drawing: drawing)).ToList();
        enemies[3].SetStat(StatVocabulary.SA.Defense, 4);
        Apply(hero, "status-poison", new DamageStatusEffectParameters(2, 1));
        Apply(hero, "status-regeneration", new HealRegenStatusEffectParameters(3, 1));
        Apply(enemies[0], "status-stun", new StatChangeEffectParameters(1, new StatModifier(1, StatModType.Flat)));
        Apply(enemies[1], "status-burn", new DamageStatusEffectParameters(12, 1));
        _arena.World.Run(1.2f);

        var picture = _arena.World.Snap("units-field", 1080, 1920);

        // The bar's place in the world is turned into screen pixels, so the check follows the unit
        // if it is moved. With health at 60, the point 20 pixels left of the centre must have the
        // filled colour and the one 35 pixels right the empty one.
        var bar = _arena.World.Camera.WorldToScreen(enemies[2].CanvasOffsetBehaviour!.HealthBar.Transform.Position);
        picture.Shows("#FF5468", (int)bar.X - 20, (int)bar.Y);
        picture.Shows("#453A86", (int)bar.X + 35, (int)bar.Y);

        // The enemies speed up only after the first picture, so that one shows them spread out and
        // the next, four rounds later, shows them crowded together.
        enemies.ForEach(enemy => enemy.SetStat(StatVocabulary.SA.MovementSpeed, 170));
        for (var round = 0; round < 4; round++) _arena.Round();
        _arena.World.Run(1);
        _arena.World.Snap("units-crowd");
    }

    [Fact]
    public void ABossAndHisGuardsCloseIn()
    {
        var hero = _arena.Hero("Health 1000", basedOn: "hero");
        var miller = new UnitDefinition { UnitGradeType = UnitGradeType.Boss, BaseStats = { Health = 230, Attack = 10 } };
        var template = Arena.Template(
            """<MeleeEnemy drawing="miller" size="1" bar="220 34" death="death-boss"><HeavySteps /></MeleeEnemy>""");
        var boss = _arena.Spawner.SpawnEnemyWithSkin(miller, template)!;
        // The boss is spawned directly through the spawner and not through the arena's Enemy
        // helper, so he is set on his spawn point by hand.
        boss.Transform.Position = boss.SpawnPointPosition;
        foreach (var drawing in (string[])["gnawer", "gnawer", "husk"]) _arena.Enemy("MovementSpeed 170", drawing: drawing);
        var words = _arena.Scene.Container.Create<WorldTextPopupsService>();
        words.ShowText("Driedubbele aanval!", hero.GetAttackable().Above(2), BattleColors.Notice, "hero");
        _arena.World.Run(0.4f);
        _arena.World.Snap("units-boss-0");

        for (var round = 0; round < 5; round++) _arena.Round();
        _arena.World.Run(1);
        _arena.World.Snap("units-boss-1");

        // Death comes last, because the earlier pictures and the rounds need the boss alive.
        boss.GetAttackable().Die(true);
        _arena.World.Run(0.4f);
        _arena.World.Snap("units-boss-2");
        Assert.Contains("boss-step", _arena.Services.Sounds);
    }

    [Fact]
    public void ADuelCanBeDrawnAtEveryMoment()
    {
        _arena.Hero("CritChance 50, Attack 12");
        _arena.Enemy("Health 10", drawing: "gnawer");
        _arena.Enemy("Health 40, MovementSpeed 300", drawing: "husk");
        _arena.Enemy("Health 40, MovementSpeed 300", """<UnitBehaviour IsAir="true" />""", drawing: "belcrow");
        // The round is started as a routine instead of being played through, so the loop can stop
        // it every 0.08 seconds for a picture. The number of pictures depends on how long the
        // round lasts, and the loop ends only when the routine is done.
        var round = _arena.Units.StartRoutine(_arena.RoundRoutine());

        for (var frame = 0; !round.IsDone; frame++)
        {
            _arena.World.Run(0.08f);
            _arena.World.Snap($"units-duel-{frame:00}");
        }
    }

    [Fact]
    public void AnExtraLifeDarkensTheSceneryButNotTheFighters()
    {
        var hero = _arena.Hero("ExtraLifeFromDefenderSet 1, ExtraLifeFromDefenderSetHealthPercent 50");
        var thief = _arena.Enemy();
        // The sky's colour is read before the hero dies, as the measure for both later checks. The
        // pixel at 500, 40 must show scenery and no unit.
        var sky = _arena.World.Snap()[500, 40];
        hero.GetAttackable().Die(true);
        hero.GetAttackable().TryRevive();
        _arena.World.Run(0.3f);
        hero.UnitBallIconSpawner!.SpawnIconBatch(5, thief.Transform, new Vector2(-3, 4));
        thief.PassiveSkillIconSpawner!.SpawnIcon("attack");
        _arena.World.Run(0.4f);

        // Some 0.7 seconds after the revival the red part must have dropped by more than 0.2: a
        // sky of 0.8 would have to be below 0.6.
        Assert.True(_arena.World.Snap("units-revive")[500, 40].R < sky.R - 0.2f);

        _arena.World.Run(1);
        // One second later the same pixel must be back to its first colour, so the darkening has
        // to pass by itself.
        _arena.World.Snap().Shows(sky.ToString(), 500, 40);
    }

    static void Apply(UnitBehaviour unit, string template, StatusEffectParameters parameters) =>
        unit.UnitEffectsBehaviour.AddStatusEffect(Arena.Template(template), parameters, source: null);
}
