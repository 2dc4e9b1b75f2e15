using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Mining;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Mining;

/// <summary>The mine's start: it waits for the pets, then for its save, and the cart also for the server's time.</summary>
public sealed partial class MiningService(MiningRepository repository, MiningConfig config, GameConfig gameConfig,
    ITutorialService tutorial, Container container, IPlayerLevelService levels, IDateTimeService time, IRandom random, GameClock clock,
    IDataHandler saves, ILog log) : IMiningService, ITickable, IDisposable
{
    const float SecondsToRetry = 5;

    bool _isGridReady, _isMiningRewardAvailable;
    double _retryTime;

    public event Action? OnBlocksCreated;

    bool IsABTestEnabled => gameConfig.MiningConfig.IsEnabled;

    public bool IsInitialized() => IsABTestEnabled;
    public bool IsAvailable() => IsInitialized() && (tutorial.GetIsPetsCompleted() || levels.IsFeatureLevelReached(FeatureEnum.Pets));
    public bool IsMiningRewardAvailable() => _isMiningRewardAvailable;
    public int GetChapterNumberToUnlock() => tutorial.GetChapterNumberForMining();

    public void Tick()
    {
        if (_isMiningRewardAvailable || clock.RealTime < _retryTime || !repository.IsLoaded() || !IsAvailable()) return;
        try
        {
            Start();
        }
        catch (Exception failure)
        {
            log.Error($"[MiningService] The start failed and will be tried again: {failure}");
            _retryTime = clock.RealTime + SecondsToRetry;
        }
    }

    public void Dispose()
    {
        repository.OnRepositoryDataLoaded -= OnRepositoryLoaded;
        time.OnServerDateChanged -= TryRefreshMiningRewards;
    }

    // Each step counts as done only once it has got through, so that a retry repeats nothing.
    void Start()
    {
        if (!_isGridReady)
        {
            OnRepositoryLoaded();
            repository.OnRepositoryDataLoaded += OnRepositoryLoaded;
            _isGridReady = true;
        }

        if (!time.ServerTimeAvailable) return;
        TryRefreshMiningRewards();
        time.OnServerDateChanged += TryRefreshMiningRewards;
        _isMiningRewardAvailable = true;
        OnMiningRewardsChanged?.Invoke();
    }

    void OnRepositoryLoaded()
    {
        LoadBlocks();
        BuildDepthReward();
        BuildMiningReward();
        TryRefreshMiningRewards();
        OnBlocksCreated?.Invoke();

        // Documents are loaded over several frames, and a wallet that is still to come would forget what is found here.
        saves.WhenAllDataLoaded(() =>
        {
            OnBlocksDestroyed([.. _grid.Blocks]);
            FinishDigging();
        });
    }
}
