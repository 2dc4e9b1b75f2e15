using Brimvale.Common.Costs;
using Brimvale.Common.Funds;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Tracks;

namespace Brimvale.Features.Funds;

/// <summary>Which funds there are, in their order, and what each pays.</summary>
public sealed class FundsConfig : Definition
{
    public List<FundDefinition> FundDefinitions = [];
    public List<FundConfig> FundConfigs = [];

    public FundConfig? GetFundConfig(string fundId) => FundConfigs.Find(config => config.FundDefinition.FundId == fundId);
}

public sealed class FundConfig : Definition
{
    public FundDefinition FundDefinition;

    /// <summary>The fund opens when this chapter is the next. The pets' funds open with the pets instead.</summary>
    public int UnlocksAtChapter;

    public List<FundStageConfig> StageConfigs = [];

    /// <summary>What the fund goes on with after the last of them.</summary>
    public LateFundStages? LateStages;

    /// <summary>All of them, in their order.</summary>
    public List<FundStageConfig> GetStages()
    {
        List<FundStageConfig> stages =
            [.. FundDefinition.StageDefinitions.Select(named => StageConfigs.First(stage => stage.StageDefinition == named))];
        while (LateStages != null && stages[^1].EndLevel < LateStages.UntilChapter)
            stages.Add(LateStages.CreateAfter(stages[^1], $"{FundDefinition.FundId}-{stages.Count + 1}"));
        return stages;
    }

    protected override void OnLoaded()
    {
        foreach (var stage in StageConfigs)
        {
            if (stage.IntervalBetweenLevels < 1) throw new FormatException("IntervalBetweenLevels must be at least 1.");
            if (stage.PointsRequiredPerLevel.Count == 0) throw new FormatException("PointsRequiredPerLevel list is empty or null.");
            if (stage.TrackConfigs.Find(track => track._rewardsPerLevel.Count <= stage.TotalLevels) is { } track)
                throw new FormatException($"The track '{track.FundTrackDefinition.FundTrackId}' needs {stage.TotalLevels + 1} rewards.");
        }
    }
}

/// <summary>Free stages without an end that a player could reach, each with the same rewards.</summary>
public sealed class LateFundStages
{
    public int UntilChapter;

    /// <summary>Never to be changed: saves know a claim by its stage's number and its level there.</summary>
    public int LevelsOfAStage = 25;

    /// <summary>For one level after another. If there are fewer than levels, they begin anew.</summary>
    public List<TrackReward> Rewards = [];

    /// <param name="id">It is saved, as those of the other stages are.</param>
    internal FundStageConfig CreateAfter(FundStageConfig last, string id)
    {
        var free = last.StageDefinition.FundTrackDefinitions.First(track => track.TrackType == EFundTrackType.Free);
        FundTrackDefinition track = new() { FundTrackId = $"{id}-free", TrackType = EFundTrackType.Free, DisplayName = free.DisplayName };
        var start = last.EndLevel + last.IntervalBetweenLevels;
        var rewards = Enumerable.Range(0, LevelsOfAStage).Select(level => Rewards[level % Rewards.Count]);
        return new()
        {
            StageDefinition = new()
            {
                FundStageId = id,
                DisplayName = last.StageDefinition.DisplayName,
                StageNumber = last.StageDefinition.StageNumber + 1,
                FundTrackDefinitions = [track],
            },
            ProgressionType = last.ProgressionType,
            StartLevel = start,
            EndLevel = start + (LevelsOfAStage - 1) * last.IntervalBetweenLevels,
            IntervalBetweenLevels = last.IntervalBetweenLevels,
            PointsRequiredPerLevel = last.PointsRequiredPerLevel,
            TrackConfigs = [new() { FundTrackDefinition = track, _rewardsPerLevel = [new(), .. rewards] }],
        };
    }
}

public sealed class FundStageConfig
{
    public FundStageDefinition StageDefinition;
    public EFundStageProgressionType ProgressionType;

    /// <summary>The chapters of the first and the last level, and how many lie from one level to the next.</summary>
    public int StartLevel = 1, EndLevel = 20, IntervalBetweenLevels = 1;

    /// <summary>The last entry goes for all further levels.</summary>
    public List<int> PointsRequiredPerLevel = [];

    public int PointsGainedPerCompletedAction = 1;
    public List<FundTrackConfig> TrackConfigs = [];

    public int TotalLevels => (EndLevel - StartLevel) / IntervalBetweenLevels + 1;

    /// <summary>The last level at or before a chapter; 0 before the first.</summary>
    public int GetLevelIndex(int level) => level < StartLevel ? 0 : Math.Min(TotalLevels, (level - StartLevel) / IntervalBetweenLevels + 1);

    /// <summary>The points with which a level is reached.</summary>
    public int GetPointsOfLevel(int levelIndex)
    {
        var points = 0;
        for (var index = 0; index < levelIndex; index++)
            points += PointsRequiredPerLevel[Math.Min(index, PointsRequiredPerLevel.Count - 1)];
        return points;
    }

    public FundTrackConfig GetTrackConfig(string trackId) => TrackConfigs.First(track => track.FundTrackDefinition.FundTrackId == trackId);
}

public sealed class FundTrackConfig
{
    public FundTrackDefinition FundTrackDefinition;
    public IAPProductDefinition? IAPProductDefinition;

    /// <summary>How many times its price the track's rewards are worth.</summary>
    public float PurchaseValue;

    /// <summary>By level; entry 0 is never paid.</summary>
    public List<TrackReward> _rewardsPerLevel = [];

    public IReward? GetRewardForLevel(int level, Container container) => level >= 0 && level < _rewardsPerLevel.Count
        ? _rewardsPerLevel[level].GenerateReward(container)
        : throw new ArgumentOutOfRangeException(nameof(level), $"Level {level} is out of range for rewards in track " +
            $"'{FundTrackDefinition.FundTrackId}' (Rewards Count: {_rewardsPerLevel.Count})");
}
