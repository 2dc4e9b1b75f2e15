using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.SpecialDays;

/// <summary>A cycle has days on which a player can join, further days on which it runs, and a rest.</summary>
public sealed class SpecialDaysEventConfig : Definition
{
    public int eventJoinDurationInDays = 3;
    public int eventDurationInDays = 7;
    public int eventCooldownInDays = 3;
    public int amountOfDaysWhenYouGetRewards = 7;
    public IAPProductDefinition premiumProductDefinition;

    /// <summary>By day; the last goes for all further days.</summary>
    List<SpecialDaysEventRewardInfo> rewardInfos = [];

    public int CycleDays => eventJoinDurationInDays + eventDurationInDays + eventCooldownInDays;

    public List<IReward> GetRewards(Container container, int day, bool free)
    {
        var info = rewardInfos[Math.Clamp(day, 0, rewardInfos.Count - 1)];
        return [.. (free ? info.FreeRewards : info.PremiumRewards).SelectMany(reward => reward.GetReward(container))];
    }
}

public sealed class SpecialDaysEventRewardInfo
{
    public List<RewardDefinition> FreeRewards = [];
    public List<RewardDefinition> PremiumRewards = [];
}
