/*
 * Answers questions about prices, rates and required power from the sheet's columns, two
 * definitions and the game config. Lookups by index go through one of two helpers: Clamped holds
 * the first or last row for an index outside the list, while Extended lets big values keep growing
 * past the end. Required power is settled once, at construction, from the remote list if that is
 * usable and from the sheet otherwise. DifficultySettingsService builds its wave curve from the
 * powers and lerp values given here.
 */
using System.Numerics;
using Brimvale.Common.Economy;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.Economy;

public sealed class EconomyService(
    EconomySheetData sheet, EconomyColumns columns, EconomyScriptableConfig settings, GameConfig config, ILog log) : IEconomyService
{
    /// <summary>
    /// Rows of 100, 150 and 200 give about 240 at index 4 and 288 at index 5.
    /// </summary>
    const float GrowthPastTheSheet = 1.2f;

    /// <summary>
    /// Parsed once, so a later change of the config does not reach it. A remote list replaces the
    /// whole column, grown rows included.
    /// </summary>
    readonly List<BigFloat> _requiredPower = ParseRemotePower(config.RevampBalancingConfig.ChapterPowerCSV, log) ?? columns.RequiredPower;

    public IReadOnlyList<int> HeroTreePerksPricePerLevel => settings.HeroTreePerksPricePerLevel;

    public BigInteger GetRequiredPower(int index) => (BigInteger)Extended(_requiredPower, index);
    public int GetEnergyCostPerChapter() => sheet.EnergyCostPerChapter;
    public int GetMaxEnergyWinPerChapter() => sheet.MaxEnergyWinPerChapter;
    public int GetEnergyPerHour() => sheet.EnergyPerHour;
    public BigInteger GetCoinsPerEnergyForChapter(int index) => (BigInteger)Extended(columns.CoinsPerEnergyForChapter, index);
    /// <summary>
    /// Held at the last row in later chapters, unlike the coins per energy, which keep growing.
    /// </summary>
    public float GetItemsPerEnergyForChapter(int index) => Clamped(columns.ItemsPerEnergyForChapter, index);
    public float GetDesignsPerEnergyForChapter(int index) => Clamped(columns.DesignsPerEnergyForChapter, index);

    public float GetAttackPerPower() => 1;
    public float GetDefensePerPower() => 0.4f;
    public float GetHealthPerPower() => 10;
    public BigInteger GetPowerCoinsCost() => 5;

    public float GetHeroPowerPerLevel() => settings.HeroPowerPerLevel;
    public int GetHeroTokensCostPerHeroLevel(int index) => (int)Clamped(columns.NewHeroTokensCostPerLevel, index);
    /// <summary>
    /// A price too big for an int becomes int.MaxValue instead of wrapping to a negative number.
    /// </summary>
    public int GetHeroCardsCostPerHeroLevel(int index) => int.CreateSaturating(Clamped(columns.HeroCardsCostPerLevel, index));
    /// <summary>
    /// Rows added by LateRowsConfig count too, so changing how far that column grows changes this
    /// total.
    /// </summary>
    public int GetAbsoluteMaxHeroCardsCost() => int.CreateSaturating(columns.HeroCardsCostPerLevel.Sum());

    public BigInteger GetEquipmentCoinsCostPerLevel(int index) => (BigInteger)Extended(columns.EquipmentCoinsCostPerLevel, index);
    public int GetEquipmentDesignsCostPerLevel(int index) => (int)Clamped(columns.EquipmentDesignsCostPerLevel, index);
    public float GetEquipmentRarityMultiplier(int rarityIndex) => Clamped(columns.RarityMultipliers, rarityIndex);
    public BigFloat GetEquipmentPowerPerLevel(int index) => Extended(columns.EquipmentPowerPerLevel, index);
    public int GetSGearCreationCostInSGearTokens() => sheet.SGearCreationPriceInSGearTokens;

    public int GetDiamondsPerDollar() => config.DiamondsEconomyConfig.DiamondsPerDollar;
    public float GetDiamondsPerEnergy() => sheet.DiamondsPerEnergy;
    public float GetHeroUnlockCardsPerDiamond() => sheet.HeroUnlockCardsPerDiamond;
    public float GetHeroTokensPerDiamond() => sheet.HeroTokensPerDiamond;
    public float GetHeroCardsPerDiamond() => sheet.HeroCardsPerDiamond;
    public float GetBlueKeyDiamondsCost() => sheet.BlueKeysDiamondsCost;
    public float GetPurpleKeyDiamondsCost() => sheet.PurpleKeysDiamondsCost;
    public long GetSKeyDiamondsCost() => sheet.SKeysDiamondsCost;
    public float GetDungeonsTicketsPerDiamond() => 0.01f;
    public long GetSpecificEquipmentRarityCostInDiamonds(int rarity) => Clamped(sheet.SpecificEquipmentRarityCostInDiamonds, rarity);
    public int GetRandomEquipmentRarityCostInDiamonds(int rarity) => Clamped(sheet.RandomEquipmentRaritySpecificCostInDiamonds, rarity);
    public long GetSGradeGearDiamondsValue() => sheet.SGradeGearDiamondsValue;
    public float GetSGearTokensPerDiamond() => sheet.SGearTokensPerDiamond;
    public int GetDiamondsPerSpecificCardUpgradeRarity(int rarity) => Clamped(sheet.DiamondsPerSpecificCardUpgradeRarity, rarity);
    public int GetDiamondsPerSpecificRarityPetCopy(int rarity) => Clamped(sheet.DiamondsPerSpecificRarityPetCopy, rarity);
    public float GetPetEggsPerDiamond() => sheet.PetEggsPerDiamond;
    public float GetPetFoodPerDiamond() => sheet.PetFoodPerDiamond;
    public float GetSpiritStonesPerDiamond() => sheet.SpiritStonesPerDiamond;
    public float GetEverStonesPerDiamond() => sheet.EverStonesPerDiamond;

    public int GetNumberOfExperienceLevels() => columns.ExperienceRequired.Count;
    public int GetExperiencePerEnergyForChapter(int index) => (int)Clamped(columns.ExperiencePerEnergyForChapter, index);

    /// <summary>
    /// The column is treated as running totals, so a level needs the difference from the row
    /// before: with 100, 250 and 450, level 1 needs 150 and level 2 needs 200. At level 0 and past
    /// the end both lookups hit the same row, the difference is 0, and the total itself is
    /// returned: 100 for level 0, 450 for level 3.
    /// </summary>
    public int GetExperienceRequiredForLevel(int level)
    {
        var total = (int)Clamped(columns.ExperienceRequired, level);
        var step = total - (int)Clamped(columns.ExperienceRequired, level - 1);
        return step > 0 ? step : total;
    }

    /// <summary>
    /// With costs 1, 2, 3 and an increase of 2, index 2 costs 3, index 3 costs 3 + 1 * 2 = 5 and
    /// index 4 costs 7. The Max keeps the surcharge at 0 while the list still has a price.
    /// </summary>
    public int GetRerollCost(int rerollIndex)
    {
        var costs = settings.RerollInitialCosts;
        return Clamped(costs, rerollIndex) + Math.Max(rerollIndex - costs.Count + 1, 0) * settings.RerollIncrease;
    }

    public float GetDifficultyLerpPowerDecrease() =>
        config.RevampBalancingConfig.DifficultyLerpPowerDecrease is > 0 and var remote ? remote : settings.DifficultyLerpPowerDecrease;

    /// <summary>
    /// The flag that picks the default here also picks the curve in DifficultySettingsService, so
    /// each curve gets its own ratio. A remote value above 0 overrides both defaults.
    /// </summary>
    public float GetDifficultyLerpMinRatio() => config.RevampBalancingConfig.DifficultyLerpMinRatio is > 0 and var remote ? remote
        : config.RevampChaptersConfig.EnableV6Xerp ? settings.XerpV6DifficultyLerpMinRatio
        : settings.DifficultyLerpMinRatio;

    /// <summary>
    /// Adding perDiamonds - 1 before dividing rounds up: at the default rate 1 diamond gives 218332
    /// / 10000 = 21 coins, and 48 give 1000. BigInteger keeps the product from overflowing.
    /// </summary>
    public BigInteger GetCoinsForDiamondsAmount(long diamonds, int chapterNumber)
    {
        var (coins, perDiamonds) = (settings.RevampCoinsPerDiamondNumerator, settings.RevampCoinsPerDiamondDenominator);
        return perDiamonds == 0 ? 0 : ((BigInteger)diamonds * coins + perDiamonds - 1) / perDiamonds;
    }

    /// <summary>
    /// Rounds up as well: at the default rate 20 coins cost 1 diamond and 21 cost 2. A rate of 0
    /// coins gives long.MaxValue, which is also the cap for a price too big for a long.
    /// </summary>
    public long GetDiamondsForCoinsAmount(BigInteger coins)
    {
        var (perCoins, diamonds) = (settings.RevampCoinsPerDiamondNumerator, settings.RevampCoinsPerDiamondDenominator);
        return perCoins == 0 ? long.MaxValue : long.CreateSaturating((coins * diamonds + perCoins - 1) / perCoins);
    }

    /// <summary>
    /// Needs at least one row, since Math.Clamp throws when its upper bound is below 0.
    /// </summary>
    static T Clamped<T>(List<T> column, int index) => column[Math.Clamp(index, 0, column.Count - 1)];

    /// <summary>The first index past the end repeats the last row; the growth starts after it.</summary>
    static BigFloat Extended(List<BigFloat> column, int index) =>
        index <= column.Count ? Clamped(column, index) : column[^1] * BigFloat.Pow(GrowthPastTheSheet, index - column.Count);

    /// <summary>
    /// Null tells the caller to use the sheet. It comes back for missing or blank text, and for a
    /// list with one bad cell, which is logged and rejected whole.
    /// </summary>
    static List<BigFloat>? ParseRemotePower(string? text, ILog log)
    {
        try
        {
            var cells = text?.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];
            if (cells.Length == 0) return null;
            var column = cells.Select(BigFloat.Parse).ToList();
            // Powers are later cut to whole numbers and used as divisors, and one below 1 would
            // become 0.
            return column.TrueForAll(power => power >= 1) ? column : throw new FormatException("a power must be at least 1");
        }
        catch (FormatException failure)
        {
            log.Error($"Could not parse required chapter power CSV: {failure.Message}");
            return null;
        }
    }
}
