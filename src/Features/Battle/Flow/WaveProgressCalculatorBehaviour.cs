/*
 * Keeps the battle's subwave progress in step with enemy health. Reaching the next wave sums the
 * maximum health of the living enemies as the baseline; from then on each health change or removal
 * compares what is left with it. The container's events decide whose health is watched.
 */
using Brimvale.Common.Campaign;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>Publishes how much of the health with which the subwave's enemies arrived has been taken from them.</summary>
public sealed class WaveProgressCalculatorBehaviour : Component
{
    AttackablesContainer _attackables;
    IMainChaptersBattleService _battle;
    BigFloat _maxHealthOnWave;

    void Construct(AttackablesContainer attackables, IMainChaptersBattleService battle)
    {
        _attackables = attackables;
        _battle = battle;
    }

    protected override void OnEnabled()
    {
        _battle.OnNextWaveReached += OnNextWaveReached;
        _attackables.OnAliveAttackableAdded += Watch;
        _attackables.OnAliveAttackableRemoved += Forget;
    }

    protected override void OnDisabled()
    {
        _battle.OnNextWaveReached -= OnNextWaveReached;
        _attackables.OnAliveAttackableAdded -= Watch;
        _attackables.OnAliveAttackableRemoved -= Forget;
    }

    void Watch(AttackableBehaviour attackable)
    {
        if (attackable.UnitType == UnitType.Enemy) attackable.OnHealthChanged += UpdateProgress;
    }

    void Forget(AttackableBehaviour attackable)
    {
        // Runs for heroes as well, where removing a handler that was not added does nothing.
        attackable.OnHealthChanged -= UpdateProgress;
        UpdateProgress();
    }

    void OnNextWaveReached()
    {
        // Rebuilt from zero; enemies added afterwards count in the remaining health but not in
        // this baseline.
        _maxHealthOnWave = 0;
        foreach (var enemy in _attackables.AliveEnemyAttackables) _maxHealthOnWave += enemy.GetMaxHealth();
        UpdateProgress();
    }

    void UpdateProgress()
    {
        // Before a baseline exists there is nothing to divide by, so nothing is published.
        if (_maxHealthOnWave == 0) return;

        BigFloat health = 0;
        foreach (var enemy in _attackables.AliveEnemyAttackables) health += enemy.GetHealth();
        // With a baseline of 200 and 50 health left, this publishes 0.75.
        _battle.SetCurrentSubwaveProgress(1 - (float)(health / _maxHealthOnWave));
    }
}
