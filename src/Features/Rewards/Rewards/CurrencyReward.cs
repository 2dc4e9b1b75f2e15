using System.Numerics;

namespace Brimvale.Features.Rewards;

/// <summary>A reward that raises one balance, and reports the gain.</summary>
public abstract class CurrencyReward<T>(T data) : DefinedReward<T>(data), ITrackableReward where T : RewardData, IAmountRewardInfo
{
    IAnalyticsService _analytics;

    void Construct(IAnalyticsService analytics) => _analytics = analytics;

    /// <summary>One diamond apiece, unless the kind has a rate.</summary>
    public override long GetDiamondsValue() => long.CreateSaturating(rewardData.GetAmount());

    IAnalyticsService ITrackableReward.GetAnalyticsService() => _analytics;
    BigInteger ITrackableReward.GetBalance() => GetBalance();
    string ITrackableReward.GetCurrencyType() => GetCurrencyType(_analytics.GetCurrencyTypeProvider());
    BigInteger ITrackableReward.GetClaimedAmount() => rewardData.GetAmount();

    protected abstract BigInteger GetBalance();

    protected abstract string GetCurrencyType(IAnalyticsCurrencyTypeProvider types);
}
