using Brimvale.Common.Heroes;
using Brimvale.Engine.Definitions;

namespace Brimvale.Testing;

/// <summary>Puts the game's real heroes into an arena, on either side.</summary>
public static class ArenaKits
{
    /// <summary>With his own base stats, but 100 health, 10 attack and neither armour nor critical hits unless the stats say so.</summary>
    public static UnitBehaviour Kit(this Arena arena, string hero, string stats = "", UnitType side = UnitType.Player)
    {
        var own = arena.Get<DefinitionLibrary>().Get<HeroDefinition>(hero).GetBaseStats(deckbuilding: false).Stats;
        var changes = $"Health 100,Attack 10,Defense 0,CritChance 0,{stats}"
            .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(BaseStatAttributeValue.Parse);
        var container = new RuntimeStatsContainer();
        foreach (var stat in own.Concat(changes)) container.SetAttribute(stat.Attribute, stat.Value);
        return Place(arena, new UnitWithStats(hero, container), side);
    }

    /// <summary>The hero of another arena as a saved battle brings him back: with his stats and nothing else.</summary>
    public static UnitBehaviour Resume(this Arena arena, UnitBehaviour hero)
    {
        var saved = new RuntimeStatsContainer(hero.Stats.Stats.Select(stat => new Stat(stat.Id, stat.BaseValue)));
        foreach (var stat in hero.Stats.Stats)
            stat.StatModifiers.ForEach(modifier => saved.AddModifier(stat.Id!, new StatModifier(modifier)));
        return Place(arena, new UnitWithStats(hero.UnitCardWithStats.UnitDefinitionId, saved), UnitType.Player);
    }

    /// <summary>The living who fight on the hero's side without turns of their own.</summary>
    public static List<UnitBehaviour> CompanionsOf(this Arena arena, UnitBehaviour hero) =>
        [.. arena.Attackables.GetAttackablesByType(hero.UnitType).Select(UnitBehaviour.Of).Except(arena.Units.Units)];

    static UnitBehaviour Place(Arena arena, UnitWithStats card, UnitType side)
    {
        var template = arena.Get<DefinitionLibrary>().Get<HeroDefinition>(card.UnitDefinitionId).GetUnitPrefab();
        card.StatsContainer.SetAttribute(SA.IsHero, 1);
        var hero = arena.Spawner.SpawnUnit(template, card, side, UnitAttackType.Melee, destroyedOnDeath: false);
        var place = arena.Spawner.GetPlayerSpawnPoint(0);
        hero.Transform.Position = hero.SpawnPointPosition = side == UnitType.Player ? place : place with { X = -place.X };
        arena.World.Run(0.1f);
        return hero;
    }
}
