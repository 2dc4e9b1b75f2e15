using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pets;

namespace Brimvale.Common.Currencies;

/// <summary>The yellow stars that each upgrade earns. A level that the table doesn't have is logged and earns none.</summary>
public interface IYellowStarsRewardsConfig
{
    int GetYellowStarsForGearLevel(int level);
    int GetYellowStarsForPetBuildLevel(int level);
    int GetYellowStarsForPetLevelUp(IPetRarityDefinition? petRarityDefinition, int level);
    int GetYellowStarsForSGearEnhancement(int enhancementLevel);
    int GetYellowStarsForSGearCreation();
    int GetYellowStarsForCardLevelUp(ICardUpgradeServiceItem? cardUpgradeServiceItem, int level);
    int GetYellowStarsForHeroLevel(int level);
    int GetYellowStarsForHeroPerk(EHeroPerkType perkType);
    int GetStarsRequiredToUnlockPantheon();
    int GetExistingUserPantheonYellowStarsMarginAboveUnlock();
    int GetCardUpgradesToStartShowingPantheonIcon();
}
