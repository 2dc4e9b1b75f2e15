namespace Brimvale.Core.PanelService;

/// <summary>A screen hides what lies below it; a popup hides nothing.</summary>
public enum EUIPanelType { Screen, Popup }

public enum EUIPanelState { Closed, Opening, Opened, Closing, Hidden }

/// <summary>How a panel's children open: a new instance each time, or one reused instance of each kind.</summary>
public enum EUIPanelNavigationType { Stack, Tabs }
