/*
 * Runs two reward tracks, each with its next reward kept ready in a field that is rebuilt after a
 * claim. The depth track compares with the total depth, which is never spent, while the cart's
 * progress grows with tool use and is reduced by each claim. TryRefreshMiningRewards empties the
 * cart by server date, in whole periods.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Mining;

// The two tracks: one for depth, and the cart, which tools fill and which is emptied every few days.
public sealed partial class MiningService
{
    ProgressReward _currentDepthReward, _currentMiningReward;

    public event Action? OnMiningRewardsChanged;

    public ProgressReward GetCurrentDepthReward() => _currentDepthReward;
    public ProgressReward GetCurrentMiningReward() => _currentMiningReward;
    public BigInteger GetProgressForMiningRewards() => repository.GetProgressForMiningRewards();

    /// <summary>
    /// Counted from the start of the current period, not from the last claim.
    /// </summary>
    public DateTime GetMiningRewardsRefreshDate() =>
        repository.GetLastMiningRewardsRefreshDate().AddDays(config.GetRefreshMiningRewardsCooldownInDays());

    public void OnMiningToolUsed(MiningToolType toolType)
    {
        repository.SetProgressForMiningRewards(GetProgressForMiningRewards() + config.GetProgressForUsingTool(toolType));
        OnMiningRewardsChanged?.Invoke();
    }

    public void TryClaimCurrentDepthReward(Action<List<IRewardInfo>?> onSuccess)
    {
        // Returns without calling onSuccess if the depth is not reached yet.
        if (_currentDepthReward.Progress > GetDepth()) return;
        var granted = Claim(_currentDepthReward);
        repository.SetAmountOfClaimedDepthRewards(repository.GetAmountOfClaimedDepthRewards() + 1);
        // Built before the callback, so that it already sees the next reward.
        BuildDepthReward();
        onSuccess(granted);
    }

    public void TryClaimCurrentMiningReward(Action<List<IRewardInfo>?> onSuccess)
    {
        if (_currentMiningReward.Progress > GetProgressForMiningRewards()) return;
        var granted = Claim(_currentMiningReward);
        repository.SetAmountOfClaimedMiningRewards(repository.GetAmountOfClaimedMiningRewards() + 1);
        // What is left over carries on: 130 points against a reward that takes 100 leave 30. This
        // must come before the rebuild, which replaces the price.
        repository.SetProgressForMiningRewards(GetProgressForMiningRewards() - _currentMiningReward.Progress);
        BuildMiningReward();
        onSuccess(granted);
    }

    List<IRewardInfo>? Claim(ProgressReward reached)
    {
        // A claim counts as a move, so that a merge at equal depth prefers the copy that has
        // claimed.
        repository.CountMove();
        return reached.Reward?.Claim(EAnalyticsPlacementType.mining, EAnalyticsRewardSourceType.gameplay);
    }

    void BuildDepthReward()
    {
        var (claimed, rewards) = (repository.GetAmountOfClaimedDepthRewards(), config.GetDepthRewards());
        // With a step of 100, no claims give 100 and two give 300; the rewards go round, so with 2
        // of them the third claim pays the first again.
        _currentDepthReward = new((claimed + 1) * config.GetDepthDeltaForReward(), FirstRewardOf(rewards[claimed % rewards.Count]));
    }

    void BuildMiningReward()
    {
        var (claimed, rewards) = (repository.GetAmountOfClaimedMiningRewards(), config.GetMiningRewards());
        var needed = config.GetProgressValuesForMiningRewards();
        // Beyond the end of the list the last value stays: with values 10, 20 and 30, five claims
        // give 30.
        _currentMiningReward = new(needed[Math.Min(claimed, needed.Count - 1)], FirstRewardOf(rewards[claimed % rewards.Count]));
    }

    void TryRefreshMiningRewards()
    {
        // Without server time nothing is refreshed, so the device's clock does not decide.
        if (!time.ServerTimeAvailable) return;
        var (today, period) = (time.ServerNow.Date, config.GetRefreshMiningRewardsCooldownInDays());
        // The first run only sets the starting day; the cart keeps its progress.
        if (repository.GetLastMiningRewardsRefreshDate() == DateTime.MinValue) repository.SetLastMiningRewardsRefreshDate(today);

        var last = repository.GetLastMiningRewardsRefreshDate();
        // After 25 days with a period of 10 this is 2, and the date moves by 20 days, so the
        // rhythm holds however late the player returns. A start date in the future gives less than
        // 1 and changes nothing.
        var periods = (today - last).Days / period;
        if (periods < 1) return;

        repository.EmptyCart(last.AddDays(periods * period));
        BuildMiningReward();
        OnMiningRewardsChanged?.Invoke();
    }
}
