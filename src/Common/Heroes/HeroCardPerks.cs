/*
 * Defines the two kinds of perk that give a skill card. A shared base class answers icon, name and
 * description from the card, while each subclass passes its kind, token cost and required level to
 * the constructor. The getters read the card without a check, so they rely on OnLoaded having run
 * first.
 */
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;
using Brimvale.Common.SkillCards;

namespace Brimvale.Common.Heroes;

/// <summary>A perk that gives a skill card. The card is loaded with the perk, so it is always there.</summary>
public abstract class AHeroCardPerkDefinition(EHeroPerkType perkType, int heroTokenCost, int requiredHeroLevel)
    : ScriptableObjectWithId, IHeroCardPerkDefinition
{
    SkillBase _skillCardReference;

    public EHeroPerkType GetPerkType() => perkType;
    public int GetHeroTokenCost() => heroTokenCost;
    public int GetRequiredHeroLevel() => requiredHeroLevel;
    public ISkillCardDefinition GetSkill() => _skillCardReference;
    public string GetSkillCardDefinitionId() => _skillCardReference.Id;
    public string GetIcon() => _skillCardReference.GetIcon();
    public string GetDescription(ILocalizationService localizationService) => GetSkill().GetBaseDescription(localizationService, 0);
    public virtual string GetName(ILocalizationService localizationService) => _skillCardReference.GetName(localizationService);

    protected override void OnLoaded()
    {
        // A perk without a card stops the loading here, with its id in the message, instead of
        // failing later in a getter.
        if (_skillCardReference == null) throw new InvalidDataException($"SkillCardReference ({Id}) is missing in {GetType().Name}");
    }
}

public sealed class PermaCardDefinition()
    : AHeroCardPerkDefinition(EHeroPerkType.PermaCard, heroTokenCost: 1000, requiredHeroLevel: 9), IPermaCardDefinition;

public sealed class UltimateCardDefinition()
    : AHeroCardPerkDefinition(EHeroPerkType.UltimateCard, heroTokenCost: 5000, requiredHeroLevel: 11), IUltimateCardDefinition
{
    List<MetaStatsBonus> _bonuses = [];

    public IReadOnlyList<MetaStatsBonus> GetMetaStatBonuses() => _bonuses;
    /// <summary>
    /// The invariant rules keep the player's language out of the casing: "i" becomes "I" on a
    /// Turkish device too.
    /// </summary>
    public override string GetName(ILocalizationService localizationService) => base.GetName(localizationService).ToUpperInvariant();
}
