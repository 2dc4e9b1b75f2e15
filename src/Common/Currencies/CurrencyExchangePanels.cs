using Brimvale.Common.Analytics;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Currencies;

/// <summary>Sells what the player is short of for diamonds.</summary>
public interface ICurrencyExchangePanel : IUIPanel;

/// <param name="DeficitCurrencyRewards">One reward for each missing amount.</param>
public sealed record CurrencyExchangePanelData(List<IReward> DeficitCurrencyRewards) : UIPanelData
{
    public Action? OnClose { get; set; }
}

/// <summary>Offers the smallest pack of diamonds that covers what the player is short of.</summary>
public interface IDiamondsExchangePanel : IUIPanel;

public sealed record DiamondsExchangePanelData(long DiamondAmountNeeded, Action? OnHideEnd = null) : UIPanelData
{
    /// <summary>One of the two is called: the first if the player doesn't try to buy, the second when the attempt is over.</summary>
    public DiamondsExchangePanelData(long diamondAmountNeeded, Action? onCloseWithCross, Action? onRewardsPanelHideEnd,
        EAnalyticsPlacementType placementType) : this(diamondAmountNeeded) =>
        (OnCloseWithCross, OnRewardsPanelHideEnd, PlacementType) = (onCloseWithCross, onRewardsPanelHideEnd, placementType);

    public Action? OnCloseWithCross { get; }
    public Action? OnRewardsPanelHideEnd { get; }
    public EAnalyticsPlacementType PlacementType { get; } = EAnalyticsPlacementType.currency_conversion;
}
