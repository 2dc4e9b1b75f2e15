/*
 * Tracks the glory of a victory wave from the enemies that carry it to the meter that shows it, on
 * the player's lane only. Enemies get a droper and raise the wave's goal; drops come back through
 * RegisterDrop, wait in _pendingDrops, fly to the meter and are counted in Arrive. Depending on
 * _collectOnLanding, they leave one after another as they fall or together once the wave is won.
 * CheckCompletion runs after each step that could finish the wave and tells the bridge once.
 * ResetWave clears all this shared state when the wave changes or a battle starts.
 */
using System.Collections;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>
/// In victory waves the player's enemies carry glory. It falls with them, and flies into the meter when the wave is won. It shows how a
/// wave goes, and is worth nothing by itself.
/// </summary>
public sealed class PantheonVictoryWavesGloryDropBehaviour : Component
{
    /// <summary>
    /// An enemy's amount goes into the wave's goal in full, while each arriving drop counts as 1.
    /// </summary>
    const int BOSS_GLORY_AMOUNT = 6;
    const int ELITE_GLORY_AMOUNT = 3;
    const int NORMAL_GLORY_AMOUNT = 1;

    /// <summary>Seconds until the first drop flies, when drops fly as they fall.</summary>
    const float COLLECT_ON_LANDING_DELAY = 0.8f;

    Template<PantheonVictoryWavesGloryDroper> _droperPrefab;
    Template<VictoryWavesGloryUiFlyBehaviour> _uiFlyPrefab;

    /// <summary>Drops fly as they fall, and not all together at the wave's end.</summary>
    bool _collectOnLanding;

    float _collectOnLandingSameUnitDelay = 0.3f;
    float _collectOnLandingDifferentUnitsDelay = 0.25f;
    float _delayBetweenCollectStarts = 0.3f;

    /// <summary>
    /// Drops that have landed and not yet set off. Completion waits until this is empty.
    /// </summary>
    readonly List<VictoryWavesGloryWorldDropBehaviour> _pendingDrops = [];
    /// <summary>
    /// Used only when drops fly as they fall; each entry's drop is in _pendingDrops too.
    /// </summary>
    readonly Queue<LandingCollectEntry> _collectOnLandingQueue = [];
    /// <summary>
    /// Several events lead to Assign for the same enemy; this set keeps it from getting a second
    /// droper and counting twice in the goal.
    /// </summary>
    readonly HashSet<AttackableBehaviour> _assignedAttackables = [];

    IInstantiator _instantiator;
    IPantheonBattleLevelBehaviour _battle;
    AttackablesContainer _attackables;
    InGameEventsContainer? _events;
    IPantheonVictoryWavesGloryUiBridge _uiBridge;
    bool _isBot;
    Box? _uiTarget;
    Routine? _collection;
    int _inFlightUiDrops;
    /// <summary>
    /// A forecast from the enemies that have appeared, replaced by the real number of drops when
    /// the wave is won.
    /// </summary>
    int _waveGoalGlory;
    int _waveCollectedGlory;
    (int Number, bool IsBonus) _lastHandledWave = (-1, false);
    bool _waveCollectionCompletedNotified;

    /// <summary>The lane has fallen, and only what lies there already is still collected.</summary>
    bool _isDroppedOnlyInterruptedLossMode;

    bool IsCollecting => _collection is { IsDone: false };

    void Construct(IInstantiator instantiator, IPantheonBattleLevelBehaviour battle, AttackablesContainer attackables) =>
        (_instantiator, _battle, _attackables) = (instantiator, battle, attackables);

    /// <summary>
    /// Construct must have run, as the battle and the attackables are subscribed to here. A bot
    /// lane subscribes to nothing and so stays idle.
    /// </summary>
    public void InitializeLevelComponent(InGameEventsContainer events, bool isBot, IPantheonVictoryWavesGloryUiBridge uiBridge)
    {
        (_events, _isBot, _uiBridge) = (events, isBot, uiBridge);
        if (isBot) return;

        _battle.OnWaveNumberChanged += HandleWaveChanged;
        events.OnChapterBattleStart += HandleBattleStart;
        events.OnChapterBattleResume += HandleWaveChanged;
        events.OnStartWaveBattle += AssignToAll;
        events.OnEndWaveBattle += HandleWaveWon;
        _attackables.OnAliveAttackableAdded += HandleArrival;
        uiBridge.OnTargetChanged += HandleTargetChanged;
        // The meter may have been set before this subscription, so its current target is read once
        // by hand.
        _uiTarget = uiBridge.CurrentTarget;
        HandleWaveChanged();
    }

