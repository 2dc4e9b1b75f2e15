using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Heroes;

public enum EHeroPerkType { Talent, Skill, PermaCard, HeroBonus, UltimateCard }

/// <summary>Something that hero tokens buy for a hero once it has reached a level.</summary>
public interface IHeroPerkDefinition : IDefinitionIdProvider
{
    EHeroPerkType GetPerkType();
    int GetHeroTokenCost();
    int GetRequiredHeroLevel();
    string GetIcon();
    string GetDescription(ILocalizationService localizationService);
    string GetName(ILocalizationService localizationService);
}

public interface IHeroStatBonusPerkDefinition : IHeroPerkDefinition
{
    MetaStatsBonus GetMetaStatBonus();
}

public interface IHeroTalentDefinition : IHeroStatBonusPerkDefinition;

public interface IHeroSkillDefinition : IHeroStatBonusPerkDefinition;

/// <summary>A bonus that every hero gets.</summary>
public interface IHeroBonusDefinition : IHeroStatBonusPerkDefinition;

public interface IHeroCardPerkDefinition : IHeroPerkDefinition
{
    ISkillCardDefinition GetSkill();
    string GetSkillCardDefinitionId();
}

/// <summary>A card that the hero starts every battle with.</summary>
public interface IPermaCardDefinition : IHeroCardPerkDefinition;

/// <summary>A card that joins the hero's deck, with bonuses of its own.</summary>
public interface IUltimateCardDefinition : IHeroCardPerkDefinition
{
    IReadOnlyList<MetaStatsBonus> GetMetaStatBonuses();
}
