using Brimvale.Common.PanelService;

namespace Brimvale.Common.MainMenu;

/// <summary>The hub's first tab, from which a chapter is started.</summary>
public interface IFightPanel : IUIPanel;
