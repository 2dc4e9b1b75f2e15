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

public class UIOfferDescriptionPanelData(List<IReward> rewards, ICostInfo costInfo, OfferValueDefinition? offerValueDefinition,
    IOfferConfig config, Action<Action> onPurchaseClick, Action? onHideEnd, OfferAnalyticsData? analyticsData,
    float delayBeforeShowCloseButton = 0) : UIPanelData
{
    public List<IReward> GetRewards() => rewards;
    public ICostInfo GetCostInfo() => costInfo;
    public OfferValueDefinition? GetOfferValueDefinition() => offerValueDefinition;
    public IOfferConfig GetOfferConfig() => config;

    /// <summary>Starts the purchase; it is handed what to call afterwards.</summary>
    public Action<Action> GetOnPurchaseClick() => onPurchaseClick;

    public Action? GetOnHideEndAction() => onHideEnd;
    public OfferAnalyticsData? GetAnalyticsContext() => analyticsData;
    public float GetDelayBeforeShowCloseButton() => delayBeforeShowCloseButton;
}

public class UILimitedTimeOfferDescriptionPanelData(List<IReward> rewards, DateTime expirationDate, ICostInfo costInfo,
    OfferValueDefinition? offerValueDefinition, IOfferConfig config, Action<Action> onPurchaseClick, Action? onHideEnd,
    OfferAnalyticsData? analyticsData, float delay = 0)
    : UIOfferDescriptionPanelData(rewards, costInfo, offerValueDefinition, config, onPurchaseClick, onHideEnd, analyticsData, delay)
{
    public DateTime GetExpirationDate() => expirationDate;
}

public sealed class UIKestrovaOfferDescriptionPanelData(List<IReward> rewards, DateTime expirationDate, ICostInfo costInfo,
    OfferValueDefinition? offerValueDefinition, IOfferConfig config, Action<Action> onPurchaseClick, Action? onHideEnd,
    OfferAnalyticsData? analyticsData, float delay = 0)
    : UILimitedTimeOfferDescriptionPanelData(rewards, expirationDate, costInfo, offerValueDefinition, config, onPurchaseClick, onHideEnd,
        analyticsData, delay);
