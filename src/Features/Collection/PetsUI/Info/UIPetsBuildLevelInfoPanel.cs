/*
 * Fills a table with each trait rarity's roll chance at the present build level and at the next,
 * afresh at each showing.
 */
using Brimvale.Common.Pets;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Pets;

/// <summary>How likely each quality of trait is to be rolled.</summary>
public sealed class UIPetsBuildLevelInfoPanel : UIPanel, IUIPetsBuildLevelInfoPanel
{
    UIRarityRatesDisplay _rarityRatesDisplay;
    IPetsBuildService _builds;

    void Construct(IPetsBuildService builds) => _builds = builds;

    public override void OnShowStart()
    {
        var (level, isMaxed) = (_builds.PetBuildLevel, _builds.PetBuildLevelIsMaxed);
        // Has to come before the loop, because it destroys the lines left by the last showing.
        _rarityRatesDisplay.UpdateLevelsVisuals(level, level + 1, isMaxed);
        foreach (var rarity in _builds.AllPetBuildStatRollRarityDefinitions)
        {
            // At the top level both chances are asked for that same level, so no level beyond it
            // is looked up.
            _rarityRatesDisplay.AddRarityRateDisplay(rarity.Name, rarity.LabelIcon, rarity.GetRollChanceForBuildLevel(level),
                rarity.GetRollChanceForBuildLevel(isMaxed ? level : level + 1), isMaxed);
        }
    }
}
