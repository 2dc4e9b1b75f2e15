/*
 * Shows the reward of one tier at one level and keeps its state current. Show binds the slot to
 * its tier, level and click callback; service events then lead to Refresh, which hands the flags
 * reached, owned and claimed to UpdateStatus. The premium subclass adds its frames there. A click
 * only passes tier and level on, and the claim is left to the callback.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.SeasonPass;

/// <summary>One track's reward at one level; hidden where the track has none.</summary>
public class UISeasonPassRewardItem : UIRewardSlot
{
    protected SeasonPassTier _tier;

    ISeasonPassService _pass;
    Action<SeasonPassTier, int>? _onClick;
    int _level;

    void Initialize(ISeasonPassService pass) => _pass = pass;

    public void Show(SeasonPassTier tier, int level, Action<SeasonPassTier, int> onClick)
    {
        (_tier, _level, _onClick) = (tier, level, onClick);
        var reward = _pass.GetReward(tier, level);
        // Also switches a slot back on that an earlier Show had hidden.
        Object.SetActive(reward != null);
        if (reward == null) return;
        rewardDisplay.Display(reward.GetPreview());
        Refresh();
    }

    protected override void OnEnabled()
    {
        _pass.OnLevelChanged += Refresh;
        _pass.OnPremiumTierUnlocked += Refresh;
        _pass.OnRewardClaimed += OnRewardClaimed;
    }

    protected override void OnDisabled()
    {
        _pass.OnLevelChanged -= Refresh;
        _pass.OnPremiumTierUnlocked -= Refresh;
        _pass.OnRewardClaimed -= OnRewardClaimed;
    }

    protected void BUTTON_Claim() => _onClick?.Invoke(_tier, _level);

    void OnRewardClaimed(SeasonPassTier tier, int level)
    {
        // The event reports claims of other slots too, so only the matching tier and level cause a
        // redraw.
        if (tier == _tier && level == _level) Refresh();
    }

    void Refresh()
    {
        // The level is 0 until the first Show, so events that come earlier are ignored.
        if (_level < 1) return;
        UpdateStatus(_pass.GetCurrentUnlockedLevel(clamped: false) >= _level, _pass.TierIsUnlocked(_tier),
            _pass.GetRewardClaimed(_tier, _level));
    }
}

/// <summary>A paid reward, which wears its track's frame until it is taken.</summary>
public sealed class UISeasonPassRewardItemPremium : UISeasonPassRewardItem
{
    SceneObject tier1Background;
    SceneObject tier2Background;

    public override void UpdateStatus(bool isReached, bool isOwned, bool isClaimed)
    {
        base.UpdateStatus(isReached, isOwned, isClaimed);
        // At most one frame is on, and once the reward is claimed both are off.
        tier1Background.SetActive(_tier == SeasonPassTier.PremiumTier1 && !isClaimed);
        tier2Background.SetActive(_tier == SeasonPassTier.PremiumTier2 && !isClaimed);
    }
}
