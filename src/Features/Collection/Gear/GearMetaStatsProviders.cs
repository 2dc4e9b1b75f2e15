using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

/// <summary>Keeps no copy: each walk reads what is worn at that moment.</summary>
public abstract class AGearMetaStatsProvider : IMetaStatsProvider
{
    public event Action? OnStatsChanged;

    public abstract IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers();

    public void NotifyStatsChanged() => OnStatsChanged?.Invoke();

    protected static IEnumerable<MetaStatModifier> GetLineModifiers(IGearItemInfo item) =>
        item.RarityBonusInfos.Where(line => line.IsUnlocked).SelectMany(line => line.MetaStatModifiers);
}

/// <summary>All that worn gear adds to a hero: the set's bonus, main stats, lines, and the enhancements that are plain stats.</summary>
public sealed class GearMetaStatsProvider(IGearService gear) : AGearMetaStatsProvider
{
    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers()
    {
        if (gear.GetCurrentEquippedSetDefinition() is { } set)
        {
            foreach (var modifier in set.GetSetBonus().CreateAttributeStatModifiers(set.GetDefinitionId())) yield return modifier;
        }

        foreach (var item in gear.EquippedItems)
        {
            yield return item.GetCurrentMainStatModifier();
            foreach (var modifier in GetLineModifiers(item)) yield return modifier;
            if (item is not ISGradeGearServiceItem sGrade) continue;
            foreach (var modifier in GetSGearChapterEnhancementModifiers(sGrade)) yield return modifier;
        }
    }

    /// <summary>Whatever their kind, they are sorted among the flat modifiers.</summary>
    static IEnumerable<MetaStatModifier> GetSGearChapterEnhancementModifiers(ISGradeGearServiceItem item) =>
        from entry in item.SGradeDefinition.EnhancementBonuses.Take(item.SGradeEnchantmentLevel)
            .Prepend(item.SGradeDefinition.ZeroLevelEnhancementBonus)
        where entry is { Effect: not null, IsOneTimeOnChapterStartMetaStatBonus: true }
        from parameter in entry.EffectParams
        let modifier = new StatModifier(parameter.Value, parameter.Type, order: (int)StatModType.Flat)
        select new MetaStatModifier(parameter.StatAttribute, modifier, entry.Effect!.Id);
}

/// <summary>The main stats of worn gear, and its lines of attack, defence and health.</summary>
public sealed class GearBaseStatsMetaStatProvider(IGearService gear) : AGearMetaStatsProvider
{
    public override IEnumerable<MetaStatModifier> GetMetaStatAttributeModifiers() =>
        gear.EquippedItems.SelectMany(item => GetLineModifiers(item).Where(IsBaseStat).Prepend(item.GetCurrentMainStatModifier()));

    static bool IsBaseStat(MetaStatModifier modifier) =>
        modifier.StatAttribute == SA.Attack || modifier.StatAttribute == SA.Defense || modifier.StatAttribute == SA.Health;
}
