using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Customization;

public enum CustomizationPanelTab { Skins, Avatars, Frames }

/// <summary>The wardrobe. Without data it opens on the faces.</summary>
public interface ICustomizationPanel : IUIPanel;

public sealed record CustomizationPanelData(CustomizationPanelTab StartingTab) : UIPanelData;
