using Brimvale.Common.Gear;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Gives a unit the passives of its gear when its battle starts or is resumed.</summary>
public sealed class SGearEffectsService(IGearService gearService, IInstantiator instantiator, ILog log)
{
    /// <summary>For the player's hero.</summary>
    public void InitializeEffects(UnitBehaviour unit) => ApplyEffects(unit, GetEquippedSGearEnhanceEffects());

    /// <summary>For a rival made from another player's save, of whom only the S-grade pieces count.</summary>
    public void InitializeEffects(UnitBehaviour unit, IReadOnlyList<EquippedSGearItemInfo>? equippedSGearItems) =>
        ApplyEffects(unit, GetSGearEnhanceEffectsFromItems(equippedSGearItems));

    public List<GearTriggerEffectEntry> GetEquippedSGearEnhanceEffects()
    {
        List<GearTriggerEffectEntry> entries = [];
        foreach (var item in gearService.EquippedItems)
        {
            if (item is ISGradeGearServiceItem piece) entries.AddRange(PassivesOf(piece.SGradeDefinition, piece.SGradeEnchantmentLevel));
            var lines = item.RarityBonusInfos.Where(line => line.IsUnlocked).Select(line => line.GetTriggerEffectEntry());
            entries.AddRange(lines.Where(IsComplete)!);
        }

        return entries;
    }

    public List<GearTriggerEffectEntry>? GetSGearEnhanceEffectsFromItems(IReadOnlyList<EquippedSGearItemInfo>? items) =>
        items is null or [] ? null : [.. items.SelectMany(item => gearService.SGradeGearDefinitions
            .Where(definition => definition.GetDefinitionId() == item.DefinitionId).Take(1)
            .SelectMany(definition => PassivesOf(definition, item.EnchantmentLevel)))];

    public void ApplyEffects(UnitBehaviour unit, List<GearTriggerEffectEntry>? effects)
    {
        List<SGearPassiveEffectBase> made = [];
        foreach (var (index, entry) in (effects ?? []).Index())
        {
            if (Create(unit, index, entry) is { } effect) made.Add(effect);
        }

        // Saved stats still hold what the effects of the last session added. Switches will say theirs anew, and a piece that
        // has been taken off since leaves nothing behind.
        unit.Stats.Forget(source => SGearPassiveEffectBase.IsSource(source) && !made.Exists(effect => effect.CarriesOn(source)));
        made.ForEach(effect => effect.StartTrigger());
    }

    static bool IsComplete(GearTriggerEffectEntry? entry) => entry is { Trigger: not null, Effect: not null };

    // The plain stats among the steps have come with the hero's other stats.
    static IEnumerable<GearTriggerEffectEntry> PassivesOf(ISGradeGearDefinition definition, int level) =>
        definition.EnhancementBonuses.Take(level).Prepend(definition.ZeroLevelEnhancementBonus)
            .Where(entry => !entry.IsOneTimeOnChapterStartMetaStatBonus && IsComplete(entry));

    SGearPassiveEffectBase? Create(UnitBehaviour unit, int index, GearTriggerEffectEntry entry)
    {
        var container = unit.GetComponentInChildren<SGearEffectsContainer>();
        if (container?.Find(entry.Effect!) is not { } template)
        {
            log.Error($"Prefab not found for effect {entry.Effect!.GetDefinitionId()}");
            return null;
        }

        var effect = instantiator.Instantiate<SGearPassiveEffectBase>(template, container.Object);
        effect.Initialize(index);
        effect.SetupTrigger(entry.Trigger!, entry.TriggerParams);
        effect.SetRuntimeEffectParams(entry.EffectParams);
        return effect;
    }
}
