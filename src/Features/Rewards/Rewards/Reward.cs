namespace Brimvale.Features.Rewards;

/// <summary>The claim without its guard, by which a compound reward claims what it holds.</summary>
public interface IInternalReward : IReward
{
    IEnumerable<IRewardInfo> ClaimEnumerable(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType);
}

/// <summary>The base of every kind. Its record is at once its preview, what a claim reports, and what is saved.</summary>
public abstract class Reward<T>(T data) : IInternalReward where T : RewardData
{
    protected readonly T rewardData = data;
    protected ILog _log;
    readonly List<string> _packUpgradeHistoryIDs = [];
    bool _isClaimed;

    void Construct(ILog log) => _log = log;

    public List<IRewardInfo> Claim(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        if (_isClaimed)
        {
            _log.Error("Reward already claimed");
            return [];
        }

        _isClaimed = true;
        return [.. ClaimEnumerable(placementType, rewardSourceType)];
    }

    public abstract IEnumerable<IRewardInfo> ClaimEnumerable(
        EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType);

    public abstract long GetDiamondsValue();
    public virtual IEnumerable<IRewardInfo> GetNestedPreviews() => [];
    public virtual void ResetReward() => _isClaimed = false;
    public virtual bool IsAvailable() => true;
    public virtual bool IsOfUse() => true;
    public virtual int GetSortOrder() => (int)rewardData.RewardType;
    public List<string> GetPackUpgradeHistory() => _packUpgradeHistoryIDs;
    public IRewardInfo GetPreview() => rewardData;
    public RewardData GetRewardData() => rewardData;
    public bool IsClaimed() => _isClaimed;

    /// <summary>Reports the claim, after its effect; most kinds have nothing to report.</summary>
    protected void TrackClaim(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        if (this is not ITrackableReward gain)
        {
            (this as ICustomTrackingReward)?.TrackAnalytics(placementType, rewardSourceType);
            return;
        }

        var (analytics, currency) = (gain.GetAnalyticsService(), gain.GetCurrencyType());
        if (currency == analytics.GetCurrencyTypeProvider().GetNotTrackableCurrencyType()) return;
        analytics.TrackCurrencyEarned(gain.GetBalance(), gain.GetClaimedAmount(), currency, placementType, rewardSourceType);
    }
}
