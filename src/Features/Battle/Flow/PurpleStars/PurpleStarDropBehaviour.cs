using System.Collections;
using Brimvale.Common.Campaign;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.Stages;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Shares a wave's purple stars among its enemies, keeps those that have dropped, and sends them to their counter.</summary>
public abstract class PurpleStarDropBehaviour : Component
{
    const float DelayBeforeEndCallbackInFastMode = 0.5f;
    const float CollectDurationRatioForFastMode = 0.85f;
    const float DelayBetweenStars = 0.2f;

    /// <summary>What marks an enemy who carries a star.</summary>
    Template<PurpleStarDroper> _purpleStarDroperPrefab;

    /// <summary>What marks one who carries several.</summary>
    Template<PurpleStarDroper> _purpleStarBigDroperPrefab;

    readonly List<PurpleStarBehaviour> _pendingDrops = [];
    IInstantiator _instantiator;
    ISpeedBoostService _speedBoost;
    GameConfig _gameConfig;
    ICheatsService? _cheats;
    Transform? _uiTarget;
    int _remainingEnemiesThisWave;

    /// <summary>The stars that have dropped in this battle, collected or not.</summary>
    public int StarsDropped => Wallet.CurrentBalance + _pendingDrops.Count;

    /// <summary>The stars of this wave that have not dropped yet.</summary>
    public int StarsToDrop { get; private set; }

    protected IPurpleStarsWalletService Wallet { get; private set; }
    protected IPurpleStarsDailyPacksService DailyPacks { get; private set; }
    protected IPurpleStarsConfig Config { get; private set; }
    protected IMainChaptersBattleService Battle { get; private set; }
    protected AttackablesContainer Attackables { get; private set; }
    protected InGameEventsContainer Events { get; private set; }

    /// <summary>The stars of this wave that no enemy carries yet.</summary>
    protected int PendingStars { get; private set; }

    void Construct(IPurpleStarsWalletService wallet, IPurpleStarsDailyPacksService dailyPacks, IPurpleStarsConfig config,
        IMainChaptersBattleService battle, AttackablesContainer attackables, InGameEventsContainer events, IInstantiator instantiator,
        ISpeedBoostService speedBoost, GameConfig gameConfig, ICheatsService? cheats = null)
    {
        (Wallet, DailyPacks, Config, Battle) = (wallet, dailyPacks, config, battle);
        (Attackables, Events, _instantiator) = (attackables, events, instantiator);
        (_speedBoost, _gameConfig, _cheats) = (speedBoost, gameConfig, cheats);
    }

    /// <summary>Begins to listen, once the battle's model has been set up.</summary>
    public virtual void InitializeLevelComponent()
    {
        Battle.OnWaveIndexChanged += OnWaveIndexChanged;
        Events.OnChapterBattleStart += OnChapterBattleStart;
        Events.OnChapterBattleResume += OnChapterBattleResume;
        Events.OnPurpleStarsTargetChanged += target => _uiTarget = target;
        Attackables.OnAliveAttackableAdded += OnAliveAttackableAdded;
        Wallet.IsBattleRunning = true;
    }

    public void RegisterDrop(PurpleStarBehaviour star)
    {
        _pendingDrops.Add(star);
        StarsToDrop--;
    }

    /// <summary>Credits the stars on the ground at once and lets them fly; calls back exactly once.</summary>
    public void CollectStars(bool fastExit, Action onComplete)
    {
        if (_pendingDrops.Count == 0)
        {
            onComplete();
            return;
        }

        var isFastMode = _gameConfig.GameSpeedUpConfig.RearrangeBallsCollectRunSequence && _speedBoost.IsActivated();
        StartRoutine(Collect(isFastMode, isFastMode || fastExit ? null : onComplete));
        if (isFastMode) World.Tweens.Call(DelayBeforeEndCallbackInFastMode, onComplete).BoundTo(this);
        else if (fastExit) onComplete();
    }

    /// <summary>Rolls how many stars the enemies of a wave carry.</summary>
    public abstract int GetWavePurpleStarAmount(int waveIndex);

