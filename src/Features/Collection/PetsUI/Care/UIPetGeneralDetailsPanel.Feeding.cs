/*
 * Prices the next level of the shown pet and carries out the feeding. UpdateCosts paints the price
 * and both buttons from the pet and the food wallet, and runs on showing and when food, copies or
 * level change. Both click handlers go through Feed, which on success claims yellow stars for
 * levels reached for the first time and on failure offers to exchange for missing food.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

public sealed partial class UIPetGeneralDetailsPanel
{
    SceneObject _costsContainer;
    SceneObject _copiesCostContainer;
    Text _copiesCostText;
    Image _copiesRarityBackground;
    Image _copiesIcon;
    Text _petFoodCostText;
    Color _unaffordableCostColor = Palette.Lacking;
    UIButton _levelUpButton;
    SceneObject _levelUpNotification;
    StringWithTranslation _levelUpStringTemplate = "pets.levelUp";
    StringWithTranslation _maxedStringTemplate = "pets.levelUp.maxed";
    UIButton _maxLevelUpButton;

    IRewardsService _rewards;
    IYellowStarsAnimationService _stars;
    IYellowStarsRewardsConfig _starsConfig;

    void Construct(IRewardsService rewards, IYellowStarsAnimationService stars, IYellowStarsRewardsConfig starsConfig) =>
        (_rewards, _stars, _starsConfig) = (rewards, stars, starsConfig);

    void UpdateCosts()
    {
        var affordable = Pet.GetAffordableLevelUpsCount();
        _costsContainer.SetActive(!Pet.IsMaxLevel);
        _levelUpNotification.SetActive(affordable > 0);
        _levelUpButton.Text = (Pet.IsMaxLevel ? _maxedStringTemplate : _levelUpStringTemplate).Key;
        _maxLevelUpButton.Interactable = affordable > 0;
        // Three payable levels read "(+3)"; with none the detail is blank and the button is off.
        _maxLevelUpButton.Detail = affordable > 0 ? $"(+{affordable})" : "";
        if (Pet.IsMaxLevel)
        {
            // At the top level there is no next price to ask for, so the fields below keep their
            // old values inside the hidden container.
            _levelUpButton.Interactable = false;
            return;
        }

        // Missing food can be bought, so only missing copies switch the button off.
        var copies = Pet.GetCopiesAmountForLevelUp(Pet.Level);
        (_levelUpButton.Interactable, _levelUpButton.Dimmed) = (Pet.CopiesAmount >= copies, affordable < 1);
        // A level may need no copies, and then only the food price is left to see.
        _copiesCostContainer.SetActive(copies > 0);
        _copiesCostText.Value = PetLooks.Price(Pet.CopiesAmount, copies, _unaffordableCostColor);
        _copiesRarityBackground.Sprite = Pet.Rarity.TileBackground;
        _copiesIcon.Sprite = Pet.PetDefinition.GetIcon();
        _petFoodCostText.Value = PetLooks.Price(_food.Amount, Pet.GetPetFoodAmountForLevelUp(Pet.Level), _unaffordableCostColor);
    }

    void Feed(Action<Action<PurchaseResult>> tryLevelUp)
    {
        // Read before the attempt, because a successful one can raise HighestLevel before the
        // callback runs.
        var highestBefore = Pet.HighestLevel;
        tryLevelUp(result =>
        {
            if (result.HasSucceeded) ClaimYellowStars(highestBefore);
            else OfferMissingFood();
        });
    }

    // Starting over returns all that was paid, so a level earns its stars only the first time.
    void ClaimYellowStars(int highestBefore)
    {
        // Adds up the levels above the old record: from 10 to 13 it is Range(11, 3), so 11, 12 and
        // 13. If the record has not moved, the range is empty and the sum is 0.
        var stars = Enumerable.Range(highestBefore + 1, Pet.HighestLevel - highestBefore)
            .Sum(level => _starsConfig.GetYellowStarsForPetLevelUp(Pet.Rarity, level));
        if (stars < 1) return;
        _stars.ClaimAndAnimateYellowStarsReward(stars, _levelUpButton.ScreenRect.Center, EAnalyticsPlacementType.pet_level_up);
    }

    /// <summary>
    /// Reached after a failed attempt whatever its cause, so the exchange opens only if a shortfall
    /// ended up in the list.
    /// </summary>
    void OfferMissingFood()
    {
        List<IReward> missing = [];
        missing.AddShortfall(Pet.PetFoodCostInfoForLevelUp, _rewards.CreatePetFoodReward);
        if (missing.Count > 0) _panelService.Open<ICurrencyExchangePanel>(new CurrencyExchangePanelData(missing));
    }

    void BUTTON_OnLevelUpClick() => Feed(Pet.TryLevelUp);

    void BUTTON_OnMaxLevelUpClick() => Feed(Pet.TryLevelUpMaxAffordable);
}
