/*
 * Runs one stage of a fund, turning saved points into a level and letting the tracks give out the
 * rewards of the levels reached. The level is not saved but worked out from the points at each
 * read. Changes to the points go through SetPoints, which saves them and raises the progress
 * events. Two scales are in use: a level index from 0, nothing reached, to TotalLevels, and the
 * progress level shown outside, which GetLevelForIndex and the config's GetLevelIndex convert.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Funds;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Funds;

sealed class FundStageServiceItem : IFundStageServiceItem
{
    readonly FundDefinition _fund;
    readonly FundStageConfig _config;
    readonly IFundStageServiceItem? _previous;
    readonly FundsRepository _repository;
    readonly List<IFundTrackServiceItem> _tracks = [];

    public FundStageServiceItem(FundDefinition fund, FundStageConfig config, IFundStageServiceItem? previous, FundServices services)
    {
        (_fund, _config, _previous, _repository) = (fund, config, previous, services.Repository);
        foreach (var id in config.StageDefinition.FundTrackDefinitions.Select(track => track.FundTrackId))
        {
            // The track gets a function that looks its data up, not the data itself. The loop
            // variable is new in each round, so each function keeps its own id.
            var track = new FundTrackServiceItem(config.GetTrackConfig(id), () => Saved.GetOrCreateTrackData(id), services);
            track.OnClaimed += (_, _) => OnClaimStateChanged?.Invoke(this);
            track.OnPurchased += _ =>
            {
                OnTrackPurchased?.Invoke(this);
                // A purchase can open rewards on levels already reached, so the claim state is
                // announced as well.
                OnClaimStateChanged?.Invoke(this);
            };
            _tracks.Add(track);
        }
    }

    public event Action<IFundStageServiceItem>? OnClaimStateChanged, OnTrackPurchased, OnProgressLevelChanged, OnProgressPercentageChanged;

    public IReadOnlyList<IFundTrackServiceItem> TrackItems => _tracks;
    public EFundType FundType => _fund.FundType;
    public EFundStageProgressionType StageProgressionType => _config.ProgressionType;
    public StringWithTranslation DisplayName => _config.StageDefinition.DisplayName;
    public int StageNumber => _config.StageDefinition.StageNumber;
    public int TotalLevels => _config.TotalLevels;
    public int ProgressPoints => Saved.ProgressPoints;
    public int CurrentProgressLevel => GetLevelForIndex(CurrentProgressLevelIndex);
    /// <summary>
    /// 150 points of 200 give 0.75. The cast avoids a whole-number division, and the clamp is
    /// needed because the last action can carry the points past the final threshold.
    /// </summary>
    public float CurrentNormalizedProgression => Maths.Clamp01((float)ProgressPoints / _config.GetPointsOfLevel(TotalLevels));
    /// <summary>
    /// 0 means that nothing is claimable, as reached levels count from 1.
    /// </summary>
    public bool IsClaimable => GetFirstUnclaimedRewardLevel() > 0;
    public bool IsPassed => CurrentProgressLevelIndex == TotalLevels;
    /// <summary>
    /// The first stage has none before it and counts as open.
    /// </summary>
    public bool IsPreviousStagePassed => _previous?.IsPassed ?? true;

    public int CurrentProgressLevelIndex
    {
        get
        {
            // Goes up while the next threshold is met. With thresholds 10, 30 and 60, 35 points
            // give 2, and exactly 60 give 3. The loop ends at the first threshold not met, so they
            // have to rise from level to level.
            var (points, level) = (ProgressPoints, 0);
            while (level < TotalLevels && _config.GetPointsOfLevel(level + 1) <= points) level++;
            return level;
        }
    }

    FundStageData Saved => _repository.GetStage(_fund.FundId, _config.StageDefinition.FundStageId);
    /// <summary>
    /// Empty at index 0, so a stage without progress offers no rewards.
    /// </summary>
    IEnumerable<int> ReachedLevels => Enumerable.Range(1, CurrentProgressLevelIndex);

    public IFundTrackServiceItem? GetTrackItem(string trackId) => _tracks.Find(track => track.TrackId == trackId);
    public IFundTrackServiceItem? GetTrackItem(EFundTrackType type) => _tracks.Find(track => track.FundTrackType == type);
    /// <summary>
    /// With StartLevel 5 and an interval of 5, index 0 gives 5 and index 3 gives 20.
    /// </summary>
    public int GetLevelForIndex(int levelIndex) => _config.StartLevel + levelIndex * _config.IntervalBetweenLevels;
    public bool GetFundTrackIsPurchased(EFundTrackType type) => GetTrackItem(type)?.IsPurchased ?? false;
    public bool GetRewardClaimed(EFundTrackType type, int levelIndex) => GetTrackItem(type)?.IsRewardClaimed(levelIndex) ?? false;
    public IRewardInfo? GetRewardInfo(EFundTrackType type, int levelIndex) => GetTrackItem(type)?.GetRewardInfo(levelIndex);
    public bool TryRestoreTrackForProductId(string productId) => _tracks.Exists(track => track.TryRestore(productId));

    /// <summary>
    /// A track type that the stage lacks throws here, while the lookups above answer it with false
    /// or null.
    /// </summary>
    public void TryPurchase(EFundTrackType type, Action<PurchaseResult>? callback) =>
        (GetTrackItem(type) ?? throw new ArgumentOutOfRangeException(nameof(type))).TryPurchase(callback);

    /// <summary>
    /// The lowest reached level at which some track has a reward to claim, or 0 if there is none.
    /// </summary>
    public int GetFirstUnclaimedRewardLevel() =>
        ReachedLevels.FirstOrDefault(level => _tracks.Exists(track => track.HasClaimableRewardForLevel(level)));

    /// <summary>
    /// Null if the level is not reached yet or the stage has no such track.
    /// </summary>
    public IReadOnlyList<IReward>? TryClaimReward(EFundTrackType type, int levelIndex) =>
        levelIndex <= CurrentProgressLevelIndex ? GetTrackItem(type)?.ClaimReward(levelIndex) : null;

    /// <summary>
    /// Filling the list is what claims the rewards, as the queries run only when they are read. It
    /// goes track by track, from level 1 up, and a level that gives null adds nothing.
    /// </summary>
    public IReadOnlyList<IReward> TryClaimAllRewards() =>
        [.. _tracks.SelectMany(track => ReachedLevels.SelectMany(level => track.ClaimReward(level) ?? []))];

    /// <summary>
    /// Moves forward only: a level at or below the current one returns false and leaves the points
    /// alone. A higher one sets the points to exactly its threshold, dropping any surplus.
    /// </summary>
    public bool TrySetCurrentProgressLevel(int progressLevel) => _config.GetLevelIndex(progressLevel) is var level
        && level > CurrentProgressLevelIndex && SetPoints(_config.GetPointsOfLevel(level));

    /// <summary>
    /// False does not mean that nothing was added. With 10 points for an action and a first
    /// threshold of 50, two actions take 20 points to 40, saved but false, and 35 points to 55,
    /// which is true.
    /// </summary>
    public bool TryAddProgressPoints(int actionsCompleted) =>
        !IsPassed && IsPreviousStagePassed && SetPoints(ProgressPoints + actionsCompleted * _config.PointsGainedPerCompletedAction);

    /// <summary>
    /// Can lower the points as well as raise them. The tracks' claims are reset only if the chapter
    /// is not past the stage's EndLevel; beyond that they stay as they are.
    /// </summary>
    public void ResetToChapter(int chapter)
    {
        var level = _config.GetLevelIndex(chapter);
        SetPoints(_config.GetPointsOfLevel(level));
        if (chapter <= _config.EndLevel) _tracks.ForEach(track => track.ResetClaimUntilLevel(level));
    }

    /// <returns>Whether that is another level.</returns>
    bool SetPoints(int points)
    {
        // Has to be read before the points change, as the old level cannot be worked out
        // afterwards.
        var before = CurrentProgressLevelIndex;
        Saved.ProgressPoints = points;
        _repository.Save();
        OnProgressPercentageChanged?.Invoke(this);
        // Within a level only the percentage has changed. The other events follow when the level
        // differs, up or down, and by then the points are stored, so listeners read the new state.
        if (CurrentProgressLevelIndex == before) return false;
        OnProgressLevelChanged?.Invoke(this);
        OnClaimStateChanged?.Invoke(this);
        return true;
    }
}
