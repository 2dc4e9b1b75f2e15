/*
 * Follows the battle's events through a cycle of running and fighting. When a run starts, the head
 * walks to the next step; when the wave is reached, UpdateWaveValues sets everything to the
 * battle's state; during the fight, progress fills the step and drains the boss's bar. _isRunning
 * keeps late progress out of a run, and _hasArrivedOnce tells the run up to the first fight from
 * those between fights.
 */
using Brimvale.Common.Campaign;
using Brimvale.Engine.Interface;
using Brimvale.Features.Battle.Flow;
using Brimvale.Features.Battle.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>The wave's number over its steps, along which the hero's head walks; in the last wave, the boss's name and health.</summary>
public sealed class ChapterWaves : Component
{
    SceneObject _subwavesRoot;
    UICounter _wavesText;
    SubwaveSteps _steps;
    Image _currentSubwaveIndicator;
    SceneObject _bossWaveRoot;
    Text _bossName;
    UIProgressBar _bossHealthBar;

    /// <summary>Takes the wave's number and the number of waves.</summary>
    string _waveKey = "hud.wave";

    /// <summary>Stands over the bar while there is no boss, or more than one.</summary>
    string _bossWaveKey = "hud.boss-wave";

    IMainChaptersBattleService _battle;
    IEnvironmentScrollAnimationConfig _scroll;
    UnitsContainer _units;
    bool _isRunning;
    bool _hasArrivedOnce;

    void Construct(IMainChaptersBattleService battle, IEnvironmentScrollAnimationConfig scroll, UnitsContainer units) =>
        (_battle, _scroll, _units) = (battle, scroll, units);

    protected override void OnEnabled()
    {
        _battle.OnRunningStarted += OnRunningStarted;
        _battle.OnNextWaveReached += OnNextWaveReached;
        _battle.OnCurrentSubwaveProgressChanged += OnCurrentSubwaveProgressChanged;
        // Catches up with whatever changed while the events were not heard.
        UpdateWaveValues();
    }

    protected override void OnDisabled()
    {
        _battle.OnRunningStarted -= OnRunningStarted;
        _battle.OnNextWaveReached -= OnNextWaveReached;
        _battle.OnCurrentSubwaveProgressChanged -= OnCurrentSubwaveProgressChanged;
    }

    protected override void OnLateUpdate() => _currentSubwaveIndicator.Transform.LocalPosition = _steps.WalkerOffset;

    void OnRunningStarted()
    {
        _isRunning = true;
        // Without player units the head keeps its present picture.
        if (_units.PlayerUnits is [var hero, ..]) _currentSubwaveIndicator.Sprite = hero.Animation.Character.Drawing;
        // Before the first arrival no step lies behind the hero, so there is nothing to walk.
        if (!_hasArrivedOnce) return;

        // At a new wave the index is back at 0, while the old wave's steps still show: the head walks to their end.
        var next = _battle.GetSubwaveIndex() is > 0 and var subwave ? subwave : _steps.Count;
        _steps.Progress = 0;
        // In a wave of 3 steps, index 1 walks from 0 to 1 and index 2 from 1 to 2. Index 0 of the
        // next wave takes the old count, 3, and walks from 2 to 3.
        World.Tweens.Between(next - 1, next, _scroll.GetScrollDuration(), walked => _steps.Walked = walked)
            .Eased(_scroll.GetScrollEase()).BoundTo(this);
    }

    void OnNextWaveReached()
    {
        _isRunning = false;
        // Swells only for a new wave, not for a further step or the first arrival.
        if (_hasArrivedOnce && _battle.GetSubwaveIndex() == 0) _wavesText.Swell();
        _hasArrivedOnce = true;
        // A walk that is still under way would overwrite the Walked that UpdateWaveValues sets.
        World.Tweens.Kill(this);
        UpdateWaveValues();
    }

    void OnCurrentSubwaveProgressChanged()
    {
        if (_isRunning) return;

        var progress = _battle.GetCurrentSubwaveProgress();
        _steps.Progress = progress;
        // The bar shows what is left: a progress of 0.25 leaves 0.75.
        _bossHealthBar.Amount = 1 - progress;
        if (progress >= 1) _bossWaveRoot.JHideFadeOut(0.5f);
    }

    void UpdateWaveValues()
    {
        var (waves, wave) = (_battle.GetStageInfo().Waves, _battle.GetWaveIndex());
        var isBoss = _battle.IsCurrentWaveIsBoss();
        _subwavesRoot.SetActive(!isBoss);
        // The index counts from 0, the display from 1: index 2 of 10 waves gives 3 and 10.
        _wavesText.SetKey(_waveKey, wave + 1, waves.Count);
        (_steps.Count, _steps.Walked, _steps.Progress) = (waves[wave].Subwaves.Count, _battle.GetSubwaveIndex(), 0);

        _bossHealthBar.Amount = 1;
        _bossName.Key = _battle.FindBoss()?.NameKey ?? _bossWaveKey;
        // A battle that is resumed as already won shows no boss bar, even in a boss wave.
        if (isBoss && _battle.GetResumePoint().Phase != EBattlePhase.Won) _bossWaveRoot.JShowFadeIn();
        else _bossWaveRoot.SetActive(false);
    }
}
