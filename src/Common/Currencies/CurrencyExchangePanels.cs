using Brimvale.Common.Analytics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Currencies;

/// <summary>Sells what the player is short of for diamonds.</summary>
public interface ICurrencyExchangePanel : IUIPanel;

/// <param name="deficitCurrencyRewards">One reward for each missing amount.</param>
public sealed class CurrencyExchangePanelData(List<IReward> deficitCurrencyRewards) : UIPanelData
{
    public List<IReward> DeficitCurrencyRewards { get; } = deficitCurrencyRewards;
    public Action? OnClose { get; set; }
}

/// <summary>Offers the smallest pack of diamonds that covers what the player is short of.</summary>
public interface IDiamondsExchangePanel : IUIPanel;

public sealed class DiamondsExchangePanelData(long diamondAmountNeeded, Action? onHideEnd = null) : UIPanelData
{
    /// <summary>One of the two is called: the first if the player doesn't try to buy, the second when the attempt is over.</summary>
    public DiamondsExchangePanelData(long diamondAmountNeeded, Action? onCloseWithCross, Action? onRewardsPanelHideEnd,
        EAnalyticsPlacementType placementType) : this(diamondAmountNeeded) =>
        (OnCloseWithCross, OnRewardsPanelHideEnd, PlacementType) = (onCloseWithCross, onRewardsPanelHideEnd, placementType);

    public long DiamondAmountNeeded { get; } = diamondAmountNeeded;
    public Action? OnHideEnd { get; } = onHideEnd;
    public Action? OnCloseWithCross { get; }
    public Action? OnRewardsPanelHideEnd { get; }
    public EAnalyticsPlacementType PlacementType { get; } = EAnalyticsPlacementType.currency_conversion;
}