    public void RegisterDrop(VictoryWavesGloryWorldDropBehaviour drop, int groupId)
    {
        _pendingDrops.Add(drop);
        if (_collectOnLanding)
        {
            _collectOnLandingQueue.Enqueue(new LandingCollectEntry(drop, groupId));
            // A running routine finds the new entry in the queue by itself; a second one would
            // break the spacing between flights.
            if (!IsCollecting) _collection = StartRoutine(CollectAsTheyLand());
        }
        else if (_isDroppedOnlyInterruptedLossMode)
        {
            CollectAll();
        }
    }

    /// <summary>The lane has fallen. True while glory is still on its way; <c>OnWaveCollectionCompleted</c> follows.</summary>
    public bool TryStartCollectionForInterruptedLoss()
    {
        if (_isBot || !_battle.IsBonusWave) return false;

        _isDroppedOnlyInterruptedLossMode = true;
        if (_collectOnLanding && !IsCollecting && _collectOnLandingQueue.Count > 0) _collection = StartRoutine(CollectAsTheyLand());
        if (!_collectOnLanding && _pendingDrops.Count > 0) CollectAll();
        // Read before the check below, which may ask the meter to finish. If nothing was lying in
        // the lane, the result is then true only while the meter is still filling.
        var isBusy = _pendingDrops.Count > 0 || _inFlightUiDrops > 0 || IsCollecting;
        CheckCompletion();
        return isBusy || _uiBridge.IsWaveCollectionVisualCompletionPending;
    }

    protected override void OnDestroyed()
    {
        // Events are null if the lane was never initialized, and a bot lane never subscribed, so
        // neither has anything to undo.
        if (_events == null || _isBot) return;
        _battle.OnWaveNumberChanged -= HandleWaveChanged;
        _events.OnChapterBattleStart -= HandleBattleStart;
        _events.OnChapterBattleResume -= HandleWaveChanged;
        _events.OnStartWaveBattle -= AssignToAll;
        _events.OnEndWaveBattle -= HandleWaveWon;
        _attackables.OnAliveAttackableAdded -= HandleArrival;
        _uiBridge.OnTargetChanged -= HandleTargetChanged;
    }

    /// <summary>
    /// Boss is tested first, so a boss that is also elite brings 6.
    /// </summary>
    static int GetGlory(AttackableBehaviour enemy) =>
        enemy.IsBoss ? BOSS_GLORY_AMOUNT : enemy.GetStat(SA.IsElite) > 0 ? ELITE_GLORY_AMOUNT : NORMAL_GLORY_AMOUNT;

    void HandleTargetChanged(Box? target) => _uiTarget = target;

    void HandleBattleStart()
    {
        // HandleWaveChanged ignores a wave it has already handled, so a battle that starts again
        // at the same wave has to be reset here.
        ResetWave();
        HandleWaveChanged();
    }

    void HandleWaveChanged()
    {
        var wave = (_battle.WaveNumber, _battle.IsBonusWave);
        // Several events lead here, and a repeat for the same wave must not wipe its drops. The
        // bonus flag is part of the comparison, so bonus wave 1 after normal wave 1 counts as new.
        if (wave == _lastHandledWave) return;

        _lastHandledWave = wave;
        ResetWave();
        AssignToAll();
    }

    /// <summary>
    /// Replaces the forecast with what really fell: with 4 collected, 1 in flight and 3 lying, the
    /// goal becomes 8, even if enemies worth 10 had appeared.
    /// </summary>
    void HandleWaveWon()
    {
        // Who has run away instead of falling brings none.
        _waveGoalGlory = _waveCollectedGlory + _inFlightUiDrops + _pendingDrops.Count;
        if (!_collectOnLanding) CollectAll();
        // If nothing fell, no arrival will trigger the check. The goal is then 0, and 0 of 0
        // counts as complete.
        CheckCompletion();
    }

    void HandleArrival(AttackableBehaviour attackable)
    {
        if (_battle.IsBonusWave && attackable.UnitType == UnitType.Enemy) Assign(attackable);
    }

    void AssignToAll()
    {
        if (!_battle.IsBonusWave) return;
        // Works on a copy, so the loop holds even if the list of living enemies changes meanwhile.
        foreach (var enemy in _attackables.AliveEnemyAttackables.ToArray()) Assign(enemy);
    }

    void Assign(AttackableBehaviour enemy)
    {
        if (enemy.isDead || !_assignedAttackables.Add(enemy)) return;

        var amount = GetGlory(enemy);
        // The share shown can fall when an enemy joins late: 3 of 6 is 0.5, and after an elite it
        // is 3 of 9, about 0.33.
        _waveGoalGlory += amount;
        ShowProgress();
        _instantiator.Instantiate(_droperPrefab, enemy.Object).Initialize(enemy, this, amount);
    }

