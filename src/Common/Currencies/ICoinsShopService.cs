using System.Numerics;
using Brimvale.Common.Ads;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.PanelService;

namespace Brimvale.Common.Currencies;

/// <summary>The shop's shelf of coins.</summary>
public interface ICoinsShopPanel : IUIPanel;

public interface ICoinsShopService
{
    /// <summary>A sign to look again at what is free.</summary>
    event Action? OnFreeCoinsAvailableStateChanged;

    IReadOnlyList<ICoinsShopItemService> GetCoinsShopItemServices();
    void OnRewardRecievedForRewardedVideo();
}

/// <summary>A pack of coins for diamonds. One that can be free is so every eight hours, and then once more for a video.</summary>
public interface ICoinsShopItemService
{
    bool CanBeFree();
    bool CanGetFreeCoins();
    bool CanWatchRewardedVideoForCoins();
    bool CanAffordCoinsForDiamonds();

    /// <summary>Takes the cheapest way, and always answers. Missing diamonds also open their exchange.</summary>
    void TryToClaimCoins(Action<RewardPurchaseResult>? onPurchaseResult, ERewardedVideoTag rewardedVideoTag,
        EAnalyticsPlacementType placementType);

    BigInteger GetCoinsAmount();
    long GetPriceInDiamonds();
    float GetDiscount();
    DateTime GetFreeCoinsResetTime();
}
