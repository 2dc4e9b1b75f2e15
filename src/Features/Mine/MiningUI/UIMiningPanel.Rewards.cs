/*
 * Shows the depth and its next reward, and the mining reward with its progress and timer, and lets
 * the player claim either. Both pass through ShowReward, which compares progress with the reward's
 * goal, and both claims end in OnClaimed, which sends the icons off and draws what comes next.
 * Depth is counted in _currentDepth, which ShiftRows raises row by row and UpdateDisplay sets anew
 * from the service; mining progress is read from the service each time.
 */
using System.Numerics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mining;

// The depth with its next reward, and the cart.
public sealed partial class UIMiningPanel
{
    Text _depthLabel, _depthRewardDepthLabel;
    string _depthFormat = "", _depthRewardFormat = "";
    UIRewardDisplay _depthRewardDisplay, _miningRewardDisplay;
    SceneObject _depthRewardAvailabilityEffect, _miningRewardAvailabilityEffect, _miningRewardHolder;
    UIProgressBar _miningRewardProgressSlider;
    string _miningRewardProgressFormat = "{0}/{1}";
    UITimerDisplay _miningRewardsRefreshTimer;
    string _rewardReadySound = "";

    /// <summary>Follows the board on its way down, not the service.</summary>
    BigInteger _currentDepth;

    void UpdateDepth()
    {
        _depthLabel.SetKey(_depthFormat, _currentDepth);
        var next = _miningService.GetCurrentDepthReward();
        _depthRewardDepthLabel.SetKey(_depthRewardFormat, next.Progress);
        // Measured by the panel's own depth, so the reward lights up when the board gets there.
        ShowReward(next, _currentDepth, _depthRewardDisplay, _depthRewardAvailabilityEffect);
    }

    void UpdateMiningReward()
    {
        _miningRewardHolder.SetActive(_miningService.IsMiningRewardAvailable());
        if (!_miningRewardHolder.ActiveSelf) return;
        var (next, progress) = (_miningService.GetCurrentMiningReward(), _miningService.GetProgressForMiningRewards());
        // 30 of 120 fills a quarter, and 150 of 120 stays at 1. Below zero the bar is empty,
        // though the text still shows the plain number.
        _miningRewardProgressSlider.Amount = progress >= next.Progress ? 1 : (float)BigInteger.Max(progress, 0) / (float)next.Progress;
        _miningRewardProgressSlider.Value = string.Format(_miningRewardProgressFormat, progress, next.Progress);
        _miningRewardsRefreshTimer.SetEndTime(_miningService.GetMiningRewardsRefreshDate(), isServerTime: true);
        ShowReward(next, progress, _miningRewardDisplay, _miningRewardAvailabilityEffect);
    }

    void ShowReward(ProgressReward next, BigInteger progress, UIRewardDisplay display, SceneObject availabilityEffect)
    {
        if (next.Reward != null) display.Display(next.Reward.GetPreview());
        else display.Release();

        var isReached = progress >= next.Progress;
        // Only the change from unreached to reached is celebrated, so this has to be asked before
        // SetActive below overwrites the old state.
        if (isReached && !availabilityEffect.ActiveSelf && IsOpened())
        {
            _audioService.PlaySfx(_rewardReadySound);
            display.Transform.JPunch(new Vector2(0.3f), 0.4f);
        }

        availabilityEffect.SetActive(isReached);
    }

    void BUTTON_TryClaimDepthReward()
    {
        if (HasGrid) _miningService.TryClaimCurrentDepthReward(granted => OnClaimed(granted, _depthRewardDisplay, UpdateDepth));
    }

    void BUTTON_TryClaimMiningReward()
    {
        if (HasGrid) _miningService.TryClaimCurrentMiningReward(granted => OnClaimed(granted, _miningRewardDisplay, UpdateMiningReward));
    }

    void OnClaimed(List<IRewardInfo>? granted, UIRewardDisplay display, Action showNext)
    {
        // A null result flies no icons, but the display is still redrawn. The icons are sent
        // first, from where the claimed reward stands.
        _rewardIconsService.AnimateRewards(granted?.ConvertAll(reward => new RewardIconData(reward, display.Transform.Position)) ?? []);
        showNext();
        display.Object.JLandInScale(scaleFromMultiplier: 0.2f, ease: Ease.EaseOutBack);
    }
}
