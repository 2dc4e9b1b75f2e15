using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Shop;

public interface ITapjoyPanel : IUIPanel;

public sealed class UITapjoyPanelData(Action? onPanelHideEnd) : UIPanelData
{
    public Action? OnPanelHideEnd { get; } = onPanelHideEnd;
}
