using Brimvale.Common.Shop;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Shop;

/// <summary>The shelf of card packs. It takes no room while none can be sold, and closes if that doesn't change soon.</summary>
public sealed class UICardPacksShopPanel : UIPanel
{
    const float READINESS_TIMEOUT_SECONDS = 10;

    /// <summary>In the order of the packs.</summary>
    List<UICardPackShopItem> _cardPackShopItems = [];

    SceneObject _shelf;

    /// <summary>By which share of its sway each pack is ahead of its neighbour.</summary>
    float _animationTimeOffsetBetweenCardPacks;

    ICardPacksShopService _cardPacksShopService;
    double _readinessDeadline;

    public override bool IsOrnament => true;

    void Initialize(ICardPacksShopService cardPacksShopService) => _cardPacksShopService = cardPacksShopService;

    public override void OnShowStart()
    {
        _readinessDeadline = Clock.RealTime + READINESS_TIMEOUT_SECONDS;
        _shelf.SetActive(TrySetItemsData());
    }

    protected override void OnUpdate()
    {
        if (_shelf.ActiveSelf) return;

        if (TrySetItemsData()) _shelf.SetActive(true);
        else if (Clock.RealTime >= _readinessDeadline) Close();
    }

    bool TrySetItemsData()
    {
        foreach (var (index, item) in _cardPackShopItems.Index())
        {
            var pack = _cardPacksShopService.CardPacksShopServiceItems.ElementAtOrDefault(index);
            item.Object.SetActive(pack?.AreAllRewardsAvailable() == true);
            if (item.Object.ActiveSelf) item.SetData(pack!, index * _animationTimeOffsetBetweenCardPacks);
        }

        return _cardPackShopItems.Exists(item => item.Object.ActiveSelf);
    }
}
