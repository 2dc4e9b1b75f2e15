using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The name and the colours of an offer's card in the shop.</summary>
public sealed class UIOfferCardFace : Component
{
    Text _offerNameText;
    Graphic _backgroundImage, _light;
    Shape _frame;
    ILocalizationService _localization;

    void Construct(ILocalizationService localization) => _localization = localization;

    public void Show(IOfferConfig config)
    {
        _offerNameText.Value = _localization.GetTranslation(config.GetOfferName());
        UIOfferPicture.ShowIn(Object, config.GetOfferType());

        // A live offer that names no colours has none for the inside, and keeps the template's.
        if (config.GetOfferColorScheme() is not { } colors || colors.GetInnerBackgroundColor().A == 0) return;
        _backgroundImage.Color = colors.GetInnerBackgroundColor();
        (_frame.Color, _frame.BottomColor) = (colors.GetBackgroundColor(), colors.GetRewardsBackgroundColor());
        _light.Color = colors.GetBackgroundGradientColor();
    }
}
