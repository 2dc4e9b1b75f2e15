/*
 * Looks up bonuses by attribute and writes the text of a skill at a level. Describe picks the
 * wording and the numbers apart: the text starts at the last replacing step, while the numbers
 * come from all steps reached. Total merges the modifiers of one attribute into the single figure
 * that goes into the text.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;

namespace Brimvale.Features.Pets;

static class PetBonuses
{
    public static IEnumerable<SerializableMetaStatModifier> Of(this MetaStatsBonus bonus, StatAttribute attribute) =>
        bonus.Modifiers.Where(modifier => modifier.StatAttribute == attribute);

    /// <summary>The texts of all steps reached, one a line. Their placeholders count the stats in the order of first appearance.</summary>
    public static string Describe(this IPetSkillDefinition skill, int level, ILocalizationService localization, Color valueColor, ILog log)
    {
        List<MetaStatsBonus> reached = [skill.GetFirstLevelMetaStatsBonus(), .. skill.GetReachedBonuses(level)];
        var told = reached.FindAll(bonus => bonus.DescriptionTemplate.DefaultValue != "");
        // Without a replacing step this is -1, and Skip(-1) skips nothing. With texts A, B and C
        // where B replaces, it is 1, so B and C remain.
        var first = told.FindLastIndex(bonus => bonus is AdditiveMetaStatsBonus
        {
            DescriptionType: AdditiveMetaStatsBonusDescriptionType.Replace,
        });
        var text = string.Join('\n', told.Skip(first).Select(bonus => localization.GetTranslation(bonus.DescriptionTemplate)));
        // Steps without a text, and those whose text was replaced, still count here.
        var totals = reached.SelectMany(bonus => bonus.Modifiers).GroupBy(modifier => modifier.StatAttribute).Select(Total);
        return BonusDescription.Fill(text, totals, valueColor, log);
    }

    static SerializableMetaStatModifier Total(IGrouping<StatAttribute, SerializableMetaStatModifier> modifiers)
    {
        var stat = new Stat(modifiers.Key.DefaultValue);
        foreach (var modifier in modifiers) stat.AddModifier(new StatModifier(modifier.Value, modifier.Type));
        return new SerializableMetaStatModifier(modifiers.Key, (float)stat.Value, valueFormatType: modifiers.First().ValueFormatType);
    }
}
