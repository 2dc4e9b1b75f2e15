/*
 * Adds a second paid reward and a button for buying the next level to the basic row. Show places
 * the two paid rewards at once, and OnUpdate animates them whenever the clock enters a new cycle.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SeasonPass;

/// <summary>A level with three tracks, whose two paid rewards take turns on top. The next level can be bought.</summary>
public sealed class UISeasonPassRewardsListItem : UISeasonPassRevampRewardsListItem
{
    UISeasonPassRewardItem plusReward;
    SceneObject unlockWithDiamondsButton;
    Text unlockDiamondsAmountText;
    UISeasonPassPremiumRewardsAnimatorSettings premiumRewardsAnimatorSettings = new();

    UISeasonPassPremiumRewardsAnimator? _animator;
    Action? _purchaseLevel;
    int _cycle;

    /// <summary>
    /// Whole periods of real time so far: at 7.5 seconds with a period of 3 this is 2.
    /// </summary>
    int Cycle => (int)(Clock.RealTime / premiumRewardsAnimatorSettings.AnimationPeriod);

    /// <summary>
    /// A claimable plus reward goes on top, otherwise a claimable PremiumTier1 reward does. With
    /// neither claimable, plus is on top in even cycles. A hidden plus reward never is.
    /// </summary>
    bool IsPlusOnTop => plusReward.Object.ActiveSelf && (_pass.CanClaimReward(SeasonPassTier.PremiumTier2, _level)
        || !_pass.CanClaimReward(SeasonPassTier.PremiumTier1, _level) && Cycle % 2 == 0);

    public override void Show(int level, SeasonTrackClicks clicks)
    {
        base.Show(level, clicks);
        _purchaseLevel = clicks.PurchaseLevel;
        plusReward.Show(SeasonPassTier.PremiumTier2, level, clicks.Reward);
        // Made once and kept when the row is shown for another level.
        _animator ??= new(premiumReward.Transform, plusReward.Transform, premiumRewardsAnimatorSettings);
        _animator.ShowImmediately(IsPlusOnTop);
        _cycle = Cycle;
    }

    protected override void OnUpdate()
    {
        if (_cycle == Cycle) return;
        _cycle = Cycle;
        _animator?.Animate(IsPlusOnTop);
    }

    protected override void UpdateLevel()
    {
        base.UpdateLevel();
        // Only the row right after the unlocked level offers the purchase: with 5 unlocked, row 6.
        unlockWithDiamondsButton.SetActive(_level == _pass.GetCurrentUnlockedLevel(clamped: false) + 1);
        unlockDiamondsAmountText.Value = _pass.GetLevelPurchaseCost().GetCostTextWithIcon();
    }

    void BUTTON_PurchaseLevelForDiamonds() => _purchaseLevel?.Invoke();
}
