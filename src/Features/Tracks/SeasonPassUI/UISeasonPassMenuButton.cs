/*
 * Draws the season's ticket, the mark for waiting rewards and, where there are tiles, the rewards
 * of the next level. OnEnabled draws it all and subscribes to the service, and OnDisabled removes
 * the same handlers. A new season or an unlocked tier redraws everything, while a claim touches
 * only the mark. The update methods are virtual, so a derived button's versions also run from the
 * calls and subscriptions made here.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>A button with the season's ticket and a mark for waiting rewards. Given two tiles, it shows the next level's rewards.</summary>
public class UISeasonPassMenuButton : UISeasonPassXPDisplay
{
    protected Image ticketImage;
    protected SceneObject notification;
    protected ILocalizationService _localization;

    UIButton button;
    Text nameLabel;
    StringWithTranslation nameTemplate;
    UIRewardDisplay? rewardFree;
    UIRewardDisplay? rewardPremium;
    ISeasonPassConfig _config;

    void Construct(ISeasonPassConfig config, ILocalizationService localization) => (_config, _localization) = (config, localization);

    public (UIButton Button, Image Icon, StringWithTranslation Name) GetButtonInfo() => (button, ticketImage, nameTemplate);

    protected override void OnCreated() => nameLabel.SetKey(nameTemplate.Key);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateEverything();
        _pass.OnSeasonChanged += UpdateEverything;
        _pass.OnPremiumTierUnlocked += UpdateEverything;
        _pass.OnRewardClaimed += OnRewardClaimed;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _pass.OnSeasonChanged -= UpdateEverything;
        _pass.OnPremiumTierUnlocked -= UpdateEverything;
        _pass.OnRewardClaimed -= OnRewardClaimed;
    }

    /// <summary>
    /// New points can open a level, which changes both what can be claimed and which level comes
    /// next.
    /// </summary>
    protected override void OnXPChanged()
    {
        base.OnXPChanged();
        UpdateNotification();
        UpdateNextRewards();
    }

    protected virtual void UpdateEverything()
    {
        var look = _config.GetSeasonVisualData(_pass.GetCurrentSeason());
        // The second premium tier has a ticket of its own. When the season has no visual data or
        // no such icon, the sprite is left alone.
        if ((_pass.TierIsUnlocked(SeasonPassTier.PremiumTier2) ? look?.GetTicketIconPlus() : look?.GetTicketIcon()) is { } ticket)
            ticketImage.Sprite = ticket;
        DisplayAtOnce(_pass.GetCurrentTotalXP());
        UpdateNotification();
        UpdateNextRewards();
    }

    protected virtual void OnRewardClaimed(SeasonPassTier tier, int level) => UpdateNotification();

    protected virtual void UpdateNotification() => notification.SetActive(_pass.GetUnclaimedRewardAvailable());

    void UpdateNextRewards()
    {
        // Unclamped, so the end of the track can be told: with 50 levels, a player at 50 gets 51
        // and the preview is left as it is.
        var next = _pass.GetCurrentUnlockedLevel(clamped: false) + 1;
        if (next > _pass.GetLevelsCount()) return;
        Preview(rewardFree, SeasonPassTier.Free);
        Preview(rewardPremium, SeasonPassTier.PremiumTier1);

        void Preview(UIRewardDisplay? tile, SeasonPassTier tier)
        {
            // Either tile may be absent, and a tier may have no reward at this level.
            if (tile != null && _pass.GetReward(tier, next) is { } reward) tile.Display(reward.GetPreview());
        }
    }
}
