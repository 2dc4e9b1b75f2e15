/*
 * Reduces a saved gear document to the stat modifiers and item lists of a snapshot. Read prepares
 * the lookups, lets FindWornPieces match saved entries with definitions, keeps one piece for each
 * slot type and derives everything else from that list. Modifiers come from the pieces themselves,
 * then from completed sets. The lookups are built on the first document and reused for later ones,
 * so FindWornPieces must not run before EnsureGearLookups.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Works out what another player's gear does for their hero. Of each kind of gear one piece is worn.</summary>
public sealed class PantheonBotSnapshotGearReader(IGearService gear, IGearConfig config)
{
    /// <summary>
    /// Handed to CreateMetaStatModifier as the id when an enhancement entry has no Effect to take
    /// one from.
    /// </summary>
    const string NamelessEnhancement = "sgrade_enhancement";

    /// <summary>
    /// Also tells whether the lookups exist: EnsureGearLookups returns early once this is set, so
    /// all three must be filled together.
    /// </summary>
    Dictionary<string, IGearDefinition>? _regular;
    Dictionary<string, ISGradeGearDefinition> _sGrade;
    Dictionary<int, IGearRarityDefinition> _rarities;

    internal PantheonBotSnapshotGearData Read(StrangersGear? document)
    {
        if (document == null) return new(false, [], [], []);

        EnsureGearLookups();
        // DistinctBy keeps the first piece of a slot type, so an ordinary piece wins over an
        // S-grade one when a save has both equipped. The list is made at once because it is gone
        // through several times below.
        var worn = FindWornPieces(document).DistinctBy(piece => piece.Definition.SlotType).ToList();
        return new(true, BuildGearMetaStatModifiers(worn),
        [
            .. from piece in worn
            where piece.IsSGrade
            select new EquippedSGearItemInfo(piece.Id, piece.Enhancement, piece.Rarity.Rarity, piece.Level),
        ],
        [
            .. from piece in worn
            where !piece.IsSGrade
            select new EquippedRegularGearItemInfo(piece.Id, piece.Rarity.Rarity, piece.Level),
        ]);
    }

    // The definitions never change, and a search may read ten players.
    void EnsureGearLookups()
    {
        if (_regular != null) return;
        _regular = gear.RegularGearDefinitions.ToDictionary(definition => definition.GetDefinitionId());
        _sGrade = gear.SGradeGearDefinitions.ToDictionary(definition => definition.GetDefinitionId());
        _rarities = gear.AllRarityDefinitions.ToDictionary(rarity => rarity.Rarity);
    }

    /// <summary>The ordinary pieces first.</summary>
    IEnumerable<WornPiece> FindWornPieces(StrangersGear document)
    {
        foreach (var saved in document.GearItems)
        {
            // An entry with an unknown definition or rarity is passed over here, before duplicates
            // are dropped, so it can't take the slot from a valid piece that follows.
            if (saved.IsEquipped && _regular!.TryGetValue(saved.DescriptionId, out var definition)
                && _rarities.TryGetValue(saved.Rarity, out var rarity))
            {
                yield return new(definition, rarity, GetSlotLevel(document, definition.SlotType, rarity.MaxLevel), 0);
            }
        }

        foreach (var saved in document.SGradeItems)
        {
            // An S-grade entry carries no rarity of its own, so it is worked out from the ordinary
            // pieces, worn or not. If the minimum is 4, matching pieces of 3 and 6 give 6, and a
            // single 2 gives 4. The appended minimum also keeps Max from throwing on an empty
            // sequence.
            if (saved.IsEquipped && _sGrade.TryGetValue(saved.DefinitionId, out var definition)
                && _rarities.TryGetValue(GetHighestSaveRarityForSGradeSlot(document, definition), out var rarity))
            {
                // The enhancement level counts entries of EnhancementBonuses, so it can't exceed
                // their number. BuildEnhancements puts the zero level bonus in front: level 2
                // considers that one and the first two entries.
                yield return new(definition, rarity, GetSlotLevel(document, definition.SlotType, rarity.MaxLevel),
                    Math.Clamp(saved.EnchantmentLevel, 0, definition.EnhancementBonuses.Count));
            }
        }
    }

    /// <summary>That of the best ordinary piece of its kind and set, and at least the lowest of its grade.</summary>
    int GetHighestSaveRarityForSGradeSlot(StrangersGear document, ISGradeGearDefinition definition) => document.GearItems
        .Where(saved => _rarities.ContainsKey(saved.Rarity) && _regular!.GetValueOrDefault(saved.DescriptionId) is { } twin
            && twin.SlotType == definition.SlotType && twin.SetDefinition == definition.SetDefinition)
        .Select(saved => saved.Rarity).Append(config.MinSGradeRarity.Rarity).Max();

    /// <summary>
    /// Levels belong to the slot, not to the piece. A slot missing from the save counts as level 1,
    /// and the rarity's maximum is applied last: with a maximum of 60, a saved 80 gives 60 and a
    /// saved 0 gives 1.
    /// </summary>
    static int GetSlotLevel(StrangersGear document, GearSlotType slotType, int maxLevel) =>
        Math.Min(Math.Max(1, document.GearSlots.Find(slot => slot.SlotType == slotType)?.Level ?? 1), maxLevel);

    /// <summary>
    /// A set's bonus is added once when enough pieces are worn: if 4 are needed, 3 give nothing and
    /// 5 give the same as 4. Pieces without a set form a group with a null key, which is skipped.
    /// </summary>
    List<MetaStatModifier> BuildGearMetaStatModifiers(List<WornPiece> worn) =>
    [
        .. worn.SelectMany(BuildModifiers),
        .. from pieces in worn.GroupBy(piece => piece.Definition.SetDefinition)
        where pieces.Key != null && pieces.Count() >= pieces.Key.GetNumberOfPiecesToGetSetBonus()
        from modifier in pieces.Key.GetSetBonus().CreateAttributeStatModifiers(pieces.Key.GetDefinitionId())
        select modifier,
    ];

    IEnumerable<MetaStatModifier> BuildModifiers(WornPiece piece)
    {
        // The stats are read from a preview item made at the derived rarity and level, so the
        // game's own gear rules decide which rarity lines are unlocked.
        var item = gear.CreatePreviewAtLevel(piece.Definition, piece.Rarity, piece.Level);
        return item.RarityBonusInfos.Where(line => line.IsUnlocked).SelectMany(line => line.MetaStatModifiers)
            .Prepend(item.GetCurrentMainStatModifier()).Concat(BuildEnhancements(piece));
    }

    // The others act in battle.
    static IEnumerable<MetaStatModifier> BuildEnhancements(WornPiece piece) => piece.Definition is not ISGradeGearDefinition sGrade
        ? []
        : from entry in sGrade.EnhancementBonuses.Take(piece.Enhancement).Prepend(sGrade.ZeroLevelEnhancementBonus)
          where entry is { IsOneTimeOnChapterStartMetaStatBonus: true }
          from parameter in entry.EffectParams
          where parameter.StatAttribute != null
          select parameter.CreateMetaStatModifier(entry.Effect?.Id ?? NamelessEnhancement);

    /// <summary>
    /// A saved piece after matching. Level is already capped by the rarity, and Enhancement is 0
    /// for ordinary pieces.
    /// </summary>
    sealed record WornPiece(IGearDefinition Definition, IGearRarityDefinition Rarity, int Level, int Enhancement)
    {
        public string Id => Definition.GetDefinitionId();
        public bool IsSGrade => Definition is ISGradeGearDefinition;
    }
}
