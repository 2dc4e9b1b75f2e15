using Brimvale.Common.Analytics;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.BlueStars;

/// <summary>
/// A chest may count as opened without having given its hero: it was opened before it held him, or the save was converted.
/// He joins when the player comes home.
/// </summary>
public sealed class MissedChestHeroes(IPlayerLevelService levels, IHeroesService heroes, IPendingRewardsService pending,
    Container container) : IInitializable
{
    public void Initialize()
    {
        var joined = levels.GetAllLevel().Take(levels.GetOpenedRewards()).SelectMany(level => level.Rewards)
            .Where(reward => reward is ISpecificHeroRewardDefinition hero && !heroes.IsHeroUnlocked(hero.HeroId))
            .SelectMany(reward => reward.GetReward(container))
            .SelectMany(reward => reward.Claim(EAnalyticsPlacementType.blue_star_level_chest, EAnalyticsRewardSourceType.gameplay))
            .ToList();
        if (joined.Count > 0) pending.AddPendingRewards(joined);
    }
}
