/*
 * Counts the waves, scales the enemies with them and records the player's health for analytics.
 * StartTrackingDamage hooks the hero's damage events before the first wave; from then on
 * UpdateWaveData closes the old wave and opens the next, in that order. The wave number, the bonus
 * flag and the power multipliers change together there, and listeners are told last, so they read
 * a consistent set.
 */
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

// The count of waves, what it does to the enemies, and what is reported of each.
public sealed partial class PantheonBattleLevelBehaviour
{
    IHeroWaveDamageTracker _damageTracker;
    AttackableBehaviour? _trackedHeroAttackable;
    /// <summary>
    /// Holds one hit at a time: it is written just before the damage and read just after it.
    /// </summary>
    BigFloat _heroHpBeforeTakeDamage;

    /// <summary>A side has fallen, and the next wave is the first victory wave.</summary>
    bool _shouldActivateBonusWave;

    /// <summary>
    /// Starts again at 1 with the first victory wave, so it identifies a wave only together with
    /// IsBonusWave.
    /// </summary>
    public int WaveNumber { get; private set; } = 1;
    public bool IsBonusWave { get; private set; }
    public float WaveEnemiesPowerMultiplier { get; private set; } = 1;
    /// <summary>
    /// The product of every wave's multiplier so far, not reset by the victory waves: 1, 1.1 and
    /// 1.2 give 1.32.
    /// </summary>
    public float CumulatedEnemiesPowerMultiplier { get; private set; } = 1;

    int PlayerHealthPercent => GetHealthPercent(PlayerLaneLevelBehaviour.PlayerBehavior);

    void Construct(IHeroWaveDamageTracker damageTracker) => _damageTracker = damageTracker;

    /// <summary>
    /// The cases are tried in order. With a bonus base of 1.5 and an increment of 0.1, victory wave
    /// 3 runs at 1.7. In normal waves the speed changes as soon as one lane has no living enemies.
    /// </summary>
    public float GetCurrentFightSpeed() =>
        PlayerLaneLevelBehaviour.IsInLoseState() ? 1
        : IsBonusWave ? _config.BonusWaveBaseSpeed + _config.BonusWaveSpeedIncrement * (WaveNumber - 1)
        : _playerLaneLevelBehaviour.HasLivingEnemies && _botLaneLevelBehaviour.HasLivingEnemies ? _config.BasePantheonSpeed
        : _config.LaneFinishedSpeed;

    /// <summary>
    /// A missing unit or a maximum of zero gives 0, which also avoids the division. 45 of 60 gives
    /// 75, and 4 of 1000 rounds to 0 although the hero lives.
    /// </summary>
    static int GetHealthPercent(UnitBehaviour? unit) => unit == null || unit.GetMaxHealth() <= 0
        ? 0
        : (int)MathF.Round(100 * (float)BigFloat.Clamp01(unit.GetCurrentHealth() / unit.GetMaxHealth()));

    void SetPowerMultiplier(float multiplier)
    {
        WaveEnemiesPowerMultiplier = multiplier;
        CumulatedEnemiesPowerMultiplier *= multiplier;
    }

    void UpdateWaveData()
    {
        // Must come first, while the damage tracker still holds the finished wave; StartWave below
        // begins the next one.
        RegisterCurrentWaveAsCompletedForAnalytics();
        // The request flag stays set, so IsBonusWave is what keeps the count from restarting
        // again: it goes 1, 2, 3.
        var isFirstBonusWave = _shouldActivateBonusWave && !IsBonusWave;
        WaveNumber = isFirstBonusWave ? 1 : WaveNumber + 1;
        IsBonusWave |= isFirstBonusWave;

        var powerBefore = CumulatedEnemiesPowerMultiplier;
        SetPowerMultiplier(IsBonusWave
            ? _league.GetEnemyPowerMultiplierForBonusWaves(WaveNumber)
            : _league.GetEnemyPowerMultiplierForNormalWave(WaveNumber));
        // The lanes count from zero, so wave 1 is index 0.
        PlayerLaneLevelBehaviour.PantheonLaneBattleService.SetWaveIndex(WaveNumber - 1);
        OpponentLaneLevelBehaviour.PantheonLaneBattleService.SetWaveIndex(WaveNumber - 1);
        if (IsRanked)
        {
            _season.UpdateBattleWave(WaveNumber);
            _season.UpdateBattleIsBonusWave(IsBonusWave);
        }

        _analytics.UpdateCurrentWave(IsBonusWave);
        _damageTracker.StartWave();
        _analytics.RegisterCurrentWaveHeroStartHp(PlayerHealthPercent);
        // Only a rise is announced; a multiplier of 1 or less passes silently.
        if (CumulatedEnemiesPowerMultiplier > powerBefore) OnWaveEnemiesPowerMultiplierChanged?.Invoke();
        OnWaveNumberChanged?.Invoke();
    }

    void RegisterCurrentWaveAsCompletedForAnalytics() => _analytics.RegisterCompletedWave(PlayerHealthPercent,
        GetHealthPercent(OpponentLaneLevelBehaviour.PlayerBehavior),
        _damageTracker.GetDamageTakenPercent(PlayerLaneLevelBehaviour.PlayerBehavior?.GetMaxHealth() ?? BigFloat.Zero));

    void StartTrackingDamage()
    {
        // The object is kept so that StopTrackingDamage detaches from the same one it was attached
        // to.
        _trackedHeroAttackable = PlayerLaneLevelBehaviour.PlayerBehavior.GetAttackable();
        _trackedHeroAttackable.OnBeforeTakeDamage += RememberHealth;
        _trackedHeroAttackable.OnAfterTakeDamage += CountDamage;
        _damageTracker.StartWave();
        _analytics.RegisterCurrentWaveHeroStartHp(PlayerHealthPercent);
    }

    void StopTrackingDamage()
    {
        _trackedHeroAttackable?.OnBeforeTakeDamage -= RememberHealth;
        _trackedHeroAttackable?.OnAfterTakeDamage -= CountDamage;
        _trackedHeroAttackable = null;
    }

    void RememberHealth(DamageInstance hit) => _heroHpBeforeTakeDamage = _trackedHeroAttackable!.GetHealth();

    /// <summary>
    /// Counts the health really lost, not the size of the hit: 300 before and 180 after adds 120.
    /// </summary>
    void CountDamage(DamageInstance hit) => _damageTracker.AddDamageTaken(_heroHpBeforeTakeDamage - _trackedHeroAttackable!.GetHealth());
}
