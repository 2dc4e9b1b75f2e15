/*
 * Pays what earlier seasons still owe, each by its own table. After loading, the service asks
 * LevelsOwed and ChestsOwed whether anything is due and keeps the answer in _leftSeasonOwes.
 * ChangeSeasonAndGetRewards then pays it before it looks at the current season.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.SeasonPass;

// What another device had earned in a season that this one has ended without knowing of it.
public sealed partial class SeasonPassService
{
    bool _leftSeasonOwes;

    /// <summary>
    /// Seasons ahead of the current one may be kept too, after a wrong date. They are passed over
    /// here.
    /// </summary>
    IEnumerable<SeasonProgress> LeftSeasons =>
        _repository.GetLeftProgress().Where(left => left.Season < GetCurrentSeason() && !left.IsEmpty());

    ISeasonPassSeasonRewardsData TableOf(SeasonProgress left) => _config.GetSeasonRewardsData(left.Season);

    int ChestsOwed(SeasonProgress left) =>
        Math.Max(0, LevelIn(TableOf(left), left.XP) - TableOf(left).GetLevelsCount() - left.EndChestClaimedCount);

    /// <summary>
    /// Stops at the last level with rewards: level 34 of 30 gives 1 to 30, and the other four are
    /// chests.
    /// </summary>
    IEnumerable<(SeasonPassTier Tier, int Level)> LevelsOwed(SeasonProgress left) =>
        from level in Enumerable.Range(1, Math.Min(LevelIn(TableOf(left), left.XP), TableOf(left).GetLevelsCount()))
        from tier in Enum.GetValues<SeasonPassTier>()
        where left.Owes(tier, level) && TableOf(left).RewardExists(tier, level)
        select (tier, level);

    List<IRewardInfo> ClaimWhatLeftSeasonsOwe()
    {
        List<IRewardInfo> granted = [];
        // Runs over the live list, so nothing in the loop may add or remove a season.
        foreach (var left in LeftSeasons)
        {
            foreach (var (tier, level) in LevelsOwed(left).ToList())
            {
                SeasonPassLevelClaimsData.At(left.ClaimsByLevel, level).Flag(tier) = true;
                Grant(TableOf(left).GetReward(tier, level, _container), PlacementOf(tier));
            }
            // Ends because each turn raises the claimed count by one.
            while (ChestsOwed(left) > 0)
            {
                Grant(TableOf(left).GetEndChestReward(left.EndChestClaimedCount++, _container),
                    EAnalyticsPlacementType.season_pass_reward_end_chest);
            }
        }

        _leftSeasonOwes = false;
        // The claims went into the objects directly, past the repository's setters.
        _repository.Save();
        return granted;

        void Grant(IReward? reward, EAnalyticsPlacementType placement) =>
            granted.AddRange(reward?.Claim(placement, EAnalyticsRewardSourceType.gameplay) ?? []);
    }
}
