namespace Brimvale.Common.Analytics;

/// <summary>What paid for a reward: a purchase, a rewarded video, a full-screen advertisement or play.</summary>
public enum EAnalyticsRewardSourceType
{
    undefined = 0,
    iap = 1,
    rv = 2,
    fs = 3,
    gameplay = 4,
}
