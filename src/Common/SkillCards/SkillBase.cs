using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Definitions;
using Brimvale.Common.Localization;

namespace Brimvale.Common.SkillCards;

/// <summary>What every kind of card has; the kinds add their effect and their description.</summary>
public class SkillBase : ScriptableObjectWithId, ISkillCardDefinition
{
    const int PriceStep = 5;
    const int BallsPerEnergy = 32;

    public SkillType skillType;
    public SkillCategory skillCategory;
    public List<FamilyType> skillFamilyTypes = [];
    public SkillRarityData rarityData;
    public StringWithTranslation skillCardName = StringWithTranslation.Empty;

    /// <summary>The first pick's price in balls.</summary>
    public int price;

    /// <summary>1.4 makes every further pick dearer by 40 % of the first price, in steps of five balls.</summary>
    public float pricePerLevelMultiplier = 1;

    /// <summary>The price in energy. Left out, it follows from the price in balls.</summary>
    int? _pantheonPrice;

    public List<Precondition> PrerequisiteAttribute = [];
    public SkillCardUpgrades Upgrades = new();
    public string icon = "";

    /// <summary>Left out where the picked cards are shown.</summary>
    public bool isHidden;

    /// <summary>Acts once, when picked.</summary>
    public bool isInstant;

    /// <summary>Lasts only <see cref="_duration"/> turns a pick.</summary>
    bool _isTemporary;
    int _duration;

    public bool hasLimitedActivations;
    public int maxActivationsCount;

    /// <summary>Belongs to one hero.</summary>
    public bool isHeroCard;

    public bool isUnlockedByDefault;
    public CardVisualDefinition CardVisualDefinition = new();

    public float ProbabilityInfluence => GetPotentialPrice() / 1000f;
    public string InfluenceInfo => $"Price: {price} = {GetPotentialPrice()}";

    public string GetName(ILocalizationService? localizationService) =>
        localizationService?.GetTranslation(skillCardName) ?? skillCardName.DefaultValue;

    public virtual string GetBaseDescription(ILocalizationService localizationService, int starLevel) => "";

    public int GetPrice(int activationCount) =>
        price + PriceRise(hasLimitedActivations ? Math.Min(activationCount, Math.Max(0, maxActivationsCount - 1)) : activationCount);

    public int GetPotentialPrice()
    {
        var picks = maxActivationsCount + Upgrades.GetModifierTypeValueAtLevel(CardModifierType.ActivationAdd, int.MaxValue);
        return hasLimitedActivations && picks > 1 ? price + Enumerable.Range(1, picks - 1).Sum(PriceRise) : price;
    }

    public ICardUpgradeConfigData GetConfigData(ICardUpgradeService cardUpgradeService) =>
        cardUpgradeService.Config.GetConfigData(isHeroCard, rarityData.GetRarityType());

    public string GetIcon() => icon;
    public int GetPantheonPrice() => _pantheonPrice ?? Math.Clamp((price + BallsPerEnergy / 2) / BallsPerEnergy, 2, 10);
    public SkillType GetSkillType() => skillType;
    public ISkillRarityData GetRarityData() => rarityData;
    public SkillCategory GetSkillCategory() => skillCategory;
    public List<FamilyType> GetFamilyTypes() => skillFamilyTypes;
    public bool HasLimitedActivations() => hasLimitedActivations;
    public int GetMaxActivationsCount() => maxActivationsCount;
    public bool IsHiddenSkill() => isHidden;
    public bool IsTemporarySkill() => _isTemporary;
    public int GetDuration() => _duration;
    public bool IsHeroCard() => isHeroCard;
    public bool IsUnlockedByDefault() => isUnlockedByDefault;
    public bool IsInstantSkill() => isInstant;
    public List<Precondition> GetPrerequisiteAttributes() => PrerequisiteAttribute;
    public ISkillCardUpgrades GetCardUpgrades() => Upgrades;
    public CardVisualDefinition GetCardVisualDefinition() => CardVisualDefinition;

    protected override void OnLoaded()
    {
        if (rarityData == null) throw new InvalidDataException("a card needs its rarityData");
        Upgrades.Validate();
    }

    // In decimal, because the float 1.4 is a little less than 1.4 and would truncate a rise of 20 down to 15.
    int PriceRise(int activationCount) => PriceStep * (int)(((decimal)pricePerLevelMultiplier - 1) * price * activationCount / PriceStep);
}
