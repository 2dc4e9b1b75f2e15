using Brimvale.Common.PanelService;

namespace Brimvale.Common.CardUpgrades;

/// <summary>The hub's tab with every card that the player has.</summary>
public interface IUICardsLibraryPanel : IUIPanel;
