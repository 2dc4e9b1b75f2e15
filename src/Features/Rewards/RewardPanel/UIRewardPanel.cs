/*
 * Runs the reward window from reveal to flight. OnShowStart holds back the counters and starts
 * ShowRewards, which shows one reward per tap through DisplayReward. The last tap or the skip
 * button leads to the summary, or straight to closing if there is only one reward. When hiding
 * starts, the icons are sent off from where the rewards stand and the counters are released.
 * Whether the summary is active serves as the state that the back button, the routine and IconOf
 * go by.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.Features.Rewards.Icons;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Rewards;

/// <summary>Shows what has just been granted: one reward at each tap, then all together. On closing they fly to their counters.</summary>
public sealed class UIRewardPanel : UIPanel<UIRewardPanelData>, IRewardPanel
{
    UIDim _dim;
    SceneObject _bigRewardLayout;
    UIRewardDisplay _rewardDisplay;

    /// <summary>The middle of the big reward's picture.</summary>
    Transform _spotlight;

    Text _amountLeftText;
    SceneObject _skipAllButton;
    SceneObject _tapHint;
    SceneObject _summaryContainer;
    RewardSummaryGrid _summaryGrid;
    SceneObject _continueButton;
    Placement _summaryLight;

    /// <summary>How much lower a summary of one row stands, in the light of the reveals.</summary>
    float _singleRowDrop = 280;

    /// <summary>How much higher a summary stands that has to scroll, and how much longer it is.</summary>
    float _longRise = 150, _longGain = 205;

    RewardLooks _looks;
    string _revealEffect = "";
    string _rewardSound = "";
    string _rewardLevelUpSound = "";

    IRewardsService _rewards;
    RewardIconsService _icons;
    IAudioService _audio;
    IHapticService _haptics;
    /// <summary>
    /// The releases of all held counters in one delegate. Null means that none are held, and
    /// OnHideStart then sends no icons off.
    /// </summary>
    Action? _releaseCounters;
    /// <summary>
    /// Set by a tap and cleared by DisplayReward, so one tap moves on by one reward.
    /// </summary>
    bool _hasClicked;

    List<IRewardInfo> RewardInfos => _panelData?.RewardInfos ?? [];

    void Construct(IRewardsService rewards, RewardIconsService icons, IAudioService audio, IHapticService haptics) =>
        (_rewards, _icons, _audio, _haptics) = (rewards, icons, audio, haptics);

    public override void OnShowStart()
    {
        // Shown again after a screen has covered it, the summary stays as it is.
        if (_summaryContainer.ActiveSelf) return;
        if (RewardInfos.Count == 0)
        {
            Close();
            return;
        }

        _icons.MakeWay();
        // Stacking comes before the counters are held and the routine starts, so that both go
        // through the stacked list.
        _rewards.StackRewardInfos(RewardInfos);
        // Showing can start again during the reveals; without this the new holds would be added on
        // top of the old ones.
        ReleaseCounters();
        foreach (var info in RewardInfos) _releaseCounters += _icons.HoldBack(info);

        _bigRewardLayout.SetActive(true);
        _continueButton.SetActive(_panelData.ShowSummaryContainer);
        _tapHint.SetActive(!_panelData.ShowSummaryContainer);
        StartRoutine(ShowRewards());
    }

    public override bool OnBackPressed()
    {
        // With several rewards, back first leads to the summary and then closes; with one it
        // closes at once.
        if (_summaryContainer.ActiveSelf) Close();
        else BUTTON_OnSkipAllClick();
        return true;
    }

    protected override void OnHideStart()
    {
        if (_releaseCounters == null) return;
        // IconOf gets the index before the filter runs, so each icon starts from its own tile;
        // filtering first would shift the positions. Rewards whose type has no goal are left out.
        _icons.AnimateRewards(RewardInfos.Select(IconOf).Where(icon => _icons.GoalOf(icon.RewardInfo.GetRewardType()) != null));
        ReleaseCounters();
    }

    protected override void OnHideEnd() => _panelData?.OnPanelClosed?.Invoke();

    protected override void OnDestroyed()
    {
        // Covers a panel destroyed without hiding, whose counters would otherwise stay held. After
        // a normal hide the delegate is null and nothing happens.
        ReleaseCounters();
        base.OnDestroyed();
    }

    void BUTTON_OnClick() => _hasClicked = true;

    void BUTTON_OnSkipAllClick()
    {
        if (RewardInfos.Count > 1) ShowSummary();
        else Close();
    }

    IEnumerator ShowRewards()
    {
        for (var i = 0; i < RewardInfos.Count; i++)
        {
            DisplayReward(RewardInfos[i], remaining: RewardInfos.Count - i - 1);
            // A tap during the opening is not lost: the flag stays set and counts as soon as the
            // opening is over.
            yield return Wait.Until(() => _hasClicked && PanelState != EUIPanelState.Opening);
            // The skip button may have brought up the summary during the wait; going on would
            // reveal behind it and build it a second time.
            if (_summaryContainer.ActiveSelf) yield break;
            _haptics.TriggerLightImpact();
        }

        BUTTON_OnSkipAllClick();
    }

    void DisplayReward(IRewardInfo info, int remaining)
    {
        _hasClicked = false;
        _amountLeftText.Value = $"{remaining}";
        _amountLeftText.Object.SetActive(remaining > 0);
        _skipAllButton.SetActive(remaining > 0);
        _rewardDisplay.Display(info);
        // Only the color changes and the rays keep their alpha. A reward without a look leaves the
        // former color.
        if (_looks.Find(info) is { } look) _dim.Rays = look.Highlight.WithAlpha(_dim.Rays.A);

        var big = _rewardDisplay.Transform;
        big.KillTweens();
        big.LocalScale = new Vector2(0.6f);
        big.ScaleTo(1, 0.3f).Eased(Ease.EaseOutBack).InRealTime();
        // Completing the old punch puts the text back to its resting scale, so quick taps do not
        // add up. The picture needs no such thing, as its scale is set outright.
        _amountLeftText.Transform.KillTweens(complete: true);
        _amountLeftText.Transform.PunchScale(new Vector2(0.1f), 0.5f).InRealTime();
        World.Effects.Play(_revealEffect, _spotlight);
        _audio.PlaySfx(_panelData.PlayLevelUpSound ? _rewardLevelUpSound : _rewardSound);
    }

    void ShowSummary()
    {
        _rewardDisplay.Release();
        _bigRewardLayout.SetActive(false);
        _summaryContainer.SetActive(true);
        _continueButton.SetActive(true);
        var rows = _summaryGrid.RowsFor(RewardInfos.Count);
        // Positive is lower. At four tiles a row, 3 rewards make one row and drop by 280, 5 to 12
        // stay in place, and 13 make four rows and rise by 150.
        var drop = new Vector2(0, rows switch { 1 => _singleRowDrop, > 3 => -_longRise, _ => 0 });
        _summaryContainer.Transform.LocalPosition = drop;
        // The light moves by the same offset as the container, so it stays on the summary.
        if (rows > 1) _dim.Light = _summaryLight with { Middle = _summaryLight.Middle + drop };
        // Must come before SetItems, which works out the tiles' scale from the list's height.
        if (rows > 3) _summaryGrid.Lengthen(_longGain);
        _dim.Rays = Palette.Gold.WithAlpha(_dim.Rays.A / 2);
        _summaryGrid.SetItems(RewardInfos, _haptics.TriggerLightImpact);
    }

    /// <summary>
    /// Closed before any summary, as with a single reward, the icon starts from the big picture
    /// instead of a tile.
    /// </summary>
    RewardIconData IconOf(IRewardInfo info, int index) =>
        new(info, _summaryContainer.ActiveSelf ? _summaryGrid.PositionOf(index) : _spotlight.Position);

    void ReleaseCounters()
    {
        // Clearing the delegate after the call makes a second release harmless.
        _releaseCounters?.Invoke();
        _releaseCounters = null;
    }
}
