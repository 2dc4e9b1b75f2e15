using Brimvale.Common.PanelService;

namespace Brimvale.Common.Shop;

/// <summary>The shop's page for everybody: a column of sections.</summary>
public interface IOffersAndCurrencyShopPanel : IUIPanel;

/// <summary>The shop's page for the members of a guild.</summary>
public interface IGuildShopPanel : IUIPanel;

public interface IOneTimeOffersPanel : IUIPanel;

public interface ILimitedTimeOffersPanel : IUIPanel;

public interface IBulkSalePanel : IUIPanel;
