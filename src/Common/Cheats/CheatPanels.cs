using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Cheats;

/// <summary>The small overlay on the hub: save slots and the clock.</summary>
public interface IMainMenuCheatsPanel : IUIPanel;

/// <summary>The screen with every <see cref="ICheatPage"/>.</summary>
public interface IMainMenuCheatsInBuildPanel : IUIPanel;

/// <param name="Page">The title of the page that it opens on.</param>
public sealed record CheatsPanelData(string Page) : UIPanelData;

/// <summary>Lies over a running battle and lets it go on: speeds, the end of it, and its numbers.</summary>
public interface IBattleCheatsPanel : IUIPanel;

/// <summary>The same for a lane of the league.</summary>
public interface IPantheonBattleLaneCheatsPanel : IUIPanel;
