/*
 * Decides what can be claimed in the current season and pays it. Levels up to GetLevelsCount have
 * a reward for each tier that the table fills, and each level above is one end chest. Claimable
 * goes through the former by CanClaimReward, while the chests are worked out from the level and
 * the number claimed. Both ways of claiming store the claim before the reward is paid, so a second
 * call finds nothing left.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.SeasonPass;

public sealed partial class SeasonPassService
{
    public event Action<SeasonPassTier, int>? OnRewardClaimed;
    public event Action? OnEndChestClaimed;

    public bool DoesRewardExists(SeasonPassTier tier, int level) => Table.RewardExists(tier, level);
    public IReward? GetReward(SeasonPassTier tier, int level) => Table.GetReward(tier, level, _container);
    public bool GetRewardClaimed(SeasonPassTier tier, int level) => _repository.GetRewardClaimed(level, tier);

    /// <summary>
    /// The range is checked first, since a table may throw for a level that it does not list.
    /// </summary>
    public bool CanClaimReward(SeasonPassTier tier, int level) => level >= 1 && level <= GetCurrentUnlockedLevel(clamped: true)
        && TierIsUnlocked(tier) && DoesRewardExists(tier, level) && !GetRewardClaimed(tier, level);

    public bool GetUnclaimedRewardAvailable() => Claimable().Any() || GetEndChestUnclaimedCount() > 0;

    /// <summary>
    /// Levels are gone through from below, so the first is the lowest. With none left, level 33 of
    /// 30 gives 31, and level 20 gives 0.
    /// </summary>
    public int GetFirstUnclaimedRewardLevel() =>
        Claimable().Select(reward => reward.Level).FirstOrDefault(_unlockedLevel > GetLevelsCount() ? GetLevelsCount() + 1 : 0);

    /// <summary>
    /// Checks nothing itself. The claim is stored before the event, so listeners already see it.
    /// </summary>
    public EAnalyticsPlacementType MarkRewardClaimed(SeasonPassTier tier, int level)
    {
        _repository.SetRewardClaimed(level, tier, true);
        OnRewardClaimed?.Invoke(tier, level);
        if (tier == SeasonPassTier.Free) _tutorialAnalytics.TrackTutorialStep(ITutorialAnalyticsService.SEASON_PASS + level);
        return PlacementOf(tier);
    }

    public List<IRewardInfo> ClaimReward(SeasonPassTier tier, int level)
    {
        // The mark is an argument of Claim, and so is set before Claim runs.
        if (CanClaimReward(tier, level) && GetReward(tier, level) is { } reward)
            return reward.Claim(MarkRewardClaimed(tier, level), EAnalyticsRewardSourceType.gameplay);
        _log.Info($"Can't claim season pass reward {tier}:{level}");
        return [];
    }

    public ISeasonPassTutoStep? GetNextTutoPack()
    {
        var step = Table.GetTutoPack(_repository.GetTutoPackIndex());
        // The index stays put once the steps run out. A new season does not set it back.
        if (step != null) _repository.IncrementTutoPackIndex();
        return step;
    }

    /// <summary>
    /// Level 34 of 30 with one chest claimed leaves 3.
    /// </summary>
    public int GetEndChestUnclaimedCount() => Math.Max(0, _unlockedLevel - GetLevelsCount() - _repository.GetEndChestClaimedCount());
    public int GetEndChestMaxDailyAmount() => _config.GetMaxDailyEndChests();

    /// <summary>
    /// A limit below 1 means none. The clamp keeps the result at 0 when more were unlocked today
    /// than the limit allows.
    /// </summary>
    public int GetEndChestRemainingCount() => GetEndChestMaxDailyAmount() is >= 1 and var most
        ? Math.Clamp(most - _repository.GetEndChestDailyUnlockedCount(Now), 0, most)
        : int.MaxValue;

    /// <summary>
    /// Starts at the number claimed, so each chest keeps its index and its turn in the table.
    /// </summary>
    public List<IReward> GetEndChestRewards() =>
    [
        .. Enumerable.Range(_repository.GetEndChestClaimedCount(), GetEndChestUnclaimedCount())
            .Select(index => Table.GetEndChestReward(index, _container)).OfType<IReward>(),
    ];

    public List<IRewardInfo> ClaimEndChestRewards()
    {
        // Made before the count goes up, as the list would be empty afterwards.
        var chests = GetEndChestRewards();
        _repository.SetEndChestClaimedCount(_repository.GetEndChestClaimedCount() + GetEndChestUnclaimedCount());
        List<IRewardInfo> granted = [];
        foreach (var chest in chests)
            granted.AddRange(chest.Claim(EAnalyticsPlacementType.season_pass_reward_end_chest, EAnalyticsRewardSourceType.gameplay));
        OnEndChestClaimed?.Invoke();
        return granted;
    }

    static EAnalyticsPlacementType PlacementOf(SeasonPassTier tier) => tier switch
    {
        SeasonPassTier.Free => EAnalyticsPlacementType.season_pass_reward_free,
        SeasonPassTier.PremiumTier1 => EAnalyticsPlacementType.season_pass_reward_premium1,
        _ => EAnalyticsPlacementType.season_pass_reward_premium2,
    };

    /// <summary>
    /// Runs anew, with its checks, each time it is gone through.
    /// </summary>
    IEnumerable<(SeasonPassTier Tier, int Level)> Claimable() =>
        from level in Enumerable.Range(1, GetCurrentUnlockedLevel(clamped: true))
        from tier in Enum.GetValues<SeasonPassTier>()
        where CanClaimReward(tier, level)
        select (tier, level);
}