    protected override void OnDestroyed()
    {
        Battle.OnWaveIndexChanged -= OnWaveIndexChanged;
        Wallet.IsBattleRunning = false;
    }

    /// <summary>Tells the cheat panel how likely a drop was.</summary>
    protected void ReportChance(float chance) => _cheats?.SetNewPSDropProba(chance);

    protected static int CountEnemies(WaveInfoSO wave) => wave.Subwaves.Sum(subwave => subwave.Units.Count);

    /// <summary>The size of a random drop: one star, sometimes two or three, and never more than there is room for.</summary>
    protected int RollDropSize(int cap)
    {
        var roll = World.Random.Value();
        var stars = 1 + (roll > 1 - Config.AdditionalStarProbability ? 1 : 0) + (roll > 1 - Config.SecondAdditionalStarProbability ? 1 : 0);
        return Math.Min(stars, cap - StarsDropped);
    }

    /// <summary>How many enemies will share the wave's stars.</summary>
    protected virtual int CountWaveEnemies() => CountEnemies(Battle.GetStageInfo().Waves[Battle.GetWaveIndex()]);

    /// <summary>An enemy has come, who may carry stars.</summary>
    protected virtual void OnEnemyAdded(AttackableBehaviour enemy)
    {
        var sharers = Math.Max(_remainingEnemiesThisWave--, 1);
        if (PendingStars > 0) GiveStars(enemy, (PendingStars + sharers - 1) / sharers);
    }

    protected void GiveStars(AttackableBehaviour enemy, int amount)
    {
        PendingStars -= amount;
        var marker = amount >= Config.BigDropThreshold ? _purpleStarBigDroperPrefab : _purpleStarDroperPrefab;
        _instantiator.Instantiate(marker, enemy.Object).Initialize(enemy, this, amount);
    }

    /// <summary>Counts the battle among those that bring card packs.</summary>
    protected virtual void CountBattle() => DailyPacks.TryToIncrementGamesSinceTrainingPacks();

    void OnChapterBattleStart()
    {
        Wallet.DroppedLastWave = false;
        Wallet.Clear(RefreshMode.Instant);
        CountBattle();
        OnWaveIndexChanged();
    }

    // The wallet is saved star by star, but the wave is fought again: it goes back to the saved point, and nothing is rolled anew.
    void OnChapterBattleResume()
    {
        var point = Battle.GetResumePoint();
        var surplus = Wallet.CurrentBalance - point.PurpleStars;
        if (surplus > 0) Wallet.TryToRemove(surplus, RefreshMode.Instant);
        if (surplus < 0) Wallet.Add(-surplus, RefreshMode.Instant);
        BeginWave(point.PurpleStarsToDrop);
    }

    void OnWaveIndexChanged()
    {
        var amount = GetWavePurpleStarAmount(Battle.GetWaveIndex());
        Wallet.DroppedLastWave = amount > 0;
        BeginWave(amount);
    }

    void BeginWave(int stars)
    {
        Wallet.PendingStarsToSpawn = PendingStars = StarsToDrop = stars;
        _remainingEnemiesThisWave = CountWaveEnemies();
    }

    void OnAliveAttackableAdded(AttackableBehaviour attackable)
    {
        if (attackable.UnitType == UnitType.Enemy) OnEnemyAdded(attackable);
    }

    IEnumerator Collect(bool isFastMode, Action? onArrived)
    {
        var stars = _pendingDrops.ToArray();
        var flying = stars.Length;
        _pendingDrops.Clear();
        Wallet.Add(flying, RefreshMode.NoRefresh);

        var gap = Wait.Seconds(DelayBetweenStars * (isFastMode ? CollectDurationRatioForFastMode : 1));
        foreach (var star in stars)
        {
            star.Collect(_uiTarget, OnStarArrived);
            yield return gap;
        }

        void OnStarArrived()
        {
            Wallet.Refresh(--flying, RefreshMode.RefreshIfNotCleared);
            if (flying == 0) onArrived?.Invoke();
        }
    }
}
