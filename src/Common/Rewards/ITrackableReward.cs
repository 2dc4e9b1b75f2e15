using System.Numerics;
using Brimvale.Common.Analytics;

namespace Brimvale.Common.Rewards;

/// <summary>A reward whose claim is reported as a plain gain of a currency.</summary>
public interface ITrackableReward
{
    IAnalyticsService GetAnalyticsService();

    /// <summary>Read after the claim, so it includes the claimed amount.</summary>
    BigInteger GetBalance();

    string GetCurrencyType();
    BigInteger GetClaimedAmount();
}
