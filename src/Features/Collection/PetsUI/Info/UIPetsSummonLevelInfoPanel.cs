/*
 * Fills a table with each pet rarity's summon chance at the present summon level and at the next,
 * afresh at each showing.
 */
using Brimvale.Common.Pets;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pets;

/// <summary>How likely each rarity is to hatch.</summary>
public sealed class UIPetsSummonLevelInfoPanel : UIPanel, IUIPetsSummonLevelInfoPanel
{
    UIRarityRatesDisplay _rarityRatesDisplay;
    IPetsSummonService _summons;
    IPetsService _pets;

    void Construct(IPetsSummonService summons, IPetsService pets) => (_summons, _pets) = (summons, pets);

    public override void OnShowStart()
    {
        var (level, isMaxed) = (_summons.SummonLevel, _summons.SummonLevelIsMaxed);
        // Clears the lines of the last showing, so it must run before any line is added.
        _rarityRatesDisplay.UpdateLevelsVisuals(level, level + 1, isMaxed);
        foreach (var rarity in _pets.AllRarityDefinitions)
        {
            // A maxed level is asked for twice: if the top were 10, both chances would be those of
            // 10, and 11 would never be requested.
            _rarityRatesDisplay.AddRarityRateDisplay(rarity.Name, rarity.LabelIcon, rarity.GetSummonChanceForSummonLevel(level),
                rarity.GetSummonChanceForSummonLevel(isMaxed ? level : level + 1), isMaxed);
        }
    }
}
