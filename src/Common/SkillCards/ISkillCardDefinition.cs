using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.Utilities;

namespace Brimvale.Common.SkillCards;

/// <summary>A card that the player buys with balls during a battle.</summary>
public interface ISkillCardDefinition : IDefinitionIdProvider, IProbabilityInfluenceProvider
{
    string GetName(ILocalizationService? localizationService);
    string GetIcon();

    /// <summary>The price in balls after the card has been picked that often.</summary>
    int GetPrice(int activationCount);

    int GetPantheonPrice();
    SkillType GetSkillType();
    ISkillRarityData GetRarityData();
    SkillCategory GetSkillCategory();
    List<FamilyType> GetFamilyTypes();
    bool HasLimitedActivations();
    int GetMaxActivationsCount();

    /// <summary>The first price plus the rises of all later picks that a fully upgraded card allows.</summary>
    int GetPotentialPrice();

    bool IsHiddenSkill();
    bool IsTemporarySkill();

    /// <summary>The turns that one pick of a temporary card lasts.</summary>
    int GetDuration();

    bool IsHeroCard();
    bool IsUnlockedByDefault();
    bool IsInstantSkill();
    ICardUpgradeConfigData GetConfigData(ICardUpgradeService cardUpgradeService);
    List<Precondition> GetPrerequisiteAttributes();
    ISkillCardUpgrades GetCardUpgrades();
    string GetBaseDescription(ILocalizationService localizationService, int starLevel);
    CardVisualDefinition GetCardVisualDefinition();
}
