namespace Brimvale.Common.MainMenu;

/// <summary>The hub with its tab bar. The game flow opens it with a <see cref="UIMainMenuPanelData"/>.</summary>
public interface IMainMenuPanel;
