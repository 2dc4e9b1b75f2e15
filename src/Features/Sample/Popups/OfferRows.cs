/*
 * Builds the rows of a popup that sells several offers. The base class sets up the button and adds
 * a line for each item; one row feeds it a single offer, the other a whole set at its common
 * price. The popup supplies what a press does.
 */
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>A reward beside its price.</summary>
public abstract class OfferRow : Component
{
    Template<OfferPopupItemUI> _offerPopupItemUIPrefab;
    SceneObject _itemsContainer;
    OfferPurchaseBtnUI _purchaseBtnUI;

    IInstantiator _instantiator;

    protected void Show(Reward? reward, IPrice? price, Action onPurchase)
    {
        _purchaseBtnUI.Setup(price, onPurchase);
        // Without a reward the row has no item lines, but keeps its button.
        foreach (var entry in reward?.items ?? []) _instantiator.Instantiate(_offerPopupItemUIPrefab, _itemsContainer).Init(entry);
    }

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;
}

public sealed class TWOPOItemUI : OfferRow
{
    Text _titleTXT;

    public void Setup(Offer offer, Action onPurchase)
    {
        Object.Name = offer.id;
        _titleTXT.ShowPlain(offer.visual.title);
        Show(offer.reward, offer.price, onPurchase);
    }
}

public sealed class BuyAllPOItemUI : OfferRow
{
    /// <summary>
    /// The rewards of the set's features are combined first, so that one row shows all that the
    /// common price buys.
    /// </summary>
    public void Setup(NPO npo, Action onPurchase) => Show(npo.CombineFeaturesRewards(), npo.buyAllPrice, onPurchase);
}
