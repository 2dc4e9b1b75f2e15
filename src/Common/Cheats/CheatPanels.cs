using Brimvale.Common.PanelService;

namespace Brimvale.Common.Cheats;

/// <summary>The small overlay on the hub: save slots and the clock.</summary>
public interface IMainMenuCheatsPanel : IUIPanel;

/// <summary>The screen with every <see cref="ICheatPage"/>.</summary>
public interface IMainMenuCheatsInBuildPanel : IUIPanel;
