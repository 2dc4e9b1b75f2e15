using Brimvale.Common.PanelService;

namespace Brimvale.UI.Pets;

// The panels that only the pets' own screens open.

public interface IUIPetsSummonLevelInfoPanel : IUIPanel;

public interface IUIPetsBuildLevelInfoPanel : IUIPanel;

public interface IUIPetsGeneralInfoPanel : IUIPanel;

public interface IUIPetsBuildInfoPanel : IUIPanel;
