/*
 * Answers the create and enchant buttons of the selected-item view. Enchanting takes two presses:
 * the first, with nothing chosen to consume, asks the provider to start the choice, and a later
 * one spends the chosen copy or token. After a success the stars are claimed at once, but their
 * flight is handed to the result panel as a callback for when it has closed.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public sealed partial class UISGradeGearSelectedItemView
{
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.sgear_enhancing;

    IYellowStarsService _yellowStarsService;
    IYellowStarsAnimationService _yellowStarsAnimationService;
    IYellowStarsRewardsConfig _yellowStarsRewardsConfig;
    Action<SGearEnhancementResultPanelData>? _openEnhancementResultPanelCallback;

    bool HasChosenWhatToConsume =>
        _selectedItemProvider.IsSGearTokenSelectedToConsume || _selectedItemProvider.GetItemSelectedToConsume() != null;

    void Construct(IYellowStarsService stars, IYellowStarsAnimationService flyingStars, IYellowStarsRewardsConfig starRewards) =>
        (_yellowStarsService, _yellowStarsAnimationService, _yellowStarsRewardsConfig) = (stars, flyingStars, starRewards);

    public void SetOpenEnhancementResultPanelCallback(Action<SGearEnhancementResultPanelData> callback) =>
        _openEnhancementResultPanelCallback = callback;

    void BUTTON_Create() => _selectedItemProvider.CreateSelectedItem();

    void BUTTON_Enchant()
    {
        if (_selectedItemProvider.GetSelectedServiceItem() is not { } item) return;
        if (!HasChosenWhatToConsume)
        {
            _selectedItemProvider.StartSelectingItemToConsume();
            return;
        }

        // Read now: enhancing clears the choice, and at the top it takes the button away.
        var (copy, from) = (_selectedItemProvider.GetItemSelectedToConsume(), _enchantButton.ScreenRect.Center);
        // Something has been chosen by now, so a null copy can mean nothing but the token.
        var isEnhanced = copy == null
            ? _enhanceService.TryEnhance(item, isTokenUsedAsItemToConsume: true, out var reward)
            : _enhanceService.TryEnhance(item, copy, out reward);
        if (!isEnhanced) return;
        if (reward == null)
        {
            Log.Error("Reward is null after successful enhancement.");
            return;
        }

        // The level is read after the enhancement, so the stars are those for the level just
        // reached. An amount of 0 claims nothing and leaves the panel without a callback.
        var stars = _yellowStarsRewardsConfig.GetYellowStarsForSGearEnhancement(item.SGradeEnchantmentLevel) is > 0 and var count
            ? _yellowStarsService.ClaimYellowStarsReward(count, Placement)
            : null;
        _openEnhancementResultPanelCallback?.Invoke(new SGearEnhancementResultPanelData(item, copy, copy == null, reward,
            stars == null ? null : () => _yellowStarsAnimationService.AnimateYellowStarsReward(stars, from, Placement)));
    }
}
