/*
 * Loads the economy sheet into one list per column, indexed from 0, and lengthens some of them by
 * rule. The constructor reads the whole sheet first, because the rules in LateRowsConfig grow a
 * column from its last value. EconomyService looks values up in these lists and needs at least one
 * in each, which ReadRow enforces on the first row.
 */
using System.Globalization;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.Economy;

/// <summary>The designers' sheet of values by chapter, level or rarity. A short column ends in empty cells.</summary>
public sealed class EconomyColumns
{
    const string Sheet = "data/economy/economy.csv";

    /// <summary>
    /// A field's name is also its header in the sheet and, for the three columns that can grow, its
    /// key in LateRowsConfig, so renaming a field means changing the data too.
    /// </summary>
    public readonly List<BigFloat> CoinsPerEnergyForChapter = [];
    public readonly List<BigFloat> RequiredPower = [];
    public readonly List<BigFloat> EquipmentCoinsCostPerLevel = [];
    public readonly List<BigFloat> EquipmentPowerPerLevel = [];
    public readonly List<float> ExperienceRequired = [];
    public readonly List<float> ExperiencePerEnergyForChapter = [];
    public readonly List<float> ItemsPerEnergyForChapter = [];
    public readonly List<float> DesignsPerEnergyForChapter = [];
    public readonly List<float> EquipmentDesignsCostPerLevel = [];
    public readonly List<float> RarityMultipliers = [];
    public readonly List<float> NewHeroTokensCostPerLevel = [];
    public readonly List<long> HeroCardsCostPerLevel = [];

    public EconomyColumns(ContentFolder content, LateRowsConfig late)
    {
        CsvParser.Load(content, Sheet, ReadRow);
        foreach (var rows in late.Columns)
        {
            switch (rows.Column)
            {
                case nameof(RequiredPower): Continue(RequiredPower, power => power * rows.Growth); break;
                case nameof(NewHeroTokensCostPerLevel): Continue(NewHeroTokensCostPerLevel, price => price * rows.Growth); break;
                // The cast drops the fraction at each step, and the next step grows from the cut
                // value: 10 at 1.25 gives 12, 15, 18, and a price of 1 at 1.5 stays 1.
                case nameof(HeroCardsCostPerLevel): Continue(HeroCardsCostPerLevel, price => (long)(price * rows.Growth)); break;
                default: throw new InvalidDataException($"no rule is known for the column '{rows.Column}'");
            }

            // A column that already has UntilRow rows is left alone. Three rows ending in 100,
            // with UntilRow 5 and Growth 1.5, gain 150 and 225.
            void Continue<T>(List<T> column, Func<T, T> grow)
            {
                while (column.Count < rows.UntilRow) column.Add(grow(column[^1]));
            }
        }
    }

    bool ReadRow(Dictionary<string, string> row)
    {
        Read(CoinsPerEnergyForChapter, nameof(CoinsPerEnergyForChapter), BigFloat.Parse);
        Read(RequiredPower, nameof(RequiredPower), BigFloat.Parse);
        Read(EquipmentCoinsCostPerLevel, nameof(EquipmentCoinsCostPerLevel), BigFloat.Parse);
        Read(EquipmentPowerPerLevel, nameof(EquipmentPowerPerLevel), BigFloat.Parse);
        Read(ExperienceRequired, nameof(ExperienceRequired), Parse<float>);
        Read(ExperiencePerEnergyForChapter, nameof(ExperiencePerEnergyForChapter), Parse<float>);
        Read(ItemsPerEnergyForChapter, nameof(ItemsPerEnergyForChapter), Parse<float>);
        Read(DesignsPerEnergyForChapter, nameof(DesignsPerEnergyForChapter), Parse<float>);
        Read(EquipmentDesignsCostPerLevel, nameof(EquipmentDesignsCostPerLevel), Parse<float>);
        Read(RarityMultipliers, nameof(RarityMultipliers), Parse<float>);
        Read(NewHeroTokensCostPerLevel, nameof(NewHeroTokensCostPerLevel), Parse<float>);
        Read(HeroCardsCostPerLevel, nameof(HeroCardsCostPerLevel), Parse<long>);
        return true;

        void Read<T>(List<T> column, string name, Func<string, T> parse)
        {
            // An empty cell adds nothing, so a gap in mid-column moves later values up: 10, empty,
            // 30 puts 30 at index 1.
            if (row[name].Length > 0) column.Add(parse(row[name]));
            else if (column.Count == 0) throw new FormatException($"the column {name} needs a value in its first row");
        }
    }

    /// <summary>
    /// The invariant culture reads the decimal point the same way whatever the machine's locale.
    /// </summary>
    static T Parse<T>(string cell) where T : IParsable<T> => T.Parse(cell, CultureInfo.InvariantCulture);
}
