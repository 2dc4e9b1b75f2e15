/*
 * Leads the player through a pack that has already been paid out. Clicks step _phase from
 * Upgrading, where each one improves the pack, through Opening and Revealing to Summary; back and
 * skip jump ahead to the summary. CardPackMotion moves the pack, CardPackUpgradeDisplay shows its
 * current look, and the ShowRewards routine reveals the rewards one by one, waiting on
 * _hasClicked. The on-screen counters are held back from the first show until the panel hides,
 * when the reward icons fly off to them.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Haptics;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.RewardPacks;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.Features.Rewards.Icons;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Rewards;

namespace Brimvale.UI.CardPacks;

/// <summary>
/// A pack is clicked through its steps, bursts, and gives up one reward at each click. It only shows: all was granted before it opened.
/// </summary>
public sealed class CardPackOpenPanel : UIPanel<CardPackOpenPanelData>, ICardPackOpenPanel, IPanelAboveLessons
{
    const string TapSoundId = "pack-tap";
    const string PackTapStinger = "pack-charge";

    CardPackMotion _pack;
    CardPackUpgradeDisplay _upgrades;
    UIRewardDisplay _rewardDisplay;
    SceneObject _revealRoot;
    Text _amountLeftText;
    SceneObject _skipAllButton;
    SceneObject _summaryContainer;
    RewardSummaryGrid _summaryGrid;

    /// <summary>How much lower a summary of one row stands, one of two, and so on.</summary>
    List<float> _summaryDrops = [480, 300, 100];

    /// <summary>For a summary that leaves room on every side.</summary>
    float _smallSummaryScale = 1.25f;

    string _revealEffect = "";
    string _rewardSound = "";

    IRewardsService _rewardsService;
    IPurpleStarsConfig _config;
    IRewardPackDefinitionProvider _looks;
    RewardIconsService _icons;
    IAudioService _audio;
    IHapticService _haptics;

    /// <summary>
    /// The opener's own list, stacked in place. Its order must not change afterwards, since IconOf
    /// finds a reward's place in the summary by index.
    /// </summary>
    List<IRewardInfo> _rewards = [];
    /// <summary>
    /// One look per step: the first is the pack as it arrives, and each later one costs a click.
    /// </summary>
    List<IRewardPackDefinition> _steps = [];
    Phase _phase;
    int _currentPackIndex;
    bool _hasClicked;
    /// <summary>
    /// Joins the releases of all held counters. Null means that none are held, or that they have
    /// been let go.
    /// </summary>
    Action? _releaseCounters;

    /// <summary>
    /// The phase only moves forward. A lone reward closes the panel from Revealing, without a
    /// summary.
    /// </summary>
    enum Phase { NotShown, Upgrading, Opening, Revealing, Summary }

    void Initialize(IRewardsService rewards, IPurpleStarsConfig config, IRewardPackDefinitionProvider looks, RewardIconsService icons,
        IAudioService audio, IHapticService haptics) =>
        (_rewardsService, _config, _looks, _icons, _audio, _haptics) = (rewards, config, looks, icons, audio, haptics);

    public override void OnShowStart()
    {
        // The panel can be shown again after being covered. Upgrading depends on clicks alone and
        // can go on; later phases need the routine that was ended, so they go to the summary.
        if (_phase != Phase.NotShown)
        {
            // A screen has covered it and ended its routines.
            if (_phase != Phase.Upgrading) ShowSummary();
            return;
        }

        _phase = Phase.Upgrading;
        _icons.MakeWay();

        // In place: who opened it may go on with the same list.
        _rewards = _panelData.PredefinedRewards ?? [];
        _rewardsService.StackRewardInfos(_rewards);
        // Runs after the stacking, so that one hold is taken for each entry that is left.
        foreach (var reward in _rewards) _releaseCounters += _icons.HoldBack(reward);

        _steps = GetRewardPackDefinitions();
        _upgrades.Begin(_steps, _panelData.PackName);
        _pack.Arrive(_panelData.PackRefRectTransform);
    }

    public override bool OnBackPressed()
    {
        // The first back press only skips to the summary, and the next one closes. Without
        // rewards, ShowSummary closes at once.
        if (_phase == Phase.Summary) Close();
        else ShowSummary();
        return true;
    }

    protected override void OnHideStart()
    {
        if (_releaseCounters == null) return;
        StopAllRoutines();
        // IconOf must run before the filter, while the index still matches the summary grid.
        // Rewards whose type has no goal don't fly.
        _icons.AnimateRewards(_rewards.Select(IconOf).Where(icon => _icons.GoalOf(icon.RewardInfo.GetRewardType()) != null));
        ReleaseCounters();
    }

    protected override void OnHideEnd() => _panelData?.OnClosed?.Invoke();

    protected override void OnDestroyed()
    {
        // Covers a panel that is destroyed without hiding; after a normal hide there is nothing
        // left to release.
        ReleaseCounters();
        base.OnDestroyed();
    }

    /// <summary>The pack at each click. One that has no such path takes as many clicks, and stays what it is.</summary>
    List<IRewardPackDefinition> GetRewardPackDefinitions()
    {
        var ids = _panelData.RewardPackDefinitionsIDs;
        if (ids.Count == 0) Log.Error("Reward pack definitions are null or empty");
        else if (ids.Count <= _config.PackUpgradeTapAmount) ids = [.. Enumerable.Repeat(ids[0], _config.PackUpgradeTapAmount + 1)];
        // Empty and unknown ids drop out, which also takes away their clicks. With no steps left,
        // the first click opens the pack.
        return [.. ids.Where(id => !string.IsNullOrEmpty(id)).Select(_looks.GetDefinition).OfType<IRewardPackDefinition>()];
    }

    void BUTTON_OnClick()
    {
        switch (_phase)
        {
            case Phase.Upgrading:
                // A quick click can come before the last spin has reached its top. The pending
                // look is shown now, so that no step is passed over.
                _upgrades.SyncVisualIfLate();
                _haptics.TriggerMediumImpact();
                if (!TryToUpgradePack()) OpenPack();
                break;
            case Phase.Opening:
                _pack.Hurry();
                break;
            case Phase.Revealing:
                _hasClicked = true;
                break;
            case Phase.Summary:
                Close();
                break;
        }
    }

    void BUTTON_OnSkipAllClick() => ShowSummary();

    bool TryToUpgradePack()
    {
        if (_currentPackIndex >= _steps.Count - 1) return false;
        _upgrades.Step(++_currentPackIndex);
        // The index has just been raised, so sounds run from 1, and the third click and later ones
        // share number 3.
        _audio.PlaySfx($"{TapSoundId}-{Math.Min(_currentPackIndex, 3)}");
        // Spin calls this on every tick of its second half; once the look is up to date, the
        // further calls do nothing.
        _pack.Spin(atTheTop: _upgrades.SyncVisualIfLate);
        return true;
    }

    void OpenPack()
    {
        _phase = Phase.Opening;
        _upgrades.Finish();
        _audio.PlaySfx(PackTapStinger);
        StartRoutine(ShowRewards());
    }

    IEnumerator ShowRewards()
    {
        yield return _pack.Burst();
        _phase = Phase.Revealing;
        _upgrades.Object.SetActive(false);
        _revealRoot.SetActive(true);
        for (var i = 0; i < _rewards.Count; i++)
        {
            DisplayReward(_rewards[i], remaining: _rewards.Count - i - 1);
            // A click made while the panel is still opening is kept, and takes effect once it has
            // opened.
            yield return Wait.Until(() => _hasClicked && PanelState != EUIPanelState.Opening);
            _haptics.TriggerLightImpact();
            _hasClicked = false;
            var discarded = Clock.RealTime + TryDiscardAnimation();
            // Waits for the old reward to leave, but another click cuts this short. DisplayReward
            // then clears that click, so it doesn't dismiss the next reward too.
            yield return Wait.Until(() => _hasClicked || Clock.RealTime >= discarded);
        }

        // A single reward has just been seen in full, so a summary would only repeat it.
        if (_rewards.Count > 1) ShowSummary();
        else Close();
    }

    float TryDiscardAnimation() => (_rewardDisplay.GetCurrentlyDisplayedItem() as UICardPackRewardWithAmount)?.StartDiscardAnimation() ?? 0;

    void DisplayReward(IRewardInfo reward, int remaining)
    {
        _hasClicked = false;
        _amountLeftText.Value = $"{remaining}";
        _amountLeftText.Object.SetActive(remaining > 0);
        _rewardDisplay.Display(reward);
        _pack.Spit(_rewardDisplay.Transform);
        _audio.PlaySfx(_rewardSound);

        // Items with an amount bring their own effects and sounds; others get the general effect.
        if (_rewardDisplay.GetCurrentlyDisplayedItem() is UICardPackRewardWithAmount item) item.StartAnimation();
        else World.Effects.Play(_revealEffect, _rewardDisplay.Transform);
    }

    void ShowSummary()
    {
        // Skip, back and the end of the reveal can all lead here, so a second call must do
        // nothing.
        if (_phase == Phase.Summary) return;
        _phase = Phase.Summary;
        StopAllRoutines();
        if (_rewards.Count == 0)
        {
            Close();
            return;
        }

        // Skipping also brings the pack to its last look, before it is hidden. If that raises the
        // rarity shown, the upgrade sound and effect still play.
        _upgrades.Step(_steps.Count - 1);
        _upgrades.SyncVisualIfLate();
        _rewardDisplay.Release();
        foreach (var part in new[] { _upgrades.Object, _pack.Object, _revealRoot, _skipAllButton }) part.SetActive(false);
        _summaryContainer.SetActive(true);
        _summaryGrid.SetItems(_rewards, _haptics.TriggerLightImpact);
        // One row is moved by 480, two by 300 and three by 100; from four rows on, the lookup
        // gives 0.
        _summaryGrid.Transform.LocalPosition = new Vector2(0, _summaryDrops.ElementAtOrDefault(_summaryGrid.RowsFor(_rewards.Count) - 1));
        if (_summaryGrid.Columns < 4 && _summaryGrid.RowsFor(_rewards.Count) < 3)
            _summaryGrid.Transform.LocalScale = new Vector2(_smallSummaryScale);
    }

    /// <summary>
    /// From the summary each icon starts at its own cell; before that, they all start where the
    /// current reward is shown.
    /// </summary>
    RewardIconData IconOf(IRewardInfo reward, int index) =>
        new(reward, _phase == Phase.Summary ? _summaryGrid.PositionOf(index) : _rewardDisplay.Transform.Position);

    void ReleaseCounters()
    {
        _releaseCounters?.Invoke();
        // Cleared so that hiding and then destroying the panel doesn't release the counters twice.
        _releaseCounters = null;
    }
}
