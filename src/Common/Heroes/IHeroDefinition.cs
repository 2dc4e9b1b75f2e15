using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.Units;

namespace Brimvale.Common.Heroes;

/// <summary>A playable hero: texts, stats, price, pictures and perks. Pictures are the names of drawings.</summary>
public interface IHeroDefinition : IUnitDefinition, IDisplayableUnitDefinition
{
    /// <summary>The same in every language: for films and reports.</summary>
    string GetName();

    /// <summary>The key of the name that players read.</summary>
    string GetNameKey();

    bool IsUnlockedByDefault();
    StringWithTranslation GetHeroBackstory();
    StringWithTranslation GetHeroAttackDescription();

    /// <summary>The short form of the attack's description.</summary>
    StringWithTranslation GetDescription();

    StringWithTranslation GetHeroMiniDescription();
    StringWithTranslation GetHeroQuote();
    HeroStatsPerPower GetHeroStatsPerPower();
    bool HasPurchaseInDollarsExpirationDate();
    DateTime GetPurchaseInDollarsExpirationDate();
    int GetDiamondsValue();
    EAnalyticsPlacementType GetUnlockPlacementType();
    bool CanShowDeckUI();
    bool UseDeckBuilder();
    string GetPreviewIcon();
    string GetPreviewImage();
    string GetChibiPreviewImage();
    string GetPreviewIconHead();
    string GetHeroAttackIcon();
    string GetIllustration();
    IHeroCardColorSchemeDefinition GetHeroCardColorSchemeDefinition();
    IHeroColorSchemeDefinition GetHeroColorSchemeDefinition();
    Template GetUnitPrefab();
    Template? GetBackgroundUIPrefab();
    Template? GetHeroIllustrationPrefab();
    List<IHeroTalentDefinition> GetTalents();
    List<IHeroSkillDefinition> GetSkills();
    List<IPermaCardDefinition> GetPermaCards(bool deckbuilding);
    List<IHeroBonusDefinition> GetBonuses();
    List<IUltimateCardDefinition> GetUltimateSkills();

    /// <summary>In the order of the levels at which they open.</summary>
    IReadOnlyList<IHeroTreePerkDefinition> GetTreePerks();
}
