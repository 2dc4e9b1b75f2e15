/*
 * Works out what the season in Ended still owes and pays it. The level follows from that season's
 * own table and points, and LevelsOwed and ChestsOwed build on it. Claims are written straight
 * into the data, so a single Save closes the payment.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.SeasonPass;

// What another device had earned in a season that this one has ended without knowing of it.
public sealed partial class SeasonPassService
{
    bool _endedSeasonOwes;

    EndedSeasonData Ended => _repository.GetEndedSeason();
    ISeasonPassSeasonRewardsData EndedTable => _config.GetSeasonRewardsData(Ended.Season);

    /// <summary>0 for a season in which nothing was done, although its first level needs no points.</summary>
    int EndedLevel => Ended.Season > 0 && (Ended.XP > 0 || Ended.PremiumTier1Unlocked) ? LevelIn(EndedTable, Ended.XP) : 0;

    /// <summary>
    /// Level 34 of 30 with one chest claimed owes 3. At level 0 the table is not asked.
    /// </summary>
    int ChestsOwed => EndedLevel == 0 ? 0 : Math.Max(0, EndedLevel - EndedTable.GetLevelsCount() - Ended.EndChestClaimedCount);

    IEnumerable<(SeasonPassTier Tier, int Level)> LevelsOwed() =>
        from level in Enumerable.Range(1, EndedLevel)
        from tier in Enum.GetValues<SeasonPassTier>()
        where level <= EndedTable.GetLevelsCount() && Ended.Owes(tier, level) && EndedTable.RewardExists(tier, level)
        select (tier, level);

    List<IRewardInfo> ClaimWhatEndedSeasonOwes()
    {
        List<IRewardInfo> granted = [];
        // Listed first, since the loop sets the very flags that the query reads.
        foreach (var (tier, level) in LevelsOwed().ToList())
        {
            SeasonPassLevelClaimsData.At(Ended.ClaimsByLevel, level).Flag(tier) = true;
            Grant(EndedTable.GetReward(tier, level, _container), PlacementOf(tier));
        }
        while (ChestsOwed > 0)
        {
            // The old count is the index of the chest, and the raised one marks it as claimed.
            Grant(EndedTable.GetEndChestReward(Ended.EndChestClaimedCount++, _container),
                EAnalyticsPlacementType.season_pass_reward_end_chest);
        }

        _endedSeasonOwes = false;
        _repository.Save();
        return granted;

        // A missing reward adds nothing, though its claim is already marked.
        void Grant(IReward? reward, EAnalyticsPlacementType placement) =>
            granted.AddRange(reward?.Claim(placement, EAnalyticsRewardSourceType.gameplay) ?? []);
    }
}
