/*
 * Builds one lane per reached tier and replays the progress made since the balls were last cached.
 * OnShowStart refreshes the race, sets up the lanes, then places each avatar at its old position
 * and starts a routine for each one that has to move. A routine carries its avatar lane by lane to
 * the present total, and each lane left behind raises the pot and sets off the reward effects.
 * _runsLeft counts the unfinished routines, and the last one switches the pot to the service's
 * real values.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Currencies;
using Brimvale.Common.Haptics;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Features.Events.TolvatRace;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events.TolvatRace;

/// <summary>A lane for each tier under the pot. Each time it shows, everybody runs from where the player last saw them.</summary>
public sealed class UITolvatRaceTiersPanel : UIPanel<UITolvatRaceTiersPanelData>, IUITolvatRaceTiersPanel
{
    const float SecondsBetweenRunners = 0.1f, CrossingSeconds = 0.2f, ArrivingSeconds = 0.33f;

    readonly List<UITolvatRaceTierItem> _tierItems = [];
    readonly List<UITolvatRaceTierPlayerAvatar> _playerAvatars = [];

    Text _ballsToNextTierText;
    UITimerDisplay _timerDisplay;
    ScrollView _scrollRect;
    SceneObject _tiersContainer;
    Template<UITolvatRaceTierItem> _tierItemPrefab;
    Template<UITolvatRaceTierPlayerAvatar> _avatarPrefab;
    UITolvatRaceRewardsPoolDisplay _rewardsPoolDisplay;
    UITolvatRaceRewardPoolIconsSpawner _rewardPoolIconsSpawner;
    string _rewardSFX;

    ITolvatRaceService _race;
    TolvatRaceRewardsConfig _pot;
    ICurrencyConversionService _conversion;
    IInstantiator _instantiator;
    IHapticService _haptics;
    IAudioService _audio;
    int _runsLeft;

    void Construct(ITolvatRaceService race, TolvatRaceRewardsConfig pot, ICurrencyConversionService conversion, IInstantiator instantiator,
        IHapticService haptics, IAudioService audio) =>
        (_race, _pot, _conversion, _instantiator, _haptics, _audio) = (race, pot, conversion, instantiator, haptics, audio);

    public override void OnShowStart()
    {
        _race.ForceUpdateEvent();
        if (_race is not { IsOngoing: true, MyPlayer: { } own })
        {
            // Closing is left to a tween call with no delay, so it does not happen inside
            // OnShowStart itself. Without an ongoing race and an own player there is nothing to
            // build, and the steps below need both.
            World.Tweens.Call(0, Close).InRealTime().BoundTo(this);
            return;
        }

        _timerDisplay.SetEndTime(_race.EndTime, isServerTime: true);
        _ballsToNextTierText.SetKey("ballRace.toNext", $"<size=150%>{_race.BallsToNextTier}</size>\n");
        UpdateTierItems();
        UpdateAvatarsProgress();
        // The lanes may have been created a moment ago, so the layout is brought up to date before
        // the scroll view looks for the player's lane.
        World.Interface.UpdateLayout();
        _scrollRect.ScrollTo(Lane(own.TierReached).GetComponent<Box>()!);
    }

    protected override void OnHideStart() => StopAllRoutines();

    // Not when the places only cover it: whoever waits for this screen would go on behind them.
    protected override void OnDestroyed()
    {
        _panelData?.OnHideStart?.Invoke();
        base.OnDestroyed();
    }

    /// <summary>
    /// Tiers count from 1 and the list from 0, so tier 1 is _tierItems[0].
    /// </summary>
    UITolvatRaceTierItem Lane(int tier) => _tierItems[tier - 1];

    void UpdateTierItems()
    {
        var top = _race.Players.Max(player => player.TierReached);
        // Lanes are added but not removed, in rising order. Each new one becomes the first child,
        // so the container holds them from the highest tier down while the list runs from the
        // lowest up.
        while (_tierItems.Count < top)
        {
            _tierItems.Add(_instantiator.Instantiate(_tierItemPrefab, _tiersContainer));
            _tierItems[^1].Object.SiblingIndex = 0;
        }

        foreach (var (index, lane) in _tierItems.Index()) lane.SetData(index + 1, isHighest: index + 1 == top, BUTTON_OnClick);
    }

    void UpdateAvatarsProgress()
    {
        // The old totals are copied before the cache is overwritten with the present ones; in the
        // other order everybody would seem to have stood still.
        var seen = _race.GetCachedPlayersTotalBalls().ToDictionary();
        _race.CachePlayersTotalBalls();
        List<(UITolvatRaceTierPlayerAvatar Avatar, int Balls)> runs = [];
        foreach (var (index, player) in _race.Players.Index())
        {
            if (index == _playerAvatars.Count) _playerAvatars.Add(_instantiator.Instantiate(_avatarPrefab, _tiersContainer));
            // A player missing from the cache starts from 0. The smaller of the two totals is
            // taken, so nobody starts ahead of the present total and has to run back.
            var (avatar, before) = (_playerAvatars[index], Math.Min(seen.GetValueOrDefault(player.PlayerID), player.TotalCollectedBalls));
            avatar.SetData(player);
            Lane(_race.GetTierForTotalCollectedBalls(before)).PutAvatarInTier(avatar);
            avatar.StandAt(before == 0 ? -avatar.OutOfSight : avatar.GetPositionForTierInParent(before));
            // Whoever starts from 0 waits out of sight on the left and must run in, even if the
            // total is still 0. Others run only if their total has changed.
            if (before == 0 || before != player.TotalCollectedBalls) runs.Add((avatar, player.TotalCollectedBalls));
        }

        // This reads CurrentTierItem of every avatar, so it has to follow the loop that puts them
        // all on a lane.
        ShowThePotAsTheyStand(immediate: true);
        _runsLeft = runs.Count;
        foreach (var (index, run) in runs.Index())
            StartRoutine(AnimateAvatarTierProgress(run.Avatar, run.Balls, index * SecondsBetweenRunners));
    }

    IEnumerator AnimateAvatarTierProgress(UITolvatRaceTierPlayerAvatar avatar, int balls, float delay)
    {
        yield return Wait.RealSeconds(delay);
        // One pass for each lane to cross: from tier 2 with balls enough for tier 4, the avatar
        // leaves lanes 2 and 3 and then arrives at its place on lane 4.
        while (avatar.CurrentTierItem!.Tier < _race.GetTierForTotalCollectedBalls(balls))
        {
            yield return avatar.RunTo(avatar.OutOfSight, CrossingSeconds);
            // The lane is remembered because PutAvatarInTier replaces CurrentTierItem. The effects
            // come after the move, so that the pot is already counted with the avatar on its new
            // tier.
            var passed = avatar.CurrentTierItem;
            Lane(passed.Tier + 1).PutAvatarInTier(avatar);
            avatar.StandAt(-avatar.OutOfSight);
            OnAvatarTierEndReached(passed);
        }

        yield return avatar.RunTo(avatar.GetPositionForTierInParent(balls), ArrivingSeconds);
        // Until now the pot was worked out from the tiers the avatars stood on; when the last run
        // ends, the service's own sums take over.
        if (--_runsLeft == 0) _rewardsPoolDisplay.UpdatePoolRewardsUsingRealValues();
    }

    void OnAvatarTierEndReached(UITolvatRaceTierItem lane)
    {
        ShowThePotAsTheyStand(immediate: false);
        lane.ShowRewardPopups(
            $"+{NumberFormatter.Format(_conversion.GetCoinsForDiamondsAmount(_pot.GetPoolCoinsFromDiamondsForTier(lane.Tier)))}",
            $"+{NumberFormatter.Format(_pot.GetPoolDesignsFromDiamondsForTier(lane.Tier))}");
        _audio.PlayOneShotSFX(_rewardSFX);
        _rewardPoolIconsSpawner.SpawnCoinIcon();
        _rewardPoolIconsSpawner.SpawnDesignIcon();
        _haptics.TriggerLightImpact();
    }

    void ShowThePotAsTheyStand(bool immediate) =>
        _rewardsPoolDisplay.UpdatePoolRewards(_playerAvatars.Select(avatar => avatar.CurrentTierItem!.Tier), immediate);

    void BUTTON_OnClick() => _panelService.Open<IUITolvatRaceRankingsPanel>();
    void BUTTON_OnTutorialClick() => _panelService.Open<UITolvatRaceJoinPanel>();
}
