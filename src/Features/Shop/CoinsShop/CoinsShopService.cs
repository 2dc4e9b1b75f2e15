/*
 * Builds the pack services from the config and tells listeners when free coins appear or run out.
 * Each second it compares the packs with the cached state and raises the event only on a change;
 * pack services also raise it through this class after a rewarded video.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Currencies;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.Features.CoinsShop;

public sealed class CoinsShopService(CoinsShopConfig config, CoinsShopRepository repository, ICurrencyConversionService conversion,
    IRewardsService rewards, IAdsService ads, IDiamondsService diamonds, IDateTimeService time, ScenePanels panels)
    : ICoinsShopService, IInitializable, IDisposable
{
    IReadOnlyList<ICoinsShopItemService>? _items;
    bool _isFreeCoinsAvailableCachedState;

    public event Action? OnFreeCoinsAvailableStateChanged;

    public void Initialize() => time.OnSecondTick += Refresh;
    public void Dispose() => time.OnSecondTick -= Refresh;
    public void OnRewardRecievedForRewardedVideo() => OnFreeCoinsAvailableStateChanged?.Invoke();

    /// <summary>
    /// Built on the first call and then reused, in the order of the config.
    /// </summary>
    public IReadOnlyList<ICoinsShopItemService> GetCoinsShopItemServices() => _items ??=
        [.. config.Packs.Select(row => new CoinsShopItemService(this, row, repository, conversion, rewards, ads, diamonds, time, panels))];

    void Refresh()
    {
        // Before the save is loaded, the packs' claims aren't known and they could look free. The
        // cache starts as false, so the first free pack found raises the event.
        if (!repository.IsLoaded() || _isFreeCoinsAvailableCachedState == GetCoinsShopItemServices().Any(IsFree)) return;

        _isFreeCoinsAvailableCachedState = !_isFreeCoinsAvailableCachedState;
        OnFreeCoinsAvailableStateChanged?.Invoke();

        static bool IsFree(ICoinsShopItemService pack) => pack.CanGetFreeCoins();
    }
}
