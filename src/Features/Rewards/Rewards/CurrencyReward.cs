using System.Numerics;

namespace Brimvale.Features.Rewards;

/// <summary>A reward that raises one balance, and reports the gain.</summary>
public abstract class CurrencyReward<T>(T data) : DefinedReward<T>(data) where T : RewardData, IAmountRewardInfo
{
    IAnalyticsService _analytics;

    void Construct(IAnalyticsService analytics) => _analytics = analytics;

    /// <summary>One diamond apiece, unless the kind has a rate.</summary>
    public override long GetDiamondsValue() => long.CreateSaturating(rewardData.GetAmount());

    protected abstract BigInteger GetBalance();

    protected abstract string GetCurrencyType(IAnalyticsCurrencyTypeProvider types);

    protected sealed override void TrackAnalytics(EAnalyticsPlacementType placementType, EAnalyticsRewardSourceType rewardSourceType)
    {
        var types = _analytics.GetCurrencyTypeProvider();
        var currency = GetCurrencyType(types);
        if (currency == types.GetNotTrackableCurrencyType()) return;
        _analytics.TrackCurrencyEarned(GetBalance(), rewardData.GetAmount(), currency, placementType, rewardSourceType);
    }
}
