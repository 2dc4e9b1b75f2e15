using Brimvale.Common.Mining;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.Mining;

/// <summary>Makes a button on any screen a way into the mine.</summary>
public sealed class UIMiningShortcut : Component
{
    IPanelService _panelService;

    void Construct(IPanelService panelService) => _panelService = panelService;

    void BUTTON_OpenMiningPanel() => _panelService.Open<IMiningPanel>();
}
