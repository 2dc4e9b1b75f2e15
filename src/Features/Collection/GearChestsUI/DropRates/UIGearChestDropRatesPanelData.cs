/*
 * Carries the rates that the drop rates panel shows, made from either kind of chest config. Both
 * Of methods give shares of 1, so the panel need not know which chest they came from.
 */
using Brimvale.Common.Gear;
using Brimvale.Core.PanelService;

namespace Brimvale.UI.GearChests;

/// <summary>The rate is a share of 1.</summary>
public sealed record GearChestDropRatesRarityProbability(IGearRarityDefinition RarityDefinition, float DropRate);

public sealed record UIGearChestDropRatesPanelData(IReadOnlyList<GearChestDropRatesRarityProbability> RarityProbabilities,
    float SGradeProbability) : UIPanelData
{
    /// <summary>
    /// These rates are taken as the config gives them, and the S-grade share of 0 keeps that block
    /// off the panel.
    /// </summary>
    public static UIGearChestDropRatesPanelData Of(IGearChestItemConfig chest) => new([.. chest.GetSupportedRarities()
        .Select(rarity => new GearChestDropRatesRarityProbability(rarity, chest.GetProbabilityForRarity(rarity)))], 0);

    public static UIGearChestDropRatesPanelData Of(IGearSGradeChestConfig chest)
    {
        // Absolute probabilities are weights and must be divided by their sum. S-grade 1 with rows
        // of 9 and 40 gives 0.02, 0.18 and 0.8.
        var sum = chest.SGradeProbability + chest.RarityProbabilities.Sum(row => row.AbsoluteProbability);
        var rarities = chest.RarityProbabilities
            .Select(row => new GearChestDropRatesRarityProbability(row.RarityDefinition, row.AbsoluteProbability / sum));
        return new([.. rarities], chest.SGradeProbability / sum);
    }
}
