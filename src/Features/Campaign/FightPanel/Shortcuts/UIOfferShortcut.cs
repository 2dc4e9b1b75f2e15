/*
 * Base of the offer buttons at home: it shows the name and the value sticker, and runs the
 * callback on a click. The maker sets the kind first and then calls Initialize, which stores the
 * name and callback and lets a derived class draw the rewards. The name is kept so it can be
 * translated again when the language changes.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>An offer's button at home, with its name and a sticker that says what it is worth.</summary>
public abstract class UIOfferShortcut : Component
{
    Text _offerNameText, _valueText;
    SceneObject _valueSticker;

    EOfferType _offerType;
    ILocalizationService _localization;
    /// <summary>
    /// Null until Initialize; a button enabled before that shows an empty name.
    /// </summary>
    StringWithTranslation? _name;
    Action? _onClick;

    void Construct(ILocalizationService localization) => _localization = localization;

    public EOfferType GetOfferType() => _offerType;

    /// <summary>One template serves several kinds, so whoever makes a button says which it is.</summary>
    public void SetOfferType(EOfferType offerType) => UIOfferPicture.ShowIn(Object, _offerType = offerType);

    public void Initialize(List<IReward> rewards, IOfferConfig config, OfferValueDefinition? offerValueDefinition, Action onClick)
    {
        (_name, _onClick) = (config.GetOfferName(), onClick);
        ShowName();
        ShowRewards(rewards);
        // A value of 1 or no value hides the sticker, while 2 shows it.
        _valueSticker.SetActive(offerValueDefinition is { Value: > 1 });
        if (offerValueDefinition is not { } worth) return;

        var isDiscount = config.GetOfferValueDefinition()?.DisplayMode == OfferValueDisplayMode.DiscountTier;
        // A discount tier numbered 30 reads "-30%" in the default format; otherwise the value goes
        // in as a multiplier.
        if (isDiscount) _valueText.Value = string.Format(DiscountFormat, (int)worth.DiscountTier);
        else _valueText.SetKey("offer.sticker.times", worth.Value);
    }

    protected virtual string DiscountFormat => "-{0}%";

    protected virtual void ShowRewards(List<IReward> rewards) { }

    protected override void OnEnabled()
    {
        // The language may have changed while the button was disabled and not listening.
        ShowName();
        _localization.OnCurrentLanguageCodeChanged += ShowName;
    }

    protected override void OnDisabled() => _localization.OnCurrentLanguageCodeChanged -= ShowName;

    protected void BUTTON_ON_CLICK() => _onClick?.Invoke();

    void ShowName() => _offerNameText.Value = _name == null ? "" : _localization.GetTranslation(_name);
}

/// <summary>
/// Adds nothing to the base, which is abstract and can't be created itself.
/// </summary>
public sealed class UIOneTimeOfferShortcut : UIOfferShortcut;
