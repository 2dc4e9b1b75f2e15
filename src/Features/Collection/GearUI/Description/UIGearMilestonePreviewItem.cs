/*
 * Applies the next milestone's growth to a bonus and describes the outcome. DescribeGrown goes one
 * of two ways: a bonus with a trigger effect has the growth applied to its trigger and effect
 * parameters, and one without has it applied to its stat modifiers.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>What the line above will say once its next milestone is reached.</summary>
public sealed class UIGearMilestonePreviewItem : Component
{
    Text _descriptionText;
    StringWithTranslation _onLvl;
    Color _color = Color.White;
    Color _transparentColor = Color.White.WithAlpha(0.2f);

    public void ShowMilestone(IGearRarityBonusInfo bonus, MilestoneInfo milestone, ILocalizationService localization)
    {
        Object.SetActive(true);
        _descriptionText.SetKey(_onLvl.Key, DescribeGrown(bonus, milestone.Bonus, localization), milestone.Level);
        // Faint while the bonus itself is still locked behind its rarity.
        _descriptionText.Color = bonus.IsUnlocked ? _color : _transparentColor;
    }

    static string DescribeGrown(IGearRarityBonusInfo bonus, MetaStatsBonus growth, ILocalizationService localization)
    {
        // A passive's entry has the earlier milestones in it already.
        if (bonus.GetTriggerEffectEntry() is { Effect: not null } entry)
        {
            return entry.CreateWithModifiedParams(GearTriggerEffectEntry.ApplyMilestonesToParams(entry.TriggerParams, [growth]),
                GearTriggerEffectEntry.ApplyMilestonesToParams(entry.EffectParams, [growth])).GenerateDescription(localization);
        }

        var designed = bonus.GetBaseMetaStatsBonus();
        // The base bonus is used as designed, so the milestones reached so far have to be applied
        // along with the new one: with two reached, three are applied. A bonus that has no
        // milestones gets the new one alone.
        var reached = (bonus as IGearRarityBonusWithMilestonesInfo)?.ApplicableMilestones ?? [];
        var grown = GearTriggerEffectEntry.ApplyMilestonesToParams([.. designed.Modifiers], [.. reached, growth]);
        return new MetaStatsBonus(grown, designed.DescriptionTemplate).GenerateDescription(localization);
    }
}
