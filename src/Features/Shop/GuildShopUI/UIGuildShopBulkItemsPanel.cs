/*
 * Lists the guild shop's slots as item views and draws them again whenever the shop's state
 * changes.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.GuildShop;

/// <summary>The day's wares, and the time to the next.</summary>
public sealed class UIGuildShopBulkItemsPanel : Component
{
    readonly List<UIGuildShopItem> _itemViews = [];
    Template _itemPrefab;
    SceneObject _itemsContainer;
    UITimerDisplay _timerDisplay;

    IGuildShopService _guildShopService;
    IInstantiator _instantiator;

    void Construct(IGuildShopService guildShopService, IInstantiator instantiator) =>
        (_guildShopService, _instantiator) = (guildShopService, instantiator);

    protected override void OnEnabled()
    {
        // Called before subscribing, so a change raised during the refresh isn't drawn here twice;
        // the RefreshItems call below shows the outcome.
        _guildShopService.RefreshNow();
        _guildShopService.OnShopStateChanged += RefreshItems;
        RefreshItems();
    }

    protected override void OnDisabled() => _guildShopService.OnShopStateChanged -= RefreshItems;

    void RefreshItems()
    {
        var slots = _guildShopService.GetSlots();
        while (_itemViews.Count < slots.Count) _itemViews.Add(_instantiator.Instantiate<UIGuildShopItem>(_itemPrefab, _itemsContainer));
        // Views are reused and never removed. With five views and three slots, the first three are
        // filled and the last two are hidden until there are slots for them.
        foreach (var (index, view) in _itemViews.Index())
        {
            view.Object.SetActive(index < slots.Count);
            if (index < slots.Count) view.SetData(slots[index]);
        }
        _timerDisplay.SetEndTime(_guildShopService.GetResetTime());
    }
}
