/*
 * Holds the bonuses a card gains with its stars and levels. The star levels are spread evenly over
 * the card levels, and a caller passes such a list to GenerateLevelStatsModifiers to get the
 * modifiers of the stars reached.
 */
namespace Brimvale.Common.SkillCards;

public sealed class SkillCardUpgrades : ISkillCardUpgrades
{
    /// <summary>One bonus a star.</summary>
    List<AdditiveMetaStatsBonus> _starsLevelMetaStats = [];

    List<CardUpgradeModifierLevel> _cardUpgradeModifierLevels = [];

    /// <summary>One bonus a card level.</summary>
    List<MetaStatsBonus> _bonusLevelMetaStats = [];

    List<FeaturedStat> _bonusesFeaturedStats = [];

    public IReadOnlyList<MetaStatsBonus> BonusLevelMetaStats => _bonusLevelMetaStats;
    public IReadOnlyList<IFeaturedStat> FeaturedStats => _bonusesFeaturedStats;

    /// <summary>
    /// With 10 levels and 3 stars a star takes 3.33 levels, so they fall on 3, 7 and 10. Without
    /// stars the range is empty and the division by zero is not reached.
    /// </summary>
    public IReadOnlyList<int> StarsRequiredLevels =>
        [.. Enumerable.Range(1, _starsLevelMetaStats.Count).Select(star => (int)MathF.Round(LevelsPerStar * star))];

    float LevelsPerStar => (float)_bonusLevelMetaStats.Count / _starsLevelMetaStats.Count;

    public IReadOnlyList<AdditiveMetaStatsBonus> GetStarsLevelMetaStats() => _starsLevelMetaStats;

    /// <summary>
    /// Zip pairs each star with its level and stops at the shorter list.
    /// </summary>
    public List<MetaStatModifier> GenerateLevelStatsModifiers(int level, string definitionID, IReadOnlyList<int> starsRequiredLevels) =>
    [
        .. _starsLevelMetaStats.Zip(starsRequiredLevels, (bonus, required) => (bonus, required))
            .Where(star => star.required <= level)
            .SelectMany(star => star.bonus.CreateAttributeStatModifiers(definitionID)),
    ];

    /// <summary>
    /// Entries add up over the stars: values of 2 at star 1 and 3 at star 3 give 5 from star 3 on.
    /// </summary>
    public int GetModifierTypeValueAtLevel(CardModifierType type, int starLevel) =>
        _cardUpgradeModifierLevels.Where(entry => entry.Type == type && entry.StarLevel <= starLevel).Sum(entry => entry.Value);

    public void Validate()
    {
        foreach (var stat in _bonusesFeaturedStats) stat.Validate();
    }
}
