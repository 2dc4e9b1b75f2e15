/*
 * Fills the middle of an offer's card. Initialize places the value sticker, writes its text as a
 * discount or as a worth, and then spawns the reward displays; subclasses build on it by
 * overriding the text steps or Initialize itself. SetOfferType is a separate call, which records
 * the type and shows the picture for it.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>The middle of an offer's card in a shop: its picture, its rewards and the sticker that says what it is worth.</summary>
public abstract class UIOfferVisual : Component
{
    protected Text _valueText;

    Template<UIRewardDisplay> _rewardDisplayPrefab;
    SceneObject _rewardDisplayParent;
    StringWithTranslation _valueStringWithTranslation;
    string _discountStringFormat = "-{0}%\nOFF";
    Box _valueStickerRT, _valueStickerShopPositionRT;
    List<RewardVisualStackRule> _rewardVisualStackRules = [];
    EOfferType _offerType;
    ILocalizationService _localizationService;
    IInstantiator _instantiator;

    void Construct(ILocalizationService localization, IInstantiator instantiator) =>
        (_localizationService, _instantiator) = (localization, instantiator);

    public EOfferType GetOfferType() => _offerType;

    /// <summary>One template serves several kinds, so whoever makes a visual says which it is.</summary>
    public void SetOfferType(EOfferType offerType) => UIOfferPicture.ShowIn(Object, _offerType = offerType);

    public virtual void Initialize(
        List<IReward> rewards, OfferValueDefinition? offerValueDefinition, OfferValueDisplayMode displayMode, bool isShownInShop)
    {
        TryUpdateValueStickerPosition(isShownInShop);
        // Without a definition the text is emptied. In discount mode the tier's integer value is
        // itself the percentage to print.
        if (offerValueDefinition is not { } worth) _valueText.Value = "";
        else if (displayMode == OfferValueDisplayMode.DiscountTier) UpdateDiscountText((int)worth.DiscountTier, worth.Value);
        else UpdateValueText(worth.Value);
        SpawnRewards(rewards);
    }

    protected virtual void UpdateValueText(float value)
    {
        // A value of 1 or less hides the sticker. A value of 1.2 shows it, and the text rounds it
        // up to 2.
        _valueStickerRT.Object.SetActive(value > 1);
        _valueText.Value = _localizationService.GetTranslation(_valueStringWithTranslation, MathF.Ceiling(value));
    }

    /// <summary>
    /// The percentage is printed as it comes, so 30 gives "-30%" above "OFF" in the default format;
    /// the value only decides whether the sticker shows.
    /// </summary>
    protected virtual void UpdateDiscountText(int discountPercent, float value)
    {
        _valueStickerRT.Object.SetActive(value > 1);
        _valueText.Value = string.Format(_discountStringFormat, discountPercent);
    }

    void TryUpdateValueStickerPosition(bool isShownInShop)
    {
        // Outside a shop the sticker keeps the place it already has.
        if (isShownInShop)
            (_valueStickerRT.Anchor, _valueStickerRT.At) = (_valueStickerShopPositionRT.Anchor, _valueStickerShopPositionRT.At);
    }

    void SpawnRewards(List<IReward> rewards)
    {
        // The old displays go first, so a second Initialize replaces the rewards instead of adding
        // to them.
        _rewardDisplayParent.DestroyChildren();
        foreach (var reward in rewards)
        {
            if (reward == null) throw new InvalidOperationException("Reward is null");

            var stacks = OfferRewardVisualStackSplitter.BuildDisplayRewards(reward, _rewardVisualStackRules, nameof(UIOfferVisual), Log);
            // One reward can give several displays, one for each stack that the splitter returns.
            foreach (var stack in stacks) _instantiator.Instantiate(_rewardDisplayPrefab, _rewardDisplayParent).Display(stack);
        }
    }
}

/// <summary>The visual of every offer that needs no more than its drawing.</summary>
public class UIValueToDiscountOfferVisual : UIOfferVisual;
