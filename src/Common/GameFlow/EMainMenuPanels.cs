namespace Brimvale.Common.GameFlow;

/// <summary>The tabs of the main menu.</summary>
public enum EMainMenuPanels { Shop = 0, Gear = 1, Fight = 2, Heroes = 3, Guilds = 5, EndGame = 6, Deck = 7 }
