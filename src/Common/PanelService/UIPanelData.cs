namespace Brimvale.Core.PanelService;

/// <summary>The base of what a panel is handed when it opens.</summary>
public abstract class UIPanelData;
