using System.Globalization;
using Brimvale.Battle.Tests.Promises;
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.GearPassives;

public sealed class CueTests
{
    /// <summary>Seen on the next board, on the price of cards, or with those enemies who only just come near enough in a turn.</summary>
    static readonly string[] Elsewhere = ["XPOn", "MinBalls", "SkillDiscount", "GetSkillCardForFreeChance", "MovementSpeed"];

    static readonly string[] Chances = ["Chance", "Evasion"];

    /// <summary>Raven is the hardest to help: her flasks do no damage, and only her poison does.</summary>
    [Theory]
    [InlineData("Raven")]
    [InlineData("Yasuhiro")]
    public void WhateverFlashesChangesTheFight(string hero)
    {
        using var arena = new Arena();
        var (usual, _) = Fight(hero, "");
        Assert.Empty(PromisedNumber.FindPassives(arena.Get<DefinitionLibrary>()).Select(passive => passive.Entry)
            .Where(entry => !entry.EffectParams.Exists(each => Is(each, Elsewhere)))
            .Where(entry => Fight(hero, Write(entry)) is { Cues: > 0 } fight && fight.Course == usual)
            .Select(entry => entry.DescriptionTemplate.Key));
    }

    // Chances are certain, so that luck hides none.
    static string Write(GearTriggerEffectEntry entry)
    {
        return $"{entry.Trigger!.Id}{All(entry.TriggerParams)} > {entry.Effect!.Id}{All(entry.EffectParams)}";

        static string All(List<SerializableMetaStatModifier> parameters) => string.Join(",", parameters.Select(each => string.Create(
            CultureInfo.InvariantCulture,
            $" {PromiseStage.Name(each.StatAttribute).Split('.')[^1]} {each.Type} {(Is(each, Chances) ? 100 : each.Value)}")));
    }

    static bool Is(SerializableMetaStatModifier parameter, string[] stats) =>
        stats.Any(stat => PromiseStage.Name(parameter.StatAttribute).Contains(stat));

    /// <summary>Some groups of enemies, with a board and new cards after each, and all that was done and suffered.</summary>
    static (string Course, int Cues) Fight(string hero, string passive)
    {
        using var stage = new GearStage(passive, "Health 2000, Attack 30, CritChance 40", kit: hero);
        foreach (var (stat, value) in new[] { (SA.Health, 100000f), (SA.CurrentHealth, 100000), (SA.Attack, 25), (SA.IsElite, 1) })
            stage.Enemy.SetStat(stat, value);
        var course = new List<string>();
        stage.Play("chapter", "fired");
        for (var wave = 1; wave < 14; wave += 2)
        {
            var others = new[] { "Health 60, MovementSpeed 120", "Health 360, MovementSpeed 240" }
                .Select(stats => stage.Arena.Enemy($"Attack 20, IsMelee 1, {stats}")).ToList();
            stage.Play($"wave:{wave} start", "fired");
            for (var round = 0; round < 4; round++)
            {
                if (round == 3) others.ForEach(enemy => enemy.GetAttackable().Die(shouldApplyDeathEffects: false));
                stage.Arena.Round();
                course.Add($"{stage.Hero.Health()} {stage.Hero.Shield()}");
            }
            stage.Play("end board balls:25 leave card epic extra", "fired");
        }
        course.AddRange(stage.Arena.Hits.Select(hit => hit.IsMissed ? "-" : $"{hit.Damage.Rounded()}"));
        return ($"{string.Join(' ', course)} {stage.Dropped}", int.Parse(stage.Play("look", "shown"), CultureInfo.InvariantCulture));
    }
}
