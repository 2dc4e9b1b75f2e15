using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>One line of a reward, as its picture and amount.</summary>
public sealed class OfferPopupItemUI : Component
{
    Text _amountTxt;
    Image _icon;

    Kestrova _kestrova;
    UIOffersConfigSO _uiConfig;

    /// <summary>An item that the document doesn't know gets the default picture.</summary>
    public void Init(ItemToQuantity entry)
    {
        _icon.Sprite = _uiConfig.GetItemImageById(_kestrova.FeatureClient.GetItemById(entry.itemId)?.name);
        _amountTxt.Value = $"{entry.quantity}";
    }

    void Construct(Kestrova kestrova, UIOffersConfigSO uiConfig) => (_kestrova, _uiConfig) = (kestrova, uiConfig);
}
