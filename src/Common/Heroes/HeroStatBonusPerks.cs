/*
 * Defines the three kinds of perk that raise stats. The base class answers everything from its
 * public fields and the constructor's arguments, and the subclasses differ only in the kind and
 * the required hero level: 7, 8 or 10.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Heroes;

/// <summary>A perk that raises stats.</summary>
public abstract class AHeroStatBonusPerkDefinition(EHeroPerkType perkType, int requiredHeroLevel)
    : ScriptableObjectWithId, IHeroStatBonusPerkDefinition
{
    public string Icon = "";
    public StringWithTranslation Name = StringWithTranslation.Empty;
    public MetaStatsBonus MetaStatsBonus = new();

    public EHeroPerkType GetPerkType() => perkType;
    /// <summary>
    /// One price for all three kinds, whereas card perks hand theirs to the constructor.
    /// </summary>
    public int GetHeroTokenCost() => 1000;
    public int GetRequiredHeroLevel() => requiredHeroLevel;
    public string GetIcon() => Icon;
    public string GetName(ILocalizationService localizationService) => localizationService.GetTranslation(Name);
    /// <summary>
    /// There is no text field for this: the description is generated from the bonus, unlike the
    /// name, which is translated.
    /// </summary>
    public string GetDescription(ILocalizationService localizationService) => MetaStatsBonus.GenerateDescription(localizationService);
    public MetaStatsBonus GetMetaStatBonus() => MetaStatsBonus;
}

public sealed class HeroTalentDefinition()
    : AHeroStatBonusPerkDefinition(EHeroPerkType.Talent, requiredHeroLevel: 7), IHeroTalentDefinition;

public sealed class HeroSkillDefinition()
    : AHeroStatBonusPerkDefinition(EHeroPerkType.Skill, requiredHeroLevel: 8), IHeroSkillDefinition;

public sealed class HeroBonusDefinition()
    : AHeroStatBonusPerkDefinition(EHeroPerkType.HeroBonus, requiredHeroLevel: 10), IHeroBonusDefinition;
