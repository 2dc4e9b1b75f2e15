/*
 * Plays a gain of blue stars: a burst flies from the given position, the level display catches up
 * and, with the improvements enabled, the power counts up, after which the panel closes itself.
 * OnShowStart starts the routine from the panel data, and AddRewards restarts it when more stars
 * arrive meanwhile. Finish drops the subscriptions and brings back the other level display that
 * the routine hid. The stars must be in the service before the panel shows, because the earlier
 * total is found by subtracting the gain.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Haptics;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PlayerLevel;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

/// <summary>Blue stars burst from where they were won and fly to the level; the power counts up. It takes no input.</summary>
public sealed class UIBlueStarsGainPanel : UIPanel<UIBlueStarsGainPanelData>, IUIBlueStarsGainPanel
{
    const int MIN_BLUE_STARS = 10, MAX_BLUE_STARS = 500;
    const float ANIM_DURATION = 3;

    UIPlayerLevelDisplay _playerLevelDisplay;
    UIBlueStarsStatsIncrease _statsIncrease;
    SceneObject _levelDisplay;
    StarBurst _burst;
    Vector2 _particleCountRange;

    IBlueStarsService _blueStars;
    IBlueStarsPowerService _power;
    IHapticService _haptics;
    GameConfig _gameConfig;
    bool _firstStarReached;
    Routine? _gain;

    public override bool IsOrnament => true;

    void Construct(IBlueStarsService blueStars, IBlueStarsPowerService power, IHapticService haptics, GameConfig gameConfig) =>
        (_blueStars, _power, _haptics, _gameConfig) = (blueStars, power, haptics, gameConfig);

    public override void OnShowStart()
    {
        _levelDisplay.SetActive(_panelData is { ShowLevelDisplay: true, Done: false });
        _statsIncrease.Object.SetActive(false);
        if (_panelData.Done)
        {
            // A screen had covered it, and the moment has passed.
            World.Tweens.Call(0, Close).InRealTime().BoundTo(this);
            return;
        }

        _panelService.OnPanelOpen += HideTheLevelAtHome;
        _panelData.OnMoreRewards += AddRewards;
        // The service already holds the new total: with 500 stars after a gain of 20, the count
        // starts from the power at 480.
        _gain = StartRoutine(PlayRewardsAnim(_panelData.Amount, _power.GetPowerAtStars(_blueStars.GetAmount() - _panelData.Amount)));
    }

    protected override void OnHideStart() => Finish();

    protected override void OnDestroyed()
    {
        Finish();
        base.OnDestroyed();
    }

    void Finish()
    {
        // Hiding and destroying both come here. The Done flag lets only the first of them clean
        // up, and missing panel data ends here too.
        if (_panelData is not { Done: false }) return;
        _panelData.Done = true;
        _panelData.OnMoreRewards -= AddRewards;
        _panelService.OnPanelOpen -= HideTheLevelAtHome;
        if (_panelData.DisplayLevelDisplayGO is { IsDestroyed: false } other) other.SetActive(true);
    }

    void HideTheLevelAtHome(Type panel)
    {
        if (typeof(IFightPanel).IsAssignableFrom(panel)) _levelDisplay.SetActive(false);
    }

    // The counter goes on from where it stands, to the sum of all gains.
    void AddRewards(long amount)
    {
        // The old routine ends in Close, which would cut the new gain short if it ran on.
        _gain?.Stop();
        _gain = StartRoutine(PlayRewardsAnim(amount, _statsIncrease.Shown));
    }

    IEnumerator PlayRewardsAnim(long amount, BigFloat before)
    {
        var end = Clock.RealTime + ANIM_DURATION;
        var after = _power.GetCurrentPowerMultiply();
        var showsPower = _gameConfig.BSPanelConfig.EnableImprovements;

        if (_panelData.DisplayLevelDisplayGO is { IsDestroyed: false } other) other.SetActive(false);
        _playerLevelDisplay.SetCurrentStarsInstant(_blueStars.GetAmount() - amount);
        if (showsPower) _statsIncrease.Show(before, after);
        _firstStarReached = false;
        _haptics.TriggerMediumImpact();
        // Gains below 10 count as 10 and those above 500 as 500, so the share runs from 0.02 to 1;
        // a gain of 250 gives 0.5, halfway through the particle range.
        var share = (float)Math.Clamp(amount, MIN_BLUE_STARS, MAX_BLUE_STARS) / MAX_BLUE_STARS;
        var count = (int)float.Lerp(_particleCountRange.X, _particleCountRange.Y, share);
        _burst.Play(_panelData.Position, count, () => _firstStarReached = true);

        // The power waits for the first star to land, but not beyond the deadline, in case none
        // reports its arrival.
        if (showsPower) yield return Wait.Until(() => _firstStarReached || Clock.RealTime >= end);
        // If the first star lands after 0.8 seconds, 2.2 remain and the power counts for 1.54 of
        // them. At least one second is kept, even when the wait used up all the time.
        var remaining = Math.Max((float)(end - Clock.RealTime), 1);
        _playerLevelDisplay.SetUpdateState(UIPlayerLevelDisplay.PlayerLevelDisplayUpdateState.Animated);
        if (showsPower) _statsIncrease.PlayAnim(before, after, remaining * 0.7f);
        yield return Wait.RealSeconds(remaining);
        Close();
    }
}
