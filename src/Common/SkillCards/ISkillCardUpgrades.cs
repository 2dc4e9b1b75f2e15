namespace Brimvale.Common.SkillCards;

/// <summary>What a card gains with its levels and stars.</summary>
public interface ISkillCardUpgrades
{
    /// <summary>The card level at which each star opens: the stars are spread evenly over the bonus levels.</summary>
    IReadOnlyList<int> StarsRequiredLevels { get; }

    IReadOnlyList<MetaStatsBonus> BonusLevelMetaStats { get; }
    IReadOnlyList<IFeaturedStat> FeaturedStats { get; }

    IReadOnlyList<AdditiveMetaStatsBonus> GetStarsLevelMetaStats();

    /// <summary>The modifiers of every star that the level has opened.</summary>
    List<MetaStatModifier> GenerateLevelStatsModifiers(int level, string definitionID, IReadOnlyList<int> starsRequiredLevels);

    int GetModifierTypeValueAtLevel(CardModifierType type, int starLevel);
}
