/*
 * Lets callers open an offer's description without naming the panel class. The interfaces add no
 * members and serve as keys for IPanelService.Open, while the records carry what one opening shows
 * and calls. The caller builds a record and passes it on as UIPanelData, and the panel reads it
 * back through the getters. Each derived record hands the shared values down to its base, so they
 * are stored once.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Offers;

public interface IOfferDescriptionPanel : IUIPanel;

public interface IHeroOfferDescriptionPanel : IUIPanel;

public interface IOfferDescriptionPanelStarterPackRevamp : IUIPanel;

public interface ICurrencyOfferDescriptionPanel : IUIPanel;

public interface IDetailedOfferDescriptionPanel : IUIPanel;

/// <summary>
/// Equality also asks the base record, which compares references, so two instances with the same
/// values, or a copy made by a with expression, are never equal.
/// </summary>
public record UIOfferDescriptionPanelData(List<IReward> Rewards, ICostInfo CostInfo, OfferValueDefinition? OfferValueDefinition,
    IOfferConfig Config, Action<Action> OnPurchaseClick, Action? OnHideEnd, OfferAnalyticsData? AnalyticsData,
    float DelayBeforeShowCloseButton = 0) : UIPanelData
{
    public List<IReward> GetRewards() => Rewards;
    public ICostInfo GetCostInfo() => CostInfo;
    public OfferValueDefinition? GetOfferValueDefinition() => OfferValueDefinition;
    public IOfferConfig GetOfferConfig() => Config;

    /// <summary>Starts the purchase; it is handed what to call afterwards.</summary>
    public Action<Action> GetOnPurchaseClick() => OnPurchaseClick;

    public Action? GetOnHideEndAction() => OnHideEnd;
    public OfferAnalyticsData? GetAnalyticsContext() => AnalyticsData;
    public float GetDelayBeforeShowCloseButton() => DelayBeforeShowCloseButton;
}

public record UILimitedTimeOfferDescriptionPanelData(List<IReward> Rewards, DateTime ExpirationDate, ICostInfo CostInfo,
    OfferValueDefinition? OfferValueDefinition, IOfferConfig Config, Action<Action> OnPurchaseClick, Action? OnHideEnd,
    OfferAnalyticsData? AnalyticsData, float DelayBeforeShowCloseButton = 0)
    : UIOfferDescriptionPanelData(Rewards, CostInfo, OfferValueDefinition, Config, OnPurchaseClick, OnHideEnd, AnalyticsData,
        DelayBeforeShowCloseButton)
{
    public DateTime GetExpirationDate() => ExpirationDate;
}

/// <summary>
/// Adds nothing but a type of its own. It also passes a type test for
/// UILimitedTimeOfferDescriptionPanelData, so test for this one first where the two are treated
/// differently.
/// </summary>
public sealed record UIKestrovaOfferDescriptionPanelData(List<IReward> Rewards, DateTime ExpirationDate, ICostInfo CostInfo,
    OfferValueDefinition? OfferValueDefinition, IOfferConfig Config, Action<Action> OnPurchaseClick, Action? OnHideEnd,
    OfferAnalyticsData? AnalyticsData, float DelayBeforeShowCloseButton = 0)
    : UILimitedTimeOfferDescriptionPanelData(Rewards, ExpirationDate, CostInfo, OfferValueDefinition, Config, OnPurchaseClick, OnHideEnd,
        AnalyticsData, DelayBeforeShowCloseButton);
