/*
 * Lists a set's offers as rows, with one more for buying all of them, and closes after a
 * successful purchase. The rows carry the actions, and the result comes back as a status.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>The popup of two or three offers, of which one is bought, or all together.</summary>
public sealed class TwoThreePOPopupUI : FeaturePopup
{
    Template<TWOPOItemUI> _twoPOItemUIPrefab;
    Template<BuyAllPOItemUI> _buyAllPOItemUIPrefab;
    SceneObject _itemsContainer;

    public override void Show()
    {
        var npo = (NPO)_feature;
        foreach (var offer in npo.Features.Cast<Offer>())
        {
            Instantiator.Instantiate(_twoPOItemUIPrefab, _itemsContainer).Setup(offer, () =>
            {
                // Chosen before Purchase, which is called on the set and not on the offer.
                npo.SelectedFeature = offer;
                Purchase();
            });
        }
        // The row for all appears when the set has a price for it.
        if (npo.buyAllPrice != null) Instantiator.Instantiate(_buyAllPOItemUIPrefab, _itemsContainer).Setup(npo, npo.PurchaseAllFeatures);
    }

    public override void OnStatusChanged(string status, IFeature feature)
    {
        base.OnStatusChanged(status, feature);
        if (status != nameof(FeatureSetStatus.SubFeaturePurchaseSuccess)) return;
        Cheer();
        Hide();
    }
}
