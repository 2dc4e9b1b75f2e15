using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Currencies;

/// <summary>The player's yellow stars. An amount below 1 is logged and has no effect.</summary>
public interface IYellowStarsService : IWallet
{
    /// <summary>A sign to read the amount again.</summary>
    event Action<int>? OnAmountChanged;

    int GetAmount();
    void SetAmount(int amount);
    void AddAmount(int amount);
    bool TryToRemove(int amount);

    /// <summary>Grants stars as a reward and returns what to show of it.</summary>
    IRewardInfo? ClaimYellowStarsReward(int starsAmount, EAnalyticsPlacementType placementType);

    IRewardInfo? GetRewardPreview(int starsAmount);
    Cost? CreateCost(int amount);
}
