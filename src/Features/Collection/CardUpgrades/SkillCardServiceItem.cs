/*
 * Works out what a card shows at one fixed level: stars, prices, activations, stats and
 * description texts. The level gives the number of stars, and the stars bring modifiers and texts
 * on top of the card's main bonus. Descriptions run from GetDescription through a template to
 * Fill, which puts in the values of BuildTable as worded by ValueText. Nothing is cached, so each
 * call builds its own table.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;
using Brimvale.Common.Utilities;
using static Brimvale.Common.SkillCards.ISkillCardServiceItem;
using StatTable = System.Collections.Generic.Dictionary<Brimvale.Common.MetaStats.StatAttribute, Brimvale.Common.MetaStats.StatInfo>;

namespace Brimvale.Features.CardUpgrades;

public sealed class SkillCardServiceItem(ISkillCardDefinition card, int level, IReadOnlyList<int> starLevels,
    ILocalizationService localization, ILog log) : ISkillCardServiceItem
{
    const int ShownDecimals = 2;

    string Name => card.GetName(localization);

    /// <summary>
    /// Null for cards that are not attribute cards; they have no main stats, and their text comes
    /// from the card itself.
    /// </summary>
    MetaStatsBonus? MainBonus => (card as AttributeSkillCard)?.MetaStatsBonus;

    /// <summary>
    /// Takes the first entries, one per star earned, so the card's list must be in star order.
    /// </summary>
    IEnumerable<AdditiveMetaStatsBonus> EarnedStars => card.GetCardUpgrades().GetStarsLevelMetaStats().Take(GetStarLevel());

    /// <summary>
    /// Stars that share a default text count once, with the first of them kept; stars without text
    /// only add their modifiers.
    /// </summary>
    IEnumerable<AdditiveMetaStatsBonus> StarsWithTexts =>
        EarnedStars.Where(star => star.DescriptionTemplate.DefaultValue.Length > 0)
            .DistinctBy(star => star.DescriptionTemplate.DefaultValue);

    public ISkillCardDefinition GetDefinition() => card;
    public int GetLevel() => level;
    public IReadOnlyList<int> GetStarsLevels() => starLevels;
    public int GetStarLevel() => starLevels.Count(required => required <= level);
    public int GetPantheonPrice() => card.GetPantheonPrice();
    public int GetMaxActivationsCount() => card.GetMaxActivationsCount() + FromStars(CardModifierType.ActivationAdd);

    /// <summary>
    /// The percentage goes first and the flat part after it: a price of 50 with -20 percent and +3
    /// gives 43. Halves round to the even number, so 2.5 becomes 2.
    /// </summary>
    public int GetPrice(int activationCount) => (int)MathF.Round(
        (FromStars(CardModifierType.PriceX100PercentAdd) + 100) / 100f * card.GetPrice(activationCount)
        + FromStars(CardModifierType.PriceFlatAdd));

    /// <summary>Without the main stats, the table holds only what the stars add.</summary>
    public StatTable GetStatsDictionaryForCurrentLevel(bool includeMainStats) => BuildTable(includeMainStats, flatDefenseFactor: 1);

    public string GetDescription(DescriptionType descriptionType, StatTable? compareToStats, BigFloat flatDefenseFactor)
    {
        return descriptionType switch
        {
            DescriptionType.Main => Fill(GetMainTemplate(), compareToStats, flatDefenseFactor),
            DescriptionType.Secondary => Fill(GetAppendedDescriptions(), compareToStats, flatDefenseFactor),
            DescriptionType.Bonus => GetBonusDescription(flatDefenseFactor),
            DescriptionType.MainAndSecondary => Join(DescriptionType.Main, DescriptionType.Secondary),
            DescriptionType.Full => Join(DescriptionType.Main, DescriptionType.Secondary, DescriptionType.Bonus),
            _ => "",
        };

        string Join(params DescriptionType[] parts) => Lines(parts.Select(part => GetDescription(part, compareToStats, flatDefenseFactor)));
    }

    /// <summary>
    /// Goes by stars, not by card level, so levels between two stars change nothing.
    /// </summary>
    int FromStars(CardModifierType type) => card.GetCardUpgrades().GetModifierTypeValueAtLevel(type, GetStarLevel());

    /// <summary>
    /// Gathers the modifiers by attribute, main bonus first and then each star. Every call makes
    /// new stats, so a caller may change the table freely.
    /// </summary>
    StatTable BuildTable(bool includeMainStats, BigFloat flatDefenseFactor)
    {
        StatTable table = [];
        var main = includeMainStats ? MainBonus?.Modifiers : null;
        foreach (var modifier in (main ?? []).Concat(EarnedStars.SelectMany(star => star.Modifiers)))
        {
            var attribute = modifier.StatAttribute;
            // Only flat defense is scaled by the factor: with a factor of 3, a flat 10 counts as
            // 30, while 10 percent stays 10 percent.
            var isFlatDefense = attribute == SA.Defense && modifier.Type is not (StatModType.PercentAdd or StatModType.PercentMult);
            // Does nothing once the attribute is present, so the first modifier decides how the
            // value is formatted.
            table.TryAdd(attribute, new StatInfo(new Stat(attribute.DefaultValue), modifier.ValueFormatType));
            var value = isFlatDefense ? flatDefenseFactor * modifier.Value : modifier.Value;
            table[attribute].Stat.AddModifier(new StatModifier(value, modifier.Type));
        }

        return table;
    }

    string GetMainTemplate()
    {
        // The highest star with a replacing text wins over the main bonus, and with neither the
        // card's base description is used.
        var replacing = StarsWithTexts.LastOrDefault(star => star.DescriptionType == AdditiveMetaStatsBonusDescriptionType.Replace);
        return (replacing ?? MainBonus) is { } bonus
            ? localization.GetTranslation(bonus.DescriptionTemplate)
            : card.GetBaseDescription(localization, GetStarLevel());
    }

    /// <summary>
    /// The texts of the remaining stars are added below the main one, a line for each.
    /// </summary>
    string GetAppendedDescriptions() => Lines(StarsWithTexts
        .Where(star => star.DescriptionType != AdditiveMetaStatsBonusDescriptionType.Replace)
        .Select(star => localization.GetTranslation(star.DescriptionTemplate)));

    string GetBonusDescription(BigFloat flatDefenseFactor)
    {
        // The main stats are left out, so the lines show only what the stars add.
        var table = BuildTable(includeMainStats: false, flatDefenseFactor);
        return Lines(card.GetCardUpgrades().FeaturedStats.Select(featured =>
        {
            // A featured stat that no star touches gives an empty text, which Lines drops.
            if (table.GetValueOrDefault(featured.GetStatAttribute()) is not { Stat.StatModifiers.Count: > 0 } info) return "";

            var type = featured.GetStatType();
            return $"{type.GetStatName(localization)} {ValueText(info with { ValueFormatType = type.ValueFormatType })}";
        }));
    }

    /// <summary>Values that differ from those of the other table are coloured.</summary>
    string Fill(string template, StatTable? compareToStats, BigFloat flatDefenseFactor)
    {
        // Placeholders are numbered in the order attributes enter the table: those of the main
        // bonus first, then those only stars bring. Reordering the modifiers therefore changes
        // which value a template shows.
        var values = BuildTable(includeMainStats: true, flatDefenseFactor).Select(entry =>
        {
            var text = ValueText(entry.Value);
            // Compares the formatted texts, so a difference lost in rounding is not coloured. A
            // stat missing from the other table counts as different, and without another table
            // nothing is coloured.
            var isSame = compareToStats == null || (compareToStats.TryGetValue(entry.Key, out var other) && ValueText(other) == text);
            return (object)(isSame ? text : TextPainter.Paint(text, TextPainter.DefaultStatValueColor));
        }).ToArray();

        // Indexes start at 0, so a template using {2} needs three values. This only logs; the
        // failing Format below then returns the raw template.
        if (values.Length <= StringFormatUtility.GetMaxPlaceholderIndex(template))
            log.Error($"Not enough strings ({values.Length}) to fill placeholders in description of {Name}: {template}");

        try
        {
            return string.Format(template, values);
        }
        catch (FormatException failure)
        {
            log.Error($"Skill desc Index issue : {Name} {failure.Message}");
            // A broken template is shown unfilled rather than failing the whole description.
            return template;
        }
    }

    static string ValueText(StatInfo info)
    {
        var (stat, format) = info;
        // Also true when there are no modifiers at all.
        var isShare = stat.StatModifiers.TrueForAll(modifier => modifier.Type is StatModType.PercentAdd or StatModType.PercentMult);
        if (format == StatValueFormatType.PlusPercent && (stat.BaseValue == 0 || isShare))
        {
            // A fifth more is "+20%" whatever the stat starts at, so percentages are measured against 100.
            stat = new Stat(100);
            // The modifiers go into a new stat, so the one in the table keeps its own base value.
            stat.StatModifiers.AddRange(info.Stat.StatModifiers);
        }

        // The plus formats show the gain over the base, so 100 raised to 120 gives 20; the others
        // show the full value.
        var isGain = format is StatValueFormatType.PlusFlat or StatValueFormatType.PlusPercent;
        return StatValueFormatter.FormatValue(isGain ? stat.Value - stat.BaseValue : stat.Value, format, ShownDecimals);
    }

    /// <summary>
    /// Empty texts are dropped, so a missing part leaves no blank line.
    /// </summary>
    static string Lines(IEnumerable<string> texts) => string.Join('\n', texts.Where(text => text.Length > 0));
}
