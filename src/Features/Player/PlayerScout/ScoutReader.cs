/*
 * Turns a player's saved JSON documents into a PlayerScoutData. Read parses each document by
 * itself, so a broken one doesn't cost the others. For gear, ItemOf looks for what is worn in one
 * slot, and Item fits its rarity and level to those the game defines.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Newtonsoft.Json;

namespace Brimvale.Features.PlayerScout;

/// <summary>Reads a stranger's saves and trusts none of it: unknown ids are left out, and levels held within what the game has.</summary>
public sealed class ScoutReader(IGearService gear, IGearConfig config, IHeroesService heroes, IPlayerLevelService levels)
{
    /// <summary>
    /// Read looks the documents up by these same names, so a change here must be made there too.
    /// </summary>
    public static readonly string[] Keys = ["GearData", "MainChapterData", "PlayerLevelData", "HeroesData"];

    const int LastChapter = 9999;
    const int HighestEnhancement = 999;

    /// <summary>A document that is missing or can't be read leaves its part of the record as it is.</summary>
    public void Read(Dictionary<string, string> documents, PlayerScoutData into)
    {
        var (worn, chapters) = (Parse<ScoutedGear>(documents, "GearData"), Parse<ScoutedChapters>(documents, "MainChapterData"));
        var (level, owned) = (Parse<ScoutedLevel>(documents, "PlayerLevelData"), Parse<ScoutedHeroes>(documents, "HeroesData"));
        into.IsComplete = worn != null && chapters != null && level != null && owned != null;
        // Slots with nothing recognizable in them give null, which OfType drops, so the list may
        // be shorter than the number of slots.
        if (worn != null) into.GearItems = [.. Enum.GetValues<GearSlotType>().Select(slot => ItemOf(worn, slot)).OfType<PlayerScoutItem>()];
        // Clamped before 1 is added, so even the largest saved number can't overflow. With a
        // maximum of 50, a saved 70 becomes 51 and a saved -3 becomes 1.
        if (level != null) into.PlayerBlueStarLevel = Math.Clamp(level.CurrentLevel, 0, levels.GetMaxLevel()) + 1;
        if (chapters == null) return;

        into.MaxChapterLevel = Math.Clamp(chapters.TopCompletedChapterLevel, 0, LastChapter);

        // Who has never chosen a hero plays the first.
        var first = heroes.GetHeroDefinitions()[0];
        var id = chapters.EquippedHeroId ?? first.GetDefinitionId();
        // The equipped id is accepted as either the hero's definition id or the id of the saved
        // hero.
        var hero = owned?.Heroes?.Find(hero => hero?.DefinitionId == id || hero?.Id == id);
        // With no saved hero found, the id itself is tried as a definition id before falling back
        // to the first hero.
        into.SelectedHeroDefinitionID = heroes.GetHeroDefinition(hero?.DefinitionId ?? id) ?? first;
        // If the heroes were read but this one isn't among them, its level is 1. If they couldn't
        // be read, the level is left alone.
        if (owned != null) into.HeroLevel = Math.Clamp(hero?.Level ?? 1, 1, heroes.GetMaxHeroLevel());
    }

    static T? Parse<T>(Dictionary<string, string> documents, string key) where T : class
    {
        try
        {
            return JsonConvert.DeserializeObject<T>(documents.GetValueOrDefault(key, ""));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static T? Find<T>(IReadOnlyList<T> definitions, string? id, GearSlotType slot) where T : IGearDefinition =>
        definitions.FirstOrDefault(definition => definition.SlotType == slot && definition.GetDefinitionId() == id);

    PlayerScoutItem? ItemOf(ScoutedGear worn, GearSlotType slot)
    {
        // Levels belong to the slot and not to the piece, so regular and S grade gear share this
        // one. A slot that isn't saved has level 1.
        var level = worn.GearSlots?.Find(saved => saved?.SlotType == slot)?.Level ?? 1;
        // Pieces that aren't worn are kept in the list as well, because the rarity of an S grade
        // piece is worked out from them below.
        var pieces = (worn.GearItems ?? []).OfType<ScoutedPiece>()
            .Select(saved => (Saved: saved, Definition: Find(gear.RegularGearDefinitions, saved.DescriptionId, slot)!))
            .Where(piece => piece.Definition != null).ToList();
        // Find gives a default tuple when nothing matches, so a null Definition is the sign that
        // no regular piece is worn.
        if (pieces.Find(piece => piece.Saved.IsEquipped) is { Definition: not null } regular)
            return Item(regular.Definition, regular.Saved.Rarity, level, enhancement: 0);

        foreach (var saved in worn.SGradeItems ?? [])
        {
            if (saved is not { IsEquipped: true } || Find(gear.SGradeGearDefinitions, saved.DefinitionId, slot) is not { } found) continue;
            // S grade saves carry no rarity. The piece takes the highest among the player's
            // regular pieces of the same set and slot, but at least the configured minimum: pieces
            // of 2 and 5 with a minimum of 4 give 5, no pieces give 4.
            var rarity = pieces.Where(piece => piece.Definition.SetDefinition == found.SetDefinition).Select(piece => piece.Saved.Rarity)
                .Append(config.MinSGradeRarity.Rarity).Max();
            return Item(found, rarity, level, Math.Clamp(saved.EnchantmentLevel, 0, HighestEnhancement));
        }
        return null;
    }

    PlayerScoutItem Item(IGearDefinition definition, int rarity, int level, int enhancement)
    {
        var rarities = gear.AllRarityDefinitions;
        // An unknown rarity becomes the closest defined one: with 1, 2 and 3 defined, 9 becomes 3.
        // The long keeps the subtraction from overflowing on extreme values.
        var nearest = rarities.MinBy(known => Math.Abs((long)known.Rarity - rarity))!;
        // The upper limit is the highest among all rarities, not that of the chosen one.
        return new PlayerScoutItem(definition, nearest, Math.Clamp(level, 1, rarities.Max(known => known.MaxLevel)), enhancement);
    }
}