    void CollectAll()
    {
        // Restarting is harmless to drops already sent, since Collect has taken them out of the
        // pending list.
        _collection?.Stop();
        _collection = _pendingDrops.Count > 0 ? StartRoutine(CollectOneByOne()) : null;
    }

    IEnumerator CollectOneByOne()
    {
        // Collect removes from the pending list, so the loop needs a copy.
        foreach (var drop in _pendingDrops.ToArray())
        {
            Collect(drop);
            yield return Wait.Seconds(_delayBetweenCollectStarts);
        }

        // Cleared before the check, because IsCollecting would otherwise still be true inside this
        // routine and hold back completion after a fallen lane.
        _collection = null;
        CheckCompletion();
    }

    IEnumerator CollectAsTheyLand()
    {
        yield return Wait.Seconds(COLLECT_ON_LANDING_DELAY);
        int? lastGroup = null;
        while (_collectOnLandingQueue.TryDequeue(out var next))
        {
            if (next.Drop.IsDestroyed) continue;
            // Drops of one group are spaced differently from those of different groups. For groups
            // 1, 1, 2 the flights start at 0.8, 1.1 and 1.35 seconds.
            var delay = next.GroupId == lastGroup ? _collectOnLandingSameUnitDelay : _collectOnLandingDifferentUnitsDelay;
            if (lastGroup != null) yield return Wait.Seconds(delay);

            lastGroup = next.GroupId;
            Collect(next.Drop);
        }

        _collection = null;
        CheckCompletion();
    }

    void Collect(VictoryWavesGloryWorldDropBehaviour drop)
    {
        // Remove fails for a drop that was already collected or cleared by a reset, so none is
        // counted twice.
        if (!_pendingDrops.Remove(drop) || drop.IsDestroyed) return;

        var from = drop.ConsumeWorldPosition();
        // Without a meter, or without a canvas to fly on, the drop counts at once, so the wave can
        // still be completed.
        if (_uiTarget is not { RootCanvas: { } canvas } target)
        {
            Arrive();
            return;
        }

        _inFlightUiDrops++;
        _instantiator.Instantiate(_uiFlyPrefab, canvas.Object).Play(from, target, () =>
        {
            // ResetWave sets the count to 0 while flights may still be under way; the floor keeps
            // a late landing from making it negative.
            _inFlightUiDrops = Math.Max(0, _inFlightUiDrops - 1);
            Arrive();
        });
    }

    void Arrive()
    {
        _waveCollectedGlory++;
        // Progress goes out before the completion check, so the meter has the final share before
        // it is asked to finish.
        ShowProgress();
        CheckCompletion();
    }

    void ShowProgress()
    {
        // A goal of 0 would mean dividing by zero. The cast keeps the fraction: 3 of 4 gives 0.75,
        // where whole numbers would give 0.
        if (_waveGoalGlory < 1) _uiBridge.ResetProgress();
        else _uiBridge.SetProgressNormalized((float)_waveCollectedGlory / _waveGoalGlory);
    }

    void CheckCompletion()
    {
        if (_waveCollectionCompletedNotified || _inFlightUiDrops > 0 || _pendingDrops.Count > 0) return;

        // After the lane has fallen, the goal still includes living enemies that will drop
        // nothing, so an empty queue and an idle routine decide instead.
        var isComplete = _isDroppedOnlyInterruptedLossMode
            ? _collectOnLandingQueue.Count == 0 && !IsCollecting
            : _waveCollectedGlory >= _waveGoalGlory;
        if (!isComplete) return;

        // Set before the bridge is told, so a call that comes back here from its listeners returns
        // at once.
        _waveCollectionCompletedNotified = true;
        _isDroppedOnlyInterruptedLossMode = false;
        _uiBridge.NotifyWaveCollectionReadyForVisualCompletion();
    }

    void ResetWave()
    {
        // Stopped before the lists are emptied, so the old wave's routine cannot go on collecting
        // in the new one.
        _collection?.Stop();
        _collection = null;
        _assignedAttackables.Clear();
        _collectOnLandingQueue.Clear();
        (_inFlightUiDrops, _waveGoalGlory, _waveCollectedGlory) = (0, 0, 0);
        (_waveCollectionCompletedNotified, _isDroppedOnlyInterruptedLossMode) = (false, false);
        _uiBridge.ResetWaveCollectionVisualCompletionState();
        _uiBridge.ResetProgress();
        // Drops left lying are used up without being counted; destroyed ones are passed over.
        foreach (var drop in _pendingDrops.Where(drop => !drop.IsDestroyed)) drop.ConsumeWorldPosition();
        _pendingDrops.Clear();
    }

    readonly record struct LandingCollectEntry(VictoryWavesGloryWorldDropBehaviour Drop, int GroupId);
}
