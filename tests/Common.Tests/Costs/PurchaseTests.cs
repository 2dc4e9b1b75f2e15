/*
 * Exercises the delegates that carry a store's reports to whoever started a purchase. Rewards go
 * to the caller's callback if it is still waiting for them, and otherwise to the pending rewards,
 * so that none are lost. The test class itself serves as the pending rewards service and collects
 * them in _pending, which starts empty because xUnit makes a new instance for each case.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Tests;

public sealed class PurchaseTests : IPendingRewardsService
{
    readonly List<IRewardInfo> _pending = [];

    /// <summary>
    /// After a deferral or a failure the caller has had an answer, so a later success goes to the
    /// pending list and isn't heard. A failure after a deferral still reaches the caller. A busy
    /// report brings no rewards either way.
    /// </summary>
    [Theory]
    [InlineData(true, "success", "Success 1", 0)]
    [InlineData(false, "success", "", 1)]
    [InlineData(true, "deferred success", "Deferred 0", 1)]
    [InlineData(true, "failure success", "Failure 0", 1)]
    [InlineData(true, "deferred failure", "Deferred 0, Failure 0", 0)]
    [InlineData(true, "busy", "PurchaseAlreadyInProgress 0", 0)]
    public void PaidRewardsReachTheCallerOrWaitToBeShown(bool callerWaits, string storeReports, string expected, int expectedPending)
    {
        var heard = new List<string>();
        var coins = new GuildAmountRewardInfo(ERewardType.Coins, 5);
        var purchase = new RewardPurchaseResultDelegate(_ => new() { Others = [coins] }, "pack", this);
        if (callerWaits) purchase.SetCallback(result => heard.Add($"{result.Result} {result.Rewards.Count}"), EAnalyticsPlacementType.shop);

        foreach (var report in storeReports.Split(' '))
        {
            if (report == "success") purchase.HandlePurchaseSuccess();
            if (report == "deferred") purchase.HandlePurchaseDeferred();
            if (report == "failure") purchase.HandlePurchaseFailure("declined");
            if (report == "busy") purchase.HandlePurchaseAlreadyInProgress();
        }

        Assert.Equal((expected, expectedPending), (string.Join(", ", heard), _pending.Count));
    }

    [Fact]
    public void ARetryFromTheCallbackHearsItsOwnOutcome()
    {
        var granted = 0;
        PurchaseResult? retried = null;
        var purchase = new PurchaseResultDelegate(() => granted++, "pack");
        // The callback registers its successor while it is being called. The delegate must let go
        // of the old callback before calling it, or clearing it afterwards would drop the new one
        // and the success below would go unheard.
        purchase.SetCallback(_ => purchase.SetCallback(result => retried = result));
        purchase.HandlePurchaseFailure("declined");
        purchase.HandlePurchaseSuccess();
        Assert.Equal((1, true, "pack"), (granted, retried?.HasSucceeded, retried?.PurchaseId));
    }

    void IPendingRewardsService.AddPendingRewards(List<IRewardInfo> rewards) => _pending.AddRange(rewards);
    void IPendingRewardsService.RemovePendingRewards(List<IRewardInfo> rewards) => _pending.RemoveAll(rewards.Contains);
    /// <summary>
    /// Returns the live list, so later additions show in it.
    /// </summary>
    IReadOnlyList<IRewardInfo> IPendingRewardsService.GetPendingRewards() => _pending;
}
