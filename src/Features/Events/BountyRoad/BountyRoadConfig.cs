using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.BountyRoad;

public sealed class BountyRoadConfig : Definition
{
    public List<DayOfWeek> startDays = [];

    /// <summary>The hour.</summary>
    public int timeToStart;

    /// <summary>Days for which a road is open, and days after those before the next may start.</summary>
    public int duration, delay;

    public int unlockingChapter = 4;

    /// <summary>They come in turn.</summary>
    public List<BountyRoadInfo> bountyRoadInfos = [];

    public BountyRoadInfo GetRoad(int index) => bountyRoadInfos[index % bountyRoadInfos.Count];

    /// <summary>The first start that is not before that time.</summary>
    public DateTime GetNextStartTimeRevamp(DateTime earliest) => Enumerable.Range(0, 8)
        .Select(days => earliest.Date.AddDays(days).AddHours(timeToStart))
            .First(start => start >= earliest && startDays.Contains(start.DayOfWeek));

    protected override void OnLoaded()
    {
        if (startDays.Count == 0 || duration < 1 || bountyRoadInfos.Count == 0)
            throw new FormatException("The road needs a day to start on, a duration and steps.");
        if (bountyRoadInfos.Exists(road => road.IndexToStartLoop >= road.RewardInfos.Count))
            throw new FormatException("IndexToStartLoop must name a step.");
        if (bountyRoadInfos.SelectMany(road => road.RewardInfos).Any(step => !step.IsFree && step.IAPProductDefinition == null))
            throw new FormatException("Missing IAP Product Definition");
    }
}

public sealed class BountyRoadInfo
{
    /// <summary>After the last step the road goes on from this one.</summary>
    public int IndexToStartLoop;

    public int CountOfRewardsToDisplay;
    public List<BountyRoadRewardInfo> RewardInfos = [];

    public BountyRoadRewardInfo GetStep(int index) =>
        RewardInfos[index < RewardInfos.Count ? index
            : IndexToStartLoop + (index - IndexToStartLoop) % (RewardInfos.Count - IndexToStartLoop)];
}

public sealed class BountyRoadRewardInfo
{
    public bool IsFree;
    public IAPProductDefinition? IAPProductDefinition;
    public List<RewardDefinition> Rewards = [];
}
