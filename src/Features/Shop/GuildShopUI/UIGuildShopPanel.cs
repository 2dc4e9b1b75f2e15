using Brimvale.Common.Guild;
using Brimvale.Common.Shop;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.GuildShop;

/// <summary>The shop's page for the members of a guild: the weekend's offer, then the day's wares.</summary>
public sealed class UIGuildShopPanel : UIPanel, IGuildShopPanel
{
    ScrollView _scrollRect;
    IGuildShopAnalyticsService _shopAnalyticsService;

    void Construct(IGuildShopAnalyticsService shopAnalyticsService) => _shopAnalyticsService = shopAnalyticsService;

    public override void OnShowStart()
    {
        _scrollRect.Offset = 0;
        _shopAnalyticsService.TrackShopShow();
    }
}
