namespace Brimvale.Common.SkillCards;

/// <summary>A card at one upgrade level: its price, its stats and its texts.</summary>
public interface ISkillCardServiceItem
{
    enum DescriptionType { Main, Secondary, Bonus, MainAndSecondary, Full }

    ISkillCardDefinition GetDefinition();
    int GetLevel();

    /// <summary>The levels at which the card earns its stars.</summary>
    IReadOnlyList<int> GetStarsLevels();

    int GetStarLevel();
    int GetPrice(int activationCount);
    int GetPantheonPrice();
    int GetMaxActivationsCount();
    string GetDescription(DescriptionType descriptionType, Dictionary<StatAttribute, StatInfo>? compareToStats, BigFloat flatDefenseFactor);

    /// <summary>The stat at position n fills placeholder {n} of the description.</summary>
    Dictionary<StatAttribute, StatInfo> GetStatsDictionaryForCurrentLevel(bool includeMainStats);
}
