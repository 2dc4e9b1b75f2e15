/*
 * Derives the player's level from the star balance and hands out the chest of each level. A change
 * of stars reaches OnStarsChanged, which updates the level through SetPlayerLevel, where it is
 * stored, tracked and announced. Chests are separate from that: OpenNextReward opens them one by
 * one, in level order, up to the current level. The constructor builds one item per level from the
 * configuration, and RegisterReward and RegisterFeature can add to these later.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.BlueStars;

public sealed class PlayerLevelService : IPlayerLevelService
{
    readonly IBlueStarsService _blueStars;
    readonly PlayerLevelRepository _repository;
    readonly Container _container;
    readonly IAnalyticsService _analytics;
    readonly ITutorialAnalyticsService _funnel;
    /// <summary>
    /// Null where no such service is supplied; chests then open without being counted as packs.
    /// </summary>
    readonly IRewardPacksService? _packs;
    readonly IRewardPackAnalyticsService? _packAnalytics;
    readonly ILog _log;
    /// <summary>
    /// The index is the level. Two thresholds make three items, for levels 0, 1 and 2.
    /// </summary>
    readonly List<PlayerLevelServiceItem> _playerLevels;

    public PlayerLevelService(IPlayerLevelConfig config, IBlueStarsService blueStars, PlayerLevelRepository repository, Container container,
        IAnalyticsService analytics, ITutorialAnalyticsService funnel, ILog log, IRewardPacksService? packs = null,
        IRewardPackAnalyticsService? packAnalytics = null)
    {
        Config = config;
        _blueStars = blueStars;
        _repository = repository;
        _container = container;
        _analytics = analytics;
        _funnel = funnel;
        _packs = packs;
        _packAnalytics = packAnalytics;
        _log = log;

        var usualChest = config.DefaultRewardDefinition;
        // GetMaxLevel reads Config, so Config must be assigned before this line.
        _playerLevels = [.. Enumerable.Range(0, GetMaxLevel() + 1).Select(level => new PlayerLevelServiceItem(level, usualChest))];
        foreach (var data in config.GetLevelData())
        {
            RegisterReward(data.Level, data.UniqueRewards.ForceOpen, data.UniqueRewards.Rewards);
            foreach (var feature in data.FeatureUnlocks) LevelForFeature(data.Level)?.AddFeatureUnlock(feature);
        }

        blueStars.OnAmountChanged += OnStarsChanged;

        // Stars and level are separate documents: after a crash or a merge the level may be the one that lags.
        repository.WhenLoaded(() => OnStarsChanged(0));
    }

    public event Action? OnPlayerLevelChanged;
    public event Action? OnPlayerStarsChanged;
    public event Action? OnNewLevelSeen;
    public event Action? OnRewardsOpenedChanged;
    public event Action? OnOnboardingShownChanged;

    public IPlayerLevelConfig Config { get; }

    public bool IsLoaded() => _repository.IsLoaded();
    public int GetPlayerLevel() => _repository.CurrentLevel;
    public int GetMaxLevel() => Config.StarsPerLevel.Count;
    public bool IsMaxLevel() => GetPlayerLevel() >= GetMaxLevel();
    /// <summary>
    /// Counts the thresholds reached: with 10 and 25, nine stars give 0, ten give 1 and thirty give
    /// 2.
    /// </summary>
    public int GetLevelFromStars(long stars) => Config.StarsPerLevel.Count(threshold => threshold <= stars);
    /// <summary>
    /// The threshold of a level sits one index lower. Level 0 and levels past the highest give 0,
    /// so 0 does not show that a level exists.
    /// </summary>
    public long GetRequiredStarsAtLevel(int level) => level >= 1 && level <= GetMaxLevel() ? Config.StarsPerLevel[level - 1] : 0;
    public long GetRequiredStarsForNextLevel() => GetRequiredStarsAtLevel(GetPlayerLevel() + 1);
    /// <summary>
    /// Without the check, the highest level would subtract the balance from 0 and come out
    /// negative.
    /// </summary>
    public long GetMissingStarsForNextLevel() => IsMaxLevel() ? 0 : GetRequiredStarsForNextLevel() - _blueStars.GetAmount();
    public IReadOnlyList<IPlayerLevelServiceItem> GetAllLevel() => _playerLevels;
    public int GetLastLevelSeen() => _repository.LastLevelSeen;
    public int GetOpenedRewards() => _repository.OpenedRewards;
    public void SetOpenedRewards(int openedRewardsCount) => _repository.OpenedRewards = openedRewardsCount;
    public bool GetHasShownOnboarding() => _repository.HasShownOnboarding;

    public void SetPlayerLevel(int level)
    {
        // Compared before the new level is stored, since afterwards no rise could be seen. A jump
        // over several levels is tracked once, for the level reached.
        var hasRisen = level > GetPlayerLevel();
        _repository.CurrentLevel = level;
        if (hasRisen)
        {
            // Tracking counts levels from 1, so a stored level 3 is reported as 4.
            var shown = new Dictionary<string, object> { ["xp_level"] = level + 1 };
            _analytics.TrackCustomEvent("xp_level_up", "custom", EAnalyticaProviderType.ZarnokAnalytics, shown);
            if (level + 1 < ITutorialAnalyticsService.MAX_FTUE_LEVEL)
                _funnel.TrackTutorialStep(ITutorialAnalyticsService.LEVEL_UP + (level + 1));
        }

        // Raised after a fall or an unchanged level as well, whereas tracking needs a rise.
        OnPlayerLevelChanged?.Invoke();
    }

    public void SetLastLevelSeen(int level)
    {
        _repository.LastLevelSeen = level;
        OnNewLevelSeen?.Invoke();
    }

    public void SetHasShownOnboarding(bool shown)
    {
        _repository.HasShownOnboarding = shown;
        OnOnboardingShownChanged?.Invoke();
    }

    public List<IRewardInfo> OpenNextReward()
    {
        var level = GetOpenedRewards();
        // The stored number is the level whose chest is next. If that level is past the end or not
        // reached yet, the result is empty and nothing changes.
        if (level >= _playerLevels.Count || level > GetPlayerLevel()) return [];

        const EAnalyticsPlacementType placement = EAnalyticsPlacementType.blue_star_level_chest;
        List<IRewardInfo> granted = [], chestContent = [];
        // Rewards of the auto-claim kind are left out here and not granted by the chest.
        foreach (var definition in _playerLevels[level].Rewards.Where(reward => reward is not IPlayerLevelAutoClaimRewardDefinition))
        {
            // ToList runs the claims once. A lazy sequence would be run again by the second
            // AddRange below, claiming the rewards twice.
            var claimed = definition.GetReward(_container)
                .SelectMany(reward => reward.Claim(placement, EAnalyticsRewardSourceType.gameplay)).ToList();
            granted.AddRange(claimed);
            // Card packs are granted but do not count as chest content, so a chest with nothing
            // else is not tracked as an opened pack.
            if (definition is not PackCardRewardDefinition) chestContent.AddRange(claimed);
        }

        if (chestContent.Count > 0)
        {
            _packs?.IncrementTotalOpenedPacks();
            _packAnalytics?.TrackRewardPackOpened("BlueStar", placement, chestContent);
        }

        // Moves on even if the chest gave nothing, as otherwise an empty level would block the
        // chests after it.
        _repository.OpenedRewards = level + 1;
        OnRewardsOpenedChanged?.Invoke();
        return granted;
    }

    public void RegisterReward(int level, bool forceOpen, IEnumerable<RewardDefinition> rewards)
    {
        if (level >= _playerLevels.Count)
        {
            _log.Error("Trying to add rewards after MAX LEVEL");
            return;
        }

        // Clears the default reward but keeps rewards registered earlier, so several calls for one
        // level add up. A false forceOpen does not undo an earlier true.
        _playerLevels[level].AddRewards(rewards, replaceDefaults: true);
        if (forceOpen) _playerLevels[level].SetForceOpen();
    }

    public void RegisterFeature(int unlockLevel, StringWithTranslation nameTranslation, Template? levelUpVisual, Template? unlockVisual,
        string featureIcon, FeatureEnum featureEnum) =>
        LevelForFeature(unlockLevel)?.AddFeatureUnlock(nameTranslation, levelUpVisual, unlockVisual, featureIcon, featureEnum);

    // Plain loops, which make no garbage: services that wait for their feature ask in every frame.
    public int GetFeatureUnlockLevel(FeatureEnum featureEnum)
    {
        // The lowest level that lists the feature wins; -1 means that no level does.
        for (var level = 0; level < _playerLevels.Count; level++)
        {
            var features = _playerLevels[level].Features;
            for (var i = 0; i < features.Count; i++)
            {
                if (features[i].FeatureEnum == featureEnum) return level;
            }
        }

        return -1;
    }

    /// <summary>
    /// A feature that no level lists gives -1, and so counts as reached from level 0 on.
    /// </summary>
    public bool IsFeatureLevelReached(FeatureEnum featureEnum) => GetPlayerLevel() >= GetFeatureUnlockLevel(featureEnum);

    /// <summary>
    /// Callers use the result with a null check, so a feature past the highest level is logged and
    /// dropped.
    /// </summary>
    PlayerLevelServiceItem? LevelForFeature(int level)
    {
        if (level < _playerLevels.Count) return _playerLevels[level];
        _log.Error("Trying to unlock feature after MAX LEVEL");
        return null;
    }

    void OnStarsChanged(long change)
    {
        // Changes before the level save is loaded are skipped; the constructor's WhenLoaded call
        // catches up on them.
        if (!IsLoaded()) return;
        var level = GetLevelFromStars(_blueStars.GetAmount());
        // The level falls only when stars were taken away. If new thresholds put a level 5 player
        // at 4, the level stays at 5 through gains until the stars reach further or drop.
        if (change < 0 || level > GetPlayerLevel()) SetPlayerLevel(level);
        // Comes after the level update, so listeners already see the new level.
        OnPlayerStarsChanged?.Invoke();
    }
}
