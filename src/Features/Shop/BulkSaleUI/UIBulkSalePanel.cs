/*
 * Fills the shop's section with one view per sale item and sets the timer to the end of the sale.
 * While shown it listens for new items and fills the views again. After a purchase the item view's
 * callback comes back here, so that all the views take the new discount together, followed by one
 * sound and one light vibration.
 */
using Brimvale.Common.Audio;
using Brimvale.Common.Haptics;
using Brimvale.Common.Shop;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.BulkSale;

/// <summary>The bazaar's section of the shop.</summary>
public sealed class UIBulkSalePanel : UIPanel, IBulkSalePanel
{
    const float SecondsToTheStickers = 0.15f;

    /// <summary>
    /// Grows to the largest number of items seen; the views are reused from one sale to the next.
    /// </summary>
    readonly List<UIBulkSaleItemView> _bulkSaleItemViews = [];
    Template _itemView;
    SceneObject _itemsContainer;
    UITimerDisplay _timerDisplay;
    string _discountSound = "";

    IBulkSaleService _bulkSaleService;
    IInstantiator _instantiator;
    IHapticService _hapticService;
    IAudioService _audio;

    public override bool IsOrnament => true;

    void Initialize(IBulkSaleService bulkSaleService, IInstantiator instantiator, IHapticService hapticService, IAudioService audio) =>
        (_bulkSaleService, _instantiator, _hapticService, _audio) = (bulkSaleService, instantiator, hapticService, audio);

    public override void OnShowStart()
    {
        if (!_bulkSaleService.IsBulkSaleAvailable())
        {
            Hide(useTransition: false);
            return;
        }

        // Removing the handler first keeps it subscribed once, even if the panel is shown twice
        // without being hidden between.
        _bulkSaleService.OnNewBulkSaleItemsCreated -= SetUIItemDatas;
        _bulkSaleService.OnNewBulkSaleItemsCreated += SetUIItemDatas;
        SetUIItemDatas();
    }

    protected override void OnHideStart() => _bulkSaleService.OnNewBulkSaleItemsCreated -= SetUIItemDatas;

    /// <summary>
    /// Destruction may come without a hide, and the service would go on calling a dead panel.
    /// </summary>
    protected override void OnDestroyed() => OnHideStart();

    void SetUIItemDatas()
    {
        var items = _bulkSaleService.GetBulkSaleItems();
        while (_bulkSaleItemViews.Count < items.Count)
            _bulkSaleItemViews.Add(_instantiator.Instantiate<UIBulkSaleItemView>(_itemView, _itemsContainer));

        foreach (var (index, view) in _bulkSaleItemViews.Index())
        {
            // Views beyond the item count are switched off but kept: with 6 views and 4 items, the
            // last two are hidden.
            view.Object.SetActive(index < items.Count);
            if (index < items.Count) view.SetData(items[index], _bulkSaleService.GetBulkSaleDiscountPercent(), UpdateItemsDiscounts);
        }

        _timerDisplay.SetEndTime(_bulkSaleService.GetBulkSaleResetTime());
    }

    void UpdateItemsDiscounts()
    {
        // The call comes after the reward has been seen, and by then this panel may be closed or
        // gone.
        if (IsDestroyed || !IsOpened()) return;

        foreach (var view in _bulkSaleItemViews) view.UpdateDiscount(_bulkSaleService.GetBulkSaleDiscountPercent());
        // One delayed call serves all the stickers, and binding it to the panel ties it to the
        // panel's life.
        World.Tweens.Call(SecondsToTheStickers, () =>
        {
            _hapticService.TriggerLightImpact();
            _audio.PlaySfx(_discountSound);
        }).InRealTime().BoundTo(this);
    }
}
