using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>The popup of a chain: the steps that are left, of which the topmost can be bought.</summary>
public sealed class NPOPopupUI : FeaturePopup
{
    Template<NPOOfferItemUI> _offerItemPrefab;
    SceneObject _offersContainer;
    SceneObject _endlessMark;

    readonly List<NPOOfferItemUI> _offersNPO = [];
    NPO _npo;

    public override void Show()
    {
        _npo = (NPO)_feature;
        _endlessMark.SetActive(_npo.isEndless);
        var (first, count) = (_npo.CurrentStep, _npo.Features.Count);
        for (var step = first; step < (_npo.isEndless ? first + count : count); step++)
        {
            var offer = (Offer)_npo.Features[step % count];
            var row = Instantiator.Instantiate(_offerItemPrefab, _offersContainer);
            row.SetUpNPOOfferItem(offer, () => PurchaseClicked(offer), this, isLast: step + 1 == count);
            row.Unlock(step == first);
            _offersNPO.Add(row);
        }

        // The window fits the steps that are left, and doesn't jump when one goes.
        World.Interface.UpdateLayout();
        var column = _offersContainer.GetComponent<Box>()!;
        column.MinSize = column.Rect.Size;
    }

    public override void OnStatusChanged(string status, IFeature feature)
    {
        base.OnStatusChanged(status, feature);
        if (status != nameof(FeatureSetStatus.SubFeaturePurchaseSuccess)) return;
        Cheer();
        var bought = _offersNPO.Find(row => row.Offer == _npo.SelectedFeature);
        if (_npo.isEndless) bought?.MoveToBottom();
        else bought?.Hide();
    }

    // A step waits until the one before has left: two rows can't slide at once, and a finished chain is back at its first step.
    void PurchaseClicked(Offer offer)
    {
        if (offer.id != _npo.Features[_npo.CurrentStep].id || _offersNPO.Exists(row => row.IsLeaving)) return;
        _npo.SelectedFeature = offer;
        Purchase();
    }
}
