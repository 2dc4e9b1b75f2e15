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
