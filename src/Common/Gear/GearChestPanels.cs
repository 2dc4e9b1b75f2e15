using Brimvale.Common.PanelService;

namespace Brimvale.Common.Gear;

/// <summary>The three chests on a screen of their own.</summary>
public interface IUIGearChestsPanel : IUIPanel;

public interface IUIGearSGradePoolChoicePanel : IUIPanel;

public interface IUIGearChestDropRatesPanel : IUIPanel;

public interface IUIGearSGradeChestInfoPanel : IUIPanel;
