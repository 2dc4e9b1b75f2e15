/*
 * Wraps a designed line and works the bonuses of its milestones into what it reports. Growth
 * reaches a line by two paths: stat modifiers for the hero, and the parameters of a triggered
 * effect. IsOnlyAParameter keeps the two apart, so a milestone that grows an effect isn't also
 * counted as a hero stat. The line itself is never changed: each read combines anew.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using static Brimvale.Common.Gear.GearTriggerEffectEntry;

namespace Brimvale.Features.Gear;

/// <summary>A line with its milestones: they add to its values, or replace them if they change the base value.</summary>
public sealed class GearRarityBonusWithMilestonesInfo(GearRarityBonusInfo line, IReadOnlyList<MetaStatsBonus> milestones, string gearId)
    : IGearRarityBonusWithMilestonesInfo
{
    public IReadOnlyList<MetaStatsBonus> ApplicableMilestones => milestones;
    public bool IsUnlocked => line.IsUnlocked;
    public IGearRarityDefinition RarityDefinition => line.RarityDefinition;
    public bool IsSGrade => line.IsSGrade;

    public IEnumerable<MetaStatModifier> MetaStatModifiers
    {
        get
        {
            var modifiers = line.MetaStatModifiers.ToList();
            foreach (var growth in milestones.SelectMany(milestone => milestone.CreateAttributeStatModifiers(gearId)))
            {
                if (IsOnlyAParameter(growth.StatAttribute)) continue;
                // Drops what has gathered for this stat so far, earlier milestones included, so
                // the order of milestones counts. A line of +10 with milestones +5, then base
                // value 20, then +3 ends as 20 and +3.
                if (growth.Modifier.Type == StatModType.ChangeBaseValue)
                    modifiers.RemoveAll(modifier => IsSameStatAttribute(modifier.StatAttribute, growth.StatAttribute));
                modifiers.Add(growth);
            }

            return modifiers;
        }
    }

    public MetaStatsBonus GetBaseMetaStatsBonus() => line.GetBaseMetaStatsBonus();

    /// <summary>
    /// Trigger and effect parameters grow separately from the same milestones. A line without a
    /// passive stays null.
    /// </summary>
    public GearTriggerEffectEntry? GetTriggerEffectEntry() => line.GetTriggerEffectEntry() is { } passive
        ? passive.CreateWithModifiedParams(
            ApplyMilestonesToParams(passive.TriggerParams, milestones), ApplyMilestonesToParams(passive.EffectParams, milestones))
        : null;

    public string GenerateDescription(ILocalizationService localizationService) => GetTriggerEffectEntry() is { Effect: not null } passive
        ? passive.GenerateDescription(localizationService)
        : CalculateCombinedValues().GenerateDescription(localizationService);

    MetaStatsBonus CalculateCombinedValues() =>
        new(ApplyMilestonesToParams([.. GetBaseMetaStatsBonus().Modifiers], milestones), GetBaseMetaStatsBonus().DescriptionTemplate);

    /// <summary>A passive's parameter is named by a stat, but the hero must not gain that stat when the parameter grows.</summary>
    bool IsOnlyAParameter(StatAttribute stat)
    {
        // A stat that the line also grants by itself is no mere parameter, and its growth does
        // reach the hero.
        return line.GetTriggerEffectEntry() is { } passive && passive.TriggerParams.Concat(passive.EffectParams).Any(Names)
            && !GetBaseMetaStatsBonus().Modifiers.Any(Names);

        bool Names(SerializableMetaStatModifier modifier) => IsSameStatAttribute(modifier.StatAttribute, stat);
    }
}
